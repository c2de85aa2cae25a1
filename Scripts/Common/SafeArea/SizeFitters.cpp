/*
 * Sizes rectangles to what surrounds them: bars round a design, a picture that covers its canvas,
 * a rectangle that follows another, an image widened for wide screens. The classes work apart from
 * each other. Bars and cover measure a canvas above them, the parent fitter a parent or remote
 * rectangle, the image scaler the screen. Nothing here watches for later changes, so a new size
 * needs another call.
 */
#include "Scripts/Common/SafeArea/SizeFitters.h"

#include "Scripts/Common/SafeArea/CanvasSafeAreaScaler.h"

using namespace Engine;

COMPONENT(LetterBoxOuter)
COMPONENT(CanvasScaledSizeFitter)
COMPONENT(ParentSizeFitter)
COMPONENT(ImageScaler)
FIELDS_IN(LetterBoxOuter, Component, ReferenceResolution, _leftOuter, _rightOuter, _topOuter, _bottomOuter,
          _leftOuterDot, _rightOuterDot, _topOuterDot, _bottomOuterDot)
FIELDS_IN(ParentSizeFitter, Component, _remoteParent, _horizontalFit, _verticalFit, _isKeepAspectRatio,
          _isOnlyExpand)

void LetterBoxOuter::RefreshOuter() {
  if (auto canvas = object()->GetInParents<Canvas>()) SetOuterScaling(canvas->Get<Element>()->RectSize());
}
void LetterBoxOuter::SetOuterScaling(Vector2 canvasSize) {
  Get<Element>()->size = ReferenceResolution;
  auto bar = [](const Ptr<Element>& outer, const Ptr<Element>& dot, float length, float Vector2::* axis) {
    float scale = length / 512;
    if (outer) outer->scale.*axis = scale;
    // A bar of no length has no stretch to undo, and 1 / scale would divide by zero.
    if (!dot || scale <= 0) return;
    dot->scale = {1, 1};
    dot->scale.*axis = 1 / scale;
    // Past 512 the pattern needs more length: a bar of 768 has scale 1.5, and its pattern becomes
    // 1280 long.
    if (scale > 1) dot->size = {}, dot->size.*axis = length + 512;
  };
  float x = std::max(canvasSize.x - ReferenceResolution.x, 0.f) / 2;
  float y = std::max(canvasSize.y - ReferenceResolution.y, 0.f) / 2;
  bar(_leftOuter, _leftOuterDot, x, &Vector2::x);
  bar(_rightOuter, _rightOuterDot, x, &Vector2::x);
  bar(_topOuter, _topOuterDot, y, &Vector2::y);
  bar(_bottomOuter, _bottomOuterDot, y, &Vector2::y);
}

void CanvasScaledSizeFitter::OnEnable() { FitCanvas(object()->GetInParents<Canvas>()); }
void CanvasScaledSizeFitter::FitCanvas(Ptr<Canvas> canvas) {
  if (!canvas) return;
  auto rect = Get<Element>();
  Vector2 own = rect->RectSize(), room = canvas->Get<Element>()->RectSize();
  rect->pivot = pivot;
  rect->SetAnchors(anchor, anchor);
  bool isFlat = own.x <= 0 || own.y <= 0;
  // 400 by 300 in 800 by 900 has ratios 2 and 3, so it becomes 1200 by 900. A flat picture has no
  // shape to keep and takes the room's size.
  rect->size = preserveAspect && !isFlat ? own * std::max(room.x / own.x, room.y / own.y) : room;
}

void ParentSizeFitter::OnCreate() {
  _rect = Get<Element>()->RectSize();
  // Height over width; 1 stands in when either is zero.
  _aspectRatio = _rect.x > 0 && _rect.y > 0 ? _rect.y / _rect.x : 1;
}
void ParentSizeFitter::UpdateLayout() {
  // The remote rectangle, if set, goes before the parent.
  auto rect = Get<Element>(), target = _remoteParent ? _remoteParent : rect->parent();
  if (!target) return;
  Vector2 room = target->RectSize(), size;
  if (_horizontalFit && _verticalFit)
    size = _isOnlyExpand ? Vector2{std::max(room.x, _rect.x), std::max(room.y, _rect.y)} : room;
  else if (_horizontalFit) {
    if (_isOnlyExpand && room.x < _rect.x) return;
    size = {room.x, _isKeepAspectRatio ? room.x * _aspectRatio : _rect.y};
  } else if (_verticalFit) {
    if (_isOnlyExpand && room.y < _rect.y) return;
    // Height leads here, so the ratio divides: 300 by 150 in a room 200 high becomes 400 wide.
    size = {_isKeepAspectRatio ? room.y / _aspectRatio : _rect.x, room.y};
  }
  rect->size = size;
}

float ImageScaler::FactorFor(Size design, Size screen) {
  if (design.w <= 0 || design.h <= 0 || screen.h <= 0) return 1;
  // 2160 by 1080 against 1920 by 1080 gives 1.125; the floor of 1 keeps narrower screens from
  // shrinking the image.
  return std::max(1.f, screen.w / screen.h / (design.w / design.h));
}
void ImageScaler::OnStart() {
  if (!Get<Image>()) return;
  auto rect = Get<Element>();
  rect->SetSize(rect->RectSize() *
                FactorFor({DefaultScreenWidth, DefaultScreenHeight}, CanvasSafeAreaScaler::ScreenSize()));
}
