// Dims the stage objects of all kinds with one event.
#pragma once
#include "Screens/Battle/Stage/Tracks/BaseStageTeamTrack.h"
#include "Screens/Battle/Stage/Tracks/LiveStageParam.h"

class LightIntensityTrack : public BaseStageTeamTrack {
 public:
  const Operations& GetOperations() const override;
  void SetLightIntensity(LightIntensityParam param);
};
