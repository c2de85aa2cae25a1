/*
 * Lets the player put coins together for a guest idol's jewels. UpdateUI starts a new selection
 * and wires one row to each kind of coin. A step in a row changes the selection, and ShowSelection
 * then redraws all rows, the gauge and the button, since one coin's share limits what the others
 * can add. OnExchangeConfirm hands the selection to the confirm window, whose reply goes back to
 * the page.
 */
#include "Screens/EventTop/UnitExchange/EventUnitExchangePage.h"

#include "Screens/EventTop/EventLinks.h"
#include "Screens/EventTop/EventMessages.h"
#include "Screens/EventTop/EventTimeText.h"
#include "Screens/EventTop/UnitExchange/EventFeaturingExchangeConfirmWindow.h"
#include "Screens/EventTop/UnitExchange/EventUnitExchange.h"
#include "Screens/EventTop/UnitExchange/EventUnitExchange_SelectItemCoin.h"
#include "Screens/Guild/Window/GuildSearchWindow.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/UI/ConstUIColor.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;
using Selection = EventUnitExchangeSelection;

FIELDS_IN(EventUnitExchangePage, Component, _selectItemCoinList, _btnExecExchange, _btnExecExchangeMask,
          _guardInput, _guardMessage, _textTotalAmount, _textGoal, _imgTotalProgressGauge, _unitIconExchange)

void EventUnitExchangePage::UpdateUI() {
  const EventUnitExchange& page = *_eventPage;
  const MstItem* jewel = page.Jewel();
  _selection = Selection::Begin(page.Rules(), page.UserUnitExchangeStatus(), jewel);
  for (int i = 0; i < Selection::USE_COIN_TYPE_COUNT; ++i) {
    auto step = [this, i](bool countUp, bool changeLimit) {
      _selection.SetUseAmount(i, countUp, changeLimit);
      ShowSelection();
    };
    // at() throws if there are fewer rows than kinds of coins, before the ShowSelection call below
    // indexes the list unchecked. Without a jewel the row gets 0 as its id.
    _selectItemCoinList.at(i)->Init(_selection.Coins[i].itemId, jewel ? jewel->item_id : 0, {this, step},
                                    {this, [i] { GoToEarn(i); }});
  }
  if (const int unitId = page.Info().MstEventInfoData.unit_id; unitId > 0)
    _unitIconExchange->Init({GiftData::GiftType::UNIT, unitId, 1}, IconSize::GOODS);
  _btnExecExchange->OnlyOnClick(this, &EventUnitExchangePage::OnExchangeConfirm);
  ShowSelection();
}
void EventUnitExchangePage::ShowSelection() {
  const bool isOwned = _eventPage->Info().MstEventInfoData.is_exist_gift;
  const bool isPossible = !isOwned && !_selection.IsDone();
  for (int i = 0; i < Selection::USE_COIN_TYPE_COUNT; ++i)
    _selectItemCoinList[i]->UpdateUI(_selection.Coins[i], isPossible && _selection.CanCountUp(i));
  // For an idol whom the player has, the button only looks off: a tap tells him so.
  _btnExecExchangeMask->SetActive(isOwned);
  // For an idol not yet owned, three things must hold: fewer than 60 jewels exchanged so far, the
  // exchange open, and at least 60 owned and selected together. With 45 owned, 15 have to be
  // selected.
  _btnExecExchange->interactable =
      isOwned || (isPossible && _eventPage->IsOpenExchange() && _selection.IsEnough());

  const int64_t shown = _selection.Shown();
  // Goal is 0 when there is no jewel, and the test avoids dividing by it. A total of 90 towards
  // 120 fills 0.75 of the gauge.
  _imgTotalProgressGauge->fillAmount = _selection.Goal > 0 ? float(shown) / float(_selection.Goal) : 0;
  _textTotalAmount->text = std::to_string(shown);
  // The count-up color marks a total that differs from the owned jewels: 10 owned and 5 selected
  // show 15 in that color when the goal is at least 15.
  _textTotalAmount->color =
      shown == _selection.OwnedJewels ? ConstUIColor::STRING_BLACK : ConstUIColor::STRING_COUNT_UP;
  _textGoal->text = Format("/{0}", _selection.Goal);
}
void EventUnitExchangePage::OnUpdate() {
  // Updates can arrive before SelfAwake has set the page.
  if (!_eventPage) return;
  const bool isOpen = _eventPage->IsOpenExchange();
  // An active guard with the exchange open means that it has just opened. The button is then
  // judged anew once, and this must come before the next line hides the guard and with it that
  // sign.
  if (isOpen && _guardInput->active()) ShowSelection();
  _guardInput->SetActive(!isOpen);
  if (!isOpen)
    _guardMessage->text =
        Format(GUARD_MESSAGE, EventTimeText::GetLimitTimeStr(_eventPage->Rules().exchange_start_date));
}

void EventUnitExchangePage::OnExchangeConfirm() {
  const auto& info = _eventPage->Info().MstEventInfoData;
  // Ownership comes first, so an owner is told so even after the event has ended. The end is
  // tested at the tap because the page may have been open since before it.
  if (info.is_exist_gift) return EventMessages::TellOwned(info.unit_id);
  if (_eventPage->IsOver()) return EventMessages::TellEnded();
  EventFeaturingExchangeConfirmWindow::Create(_eventPage->EventId(), info.unit_id, _selection,
                                              {_eventPage, &EventUnitExchange::ConvertAPIData});
}
void EventUnitExchangePage::GoToEarn(int coinIndex) {
  switch (coinIndex) {
    case Selection::INDEX_UNIT_COIN:
      return EventLinks::OpenGacha(0);
    case Selection::INDEX_LABYRINTH_COIN:
      return EventLinks::Open(ScreenName::Labyrinth);
    case Selection::INDEX_ARENA_COIN:
      return EventLinks::Open(ScreenName::PvpHigh);
  }
  // Guild coins have no case above and end up here. A guild member goes to the guild's screen;
  // another player gets the guild search, provided the content lock admits him.
  if (UserData::Inst().USER_STATUS->IsInGuild()) return EventLinks::Open(ScreenName::Guild);
  if (ContentLock::Admit(AppConstData::ContentRelease::ContentID::CONTENT_ID_GUILD))
    ShowWindow<GuildSearchWindow>();
}
