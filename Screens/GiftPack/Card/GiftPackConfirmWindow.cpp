#include "Screens/GiftPack/Card/GiftPackConfirmWindow.h"

#include "Libraries/Orrel/Utils/StringUtil.h"
#include "Screens/GiftPack/Card/GiftPackCurrencyPanel.h"
#include "Screens/GiftPack/Card/GiftPackPicture.h"
#include "Screens/GiftPack/Card/SelectBoxIcon.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;

COMPONENT(GiftPackConfirmWindow)
FIELDS_IN(GiftPackConfirmWindow, VantorWindow, _textName, _textDetail, _textLack, _picture, _currencyPanel,
          _content, _buttonApply)

void GiftPackConfirmWindow::ConfirmUnlessFree(const MstGiftPack& mstGiftPack, bool canPurchase,
                                              Action<Choices> onApply) {
  if (mstGiftPack.isFree())
    onApply({});
  else
    ShowWindow<GiftPackConfirmWindow>(mstGiftPack, canPurchase, onApply);
}

void GiftPackConfirmWindow::Init(const MstGiftPack& pack, bool canPurchase, Action<Choices> onApply,
                                 const std::optional<Choices>& given) {
  _textName->text = pack.name;
  _textDetail->text = StringUtil::ReplaceEndLine(pack.description);
  _picture->Show(pack.image_id).Forget();
  _currencyPanel->SetUI(pack.payment_type, pack.price);
  for (auto& set : pack.GetGiftSetList())
    if (!AddContent(set, given)) _buttonApply->interactable = false;

  _buttonApply->object()->SetActive(canPurchase);
  _textLack->object()->SetActive(!canPurchase);
  const bool costsCoins = pack.payment_type == GiftPackConst::PAYMENT_TYPE_COIN;
  _textLack->text = !pack.can_purchase ? "これ以上は購入できません"
                    : costsCoins       ? "コインが足りません"
                                       : "ジェムが足りません";
  _buttonApply->OnlyOnClick(this, [this, onApply, given] {
    const auto choices = given ? given : SelectBoxIcon::ChoicesOrComplain(_selectBoxes);
    if (!choices) return;
    Close();
    onApply(*choices);
  });
}

bool GiftPackConfirmWindow::AddContent(const MstGiftPackGiftSet& set, const std::optional<Choices>& given) {
  auto show = [this](const GiftData& gift) {
    GiftIcon::Create(_content)->InitSpecifyUnitDetailRankAndLevel(gift, IconSize::CHOICE);
  };
  if (set.gift_type != int(GiftData::GiftType::TYPE_SELECT_BOX))
    show(set.ToGiftData());
  else if (!given)
    _selectBoxes.emplace_back(SelectBoxIcon::Create(_content))->Init(set, IconSize::CHOICE);
  else if (!given->Contains(set.id))
    return false;
  else if (auto* choice = MasterData::Inst().MASTER_GIFT_SELECT.Find(given->At(set.id)))
    show(choice->ToGiftData());
  return true;
}
