/*
 * Builds the panel that the result screen shows for a hunt. Proc packs the stage, the store and
 * the damage into a callback; when that is called with a parent, it creates the panel there and
 * Setup shows the damage, then the rewards, then the buttons that fit the way the battle was
 * reached.
 */
#include "Screens/Guild/GuildHunt/GuildHuntResultWinContent.h"

#include "Screens/Battle/BattleSeries.h"
#include "Screens/Guild/GuildHunt/GuildHuntAPI.h"
#include "Scripts/Common/Icon/GiftIcon.h"

using namespace Engine;

COMPONENT(GuildHuntResultWinContent)
FIELDS_IN(GuildHuntResultWinContent, GuildBossResultContent, _rootReward, _rootNotExist, _textEmptyOnReplay)

BattleStartParams::ResultProc GuildHuntResultWinContent::Proc(int stageId, Store store, int64_t damage,
                                                              bool isFromBattle) {
  // The captures are copies, so the callback itself keeps the store and its rewards alive until
  // the panel is built.
  return [=](Value, Ptr<SceneObject> parent) -> Task<> {
    if (parent)
      Templates::Create<GuildHuntResultWinContent>("GuildHuntResultWinContent", parent)
          ->Setup(stageId, store, damage, isFromBattle);
    co_return;
  };
}
void GuildHuntResultWinContent::Setup(int stageId, Store store, int64_t damage, bool isFromBattle) {
  ShowDamage(damage);
  SetupRewardItems(store, isFromBattle && BattleSeries::IsReplay());
  // Without a background live, a real battle offers the way back to the hunt, while a quick battle
  // just closes the panel.
  if (!BattleSeries::IsBackgroundLive())
    return isFromBattle ? OfferReturnTo(ScreenName::GuildHunt) : OfferOnly({this, [] { Close(); }});
  OfferClose();
  // A replay from the log has no store, so the pointer is tested before the challenges and the
  // closing time are.
  if (store && store->GetRemainingCountAndMaxCount(stageId).remaining > 0 && !store->IsStageClosed(stageId))
    OfferNextBattle({this, [=](bool usePartyEdit) { return store->ToBattleAsync(stageId, usePartyEdit); }});
}
void GuildHuntResultWinContent::SetupRewardItems(const Store& store, bool isReplay) {
  // A replay wins nothing; its own text then takes the place of the one for an empty list.
  const auto gifts = store && !isReplay ? store->Rewards() : std::vector<GiftData>();
  for (auto& gift : gifts) GiftIcon::Create(_rootReward)->Init(gift, IconSize::RESULT);
  _textEmptyOnReplay->SetActive(isReplay);
  _rootNotExist->SetActive(gifts.empty() && !isReplay);
}
