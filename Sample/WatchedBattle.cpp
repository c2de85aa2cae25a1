/*
 * Builds a battle from fixed data and sets it going without a server. StartOf makes the opening
 * reply from a fixed stage, party and seed; Open replaces the request transport, creates the scene
 * objects and starts loading. ProvideContent must have run first unless the program has loaded
 * settings, looks and templates itself. Open returns before the battle is ready, so its caller has
 * to step the world until it is.
 */
#include "Sample/WatchedBattle.h"

#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Sample/BattleContent.h"
#include "Sample/Looks.h"
#include "Sample/Server/Battle.h"
#include "Sample/Stages.h"
#include "Screens/Battle/UI/BattleUIManager.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

namespace Sample {
std::shared_ptr<BattleStartParams> WatchedBattle::StartOf(Kind kind) {
  constexpr int SEED = 11;
  // Indexed by the enum, so the order must follow Kind: RIVALS is 2 and picks area 2, stage 3,
  // level 22.
  constexpr struct {
    int area, stage, level;
  } STAGES[] = {{1, 4, 6}, {1, 5, 6}, {2, 3, 22}, {1, 1, 6}};  // by kind
  auto [area, stage, level] = STAGES[kind];
  std::vector<std::pair<int, int>> party;
  for (int idol : {100101, 400401, 300301, 100701, 200201}) party.emplace_back(idol, level);
  auto reply = BattleStart(area, stage, party, SEED);
  // The tutorial's changes go into the reply before the parameters are read from it.
  if (kind == TUTORIAL) MakeFirstTutorial(reply);
  auto params = std::make_shared<BattleStartParams>();
  params->ApplyResponse(reply);
  params->Request->IsOffline = true;
  return params;
}

void WatchedBattle::ProvideContent() {
  Settings::Load(ProgramFolder() + "Sample/sample.settings");
  LoadLooks();
  ProvideTemplates();
}

// Takes its arguments by value, because it goes on after Open has returned. Sound and asset
// catalog are set up before the battle's Init.
static Task<> Load(WatchedBattle watched, WatchedBattle::Kind kind) {
  auto services = SceneObject::Create("Services");
  services->Add<SoundManager>()->Init();
  co_await services->Add<AssetCatalogManager>()->Initialize();
  co_await watched.Battle->Init(BattleManager::BattlePlayMode::DEFAULT, WatchedBattle::StartOf(kind),
                                watched.Ui);
}

WatchedBattle WatchedBattle::Open(Kind kind) {
  // Answers every battle request at once with an empty user_battle. It is set before loading, so
  // that no request finds the former transport.
  BattleRequest::Transport = [](auto...) -> Task<APIResult> {
    co_return Value::Map{{"user_battle", Value::Map{}}};
  };
  WatchedBattle watched;
  watched.Root = SceneObject::Create("Battle");
  watched.Root->Add<Element>();
  watched.Root->Add<Canvas>();
  watched.Ui = BattleUIManager::Make(watched.Root);
  watched.Battle = watched.Root->Add<BattleManager>();
  Load(watched, kind).Forget();
  return watched;
}
}  // namespace Sample
