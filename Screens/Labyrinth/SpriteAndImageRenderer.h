// Gives its colour, which a template or an animation sets, to whichever shows its object: a sprite or an
// image. Offered: nothing here uses it.
#pragma once
#include "Engine/Engine.h"

namespace Engine {
class SpriteRenderer;
}
namespace Drumlin {
class SpriteAndImageRenderer : public Engine::Component {
 public:
  HAS_FIELDS
  void InitRenderer();  // finds them, or switches itself off

 protected:
  void OnStart() override { InitRenderer(); }
  void OnUpdate() override;

 private:
  Engine::Color _color;
  Engine::Ptr<Engine::SpriteRenderer> _spriteRenderer;
  Engine::Ptr<Engine::Image> _image;
};
}  // namespace Drumlin
