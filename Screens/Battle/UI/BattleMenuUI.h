// The row of battle controls: pause, automatic ex-skills, speed and skip. The player's choices are kept.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Battle/Data/StageConst.h"

class BattleManager;
class BattleMenuUnitDetailUI;
class BattleUIManager;
class BattleUnit;

class BattleMenuUI : public Engine::Component {
 public:
  ENUM_IN_CLASS(MenuType, BUTTON_PAUSE, BUTTON_AUTO, BUTTON_SPEED, BUTTON_SKIP, BUTTON_RETRY, BUTTON_ABORT,
                COUNT)
  static constexpr auto SHARED_PREFS_KEY = "battle_menu_options";
  struct BattleMenuSaveData {
    bool IsDisplayBuffUiOnLive = false, IsAutoExSkill = true;
    int PlaySpeedMode = 0;
    FIELDS(IsDisplayBuffUiOnLive, IsAutoExSkill, PlaySpeedMode)
    void Load();
    void Save() const;
  };

  static Engine::Ptr<BattleMenuUI> Make(Engine::Ptr<Engine::SceneObject> parent);
  void Init(Engine::Ptr<BattleUIManager> ui, Engine::Ptr<BattleManager> battle);
  bool IsOpenPause() const { return bool(_popup); }
  void OnButtonUnitUI(const BattleUnit& unit);     // while it is open: tells of the unit, or no longer
  void SetLockMenu(MenuType type, bool isLocked);  // a locked button is dark and does nothing
  void SetLocked(bool isLocked);                   // all of them
  Engine::Ptr<Engine::Button> Item(MenuType type) const {
    return _items[int(type)];
  }  // none while it is not there
  BattleMenuSaveData SaveData;

 private:
  void OnSpeed();
  Engine::Task<> ToBackground();
  void ShowSpeed();
  Engine::Task<> OnPause();
  Engine::Task<> ExitLive();
  Engine::Task<> RetryLive();
  Engine::Task<bool> Ask(std::string title, std::string message, std::string yes);
  void ClosePause();

  Engine::Ptr<BattleUIManager> _ui;
  Engine::Ptr<BattleManager> _battle;
  Engine::Ptr<Engine::Button> _items[int(MenuType::COUNT)];
  Engine::Ptr<Engine::Button>&_pause = _items[0], &_auto = _items[1], &_speed = _items[2], &_skip = _items[3];
  Engine::Ptr<Engine::Button> _background;
  bool _isLocked[int(MenuType::COUNT)] = {};
  Engine::Ptr<Engine::SceneObject> _popup, _shade, _info;
  Engine::Ptr<BattleMenuUnitDetailUI> _unitDetailUi;
};
