#include "Engine/Ui/Canvas.h"
#include "Sample/BattleContent.h"
#include "Sample/Page.h"
#include "Sample/Server/Battle.h"
#include "Screens/Battle/BattleManager.h"
#include "Screens/Battle/UI/BattleUIManager.h"
#include "Screens/Battle/Unit/BattleUnit.h"
#include "Screens/Battle/Window/BattleStatsParam.h"
#include "Screens/BattleResult/BattleResultBase.h"

using namespace Engine;

static const std::vector<std::pair<int, int>> kParty = {
    {100101, 6}, {400401, 6}, {300301, 6}, {500501, 6}, {200201, 6}};

static void ShowBattle(int stage) {
  auto root = SceneObject::Create("BattlePage");
  root->Add<Element>();
  root->Add<Canvas>();
  auto reply = Sample::BattleStart(1, stage, kParty, 11);
  auto params = std::make_shared<BattleStartParams>();
  params->ApplyResponse(reply);
  params->Request->IsOffline = true;
  auto show = BattleUIManager::Make(root);
  root->Add<BattleManager>()->Init(BattleManager::BattlePlayMode::DEFAULT, params, show).Forget();
}

static void ShowBattleResult() {
  auto reply = Sample::BattleStart(1, 4, kParty, 11);
  BattleSimulation::StartRecords start;
  start.Stage.Apply(reply["stage"]);
  start.UserBattle.Apply(reply["user_battle"]);
  for (auto& unit : reply["unit_list"].AsList()) start.UnitList.emplace_back().Apply(unit);
  auto assets = Sample::SampleBattleAssets();
  BattleSimulation battle(start, *assets->Masters, assets->Config, assets->StageConfig, assets->UnitConfig);
  battle.Start();
  battle.PlayToEnd();
  battle.OnFinishRecord();
  BattleStatsParam stats;
  stats.StageMode = 1;
  stats.LeftName = "ほのかP";
  stats.RightName = "Chapter 1-4";
  for (auto* unit : battle.PlayerBattleUnitList) stats.LeftStatusList.emplace_back(unit->Status);
  for (auto* unit : battle.EnemyBattleUnitList) stats.RightStatusList.emplace_back(unit->Status);
  stats.LeftMVPType = stats.RightMVPType = BattleStatsParam::MVPAttack;

  auto parameters = std::make_shared<SceneParameters>();
  parameters->SetValue("relatedStats", std::vector{stats});
  auto root = SceneObject::Create("BattleResult");
  root->Add<Element>()->Fill();
  root->Add<Canvas>();
  auto screen = root->Add<ScreenInstance>();
  root->Add<BattleResultWin>()->Construct(screen, parameters);
}

static const Page battle("battle", [] { ShowBattle(4); });
static const Page boss("boss", [] { ShowBattle(5); });
static const Page result("result", ShowBattleResult);
