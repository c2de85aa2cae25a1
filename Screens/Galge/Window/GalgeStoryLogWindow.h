// The words of a story's scenes, as plain text.
// Offered: nothing here uses it.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class GalgeStoryLogWindow : public VantorWindow {
 public:
  HAS_FIELDS
  struct WindowParam {
    int GalgeId = 0;
    Engine::Map<int, std::string> AdvScriptDict;  // by the id of the scene
  };
  void Init(const WindowParam& param);
  // From the first command of its main part on: who speaks, and the lines that are text only.
  static std::string GetLogStr(const std::string& script);

 private:
  Engine::Ptr<Engine::SceneObject> _textLog;  // the model of a scene's block
};
