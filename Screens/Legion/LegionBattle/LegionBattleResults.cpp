#include "Screens/Legion/LegionBattle/LegionBattleResults.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/BattleResult/BattleResultLose.h"
#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionBattle/LegionBattleController.h"
#include "Screens/Legion/LegionBattle/LegionBattleLoseContent.h"
#include "Screens/Legion/LegionBattle/LegionBattleWinContent.h"
#include "Screens/Legion/LegionBattle/LegionEnemies.h"
#include "Screens/Legion/LegionBoss/BattleResult/LegionBossResultContent.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"

using namespace Engine;

namespace LegionBattleResults {
namespace {
template <class Content>
Task<Ptr<Content>> Place(std::string address, Parent parent) {
  const auto origin =
      co_await AssetCatalogManager::Inst()->LoadAssetAsync<Ptr<SceneObject>>(address, parent->token());
  const auto content = origin->Clone(parent);
  content->SetActive(true);
  co_return content->template Get<Content>();
}
// None when the tour has been left meanwhile.
LegionCell* VenueOf(const LegionBattle& battle) {
  return LegionAPI::HasInstance() ? LegionAPI::Inst()->FindCell(battle.place.x, battle.place.y) : nullptr;
}
Task<> GoBack(LegionBattle battle) {
  return battle.isAtBossVenue && VenueOf(battle) ? ReturnTo(ScreenName::LegionBoss)
                                                 : BackToMap(battle.controller);
}
// The party screen opens over the result.
Task<> Fight(LegionBattle battle, int enemyIndex, Token cancel) {
  auto* venue = VenueOf(battle);
  auto* enemy = venue ? LegionEnemies::Find(enemyIndex) : nullptr;
  if (!enemy) return GoBack(battle);
  return battle.isAtBossVenue ? battle.controller->ToBossOrGuardBattle(venue, *enemy, cancel)
                              : battle.controller->ToNormalBattle(venue, *enemy, cancel);
}
Task<> GoOnAfterWin(LegionBattle battle, Token cancel) {
  auto* venue = VenueOf(battle);
  if (!venue || venue->isBossDefeat()) return ReturnTo(ScreenName::Legion);
  if (battle.isAtBossVenue) return ReturnTo(ScreenName::LegionBoss);
  if (!venue->isOccupied()) return Fight(battle, LegionEnemies::NextIndexAt(*venue), cancel);
  if (IsAlive(ScreenName::Legion)) battle.controller->OnOccupyCell(venue);
  return BackToMap(battle.controller);
}

Task<> ShowWin(LegionBattle battle, APIResult reply, Parent parent) {
  const auto content = co_await Place<LegionBattleWinContent>(LegionBattleWinContent::Address, parent);
  content->Setup(battle.venue.name, APIResult(reply));
  content->OnClickNext([battle, cancel = content->token()] { return GoOnAfterWin(battle, cancel); });
}
Task<> ShowLoss(LegionBattle battle, Parent parent) {
  const auto content = co_await Place<LegionBattleLoseContent>(LegionBattleLoseContent::Address, parent);
  auto* venue = VenueOf(battle);
  const int index =
      venue && !battle.isAtBossVenue ? LegionEnemies::NextIndexAt(*venue) : battle.enemy.enemy_index;
  content->Setup(battle.venue.name, venue, index);
  content->OnClickBack([battle] { return GoBack(battle); });
  content->OnClickRetry([battle, index, cancel = content->token()] { return Fight(battle, index, cancel); });
}
// The whole community wears a boss down: hardly a live fells her, and each one helps.
void PraiseLiveAgainstBoss(Parent parent, int64_t damage) {
  auto lost = parent->GetInParents<BattleResultLose>();
  if (!lost || damage <= 0) return;
  lost->Headline->text = "NICE LIVE!";
  lost->Headline->outlineColor = Palette::PINK;
}
Task<> ShowBossResult(LegionBattle battle, APIResult reply, Parent parent) {
  PraiseLiveAgainstBoss(parent, reply["CurrentDamage"].Or(int64_t(0)));
  const int index = battle.enemy.enemy_index;
  const auto content = co_await Place<LegionBossResultContent>(
      battle.venue.IsFinalBoss() ? LegionFinalBossBattleResultContent::Address
                                 : LegionGateBossBattleResultContent::Address,
      parent);
  content->Setup(
      battle.venue.name, index, reply,
      {.BackToMap = [] { return ReturnTo(ScreenName::Legion); },
       .BackToBossTop = [battle] { return GoBack(battle); },
       .Retry = [battle, index, cancel = content->token()] { return Fight(battle, index, cancel); }});
}
}  // namespace

Task<> SetUpBattleResult(LegionBattle battle, bool isWin, APIResult reply, Parent parent) {
  if (LegionAPI::HasInstance()) LegionAPI::Inst()->SetResult(APIResult(reply));
  if (!parent) co_return;
  if (battle.enemy.IsBoss())
    co_await ShowBossResult(battle, reply, parent);
  else
    co_await (isWin ? ShowWin(battle, reply, parent) : ShowLoss(battle, parent));
}
Task<> SetUpBattleResultForBossReplay(std::string venueName, int64_t damage, Parent parent) {
  if (!parent) co_return;
  PraiseLiveAgainstBoss(parent, damage);
  const auto content =
      co_await Place<LegionBossResultContent>(LegionBossResultContent::ReplayAddress, parent);
  content->SetupForReplay(venueName, [] { return ReturnTo(ScreenName::LegionBoss); });
}

bool IsAlive(ScreenName screen) {
  const auto changer = ScreenChanger::Current();
  return changer &&
         std::ranges::count(changer->AliveSceneInstances(), int(screen), &SceneInstanceInfo::SceneID);
}
// Not stacked: going back later would come to a battle that is over.
Task<> ReturnTo(ScreenName screen, SceneParameters parameters) {
  return ScreenFlows::Open(screen, std::move(parameters), ScreenFlows::How::Single);
}
Task<> BackToMap(std::shared_ptr<LegionBattleController> controller) {
  if (IsAlive(ScreenName::Legion))
    for (auto result : {ScreenName::BattleResultWin, ScreenName::BattleResultLose})
      ScreenChanger::Current()->Remove(result);
  else
    co_await ReturnTo(ScreenName::Legion);
  controller->OnBackCloseSceneEvent();
}
}  // namespace LegionBattleResults
