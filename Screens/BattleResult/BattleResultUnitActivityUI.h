// The idols who stood out: a page for each battle of the stage, and tabs when there are several.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Battle/Config/BattleConfig.h"
#include "Screens/Battle/Window/BattleStatsParam.h"

class BattleResultUnitActivityPageUI;
class ToggleTab;

class BattleResultUnitActivityUI : public Engine::Component {
 public:
  HAS_FIELDS
  void Open(int battleCount,
            std::vector<BattleStatsParam> statsParamList);  // the first page follows a frame later
  Engine::Task<> OpenPageAsync(int battleIndex);            // made on the first visit
  void OpenNextPage();
  void ReserveOpenPage(int battleIndex);  // as soon as no other page is being opened
  bool VerifyBattleIndex(int battleIndex) const { return battleIndex < 0 || battleIndex >= _battleCount; }

 protected:
  void OnUpdate() override;

 private:
  void SetupTabs();
  void ChooseSettings();

  BattleStageConfig::UnitActivitySettings _emptyUnitActivitySettings, _activitySettings;
  Engine::Ptr<ToggleTab> _toggleTab2, _toggleTab3, _currentToggleTab;
  Engine::Ptr<BattleResultUnitActivityPageUI> _orgUnitActivityPageUI, _currentPage;
  Engine::Ptr<Engine::SceneObject> _rtfRootActivityPage;
  std::vector<BattleStatsParam> _statsParamList;
  std::map<int, Engine::Ptr<BattleResultUnitActivityPageUI>> _activityPageDic;
  int _battleIndex = 0, _battleCount = 1;
  std::optional<int> _reservedBattleIndex;
  bool _isRunning = false;
};
