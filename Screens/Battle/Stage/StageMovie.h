// The films of the stage's monitors: pictures that move on the beat, painted when they are shown.
#pragma once
#include "Engine/Draw/Space.h"

struct StageMovie {
  static Engine::Picture NewScreen();
  static void Show(Engine::Picture& screen, const std::string& movieName, float time);  // one moment of it
  static inline std::map<int, std::string> Titles;  // words on the film of that number
};
