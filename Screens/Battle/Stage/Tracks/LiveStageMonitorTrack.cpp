#include "Screens/Battle/Stage/Tracks/LiveStageMonitorTrack.h"

#include "Screens/Battle/Stage/Objects/LiveStageObjMonitor.h"

using namespace Engine;
REGISTER TrackCommander::Kind<LiveStageMonitorTrack>("Brackwell.Orrel.EVTL.LiveStageMonitorTrack");

const TrackCommander::Operations& LiveStageMonitorTrack::GetOperations() const {
  static const Operations all =
      With(BaseLiveStageBasicTrack::GetOperations(),
           {Command("SetMovie", &LiveStageMonitorTrack::SetMovie, {{"param"}}),
            Command("SetAllInOneMonitor", &LiveStageMonitorTrack::SetAllInOneMonitor, {{"param"}})});
  return all;
}
std::string LiveStageMonitorTrack::MovieName(int movieID) { return Format("live_monitor_{0:D4}", movieID); }
void LiveStageMonitorTrack::SetMovie(LiveStageParam::MonitorParam param) {
  EachStage([&](auto& stage) {
    param.EachEnabled([&](auto& item) {
      for (auto& m : stage.template GetLiveStageObjList<LiveStageObjMonitor>(Type(), item.GroupID)) {
        m->SetMovieName(MovieName(item.MovieID));
        m->Play();
      }
    });
  });
}
void LiveStageMonitorTrack::SetAllInOneMonitor(LiveStageParam::AllInOneMonitorParam p) {
  EachStage([&](auto& stage) {
    for (auto* item : {&p.ItemParam1, &p.ItemParam2, &p.ItemParam3, &p.ItemParam4, &p.ItemParam5}) {
      if (!item->Enabled) continue;
      if (item->EnabledMovie)
        for (auto& m : stage.template GetLiveStageObjList<LiveStageObjMonitor>(Type(), item->GroupID))
          m->SetMovieName(MovieName(item->MovieID));
      SetAllInOneItem(stage, *item);
    }
  });
}
