// Plays a short effect wherever the player touches the screen.
#pragma once
#include "Engine/Engine.h"

class TouchEffectController : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(Engine::Ptr<Engine::Element> root);  // effects lie beside it
  void Clean();
  bool IsAvailable() const { return bool(_effectRoot); }

 protected:
  void OnUpdate() override;

 private:
  Engine::Task<> Play(Engine::Vector2 position);
  Engine::Ptr<Engine::SceneObject> _templateUITouch;
  Engine::PtrList<Engine::SceneObject> _touchEffectList;
  Engine::Ptr<Engine::Element> _effectRoot;
};
