/*
 * Fills the page of the beginners' bonus: the calendar is read first because the panels are built
 * from it, and the timer shows a fixed text instead of counting down.
 */
#include "Screens/EventTop/LoginBonus/LoginBonusManager.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Screens/EventTop/EventContentsBase.h"
#include "Screens/EventTop/EventLimitTimer.h"
#include "Scripts/Const/EventConst.h"

using namespace Engine;

COMPONENT(LoginBonusManager)
REGISTER TemplateAddress(EventContentsBase::AddressOf(EventTopConst::EventType::BeginnerLoginBonus),
                         "LoginBonusManager");

void LoginBonusManager::Init() {
  ReadCalendar();
  SetUI();
  LimitTimer()->SetText("無期限");
  ShowPicture(_imgEventTopBanner, IMAGE_FILE_PASS);
  EndInitialize();
}
