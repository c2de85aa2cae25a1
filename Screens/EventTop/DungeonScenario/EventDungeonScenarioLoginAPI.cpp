#include "Screens/EventTop/DungeonScenario/EventDungeonScenarioLoginAPI.h"

#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/ReadReply.h"

using namespace Engine;

void EventDungeonScenarioLoginAPI::SetAPIResult(const APIResult& apiResult) {
  const auto block = apiResult["EventDungeonScenarioLogin"];
  ReadReply(block, {{"EventStatus", EventStatus},
                    {"MstLoginBonusList", Calendar.MstLoginBonusList},
                    {"MstLoginBonusGiftSetList", Calendar.MstLoginBonusGiftSetList},
                    {"SkinID", SkinExchangeItemId},
                    {"UserLoginBonusList", Calendar.UserLoginBonusList}});
}
