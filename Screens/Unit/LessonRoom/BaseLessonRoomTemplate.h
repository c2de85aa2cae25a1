// A tab of the lesson room. It is made when it is first chosen, and kept until the screen closes.
#pragma once
#include "Engine/Engine.h"

class UnitRankUpSceneManager;
class BaseLessonRoomTemplate : public Engine::Component {
 public:
  Engine::Ptr<UnitRankUpSceneManager> ParentManager;

  virtual Engine::Task<> Construct() = 0;
  virtual Engine::Task<> Show() = 0;  // before its object is shown
  virtual void Hide() = 0;            // also while it is hidden
};
