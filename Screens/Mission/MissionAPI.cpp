#include "Screens/Mission/MissionAPI.h"

#include "Screens/Global/GlobalMenu.h"
#include "Screens/Home/HomeGlobalMenu.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/ShowRewards.h"

using namespace Engine;

static constexpr const char* CONTROLLER = "Mission";

static Task<APIResult> Send(std::string operation, Value::Map parameters = {}) {
  const APIResult reply = co_await Server::Change(CONTROLLER, std::move(operation), std::move(parameters));
  if (auto menu = Common::Inst()->GlobalMenu())
    menu->ButtonGroupView->SetMissionAttentionActive(reply["receivable_reward_count"].Or(0));
  co_return reply;
}
static void Present(const APIResult& lists, const RecordList<UserUnitStatus>& idolsBefore) {
  ShowRewards(GrantedBy(lists, idolsBefore));
  Common::Inst()->GlobalMenu()->UpdateView();
}
static Task<APIResult> ClaimMissions(std::string operation, Value::Map parameters) {
  const auto idolsBefore = UserData::Inst().USER_UNIT_STATUS_LIST;
  const APIResult reply = co_await Send(std::move(operation), std::move(parameters));
  Present(reply["gift_list"]["giftList"], idolsBefore);
  Common::Inst()->GlobalMenu()->HomeGlobalMenu->UpdateMainQuestMissionUI(
      reply["StageCountToNextMainQuestReward"].Or(MissionConst::DEFAULT_REMAIN_STAGE_COUNT));
  co_return reply;
}

Task<APIResult> MissionAPI::Index() { return Send("index"); }
Task<APIResult> MissionAPI::Receive(int missionID) {
  return ClaimMissions("receive", {{"mission_id", missionID}});
}
Task<APIResult> MissionAPI::ReceiveAll(std::vector<int> missionIDs) {
  return ClaimMissions("receiveAll", {{"mission_ids", Join(",", missionIDs)}});
}
Task<APIResult> MissionAPI::ReceivePointReward(MissionConst::MissionType type,
                                               std::optional<EventItemCollection> event) {
  const auto idolsBefore = UserData::Inst().USER_UNIT_STATUS_LIST;
  Value::Map parameters{{"repeat_type", int(type)}};
  if (event) {
    parameters["is_event_item_collection"] = true;
    parameters["event_id"] = event->eventId;
  }
  const APIResult reply = co_await Send("receivePointReward", std::move(parameters));
  Present(reply["gift_list"], idolsBefore);
  if (event) event->SetAPIResult(reply);
  co_return reply;
}
Task<APIResult> MissionAPI::GetExtendRewardMissionData() {
  return Server::Ask(CONTROLLER, "getExtendRewardMissionData");
}
Task<APIResult> MissionAPI::OpenExtendRewardMission(int buffType, int missionId) {
  return Send("openExtendRewardMission", {{"buff_type", buffType}, {"mission_id", missionId}});
}
