// The assistant's menu: her two kinds of run with their chores, or the hour at which she comes to work.
#pragma once
#include "Screens/Assistant/AssistantSpeakingWindow.h"
#include "Scripts/Const/MissionConst.h"

class AssistantWorkParts;
class ToggleTab;
struct AssistantDesk;

class AssistantWindow : public AssistantSpeakingWindow {
 public:
  HAS_FIELDS
  void Init(bool isTutorial);

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  void SetupButtons();
  void SetupMenuView();
  void UpdateExecuteButton();

  Engine::Ptr<Engine::SceneObject> _rootAvailable, _rootNotAvailable, _rootScroll;
  Engine::Ptr<AssistantWorkParts> _templateWorkParts;
  Engine::Ptr<ToggleTab> _toggleTab;
  Engine::Ptr<Engine::Button> _buttonInfo, _buttonLog, _buttonExecute;
  Engine::Ptr<Engine::Label> _textNotAvailableTime;
  std::shared_ptr<AssistantDesk> _desk;
  int _selectTabId = AssistantConst::ASSIST_TYPE_QUICK;
  bool _isTutorial = false;
};
