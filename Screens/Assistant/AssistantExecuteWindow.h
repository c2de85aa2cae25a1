// Shows a run of the assistant line by line. The player may interrupt it; closing the window does so, too.
#pragma once
#include "Screens/Assistant/AssistantRun.h"
#include "Screens/Assistant/AssistantSpeakingWindow.h"

class AssistantLogParts;
struct AssistantDesk;

class AssistantExecuteWindow : public AssistantSpeakingWindow {
 public:
  HAS_FIELDS
  void Init(std::shared_ptr<AssistantDesk> desk, int assistType);
  void Close() override;

 protected:
  void OnOpenCompleted() override;
  void OnLateUpdate() override;

 private:
  Engine::Task<> Execute();
  void Interrupt();
  void ShowWorking(bool isWorking);

  Engine::Ptr<Engine::Label> _textTitle, _textMessage, _textDone;
  Engine::Ptr<Engine::SceneObject> _rootScroll;
  Engine::Ptr<Engine::ScrollView> _scrollRect;
  Engine::Ptr<Engine::Button> _buttonClose, _buttonInterrupt;
  Engine::Ptr<AssistantLogParts> _templateLogParts;
  AssistantRun::Ref _run;
  int _assistType = 0;
  bool _hasNewLine = false;
};
