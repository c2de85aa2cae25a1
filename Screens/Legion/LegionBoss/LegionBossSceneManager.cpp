#include "Screens/Legion/LegionBoss/LegionBossSceneManager.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/EventTop/EventLimitTimer.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Global/GlobalPanelTitleView.h"
#include "Screens/Help/InfoWindow.h"
#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionBattle/LegionBattleResults.h"
#include "Screens/Legion/LegionBoss/LegionBossBonusWindow.h"
#include "Screens/Legion/LegionBoss/LegionBossDetailWindow.h"
#include "Screens/Legion/LegionBoss/LegionBossLogWindow.h"
#include "Screens/Legion/LegionBoss/LegionBossStatusView.h"
#include "Screens/Legion/LegionBoss/LegionGuardPartyListView.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/AwaitedClick.h"

using namespace Engine;

FIELDS_IN(LegionBossSceneManager, BaseLoadWaitScreen, _imageBg, _buttonReturn, _buttonHistory, _buttonBonus,
          _visualView, _statusView, _guardPartyListView, _limitTimer)
REGISTER ScreenTemplate<LegionBossSceneManager>(ScreenName::LegionBoss);

static constexpr auto BOSS_HEADER_COLOR = HeaderColorMode::FIELD;

static void SetHelpButton() {
  Common::Inst()->GlobalMenu()->SetHelpButton([] { ShowWindow<InfoWindow>("LegionBoss"); });
}

Task<> LegionBossSceneManager::Init(SceneParametersPtr parameters) {
  // It may be come back to after the tour has been left; the map then finds the way in again.
  if (!LegionAPI::HasInstance() || !LegionAPI::Inst()->CurrentCell) co_return GoBack().Forget();
  const auto store = LegionAPI::Inst();
  const bool checkOnly = parameters->GetValue(ConstLegion::SCENE_PARAM_BOSS_CHECK_ONLY, false);
  _cell = store->CurrentCell;
  OnAwaitedClick(_buttonReturn, this, &LegionBossSceneManager::GoBack);
  OnAwaitedClick(_buttonHistory, this, &LegionBossSceneManager::OpenHistory);
  SoundManager::Inst()->PlayBGM(ConstLegion::BOSS_MENU_BGM_ID);

  const APIResult reply = co_await store->GetUserMapStatus(_cell).With(token());
  auto& enemies = store->CurrentLegionEnemyStatusList;
  if (const auto boss = std::ranges::find_if(enemies, &LegionEnemyStatus::IsBoss); boss != enemies.end())
    ShowBoss(*boss, reply["CurrentLegionBoss"].As<MstLegionBoss>(), checkOnly);
  _guardPartyListView->Set(enemies, checkOnly, {this, &LegionBossSceneManager::Fight});
  ShowBonusButton();
  ShowTimeLeft();
  SetHelpButton();
}
void LegionBossSceneManager::ShowBoss(const LegionEnemyStatus& boss, const MstLegionBoss& info,
                                      bool checkOnly) {
  const auto units = LegionEnemies::UnitsOf(boss.enemy_index);
  _visualView->Set(boss, units);
  _statusView->Set(boss, units, checkOnly);
  _statusView->ButtonInfo->OnlyOnClick(this, [info] { ShowWindow<LegionBossDetailWindow>(info); });
  _statusView->ButtonBattle->OnlyOnClick(this, [this, boss] { return Fight(boss); });
  ImageAttach::Load(_imageBg, ImageAttach::Hide::NONE,
                    ConstLegion::BossBgPath.GetOrDefault(boss.battle_type));

  const std::string title = ConstLegion::BossStagePanelTitle.GetOrDefault(boss.battle_type);
  SetPanelTitleView(title, BOSS_HEADER_COLOR);
  _battleController->OnBackCloseSceneEvent.Add(this, [title] {
    Common::Inst()->GlobalMenu()->panelTitleView->Show({title, BOSS_HEADER_COLOR}, true, false);
    SetHelpButton();
  });
}
void LegionBossSceneManager::ShowBonusButton() {
  auto* venue = LegionAPI::Inst()->FindObject(*_cell);
  _buttonBonus->object()->SetActive(
      venue && (venue->energy > 0 || venue->boss_battle_energy > 0 || venue->battle_energy > 0));
  if (venue) _buttonBonus->OnlyOnClick(this, [venue = *venue] { ShowWindow<LegionBossBonusWindow>(venue); });
}
void LegionBossSceneManager::ShowTimeLeft() {
  constexpr auto TITLE = "残り時間";
  const DateTime close = LegionAPI::Inst()->MstLegion.value_or(MstLegion{}).map_close;
  _limitTimer->SetOverrideTextTitle(TITLE, TITLE, TITLE);
  _limitTimer->Init(close, close);
}

Task<> LegionBossSceneManager::Fight(LegionEnemyStatus enemy) {
  if (std::exchange(_isLaunching, true)) co_return;
  Finally done([this] { _isLaunching = false; });
  co_await _battleController->ToBossOrGuardBattle(_cell, enemy, token());
}
Task<> LegionBossSceneManager::OpenHistory() {
  auto logs = co_await LegionAPI::Inst()->GetBossBattleHistory(_cell).With(token());
  auto* venue = LegionAPI::Inst()->FindObject(*_cell);
  ShowWindow<LegionBossLogWindow>(venue ? venue->name : "", std::move(logs));
}
Task<> LegionBossSceneManager::GoBack() {
  if (LegionBattleResults::IsAlive(ScreenName::Legion))
    ScreenChanger::Current()->Remove(ScreenName::LegionBoss);
  else
    co_await LegionBattleResults::ReturnTo(ScreenName::Legion);
}
