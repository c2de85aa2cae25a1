// The publicity office: idols in its slots count with the common level, which five others give or, later on,
// the player raises.
#pragma once
#include "Screens/Global/HeaderCounters.h"
#include "Screens/LevelSync/LevelSyncRules.h"
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"

class CachedVerticalList;
class DropDownUI;
class LevelSyncLevelUpView;
class LevelSyncLowLevelUnitView;
class LevelSyncReinforceView;
class LevelSyncSlotIcon;
class UnitFilterManager;

class LevelSyncCanvasManager : public BaseLoadWaitScreen {
 public:
  HAS_FIELDS
  static constexpr const char* FILTER_KEY = "LevelSync::UnitScroll";
  int TutorialContentID() const { return _tutorialContentID; }
  // Takes no tap on a slot while the request runs, and shows what has come of it.
  Engine::Task<> ChangeSlots(Engine::Task<> request);

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;

 private:
  void SetupLevelSource();
  void SetupSlotList();
  void OpenSlotUnlockWindowAtStart();
  static Engine::Task<> EndTutorial(SceneParametersPtr parameters);
  Engine::Task<> Return();

  void Refresh();
  void ShowTotals();
  void ShowSlot(LevelSyncSlotIcon& icon, int slotId);
  void OnClickSlot(int slotId);
  void OfferCoolTimeSkip(int slotId);
  Engine::Task<> SkipCoolTime(int slotId);

  Engine::Ptr<LevelSyncLowLevelUnitView> _lowLevelUnitView;
  Engine::Ptr<Engine::SceneObject> _objReinforce;
  Engine::Ptr<LevelSyncReinforceView> _reinforceView;
  Engine::Ptr<LevelSyncLevelUpView> _levelUpView;
  Engine::Ptr<Engine::Label> _textSlotCount, _textTotalPower;
  Engine::Ptr<CachedVerticalList> _slotList;
  Engine::Ptr<Engine::Flow> _gridLayout;
  Engine::Ptr<DropDownUI> _sortDropDown;
  Engine::Ptr<UnitFilterManager> _filterPanel;
  Engine::Ptr<Engine::Button> _btnReturn;
  std::vector<Engine::Ptr<CurrencyView>> _amountViews;

  HeaderCounters _counters;
  LevelSyncRules::Order _order;
  int _maxSlotCount = 0, _tutorialContentID = 0, _runningRequests = 0;
};
