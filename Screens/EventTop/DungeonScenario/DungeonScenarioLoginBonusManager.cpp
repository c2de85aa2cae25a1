#include "Screens/EventTop/DungeonScenario/DungeonScenarioLoginBonusManager.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Screens/EventTop/EventContentsBase.h"
#include "Screens/EventTop/EventRequest.h"
#include "Screens/EventTop/EventTopLimitTime.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Const/EventConst.h"

using namespace Engine;

COMPONENT(DungeonScenarioLoginBonusManager)
FIELDS_IN(DungeonScenarioLoginBonusManager, LoginBonusPageBase, _objLimitTime)
REGISTER TemplateAddress(EventContentsBase::AddressOf(EventTopConst::EventType::DungeonScenarioLoginBonus),
                         "DungeonScenarioLoginBonusManager");

void DungeonScenarioLoginBonusManager::Init() {
  _eventAPI.SetAPIResult(ParentData->APIResult);
  SetUI();
  ShowPicture(_imgEventTopBanner, IMAGE_FILE_PASS);
  _objLimitTime->CloseTime = MstEvent().close;
  EndInitialize();
}
Task<> DungeonScenarioLoginBonusManager::ReceiveLoginBonus(int day) {
  const auto grant = co_await EventRequest::Claim("EventTop", "receiveDungeonScenarioLoginBonus",
                                                  {{"event_id", EventId()}, {"day", day}})
                         .With(token());
  _eventAPI.SetAPIResult(grant.reply);
  grant.OpenWindows();
  ReloadEventTopButton();
}
