/*
 * Tints, scales and places a shadow drawn by a sprite renderer or an image. SetHorizontalRoot
 * stores a turn and a floor height. In the battle style OnLateUpdate puts both back on the shadow,
 * whatever moved it before.
 */
#include "Scripts/Common/SDCharacter/SDShadowControl.h"

using namespace Engine;

COMPONENT(SDShadowControl)

Ptr<SceneObject> SDShadowControl::ShadowTransform() const {
  // The renderer wins over the image; with neither, it is this component's own object.
  return _renderer ? _renderer->object() : _image ? _image->object() : object();
}
Color SDShadowControl::ShadowColor() const {
  return _renderer ? _renderer->color : _image ? _image->color : Color{0, 0, 0, 255};
}
void SDShadowControl::SetShadowColor(Color color) {
  if (_renderer) _renderer->color = color;
  if (_image) _image->color = color;
}
void SDShadowControl::SetStyle(ShadowStyle style) {
  _isHorizontalShadow = style == ShadowStyle::BATTLE;
  if (_isHorizontalShadow) {
    SetScale(1.2f, 2.4f, 1.2f);
  } else {
    SetOffset(0, 0, .01f);
    SetScale(1, 1, 1);
  }
}
void SDShadowControl::SetHorizontalRoot(Ptr<SceneObject> modelRoot) {
  if (!modelRoot) return;
  _horizontalModelRoot = modelRoot;
  Vector3 turn = modelRoot->parent() ? ToEuler(modelRoot->parent()->worldRotation()) : Vector3{};
  // Turned by -90 about x the picture lies down: a parent turned by 30 about y gives (-90, 30, 0).
  _horizontalEulerAngles = turn + Vector3{-90, 0, 0};
  _horizontalPositionY = modelRoot->worldPosition().y - .05f;
}
void SDShadowControl::OnLateUpdate() {
  if (!_isHorizontalShadow) return;
  auto shadow = ShadowTransform();
  shadow->SetWorldRotation(FromEuler(_horizontalEulerAngles));
  Vector3 at = shadow->worldPosition();
  // Only the height is held, so the shadow still follows her across the floor.
  shadow->SetWorldPosition({at.x, _horizontalPositionY, at.z});
}
