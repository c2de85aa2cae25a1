// The detail screen for the player's own idols, where they are raised.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/ScreenInstance.h"
#include "Screens/Unit/UnitLevelUpManager.h"

// Ties the detail screen's views to one unit at a time. SetUp() must run first, as it stores the
// components, the screen changer and the parameters that the other methods use. SwitchUnit() then
// replaces the working copy and its level-up manager together, and the private methods show what
// these two hold.
class UnitDetailSceneComponents;
struct Status;

class SetUpUnitReinforceMode : public Engine::Component {
 public:
  static constexpr const char *PARAM_KEY_USER_UNIT_ID = "focusUserUnitRefId",
                              *PARAM_KEY_TYPE = "focusUserUnitRefType";
  Engine::Task<> SetUp(Engine::Ptr<ScreenInstance> host, Engine::Ptr<UnitDetailSceneComponents> components,
                       SceneParametersPtr parameters);
  Engine::Task<> SwitchUnit(int64_t userUnitRefId, int userUnitRefType);
  // Static and free of screen state, so the same figures can be had for any unit and manager.
  static Status GetTotalStatus(const UserUnit& userUnit, const UnitLevelUpManager& levelUpManager);
  static int GetShowUnitLevel(const UserUnit& userUnit, const UnitLevelUpManager& levelUpManager);

 protected:
  void OnDestroy() override;

 private:
  std::vector<std::shared_ptr<UserUnit>> UnitList() const;
  Engine::Task<> Back();
  void ShowUnitStatus(bool isLevelUp);
  void ShowSkills();
  void OnLevelUpDone();
  Engine::Task<> Celebrate(Engine::Token token);

  Engine::Ptr<UnitDetailSceneComponents> _sceneComponents;
  Engine::Ptr<ScreenChanger> _screenChanger;
  SceneParametersPtr _sceneParameters;
  std::shared_ptr<UserUnit>
      _userUnit;  // a working copy: levels that are not paid yet are nobody else's business
  // Replaced on each successful switch; handlers of an older manager compare themselves with it.
  UnitLevelUpManager::Ref _levelUpManager;
  Engine::CancelSource _celebration;
};
