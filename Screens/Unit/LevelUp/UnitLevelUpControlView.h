// Below an idol's figures: what her next level costs, and the buttons that raise her. When she cannot be
// raised it says why.
#pragma once
#include "Screens/Unit/LevelUp/UnitLevelUpManager.h"

class ButtonOrrel;
class CurrencyCostView;
class UnitLevelUpFlow;

class UnitLevelUpControlView : public Engine::Component {
 public:
  HAS_FIELDS
  using Action = std::function<void()>;
  void ShowUnitLevelUpView(std::shared_ptr<UserUnit> userUnit, bool isHelpUnit,
                           UnitLevelUpManager::Ref levelUpManager, Action onUnitLevelUpAction);
  void ShowUnitLevelUpInfo();
  Engine::Ptr<ButtonOrrel> LevelUpButton() const { return _levelUpButton; }
  int Level() const { return _levelUpManager ? _levelUpManager->TempLevel() : 0; }  // as the player sees it

 private:
  void ShowHoldings();
  void SwitchInvalidLevelUpView(std::string reason);
  void SwitchWayView(std::string caption, Action go);
  void SwitchCanLevelUpView(bool showNeedResources, bool withBulkLevelUp, bool hasResource);
  void RegisterLevelUpCallback();
  struct Parts {
    bool button = false, costs = false, bulk = false, reason = false;
  };
  void Show(Parts parts);

  Engine::Ptr<ButtonOrrel> _levelUpButton;
  Engine::Ptr<Engine::Label> _levelUpButtonText, _invalidLevelUpReasonText, _resourceTitle;
  Engine::Ptr<Engine::SceneObject> _objLevelUpGrayout, _needResources, _invalidLevelUpView;
  float _levelUpInterval = 1 / 12.f, _initialContinueLevelUpInterval = 1;
  Engine::Ptr<Engine::Button> _bulkLevelUpButton;
  std::vector<Engine::Ptr<CurrencyCostView>> _needResourcesViews;  // gold, experience, essence

  std::shared_ptr<UserUnit> _userUnit;
  UnitLevelUpManager::Ref _levelUpManager;
  Action _onUnitLevelUp;
  Engine::CancelSource _press;
  Engine::Ptr<UnitLevelUpFlow> _nowUnitLevelUpFlow;
};
