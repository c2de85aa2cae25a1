// The ways to raise one idol: step by step while the button is held, or at once as far as the materials
// reach. What stands against it is explained, with the way to where it can be helped.
#pragma once
#include "Screens/Unit/LevelUp/UnitLevelUpManager.h"

class UnitLevelUpFlow : public Engine::Component {
 public:
  enum {
    RETURN_CODE_CAN_LEVEL_UP_FAILED = -1,
    RETURN_CODE_CAN_LEVEL_UP_SUCCESS = 1,
    RETURN_CODE_CAN_LEVEL_UP_CONFIRM_SUCCESS = 2
  };
  using Action = std::function<void()>;
  void Construct(std::shared_ptr<UserUnit> userUnit, UnitLevelUpManager::Ref levelUpManager,
                 float continueLevelUpInterval, float initialContinueLevelUpInterval, Action onLevelUpAction);

  Engine::Task<> TryLevelUpFlow(Engine::Token press);  // as long as the button is held
  Engine::Task<> BulkLevelUpFlow(Engine::Token cancel);
  bool CheckCanLevelUpWithReasonWindow();
  static bool IsTutorialStep();  // a tap then gives one level, of which the tutorial tells the server

 private:
  Engine::Task<int> AskLevelUpNewUnitWhenOverLevelSyncBaseCapacity(Engine::Token cancel);
  Engine::Task<> ContinueLevelUp(Engine::Token cancel);
  bool TryLevelUp();
  void LevelUpInTutorial();
  void PlayLevelUpVoice();

  std::shared_ptr<UserUnit> _userUnit;
  UnitLevelUpManager::Ref _levelUpManager;
  float _continueLevelUpInterval = 0, _initialContinueLevelUpInterval = 0;
  Action _onLevelUpAction;
  bool _excutedLevelUpOnTutorial = false;
};
