#include "Screens/Badge/Badge.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/AssetCatalog/Loader/OrWithout.h"
#include "Scripts/Common/Common.h"

using namespace Engine;

COMPONENT(Badge)
FIELDS_IN(Badge, Component, _imageBadge, _imageShadow, _buttonSelf, _buttonCancel, _objResting, _objDragged,
          _objOverlapping)

void Badge::Init(const ::UserBadge& userBadge, bool isEditMode) {
  UserBadge = userBadge;
  object()->SetActive(true);
  Get<Element>()->position = {float(userBadge.x), float(userBadge.y)};
  _isEditMode = isEditMode;
  _buttonCancel->object()->SetActive(isEditMode);
  _buttonCancel->OnlyOnClick(this, [this] { OnRemove(); });
  UpdateLook();
  LoadPicture().Forget();
}
Task<> Badge::LoadPicture() {
  auto root = Get<Element>();
  root->scale = {0, 0};
  auto picture =
      co_await OrWithout(Common::Inst()->AssetLoader->Badge.LoadBadgeImageAsync(UserBadge.badge_id, token()));
  root->scale = {1, 1};
  _imageBadge->sprite = _imageShadow->sprite = picture;
  for (auto& image : {_imageBadge, _imageShadow}) image->SetEnabled(bool(picture));
  if (picture) root->size = {float(picture.width()), float(picture.height())};
  _halfSize = root->size * .5f;
  OnMoved();
}

void Badge::OnBeginDrag(const Pointer&) {
  _lastPos = GetPosition();
  SetDragging(_isEditMode);
}
void Badge::OnDrag(const Pointer& pointer) {
  if (!_isDragging) return;
  auto page = Get<Element>()->parent();
  const Vector2 moved = page->ToLocal(pointer.position) - page->ToLocal(pointer.pressed);
  Get<Element>()->position = ClampToBoard(_lastPos + moved, _halfSize);
  IsEditted = true;
  OnMoved();
}
Vector2 Badge::ClampToBoard(Vector2 position, Vector2 halfSize) {
  const Vector2 reach = BOARD_HALF_SIZE - halfSize;
  return {std::max(-reach.x, std::min(position.x, reach.x)),
          std::max(-reach.y, std::min(position.y, reach.y))};
}
// Touching at an edge is enough.
bool Badge::Meets(const Badge& other) const {
  const Vector2 distance = GetPosition() - other.GetPosition(), reach = _halfSize + other._halfSize;
  return &other != this && other.PlacedPageID == PlacedPageID && std::abs(distance.x) <= reach.x &&
         std::abs(distance.y) <= reach.y;
}
void Badge::SetOverlap(bool isOverlap) {
  _isOverlap = isOverlap;
  UpdateLook();
}
void Badge::SetDragging(bool isDragging) {
  _isDragging = isDragging;
  UpdateLook();
}
void Badge::UpdateLook() {
  _objOverlapping->SetActive(_isOverlap);
  _objDragged->SetActive(!_isOverlap && _isDragging);
  _objResting->SetActive(_isEditMode && !_isOverlap && !_isDragging);
}
