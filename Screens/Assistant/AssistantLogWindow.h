// Shows the last report of each kind of run.
#pragma once
#include "Screens/Assistant/AssistantSpeakingWindow.h"
#include "Scripts/Common/Window/VantorWindow.h"

class AssistantLogParts;
class ToggleTab;
struct AssistantDesk;

class AssistantLogWindow : public AssistantSpeakingWindow {
 public:
  HAS_FIELDS
  void Init(std::shared_ptr<AssistantDesk> desk, int tabID);

 private:
  void SetupLog(int tabID);

  Engine::Ptr<ToggleTab> _tab;
  Engine::Ptr<AssistantLogParts> _templateLogParts;
  Engine::Ptr<Engine::SceneObject> _rootScroll, _rootNotExist;
  std::shared_ptr<AssistantDesk> _desk;
};
