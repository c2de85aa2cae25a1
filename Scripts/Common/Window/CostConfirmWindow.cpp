#include "Scripts/Common/Window/CostConfirmWindow.h"

#include "Scripts/Common/Icon/GiftDetail.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/CommonUIButton.h"
#include "Scripts/Common/UI/CurrencyFluctuationView.h"
#include "Scripts/Common/UserData/UserItemManager.h"

using namespace Engine;

COMPONENT(CostConfirmWindow)
FIELDS_IN(CostConfirmWindow, VantorWindow, _textHeader, _textMessage, _freeMark, _currencyFluctuationView,
          _buttonYes, _buttonNo)

void CostConfirmWindow::WindowData::AttachItemAmount(int useItemId, int64_t useItemAmount) {
  BeforeAmount = UserItemManager::GetAmount(useItemId, true);
  AfterAmount = BeforeAmount - useItemAmount;
}
void CostConfirmWindow::Init(std::string message, int useItemId, int64_t useItemAmount, Action consumeAction,
                             std::string headerText, std::string yes, std::string no) {
  WindowData data{.Message = std::move(message),
                  .HeaderText = std::move(headerText),
                  .YesButtonText = std::move(yes),
                  .NoButtonText = std::move(no),
                  .UseItemId = useItemId,
                  .ConsumeAction = std::move(consumeAction)};
  data.AttachItemAmount(useItemId, useItemAmount);
  SetView(data);
}
void CostConfirmWindow::SetView(const WindowData& data) {
  _textMessage->text = data.Message;
  _textHeader->text = data.HeaderText;
  SetUseIcon(data.UseItemId, data.UseIconSprite, data.OnClickUseIcon);
  SetButtons(data.CanConsume(), data.ConsumeAction, data.YesButtonText, data.NoButtonText);
  const bool hasTexts = !data.BeforeAmountText.empty() && !data.AfterAmountText.empty();
  _freeMark->SetActive(!hasTexts && data.BeforeAmount == data.AfterAmount);
  if (hasTexts)
    _currencyFluctuationView->Output(data.BeforeAmountText, data.AfterAmountText);
  else
    _currencyFluctuationView->Output(data.BeforeAmount, data.AfterAmount);
  if (!data.AmountCaption.empty()) _currencyFluctuationView->SetCaption(data.AmountCaption);
  if (data.AfterIconSprite) _currencyFluctuationView->SetAfterImage(data.AfterIconSprite);
}
void CostConfirmWindow::SetUseIcon(int itemId, Picture sprite, Action onClick) {
  if (itemId == -1)
    _currencyFluctuationView->SetImage(std::move(sprite));
  else {
    _currencyFluctuationView->SetItemIcon(itemId);
    onClick = [itemId] { GiftDetail::ShowItem(itemId); };
  }
  _currencyFluctuationView->Before()->SetViewEvent(std::move(onClick));
}
void CostConfirmWindow::SetButtons(bool canConsume, Action consumeAction, const std::string& yes,
                                   const std::string& no) {
  _buttonYes->SetInteractable(canConsume);
  _buttonYes->Text()->text = yes;
  if (canConsume)
    _buttonYes->Button()->OnlyOnClick(this, [this, consumeAction] {
      SoundManager::Inst()->StopSE(SoundData::SE::Type::COMMON);
      if (consumeAction) consumeAction();
      Close();
    });
  _buttonNo->object()->SetActive(!no.empty());
  if (no.empty()) return;
  _buttonNo->Text()->text = no;
  _buttonNo->Button()->OnlyOnClick(this, [this] { Close(); });
}
