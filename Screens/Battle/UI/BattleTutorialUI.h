// Guides the player through the first battle: steps that dim the screen, lift what they speak of, and wait
// for a tap.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Battle/Config/BattleTutorialSettings.h"

class BattleManager;
class BattleUIManager;
class UiActivityController;

class BattleTutorialUI : public Engine::Component {
 public:
  struct ProcessStatus {
    const BattleTutorialSettings::ProcessData* Data;
    bool IsDone = false;
    float Delay = 0;
  };
  static Engine::Ptr<BattleTutorialUI> Make(Engine::Ptr<Engine::SceneObject> parent);
  void Init(Engine::Ptr<BattleUIManager> ui, Engine::Ptr<BattleManager> battle,
            const BattleTutorialSettings& settings);
  void OnBattleReady();
  ProcessStatus* GetActiveProcess(const std::string& processName);  // none while it may not begin, or is done
  bool IsDoneProcess(const std::string& processName) const;
  Engine::Task<> Open(ProcessStatus* process);
  void DoCommand(BattleTutorialSettings::CommandType command);

 protected:
  void OnUpdate() override;

 private:
  using FocusItems = std::vector<Engine::Ptr<Engine::Element>>;
  Engine::Task<> OpenPaused(ProcessStatus* process);
  Engine::Task<> ShowMessage(BattleTutorialSettings::MessageData message);
  FocusItems Focus(BattleTutorialSettings::FocusItemType items) const;

  BattleTutorialSettings _settings;
  Engine::Ptr<BattleUIManager> _ui;
  Engine::Ptr<BattleManager> _battle;
  Engine::Ptr<UiActivityController> _activity;
  Engine::Ptr<Engine::SceneObject> _btnNext, _message, _arrow;
  Engine::Ptr<Engine::Element> _balloon;
  Engine::Ptr<Engine::Label> _txtMessageUnitName, _txtMessage;
  std::vector<ProcessStatus> _processList;
  bool _isNext = false, _isRunning = false;
  float _playTime = 0;
};
