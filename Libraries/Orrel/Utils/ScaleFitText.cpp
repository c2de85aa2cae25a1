/*
 * Measures the label in every late update and narrows it if it is wider than the target width; its
 * height stays unscaled.
 */
#include "Libraries/Orrel/Utils/ScaleFitText.h"

using namespace Engine;

COMPONENT(ScaleFitText)
FIELDS_IN(ScaleFitText, Component, IsSyncParentWidth, PaddingOfSyncParent, _width)

void ScaleFitText::OnCreate() {
  _txt = Get<Label>();
  _txt->wrap = false;
  _txt->overflow = Overflow::SHOW;
}
void ScaleFitText::SyncParentWidth() {
  if (auto parent = _txt->element()->parent()) _width = parent->width() - 2 * PaddingOfSyncParent;
}
void ScaleFitText::OnLateUpdate() {
  if (IsSyncParentWidth) SyncParentWidth();
  auto element = _txt->element();
  float wanted = _txt->preferredWidth(), scale = wanted > _width && _width > 0 ? _width / wanted : 1;
  element->scale = {scale, 1};
  // One unit is added to the unscaled width: 200 at scale 0.8 gives 251, not 250.
  element->size.x = scale < 1 ? std::ceil(_width / scale + 1) : _width;
}
