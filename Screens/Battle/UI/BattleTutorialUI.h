// Guides the player through the first battle: steps that dim the screen, lift what they speak of, and wait
// for a tap.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Battle/Config/BattleTutorialSettings.h"

class BattleManager;
class BattleUIManager;
class BattleUnitUI;

class BattleTutorialUI : public Engine::Component {
 public:
  HAS_FIELDS
  struct ProcessStatus {
    const BattleTutorialSettings::ProcessData* Data;
    bool IsDone = false;
    float Delay = 0;
  };
  void Init(Engine::Ptr<BattleUIManager> ui, const BattleTutorialSettings& settings);
  void OnBattleReady();
  ProcessStatus* GetActiveProcess(const std::string& processName);  // none while it may not begin, or is done
  bool IsDoneProcess(const std::string& processName) const;
  Engine::Task<> Open(ProcessStatus* process);
  Engine::Task<> OpenPaused(ProcessStatus* process);  // the battle waits for it
  Engine::Task<> ShowMessage(BattleTutorialSettings::MessageData message);
  void OnNextButton() { _isNext = true; }
  void DoCommand(BattleTutorialSettings::CommandType command);

 protected:
  void OnUpdate() override;

 private:
  using FocusItemType = BattleTutorialSettings::FocusItemType;
  Engine::Task<> ShowFocused(BattleTutorialSettings::MessageData message);
  std::vector<Engine::Ptr<BattleUnitUI>> PanelsOf(FocusItemType items) const;
  std::vector<Engine::Ptr<Engine::Element>> ControlsOf(FocusItemType items) const;

  float _processInterval = 0;
  Engine::Ptr<Engine::Button> _btnNext;
  Engine::Ptr<Engine::Element> _rtfBalloon;
  Engine::Ptr<Engine::Image> _imgMessageUnitIcon;
  Engine::Ptr<Engine::Label> _txtMessageUnitName, _txtMessage;
  Engine::Ptr<Engine::SceneObject> _arrow;
  Engine::Vector2 _arrowOffset;

  BattleTutorialSettings _settings;
  Engine::Ptr<BattleUIManager> _ui;
  Engine::Ptr<BattleManager> _battle;
  std::vector<ProcessStatus> _processList;
  bool _isNext = false, _isRunning = false;
  float _playTime = 0;
};
