#include "Screens/EventTop/DungeonScenario/EventDungeonScenarioAPI.h"

#include "Screens/EventTop/EventRequest.h"
#include "Screens/EventTop/EventTopSceneManager.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserItemManager.h"

using namespace Engine;
using EventRequest::Read;

void EventDungeonScenarioAPI::Init(const MstEventTop& mstEvent, Ptr<EventTopSceneManager> parentManager) {
  MstEvent = mstEvent;
  ParentManager = parentManager;
}
void EventDungeonScenarioAPI::GetAPIResult(const APIResult& apiResult) {
  UserData::Inst().UpdateData(apiResult);
  const Value& block = apiResult["EventDungeonScenario"];
  Read(block["DungeonID"], DungeonID);
  Read(block["IsOpenDungeon"], isOpenDungeon);
  Read(block["CloseDungeonTime"], CloseDungeonTime);
  Read(block["EventStatus"], EventStatus);
  Read(block["EventItemID"], EventItemID);
  Read(block["ExchangeItemID"], ExchangeItemID);
  Read(block["RewardPackId"], RewardPackId);
  Read(block["SkinID"], SkinExchangeItemId);
  Read(block["UnitDetailId"], UnitDetailUnitId);
  EventItemAmount = UserItemManager::GetAmount(EventItemID, true);
  ExchangeItemAmount = UserItemManager::GetAmount(ExchangeItemID, true);
}
