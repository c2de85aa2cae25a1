// The idols who stood out in a battle: a card for each activity that the stage shows, a page for each battle
// of it.
#pragma once
#include <optional>

#include "Engine/Engine.h"
#include "Screens/Battle/Config/BattleConfig.h"
#include "Screens/Battle/Window/BattleStatsParam.h"

class BattleResultUnitActivityItemUI : public Engine::Component {
 public:
  using Tag = UnitConst::ActivityTagType;
  static Engine::Ptr<BattleResultUnitActivityItemUI> Create(Engine::Ptr<Engine::SceneObject> parent);
  void Init(Tag activityTag, UnitConst::TeamType team, int unitId);
  void Show(bool hasEffect);
};

class BattleResultUnitActivityPageUI : public Engine::Component {
 public:
  Engine::Task<> OpenAsync(BattleStageConfig::UnitActivitySettings settings,
                           std::optional<BattleStatsParam> stats, bool hasEffect);
  void Show() { Fade(1); }
  void Hide() { Fade(0); }

 private:
  void Fade(float alpha);
};

class BattleResultUnitActivityUI : public Engine::Component {
 public:
  void Open(int battleCount, std::vector<BattleStatsParam> statsParamList);
  void OpenPage(int battleIndex);  // made on the first visit
  int BattleIndex() const { return _battleIndex; }

 private:
  std::vector<BattleStatsParam> _statsParamList;
  std::vector<Engine::Ptr<BattleResultUnitActivityPageUI>> _pages;
  std::vector<Engine::Ptr<Engine::Toggle>> _tabs;
  BattleStageConfig::UnitActivitySettings _activitySettings;
  int _battleIndex = -1;
};
