/*
 * Sizes a rectangle from its parent or a remote one, measured against the size it had on creation.
 */
#include "Scripts/Common/SafeArea/ParentSizeFitter.h"

using namespace Engine;

COMPONENT(ParentSizeFitter)
FIELDS_IN(ParentSizeFitter, Component, _remoteParent, _horizontalFit, _verticalFit, _isKeepAspectRatio,
          _isOnlyExpand)

void ParentSizeFitter::OnCreate() {
  // Kept from before any fitting, so repeated layouts start from the same size and ratio.
  _rect = Get<Element>()->RectSize();
  _aspectRatio = _rect.x > 0 && _rect.y > 0 ? _rect.y / _rect.x : 1;
}

void ParentSizeFitter::UpdateLayout() {
  auto rect = Get<Element>(), target = _remoteParent ? _remoteParent : rect->parent();
  if (!target) return;
  Vector2 room = target->RectSize(), size;
  if (_horizontalFit && _verticalFit)
    size = _isOnlyExpand ? Vector2{std::max(room.x, _rect.x), std::max(room.y, _rect.y)} : room;
  else if (_horizontalFit) {
    // Too little room leaves the present size, which may come from an earlier layout.
    if (_isOnlyExpand && room.x < _rect.x) return;
    // Created as 400 by 200 the ratio is .5, so a room 600 wide gives 600 by 300.
    size = {room.x, _isKeepAspectRatio ? room.x * _aspectRatio : _rect.y};
  } else if (_verticalFit) {
    if (_isOnlyExpand && room.y < _rect.y) return;
    size = {_isKeepAspectRatio ? room.y / _aspectRatio : _rect.x, room.y};
  }
  rect->size = size;
}
