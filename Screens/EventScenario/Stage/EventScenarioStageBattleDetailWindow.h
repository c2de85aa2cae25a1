// A chronicle stage before its start: the enemies of each battle, its rewards, and whether to skip its story.
#pragma once
#include "Scripts/Common/MasterData/MstEventScenario.h"
#include "Scripts/Common/Window/VantorWindow.h"

class ToggleTab;

class EventScenarioStageBattleDetailWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const MstEventScenarioStage& stage, Engine::Action<> onClickQuest);

 private:
  void AddBattleTabs();
  void SetEnemyData(int battleIndex);

  Engine::Ptr<Engine::Label> _textTitle;
  std::vector<Engine::Ptr<Engine::SceneObject>> _enemyHolders;
  Engine::Ptr<Engine::SceneObject> _rootRewards, _labelBoss;
  Engine::Ptr<ToggleTab> _battleTabs;
  Engine::Ptr<Engine::Toggle> _battleTabTemplate, _storySkip;
  Engine::Ptr<Engine::Button> _buttonStart;

  MstEventScenarioStage _stage;
};
