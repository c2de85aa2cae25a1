// The controls of a battle: pause, automatic ex-skills, speed, skip, retry and abort.
#pragma once
#include "Libraries/Orrel/Framework/BaseUIBehaviour.h"
#include "Screens/Battle/BattleMenuSaveData.h"
#include "Screens/Battle/Data/StageConst.h"

class BattleManager;
class BattleMenuPopup;
class BattleUIManager;

class ButtonSpeedModeUI : public Engine::Component {  // the face of the speed button
 public:
  HAS_FIELDS
  void SetPlaySpeedMode(StageConst::PlaySpeedMode mode);

 private:
  std::vector<Engine::Ptr<Engine::SceneObject>> _speedInfoList;  // named after the modes
};

class BattleMenuUI : public BaseUIBehaviour {
 public:
  HAS_FIELDS
  ENUM_IN_CLASS(MenuType, BUTTON_PAUSE, BUTTON_AUTO, BUTTON_SPEED, BUTTON_SKIP, BUTTON_RETRY, BUTTON_ABORT)
  static constexpr int MENU_COUNT = int(MenuType::BUTTON_ABORT) + 1;
  // The low settings of the player's graphics.
  static bool IsOffHitEffect();
  static bool IsReduceLiveFan();

  void Init(Engine::Ptr<BattleUIManager> ui);
  void SetLockMenu(MenuType type, bool isLocked);  // a locked control is dark and does nothing
  void SetLocked(bool isLocked);                   // all of them
  bool IsLocked() const { return _isLocked; }
  Engine::Ptr<Engine::Selectable> Control(MenuType type) const;
  void PressPause();  // whichever of the two pause buttons is shown

  Engine::Ptr<::BattleMenuPopup> BattleMenuPopup;
  Engine::Ptr<Engine::Element> RtfSwitchPauseUI, RtfPauseMenu;
  Engine::Ptr<Engine::Button> ButtonOpenPause, ButtonClosePause, ButtonSpeed, ButtonSkip, ButtonRetry,
      ButtonAbort;
  Engine::Ptr<Engine::Toggle> ToggleAuto;
  BattleMenuSaveData SaveData;

 private:
  void OnButton(std::string name) override;
  bool OnToggleInit(std::string name) override;
  void OnToggle(std::string name, bool isOn, bool isInit) override;
  void OpenPause();
  void ClosePause();
  void ShowPaused(bool isPaused);
  void NextSpeed();

  Engine::Ptr<ButtonSpeedModeUI> _buttonSpeedModeUI;
  Engine::Ptr<Engine::SceneObject> _objManual;  // the face of the automatic ex-skills while they are off
  std::vector<Engine::Ptr<Engine::SceneObject>> PauseObjects, LiveObjects;
  Engine::Ptr<BattleManager> _battle;
  bool _isLocked = false;
};
