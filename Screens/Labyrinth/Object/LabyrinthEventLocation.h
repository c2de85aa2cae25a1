// One cell of the floor map: where it is, what stands on it, and the place to tap.
#pragma once
#include "Engine/Engine.h"

class LabyrinthObjectBase;

class LabyrinthEventLocation : public Engine::Component {
 public:
  HAS_FIELDS
  int EventCellId = 0;
  Engine::Vector2 EventPos;
  Engine::Ptr<LabyrinthObjectBase> LabyrinthObject;  // none on the start
  Engine::Ptr<Engine::Button> TouchSpace;
  Engine::Ptr<Engine::SceneObject> ObjectRoot;

  void SetArrowActive(bool isShow) { _arrow->SetActive(isShow); }

 private:
  Engine::Ptr<Engine::SceneObject> _arrow;
};
