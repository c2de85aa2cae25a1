// The cards of one battle: one for each activity that the stage shows.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Battle/Config/BattleConfig.h"
#include "Screens/Battle/Window/BattleStatsParam.h"

class BattleResultUnitActivityItemUI;

class BattleResultUnitActivityPageUI : public Engine::Component {
 public:
  HAS_FIELDS
  // With an effect the cards come one after the other.
  Engine::Task<> OpenAsync(BattleStageConfig::UnitActivitySettings activitySettings,
                           std::optional<BattleStatsParam> statsParam, bool hasEffect);
  void Show() { _animator->Play("SHOW"); }
  void Hide() { _animator->Play("HIDE"); }

 private:
  Engine::Ptr<BattleResultUnitActivityItemUI> _orgUnitActivityItemUI;
  Engine::Ptr<Engine::SceneObject> _rtfRootActivityItem;
  Engine::Ptr<Engine::CanvasGroup> _canvasGroup;
  Engine::Ptr<Engine::Animator> _animator;
  float _itemShowDelay = .3333f;
};
