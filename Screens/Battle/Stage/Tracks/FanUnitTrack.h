// Tells the crowd how to move.
#pragma once
#include "Screens/Battle/Stage/Tracks/BaseStageTeamTrack.h"

class FanUnitTrack : public BaseStageTeamTrack {
 public:
  const Operations& GetOperations() const override;
  void PlayFanAll(StageFanUnit::FanCommand fanCmd, StageFanUnit::PenlightCommand penCmd);
  void PlayFanLine(int line, StageFanUnit::FanCommand fanCmd, StageFanUnit::PenlightCommand penCmd);
};
