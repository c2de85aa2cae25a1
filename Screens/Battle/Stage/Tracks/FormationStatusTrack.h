// Changes a team's formation, or sends single idols to other places.
#pragma once
#include "Screens/Battle/Stage/Tracks/BaseStageTeamTrack.h"
#include "Screens/Battle/Stage/Tracks/LiveStageParam.h"

class FormationStatusTrack : public BaseStageTeamTrack {
 public:
  const Operations& GetOperations() const override;
  // Sets the formation's spaces, whatever its name says.
  void PlayFanAll(int forwardOffset, int forwardSpace, int sideOffset, int sideShift, int sideSpace,
                  bool isQuick);
  void SetFormation(FormationParam param);
};
