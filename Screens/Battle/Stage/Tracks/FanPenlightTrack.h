// Colours the crowd's penlights.
#pragma once
#include "Screens/Battle/Stage/Tracks/BaseStageTeamTrack.h"

class FanPenlightTrack : public BaseStageTeamTrack {
 public:
  const Operations& GetOperations() const override;
  void SetTeamColor(bool useTeamColor, ColorValueParam player, ColorValueParam enemy, float mergeColor);
  void PlayFanAll(ColorValueParam right, ColorValueParam left, float fadeTime);
  void PlayFanLine(int line, ColorValueParam right, ColorValueParam left, float fadeTime);
};
