// Puts films on the stage's screens.
#pragma once
#include "Screens/Battle/Stage/Tracks/BaseLiveStageBasicTrack.h"

class LiveStageMonitorTrack : public LiveStageTrack<StageObjType::MONITOR> {
 public:
  const Operations& GetOperations() const override;
  void SetMovie(LiveStageParam::MonitorParam param);
  void SetAllInOneMonitor(LiveStageParam::AllInOneMonitorParam param);
  static std::string MovieName(int movieID);
};
