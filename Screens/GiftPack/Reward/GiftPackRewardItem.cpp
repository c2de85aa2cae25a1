/*
 * Draws one level of a pass. Init turns the level's progress into a single state, which decides
 * which of the claim, purchase, not-reached and received displays is visible, while SetGifts fills
 * the two tracks. A tap on the claim button goes through Receive, which holds the claim back while
 * the pass still has an open choice.
 */
#include "Screens/GiftPack/Reward/GiftPackRewardItem.h"

#include <ranges>

#include "Screens/GiftPack/Card/SelectBoxIcon.h"
#include "Screens/GiftPack/GiftPackGifts.h"
#include "Screens/GiftPack/Reward/GiftPackRewardSelectConfirmWindow.h"
#include "Screens/GiftPack/Reward/RewardPass.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Window/AcquirableRewardWindow.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(GiftPackRewardItem)
FIELDS_IN(GiftPackRewardItem, Component, buttonReceive, buttonReReceive, buttonNormalGiftList,
          buttonNotReached, goReceived, imgBgScrollOdd, _normalGifts, _premiumGifts, _premiumLock,
          imageGaugeIcon, textNeedPoint, _normalSlots, _premiumSlots)

void GiftPackRewardItem::Init(const Detail& detailData, const Level& data, bool openPremium,
                              const Actions& actions) {
  using enum RewardPass::LevelState;
  auto state = RewardPass::StateOf(data, detailData.point, openPremium);
  // Where the premium track is not sold, the purchase button would lead nowhere, so the level is
  // shown as received.
  if (state == PREMIUM_LOCKED && !actions.IsPremiumForSale) state = RECEIVED;
  object()->name = Format("Level{0}", data.level);
  textNeedPoint->text = std::to_string(data.need_point);
  // Striped by the place among the siblings: index 0 has no extra background, index 1 has it,
  // index 2 has none.
  imgBgScrollOdd->SetActive(object()->siblingIndex() % 2 == 1);
  if (actions.ShowLevelIconAction)
    actions.ShowLevelIconAction(detailData, data, imageGaugeIcon);
  else
    Common::Inst()->AssetLoader->Item.AttachNoframeIcon(imageGaugeIcon, detailData.item_id);
  SetGifts(detailData, data, actions.OnSelect);

  buttonReceive->object()->SetActive(state == RECEIVABLE);
  buttonReReceive->object()->SetActive(state == PREMIUM_LOCKED);
  buttonNotReached->SetActive(state == NOT_REACHED);
  goReceived->SetActive(state == RECEIVED);
  _premiumLock->SetActive(!openPremium);
  // Binds the level into an action without arguments, so that Receive and the confirm window can
  // run it without knowing the level.
  const Action<> receive(nullptr, [onReceive = actions.OnReceive, level = data.level] { onReceive(level); });
  // The detail is copied, so a tap judges the choice as it was when the row was drawn; a new
  // choice counts only after a redraw.
  buttonReceive->OnlyOnClick(this, [detailData, receive] { Receive(detailData, receive); });
  buttonReReceive->OnlyOnClick(this, actions.OnPurchase);
  // Passes without a selectable reward get one normal slot in SetGifts, so a level with three
  // normal gifts needs this list to show them all.
  buttonNormalGiftList->object()->SetActive(!detailData.HasSelectReward() && data.normalGift.size() > 1);
  buttonNormalGiftList->OnlyOnClick(this, [gifts = GiftPackGifts::Of(data.normalGift)] {
    AcquirableRewardWindowSwitcher::Create(gifts, "獲得できる報酬", false);
  });
}

// Draws the premium track the same way in each case, but the normal track as selectable boxes
// while the choice is open.
void GiftPackRewardItem::SetGifts(const Detail& detail, const Level& level, Action<> onSelect) {
  using GiftPackGifts::ShowTrack;
  ShowTrack(_premiumGifts, level.premiumGift, _premiumSlots, level.is_premium_receive == 1, IconSize::GOODS);
  if (!RewardPass::HasOpenChoice(detail))
    return ShowTrack(_normalGifts, level.normalGift, detail.HasSelectReward() ? _normalSlots : 1,
                     level.is_normal_receive == 1, IconSize::GOODS);

  // The boxes are created anew on each call, so without this a redraw would add to the old ones.
  _normalGifts->DestroyChildren();
  for (auto& set : level.normalGift | std::views::take(_normalSlots)) {
    auto box = SelectBoxIcon::Create(_normalGifts);
    box->InitReward(set, onSelect, IconSize::GOODS);
    // An id of 0 means nothing is chosen yet, and the box stays as InitReward left it.
    if (detail.user_select_id > 0) box->SetRewardGiftIcon(set);
  }
}

// The first claim makes the choice binding.
void GiftPackRewardItem::Receive(const Detail& detail, Action<> onReceive) {
  // Without an open choice the claim runs at once. With a chosen reward it runs only after the
  // confirm window's OK, and with none the player is told to choose and nothing is claimed.
  if (!RewardPass::HasOpenChoice(detail))
    onReceive();
  else if (auto* chosen = RewardPass::ChosenReward(detail))
    ShowWindow<GiftPackRewardSelectConfirmWindow>(*chosen, false, onReceive);
  else
    Tell("商品を選択してください");
}
