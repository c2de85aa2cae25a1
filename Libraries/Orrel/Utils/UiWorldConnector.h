// Keeps an interface element over an object in space, as a camera sees it.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Draw/Camera.h"
#include "Engine/Ui/Element.h"

class UiWorldConnector : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(Engine::Ptr<Engine::SceneObject> target, Engine::Ptr<Engine::Camera> camera = {});
  void Clear();

 protected:
  void OnLateUpdate() override;

 private:
  Engine::Ptr<Engine::Camera> _camera;
  Engine::Ptr<Engine::SceneObject> _tfTarget;
};
