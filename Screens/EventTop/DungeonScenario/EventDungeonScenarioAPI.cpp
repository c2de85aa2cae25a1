#include "Screens/EventTop/DungeonScenario/EventDungeonScenarioAPI.h"

#include "Screens/EventTop/EventTopSceneManager.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/UserData/UserItemManager.h"

using namespace Engine;

void EventDungeonScenarioAPI::Init(const MstEventTop& mstEvent, Ptr<EventTopSceneManager> parentManager) {
  MstEvent = mstEvent;
  ParentManager = parentManager;
}
void EventDungeonScenarioAPI::GetAPIResult(const APIResult& apiResult) {
  const auto block = apiResult["EventDungeonScenario"];
  ReadReply(block, {{"DungeonID", DungeonID},
                    {"IsOpenDungeon", isOpenDungeon},
                    {"CloseDungeonTime", CloseDungeonTime},
                    {"EventStatus", EventStatus},
                    {"EventItemID", EventItemID},
                    {"ExchangeItemID", ExchangeItemID},
                    {"RewardPackId", RewardPackId},
                    {"SkinID", SkinExchangeItemId},
                    {"UnitDetailId", UnitDetailUnitId}});
  EventItemAmount = UserItemManager::GetAmount(EventItemID, true);
  ExchangeItemAmount = UserItemManager::GetAmount(ExchangeItemID, true);
}
