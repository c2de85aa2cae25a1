/*
 * Copies _color on each update to the sprite renderer and the image of its object, so a colour set
 * on them directly does not last.
 */
#include "Screens/Labyrinth/SpriteAndImageRenderer.h"

#include "Engine/Draw/Camera.h"

using namespace Engine;

namespace Drumlin {
COMPONENT(SpriteAndImageRenderer)
FIELDS_IN(SpriteAndImageRenderer, Component, _color)

void SpriteAndImageRenderer::InitRenderer() {
  _spriteRenderer = Get<SpriteRenderer>();
  _image = Get<Image>();
  SetEnabled(_spriteRenderer || _image);
}
void SpriteAndImageRenderer::OnUpdate() {
  // As long as neither is known, the update searches again instead of colouring.
  if (!_spriteRenderer && !_image) return InitRenderer();
  if (_spriteRenderer) _spriteRenderer->color = _color;
  if (_image) _image->color = _color;
}
}  // namespace Drumlin
