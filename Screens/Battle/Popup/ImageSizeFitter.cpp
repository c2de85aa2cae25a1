/*
 * Late in each frame, gives its own element the target image's scaled size and its position plus
 * an offset.
 */
#include "Screens/Battle/Popup/ImageSizeFitter.h"

using namespace Engine;

COMPONENT(ImageSizeFitter)
FIELDS_IN(ImageSizeFitter, Component, _imageTarget, _offset)

void ImageSizeFitter::OnLateUpdate() {
  auto own = Get<Element>();
  if (!_imageTarget || own->scale.x == 0 || own->scale.y == 0) return;
  auto target = _imageTarget->element();
  // A target 200 wide at scale 0.5, under an own scale of 2, gives a width of 50.
  own->SetSize(
      {target->width() * target->scale.x / own->scale.x, target->height() * target->scale.y / own->scale.y});
  own->position = target->position + _offset;
}
