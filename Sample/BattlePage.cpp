#include "Sample/BattlePage.h"

#include "Engine/Ui/Canvas.h"
#include "Sample/Server/Battle.h"
#include "Screens/Battle/BattleManager.h"
#include "Screens/Battle/UI/BattleUIManager.h"

using namespace Engine;

void ShowBattle() {
  auto root = SceneObject::Create("BattlePage");
  root->Add<Element>();
  root->Add<Canvas>();
  auto reply =
      Sample::BattleStart(1, 4, {{100101, 6}, {400401, 6}, {300301, 6}, {500501, 6}, {200201, 6}}, 11);
  auto params = std::make_shared<BattleStartParams>();
  params->ApplyResponse(reply);
  params->Request->IsOffline = true;
  auto show = BattleUIManager::Make(root);
  root->Add<BattleManager>()->Init(BattleManager::BattlePlayMode::DEFAULT, params, show).Forget();
}
