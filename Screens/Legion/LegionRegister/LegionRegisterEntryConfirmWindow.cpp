#include "Screens/Legion/LegionRegister/LegionRegisterEntryConfirmWindow.h"

#include "Screens/Legion/LegionAPI.h"
#include "Scripts/Common/UserData/UserItemManager.h"

using namespace Engine;

COMPONENT(LegionRegisterEntryConfirmWindow)
FIELDS_IN(LegionRegisterEntryConfirmWindow, VantorWindow, _txtMessage, _txtItemAmount, _txtCaution, _btnOk)

void LegionRegisterEntryConfirmWindow::Init(Action<> onSubmit) {
  auto store = LegionAPI::Inst();
  const int64_t price = store->SeriousEntryCost, gems = UserItemManager::GetTotalGemAmount();
  _txtMessage->text = Format(
      "本気申請ではジェム×{0}を消費します。\nまた、一度登録するとキャンセルできません。\nよろしいですか？",
      price);
  if (store->UserLegionEntry.is_legion_first_time)
    _txtMessage->text += "\n<color=red>初参加時はお手軽申請がおすすめです。</color>";
  _txtItemAmount->text = std::to_string(gems);
  _txtCaution->object()->SetActive(gems < price);
  _btnOk->interactable = gems >= price;
  _btnOk->OnlyOnClick(this, [this, onSubmit] {
    onSubmit();
    Close();
  });
}
