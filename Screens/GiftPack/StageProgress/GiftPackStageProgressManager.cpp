/*
 * Shows one stage-progress pack at a time and passes purchases and claims on to the shop. Init
 * chooses the pack and fills the tabs, SetUI fills the page, and ShowSteps fills the rows. The
 * progress object is a temporary of Init, so the click handlers hold copies of what they need from
 * it. The shown pack's id stays in _showGiftPackId, which the claims read.
 */
#include "Screens/GiftPack/StageProgress/GiftPackStageProgressManager.h"

#include "Screens/GiftPack/Card/GiftPackConfirmWindow.h"
#include "Screens/GiftPack/Card/GiftPackPurchaseButton.h"
#include "Screens/GiftPack/GiftPackGifts.h"
#include "Screens/GiftPack/GiftPackSceneManager.h"
#include "Screens/GiftPack/GiftPackSubTabs.h"
#include "Screens/GiftPack/StageProgress/GiftPackLessonItemManager.h"
#include "Screens/GiftPack/StageProgress/GiftPackStageProgress.h"
#include "Screens/Help/InfoWindow.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;
using GiftPackConst::StageProgress::StageType;

COMPONENT(GiftPackStageProgressManager)
FIELDS_IN(GiftPackStageProgressManager, GiftPackPage, _subTabs, txtName, txtExplain, textRewardSum,
          _storyPicture, _towerPicture, giftIconVip, btnPurchase, btnAllReceive, btnInfo, _rowTemplate)

void GiftPackStageProgressManager::Init() {
  const auto packs = _shop->Catalog().PacksOf(GiftPackConst::MenuEnum::INDEX_LESSON);
  // Must come before the fallback below, which needs a first pack.
  if (packs.empty()) return;
  auto shown = std::ranges::find(packs, _showGiftPackId, &MstGiftPack::gift_pack_id);
  // An id that is not among the packs, such as the initial -1, falls back to the first one. The
  // field then takes the id of the pack really shown, because claims are sent with it.
  if (shown == packs.end()) shown = packs.begin();
  _showGiftPackId = shown->gift_pack_id;

  std::vector<GiftPackSubTabs::Entry> entries;
  for (auto& pack : packs)
    entries.push_back({pack.gift_pack_id, pack.name, pack.GetValue("can_receive_reward", false)});
  _subTabs->Show(entries, _showGiftPackId, {this, &GiftPackStageProgressManager::ShowSubMenu});
  SetUI(GiftPackStageProgress(*shown));
}

void GiftPackStageProgressManager::SetUI(const GiftPackStageProgress& progress) {
  const MstGiftPack& pack = progress.Pack;
  txtName->text = pack.name;
  txtExplain->text = WithLineBreaks(progress.DetailText);
  textRewardSum->text = Format("最大{0}ジェム獲得可能！", progress.TotalGems());
  _storyPicture->SetActive(progress.StageType == StageType::STORY);
  _towerPicture->SetActive(progress.StageType == StageType::TOWER);

  const int64_t vipPoints = GiftPackGifts::VipPointsOf(pack.GetGiftSetList());
  giftIconVip->object()->SetActive(vipPoints > 0);
  giftIconVip->Init({GiftData::GiftType::VIP_POINT, 0, vipPoints}, IconSize::GOODS);
  giftIconVip->SetButtonEnabled(false);

  btnInfo->OnlyOnClick(this, [key = progress.InfoKey] { ShowWindow<InfoWindow>(key); });
  btnPurchase->SetPrice(pack);
  btnPurchase->Btn()->interactable = pack.can_purchase;
  // The capture copies the pack. A reference would point into the progress object, which is gone
  // by the time of a click.
  btnPurchase->Btn()->OnlyOnClick(this, [this, pack] { Buy(pack); });
  // These ids are fixed for the button until SetUI runs again, so a claim alone does not shorten
  // the list.
  const auto receivable = progress.ReceivableStepIds();
  btnAllReceive->interactable = !receivable.empty();
  btnAllReceive->OnlyOnClick(
      this, [this, receivable] { return _shop->GetGiftPackStageProgressAll(_showGiftPackId, receivable); });
  ShowSteps(progress);
}

void GiftPackStageProgressManager::ShowSteps(const GiftPackStageProgress& progress) {
  const Action<> askToBuy(this, [this, pack = progress.Pack] { AskToBuy(pack); });
  // Rows are used again from pack to pack. Hiding them all first keeps surplus rows of a longer
  // pack from staying on show.
  _rows.HideAll();
  for (auto& item : progress.GiftPackStageProgressItemList) {
    // The step id is copied for each row, whereas _showGiftPackId is read through `this` at the
    // time of the click.
    const Action<> claim(this, [this, id = item.Step.stage_progress_id] {
      return _shop->GetGiftPackStageProgress(_showGiftPackId, id);
    });
    // Before the purchase, a press on a cleared step leads to AskToBuy instead of a claim. On an
    // uncleared step the row disables its button, so neither action runs.
    _rows.Next(_rowTemplate)->Init(item, progress.IsPurchased() ? claim : askToBuy);
  }
}

void GiftPackStageProgressManager::Buy(const MstGiftPack& pack) {
  GiftPackConfirmWindow::ConfirmUnlessFree(pack, pack.can_purchase, _shop->PurchaseOf(pack));
}

void GiftPackStageProgressManager::AskToBuy(const MstGiftPack& pack) {
  // Copies the pack once more, since the message may outlast the reference passed in. A pack that
  // cannot be purchased gets the message and nothing further.
  Tell(pack.name + "を購入して下さい").Then(this, [this, pack] {
    if (pack.can_purchase) Buy(pack);
  });
}
