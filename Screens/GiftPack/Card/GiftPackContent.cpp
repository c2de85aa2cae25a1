#include "Screens/GiftPack/Card/GiftPackContent.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/GiftPack/Card/GiftPackBonus.h"
#include "Screens/GiftPack/Card/GiftPackPicture.h"
#include "Screens/GiftPack/Card/GiftPackPurchaseButton.h"
#include "Screens/GiftPack/Card/SelectBoxIcon.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;
using GiftPackConst::TagType;

COMPONENT(GiftPackContent)
FIELDS_IN(GiftPackContent, Component, _picture, _textName, _textLeftCount, _gifts, _premiumFrame, _markNew,
          _badge, _markBargain, _markRecommend, _markRenewed, _bonus, _buttonPurchase, _buttonIcon,
          _buttonFree, _touchArea)

static constexpr size_t SHOWN_GIFTS = 3;

Ptr<GiftPackContent> GiftPackContent::Create(Ptr<SceneObject> parent) {
  return Templates::Create<GiftPackContent>("GiftPack/GiftPackContent.template", parent);
}

std::vector<MstGiftPack> GiftPackContent::PremiumFirst(std::vector<MstGiftPack> packs) {
  return SortedBy(std::move(packs), [](auto& pack) { return pack.is_premium == 0; });
}

void GiftPackContent::Init(const MstGiftPack& mstGiftPack, Action<> onPurchase) {
  object()->name = Format("Pack{0}", mstGiftPack.gift_pack_id);
  _picture->Show(mstGiftPack.image_id).Forget();
  _textName->text = mstGiftPack.name;
  _textLeftCount->text = mstGiftPack.limit_num != 0 ? std::to_string(mstGiftPack.LeftCount()) : "∞";
  ShowMarks(mstGiftPack);
  const Action<> purchase(this, [this, onPurchase] { return Purchase(onPurchase); });
  ShowGifts(mstGiftPack, purchase);
  _validate = {};
  SetInfoEvent({});

  const bool isInStock = mstGiftPack.LeftCount() != 0 || mstGiftPack.limit_num < 1;
  _buttonPurchase->SetPrice(mstGiftPack);
  _buttonPurchase->object()->SetActive(!mstGiftPack.isFree());
  _buttonFree->object()->SetActive(mstGiftPack.isFree());
  _buttonFree->interactable = _buttonPurchase->Btn()->interactable = isInStock;
  _touchArea->SetEnabled(!mstGiftPack.isFree());
  for (auto& button : {_buttonFree, _buttonPurchase->Btn(), _touchArea}) button->OnlyOnClick(this, purchase);
}

void GiftPackContent::ShowMarks(const MstGiftPack& pack) {
  _premiumFrame->SetActive(pack.is_premium != 0);
  _markNew->SetActive(pack.isNew());
  _markBargain->SetActive(pack.tag_type & int(TagType::BARGAIN));
  _markRecommend->SetActive(pack.tag_type & int(TagType::RECOMMEND));
  _markRenewed->SetActive(pack.IsOpenCycleDayChanged());
  _badge->SetActive(pack.isFree() && pack.can_purchase && pack.LeftCount() != 0 && !pack.isNew());
}

// The first few of them; the confirmation lists all.
void GiftPackContent::ShowGifts(const MstGiftPack& pack, const Action<>& onChoose) {
  using enum GiftData::GiftType;
  auto& sets = pack.GetGiftSetList();
  const auto bonus = std::ranges::find(sets, 1, &MstGiftPackGiftSet::is_bonus);
  _bonus->object()->SetActive(bonus != sets.end());
  if (bonus != sets.end()) _bonus->Init(bonus->ToGiftData(), IconSize::GOODS);

  _gifts->DestroyChildren();
  for (size_t room = SHOWN_GIFTS - (bonus != sets.end()); auto& set : sets) {
    const auto gift = set.ToGiftData();
    if (set.is_bonus == 1 || gift.Type == VIP_POINT) continue;
    if (room-- == 0) break;
    if (gift.Type == TYPE_SELECT_BOX)  // the player chooses in the confirmation
      SelectBoxIcon::Create(_gifts)->InitReward(set, onChoose, IconSize::GOODS);
    else
      GiftIcon::Create(_gifts)->InitSpecifyUnitDetailRankAndLevel(gift, IconSize::GOODS);
  }
}

void GiftPackContent::SetInfoEvent(Action<> onClick) {
  _buttonIcon->object()->SetActive(bool(onClick));
  _buttonIcon->OnlyOnClick(this, onClick);
}

static Task<bool> IsOnSale(MstGiftPack pack, Action<> onNoticeClosed) {
  if (!ServerTimeKeeper::Inst().IsCheckOver(pack.close_time)) co_return true;
  Tell("通知", pack.name + "の販売期間が終了しました").Then(onNoticeClosed);
  co_return false;
}

void GiftPackContent::RefuseAfterClose(const MstGiftPack& mstGiftPack, Action<> onNoticeClosed) {
  _validate = [=] { return IsOnSale(mstGiftPack, onNoticeClosed); };
}

Task<> GiftPackContent::Purchase(Action<> onPurchase) {
  if (!_validate || co_await _validate().With(token())) onPurchase();
}
