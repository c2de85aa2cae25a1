#include "Engine/Ui/Canvas.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Sample/BattleContent.h"
#include "Sample/Page.h"
#include "Sample/Server/Battle.h"
#include "Screens/Battle/BattleManager.h"
#include "Screens/Battle/Request/BattleRequest.h"
#include "Screens/Battle/UI/BattleUIManager.h"
#include "Screens/Battle/Unit/BattleUnit.h"
#include "Screens/Battle/Window/BattleStatsParam.h"
#include "Screens/BattleResult/BattleResultBase.h"
#include "Screens/BattleResult/MainQuest/MainQuestContent.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

static const std::vector<std::pair<int, int>> kParty = {
    {100101, 6}, {400401, 6}, {300301, 6}, {500501, 6}, {200201, 6}};

static Task<> Open(Ptr<BattleManager> battle, std::shared_ptr<BattleStartParams> params,
                   Ptr<BattleUIManager> show) {
  auto services = SceneObject::Create("Services");
  services->Add<SoundManager>()->Init();
  co_await services->Add<AssetCatalogManager>()->Initialize();
  co_await battle->Init(BattleManager::BattlePlayMode::DEFAULT, params, show);
}
static void ShowBattle(int stage, bool isTutorial = false) {
  auto root = SceneObject::Create("BattlePage");
  root->Add<Element>();
  root->Add<Canvas>();
  auto reply = Sample::BattleStart(1, stage, kParty, 11);
  if (isTutorial) Sample::MakeFirstTutorial(reply);
  auto params = std::make_shared<BattleStartParams>();
  params->ApplyResponse(reply);
  params->Request->IsOffline = true;
  BattleRequest::Transport = [](auto...) -> Task<Value> {
    co_return Value::Map{{"user_battle", Value::Map{}}};
  };
  auto show = BattleUIManager::Make(root);
  Open(root->Add<BattleManager>(), params, show).Forget();
}

static void ShowBattleResult(bool isWin) {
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
  if (isWin) return root->Add<BattleResultWin>()->Construct(screen, parameters);
  parameters->SetValue("loseProc",
                       BattleStartParams::ResultProc([](Value reply, Ptr<SceneObject> parent) -> Task<> {
                         MainQuestContentBase::Create<MainQuestLoseContent>(parent)->Setup(201, reply);
                         co_return;
                       }));
  root->Add<BattleResultLose>()->Construct(screen, parameters);
}

static const Page battle("battle", [] { ShowBattle(4); });
static const Page boss("boss", [] { ShowBattle(5); });
static const Page tutorial("tutorial", [] { ShowBattle(1, true); });
static const Page result("result", [] { ShowBattleResult(true); });
static const Page lose("lose", [] { ShowBattleResult(false); });
