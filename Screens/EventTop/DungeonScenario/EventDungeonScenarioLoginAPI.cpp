#include "Screens/EventTop/DungeonScenario/EventDungeonScenarioLoginAPI.h"

#include "Screens/EventTop/EventRequest.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/UserData/UserLoginBonus.h"

using namespace Engine;

void EventDungeonScenarioLoginAPI::SetAPIResult(const APIResult& apiResult) {
  const Value& block = apiResult["EventDungeonScenarioLogin"];
  EventRequest::Read(block["EventStatus"], EventStatus);
  EventRequest::Read(block["MstLoginBonusList"], Calendar.MstLoginBonusList);
  EventRequest::Read(block["MstLoginBonusGiftSetList"], Calendar.MstLoginBonusGiftSetList);
  EventRequest::Read(block["SkinID"], SkinExchangeItemId);
  if (auto* received = block.Find("UserLoginBonusList"))
    Calendar.UserLoginBonusList = RecordList<UserLoginBonus>(*received);
}
