// Raises the common level. Holding the button advances a step at a time; a level always needs a new press.
#pragma once
#include "Screens/LevelSync/LevelSyncLevelUpManager.h"

class CurrencyCostView;
class CurrencyView;
class LevelSyncStar;

class LevelSyncLevelUpView : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr float REINFORCE_WAIT_TIME = .3f, STEP_INTERVAL = .2f;
  Engine::Event<> OnAdvanced, OnReflected;

  void Init(std::vector<Engine::Ptr<CurrencyView>> amountViews);  // which tell what is left
  Engine::Task<> Flush();  // sends what has been pressed, without waiting for more

 private:
  Engine::Task<> SetReinforceView();
  void SetMaterial();
  void SetGauge();
  void SetButton();
  void OpenItemMissingWindow();

  void OnPointerDownReinforce();
  void OnPointerUpReinforce();
  Engine::Task<> StepUp(Engine::Token press);
  Engine::Task<> LevelUp();
  Engine::Task<> ExecuteReflect(Engine::Token release);

  Engine::Ptr<Engine::Label> _textLevel, _textLevelLimit;
  std::vector<Engine::Ptr<LevelSyncStar>> _stars;
  std::vector<Engine::Ptr<CurrencyCostView>> _costViews;
  std::vector<Engine::Ptr<CurrencyView>> _amountViews;
  Engine::Ptr<Engine::LongPress> _levelUpButton;  // from the first moment on
  Engine::Ptr<Engine::Button> _shortageButton;
  Engine::Ptr<Engine::SceneObject> _objMaxLevel, _objLevelUpLogo;
  float _animeWaitTime = 0;

  LevelSyncLevelUpManager _levelUpManager;
  Engine::CancelSource _routine, _starEffects;
  double _lastPressedTime = 0;
  bool _effIsPlaying = false;
};
