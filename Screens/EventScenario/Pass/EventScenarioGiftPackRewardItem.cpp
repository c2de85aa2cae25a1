/*
 * Draws one level of the pass as a row. Set fills in points, icons and gifts, SetReceive picks the
 * button that fits the level's state, and SetEpisodeEvent adds the story button. The row keeps no
 * copy of the level; the window that creates it passes in the state and the callbacks.
 */
#include "Screens/EventScenario/Pass/EventScenarioGiftPackRewardItem.h"

#include "Screens/GiftPack/GiftPackGifts.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"

using namespace Engine;

COMPONENT(EventScenarioGiftPackRewardItem)
FIELDS_IN(EventScenarioGiftPackRewardItem, Component, _textNeedPoint, _imageItem, imgBgScrollOdd,
          _normalGifts, _premiumGifts, _premium2Gifts, buttonNotReached, buttonNotReceive, objEpisodeGrayout,
          buttonReceive, buttonOpenPremium, buttonEpisode)

void EventScenarioGiftPackRewardItem::Set(int itemId, const ChroniclePass::Level& level, Action<> onReceive) {
  constexpr int NORMAL_SLOTS = 1, PREMIUM_SLOTS = 2;
  object()->name = Format("Level{0}", level.level);
  _textNeedPoint->text = std::to_string(level.need_point);
  Common::Inst()->AssetLoader->Item.AttachNoframeIcon(_imageItem, itemId);
  // Depends on the place among the siblings, so the row must already be in its list. Index 0 goes
  // without this background and index 1 has it.
  imgBgScrollOdd->SetActive(object()->siblingIndex() % 2 == 1);
  // A level lacking free or first premium gifts stops here: its points and icon show, but the gift
  // tracks are not filled and no claim handler is attached. The second premium track is not part
  // of this test.
  if (level.normalGift.empty() || level.premiumGift.empty()) return;

  using GiftPackGifts::ShowTrack;
  // Each track has its own received flag, since the free gift can be claimed before the premium
  // ones.
  ShowTrack(_normalGifts, level.normalGift, NORMAL_SLOTS, level.is_normal_receive == 1, IconSize::LINE);
  ShowTrack(_premiumGifts, level.premiumGift, PREMIUM_SLOTS, level.is_premium_receive == 1, IconSize::LINE);
  ShowTrack(_premium2Gifts, level.premium2Gift, PREMIUM_SLOTS, level.is_premium2_receive == 1,
            IconSize::LINE);
  objEpisodeGrayout->SetActive(level.is_normal_receive == 1);
  buttonReceive->OnlyOnClick(this, std::move(onReceive));
}
void EventScenarioGiftPackRewardItem::SetReceive(RewardPass::LevelState state) {
  using enum RewardPass::LevelState;
  // For each of these four states exactly one of the four objects is active.
  buttonNotReached->SetActive(state == NOT_REACHED);
  buttonReceive->object()->SetActive(state == RECEIVABLE);
  buttonNotReceive->SetActive(state == RECEIVED);
  buttonOpenPremium->object()->SetActive(state == PREMIUM_LOCKED);
}
void EventScenarioGiftPackRewardItem::SetEpisodeEvent(Action<> action) {
  // Called only for levels with a story; for the others the button stays as the template has it.
  buttonEpisode->object()->SetActive(true);
  buttonEpisode->OnlyOnClick(this, std::move(action));
}
