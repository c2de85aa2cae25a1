// The page of a boss venue of the tour: the boss, her guards, the log of the community's battles and the
// bonus. It shows the store's current cell as it stands when the page opens.
#pragma once
#include "Screens/Legion/LegionBattle/LegionBattleController.h"
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"

class EventLimitTimer;
class LegionBossStatusView;
class LegionBossVisualView;
class LegionGuardPartyListView;
struct MstLegionBoss;

class LegionBossSceneManager : public BaseLoadWaitScreen {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;

 private:
  void ShowBoss(const LegionEnemyStatus& boss, const MstLegionBoss& info, bool checkOnly);
  void ShowBonusButton();
  void ShowTimeLeft();
  Engine::Task<> Fight(LegionEnemyStatus enemy);
  Engine::Task<> OpenHistory();
  Engine::Task<> GoBack();

  Engine::Ptr<Engine::Image> _imageBg;
  Engine::Ptr<Engine::Button> _buttonReturn, _buttonHistory, _buttonBonus;
  Engine::Ptr<LegionBossVisualView> _visualView;
  Engine::Ptr<LegionBossStatusView> _statusView;
  Engine::Ptr<LegionGuardPartyListView> _guardPartyListView;
  Engine::Ptr<EventLimitTimer> _limitTimer;

  std::shared_ptr<LegionBattleController> _battleController = std::make_shared<LegionBattleController>();
  LegionCell* _cell = nullptr;
  bool _isLaunching = false;
};
