// A badge that tells of the labyrinth's automatic progress in the background. The labyrinth's client sets it.
#pragma once
#include "Engine/Engine.h"

class AutoProgressBackgroundNotice : public Engine::Component {
 public:
  HAS_FIELDS
  ENUM_IN_CLASS(Mode, UNKNOWN = -1, NONE, PLAYING, FINISH)
  void ShowAutoProgressAnim(Mode mode);

 private:
  std::vector<Engine::Ptr<Engine::SceneObject>> _faces;  // named after the modes
};
