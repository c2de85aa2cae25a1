#include "Screens/Sugoroku/Board/SugorokuMapScroller.h"

#include "Screens/Adv/AdvManager.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

static Vector2 Within(Vector2 point, Vector2 min, Vector2 max) {
  auto clamp = [](float value, float least, float most) {
    return value < least ? least : std::min(value, most);
  };
  return {clamp(point.x, min.x, max.x), clamp(point.y, min.y, max.y)};
}

void SugorokuMapScroller::Init(std::function<bool()> canDrag) {
  _canDrag = std::move(canDrag);
  _buttonArrow->OnlyOnClick(this, &SugorokuMapScroller::CentreOnFigure);
}
SugorokuMapScroller::Bounds SugorokuMapScroller::ExtentOf(const std::vector<UserSugorokuMap>& spaces) {
  Bounds extent;
  for (auto& space : spaces) {
    const Vector2 place = PlaceOf(space);
    extent.min = {std::min(extent.min.x, place.x), std::min(extent.min.y, place.y)};
    extent.max = {std::max(extent.max.x, place.x), std::max(extent.max.y, place.y)};
  }
  return extent;
}
// The root moves against what it holds: the outermost spaces stop a little short of the middle.
void SugorokuMapScroller::InitMovableField(const std::vector<UserSugorokuMap>& spaces) {
  constexpr Vector2 MapMargin{-100, -100};
  const Bounds extent = ExtentOf(spaces);
  _movableMin = Vector2{} - extent.max - MapMargin;
  _movableMax = MapMargin - extent.min;
}

// ---------------------------------------------------------------- after the figure
Vector2 SugorokuMapScroller::CentredPosition() const {
  return Vector2{} - _rootSkeletonView->position - SkeletonViewOffset;
}
Task<> SugorokuMapScroller::CentreOnFigure() {
  constexpr float TIME = .5f;
  _centring.Kill();
  _inertia = {};
  // Not beyond the edge: the last step would be seen before it is clamped.
  const Vector2 goal = Within(CentredPosition(), _movableMin, _movableMax);
  _centring = Animate(this, _rootObj->position, goal, TIME, [this](Vector2 position) {
                _rootObj->position = position;
              }).SetEase(Ease::IN_OUT_CUBIC);
  co_await _centring.With(token());
}
void SugorokuMapScroller::FollowFigure() {
  constexpr Vector2 LEEWAY{.333f * Interface::WIDTH, .133f * Interface::HEIGHT};
  const Vector2 off = _rootObj->position - CentredPosition();
  if (std::abs(off.x) >= LEEWAY.x || std::abs(off.y) >= LEEWAY.y) CentreOnFigure().Forget();
}

// ---------------------------------------------------------------- with the finger
void SugorokuMapScroller::OnUpdate() {
  if (MayDrag())
    Drag();
  else
    _isDragged = false;
}
void SugorokuMapScroller::OnLateUpdate() {
  ClampFieldPos();
  UpdateArrow();
}
bool SugorokuMapScroller::MayDrag() const {
  auto common = Common::Inst();
  return _canDrag && _canDrag() && common->WindowManager->GetOpenWindowCount() < 1 &&
         !(common->AdvManager && common->AdvManager->IsAnyAdvRunning());
}
void SugorokuMapScroller::Drag() {
  constexpr float DAMPING = .8f;
  const Vector2 pointer = Input::position();
  if (Input::Down()) {
    auto hit = Interface::Hit(pointer);
    _isDragged = !hit || hit->object()->IsBelow(*object());
    _prevMousePos = _lastMousePos = pointer;
  }
  _isDragged = _isDragged && Input::Held();
  if (_isDragged) _inertia = pointer - std::exchange(_lastMousePos, pointer);
  _rootObj->position = _rootObj->position + _inertia;
  if (!_isDragged) _inertia = Length(_inertia) < .1f ? Vector2{} : _inertia * DAMPING;
}
bool SugorokuMapScroller::IsMouseDraggedAndNotMoved() const {
  constexpr float NotDraggedDist = 20;
  return !_isDragged || Length(Input::position() - _prevMousePos) <= NotDraggedDist;
}
void SugorokuMapScroller::ClampFieldPos() {
  _rootObj->position = Within(_rootObj->position, _movableMin, _movableMax);
  _isMoving = Length(_rootObj->position - std::exchange(_lastRootObjPos, _rootObj->position)) >= .1f;
}

// ---------------------------------------------------------------- the arrow to her
void SugorokuMapScroller::UpdateArrow() {
  constexpr Vector2 HEAD{0, 130};
  constexpr float ArrowScallingTimeMax = 1.5f, PULSE = .1f;
  const Vector2 target = _rootObj->position + _rootSkeletonView->position + HEAD;
  const Vector2 middle = _arrowRange->localPosition(), reach = _arrowRange->RectSize() * .5f;
  const Vector2 place = Within(target, middle - reach, middle + reach);
  const bool isLost = place != target && _canDrag && _canDrag();  // during a turn the map follows her
  _buttonArrow->object()->SetActive(isLost);
  if (!isLost) return;

  constexpr float CLEARANCE = 250;  // of what stands around her
  const Vector2 way = target - place;
  const float distance = Length(way), back = std::max(CLEARANCE - distance, 0.f);
  _arrowScallingTime = std::fmod(_arrowScallingTime + World::current->delta, ArrowScallingTimeMax);
  const float scale = 1 + PULSE * std::sin(_arrowScallingTime * TURN / ArrowScallingTimeMax);
  _buttonArrow->Get<Element>()->position = place - way * (back / distance);
  _imageArrow->rotation = std::atan2(way.y, way.x) / DEGREE;
  _imageArrow->scale = {scale, scale};
}
