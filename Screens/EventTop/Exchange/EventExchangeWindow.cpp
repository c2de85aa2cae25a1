#include "Screens/EventTop/Exchange/EventExchangeWindow.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/CurrencyFluctuationView.h"
#include "Scripts/Common/UserData/UserItemManager.h"

using namespace Engine;

COMPONENT(EventExchangeWindow)
FIELDS_IN(EventExchangeWindow, VantorWindow, _giftIcon, _textGoodsName, _textGoodsAmount, _textExchangeNum,
          _textExchangeLimit, _textExchangeCount, _buttonItemUp, _buttonItemUpMax, _buttonItemDown,
          _buttonItemDownMin, _btnExchange, _btnClose, _maskBtnExchange, _costItemView)
REGISTER TemplateAddress("Window/EventItemCollectionExchangeWindow.template", "EventExchangeWindow");
REGISTER TemplateAddress("Window/EventPanelMissionExchangeWindow.template", "EventExchangeWindow");

void EventExchangeWindow::Init(const EventOffer& offer, Action<int> onExchange) {
  _choice = {.price = offer.cost.Amount, .owned = offer.Owned(), .left = offer.Left()};
  _giftIcon->Init(offer.reward, IconSize::GOODS);
  _textGoodsName->text = GiftData::GetGiftName(offer.reward.Type, offer.reward.ID);
  _textGoodsAmount->text = Format("{0:#,0}", UserItemManager::GetAmount(offer.reward.ID, true));
  _costItemView->SetItemIcon(offer.cost.ID);

  _buttonItemUp->OnlyOnClick(this, [this] { Choose(_choice.count + 1); });
  _buttonItemUpMax->OnlyOnClick(this, [this] { Choose(_choice.Max()); });
  _buttonItemDown->OnlyOnClick(this, [this] { Choose(_choice.count - 1); });
  _buttonItemDownMin->OnlyOnClick(this, [this] { Choose(0); });
  _btnClose->OnlyOnClick(this, [this] { Close(); });
  _btnExchange->OnlyOnClick(this, [this, onExchange] {
    if (_choice.count < 1) return SoundManager::Inst()->PlayReturnButtonSE();
    if (IsCloseCalled()) return;
    Close();
    onExchange(_choice.count);
  });
  Choose(0);
}
void EventExchangeWindow::Choose(int count) {
  _choice.Set(count);
  _buttonItemUp->interactable = _buttonItemUpMax->interactable = _choice.CanCountUp();
  _buttonItemDown->interactable = _buttonItemDownMin->interactable = _choice.CanCountDown();
  _textExchangeNum->text = std::to_string(_choice.left - _choice.count);
  _textExchangeLimit->text = Format("/{0}", _choice.left);
  _textExchangeCount->text = std::to_string(_choice.count);
  _costItemView->Output(_choice.owned, _choice.OwnedAfter());
  _maskBtnExchange->SetActive(_choice.count < 1);
}
