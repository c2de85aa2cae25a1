/*
 * Turns the screen's reply and the player's receipts into a calendar, and the calendar into day
 * panels. A tap on a panel comes back through OnClickDay, which claims the day and then calls
 * SetUI again. SetUI is virtual, so a derived page can choose another container for the same
 * panels.
 */
#include "Screens/EventTop/LoginBonus/LoginBonusPageBase.h"

#include "Screens/EventTop/EventRequest.h"
#include "Screens/EventTop/LoginBonus/LoginBonusRewardItemManager.h"
#include "Scripts/Common/MasterData/MstLoginBonus.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserLoginBonus.h"

using namespace Engine;

FIELDS_IN(LoginBonusPageBase, EventContentsBase, _preLoginBonusItem, _txtDescription, _imgEventTopBanner,
          _trfContent)

void LoginBonusPageBase::ReadCalendar() {
  const auto master = ParentData->APIResult["MasterData"];
  _calendar = {master["MstLoginBonus"].As<Table<MstLoginBonus>>(),
               master["MstLoginBonusGiftSet"].As<Table<MstLoginBonusGiftSet>>(),
               UserData::Inst().USER_LOGIN_BONUS_LIST};
}
void LoginBonusPageBase::SetUI() { ShowDays(_trfContent, _calendar); }

void LoginBonusPageBase::ShowDays(Ptr<SceneObject> container, const LoginBonusCalendar& calendar) {
  _txtDescription->text = MstEvent().description;
  const auto start = StartDate();
  // Without a start date no opening time can be worked out, so only the description is set.
  if (!start) return;
  for (auto& day : calendar.Days(*start))
    InstantiateItem(day.record.day, container)->Init(day, {this, &LoginBonusPageBase::OnClickDay});
}
Ptr<LoginBonusRewardItemManager> LoginBonusPageBase::InstantiateItem(int day, Ptr<SceneObject> container) {
  // A new copy learns its day from the Init that follows in ShowDays, which is how the next pass
  // finds it here.
  for (auto& child : container->children())
    if (auto panel = child->Get<LoginBonusRewardItemManager>(); panel && panel->Day() == day) return panel;
  return CopyView(_preLoginBonusItem, container);
}

// However the request ends, the panel then shows what is true.
Task<> LoginBonusPageBase::OnClickDay(int day) {
  // This also runs when the claim throws. The tapped panel has disabled its own button, and only
  // this refresh enables it again if the day is still not received.
  Finally refresh([this] {
    if (!destroyed()) SetUI();
  });
  co_await ReceiveLoginBonus(day);
}
Task<> LoginBonusPageBase::ReceiveLoginBonus(int day) {
  const auto grant =
      co_await EventRequest::Claim("EventTop", "receiveLoginBonus", {{"event_id", EventId()}, {"day", day}})
          .With(token());
  // The refresh in OnClickDay draws from the calendar, so the new receipts must be in it before
  // this task ends.
  _calendar.UserLoginBonusList = UserData::Inst().USER_LOGIN_BONUS_LIST;
  grant.Present();
  ReloadEventTopButton();
}
