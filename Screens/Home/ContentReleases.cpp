#include "Screens/Home/ContentReleases.h"

#include "Screens/Global/GlobalCanvasView.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MstContentRelease.h"
#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;

// The pools only point at their records.
static std::map<int, MstContentRelease> releases;
static std::map<int, MstContentTutorial> tutorials;
static const OnNewPlayer forget([] {
  releases.clear();
  tutorials.clear();
});
template <class Record>
static void Pool(Map<int, const Record*>& pool, std::map<int, Record>& records, const Value& map) {
  if (map.AsMap().empty()) return;
  Record record;
  Fill(record, map);
  if (!pool.Find(record.content_id)) pool.Set(record.content_id, &(records[record.content_id] = record));
}
Task<bool> ContentReleases::Report(APIResult reply, Token token) {
  auto hub = Common::Inst();
  auto list = reply.GetNestResultList("NotifyContentRelease");
  if (list.empty()) co_return false;
  for (auto& entry : list) {
    Pool(hub->PooledMstContentRelease, releases, entry["content_release"]);
    Pool(hub->PooledMstContentTutorial, tutorials, entry["content_tutorial"]);
  }
  std::string ids;
  for (auto& [id, content] : hub->PooledMstContentRelease) ids += std::to_string(id) + ",";
  TouchGuardScope guard;
  // Only a report: when it is dropped, the player is told all the same.
  auto request = hub->NetManager->Load("Home", "updateContentProgress", {{"idList", ids}},
                                       {nullptr, [](const APIResult& r) { UserData::Inst().UpdateData(r); }});
  co_await request.ToTask(token);
  co_return true;
}
void ContentReleases::HoldToasts(bool isHeld) { Common::Inst()->ClearMissionInfo.CanDisplay = !isHeld; }
Token ContentReleases::UntilTitle() {
  auto canvas = Common::Inst()->GlobalCanvasView;
  return canvas ? canvas->token() : Token();
}
