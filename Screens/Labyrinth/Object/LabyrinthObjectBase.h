// Base of everything that stands on the floor map, and can be greyed out, left behind or done.
#pragma once
#include "Engine/Engine.h"

class LabyrinthObjectBase : public Engine::Component {
 public:
  HAS_FIELDS
  virtual void SetGrayOutFlag(bool isGrayOut);
  virtual void ShowObjectByAlreadyPosition(bool isShow);
  void ShowUnreachable(bool isShow);

 private:
  Engine::Ptr<Engine::SceneObject> _alreadyObject;
  Engine::Ptr<Engine::CanvasGroup> _mainObject;
  std::vector<Engine::Ptr<Engine::Image>> _grayOutObjects;
  Engine::Color _grayOutColor;
  float _unreachableAlpha = 1;
  float _grayness = 0;
  Engine::Tween _grayOutFade;
};
