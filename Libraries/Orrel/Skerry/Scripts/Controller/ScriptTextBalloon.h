// The styles of a message window, of which one shows: a frame for the text and one for the speaker's name.
#pragma once
#include "Engine/Engine.h"

struct ScriptTextBalloon {
  FIELDS(BodyFrame, OwnerFrame)
  Engine::Ptr<Engine::SceneObject> BodyFrame, OwnerFrame;  // either may be none

  using Styles = std::vector<ScriptTextBalloon>;
  // False, and logged for the component, when there is no such style.
  static bool Select(const Styles& styles, int index, std::string_view componentName);
  static void ShowOwnerFrame(const Styles& styles, bool isShown);
};
