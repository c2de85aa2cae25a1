#include "Engine/Figure/FigureView.h"

namespace Engine {
void FigureView::SetFigure(const FigureRef& asset) {
  figure = asset ? asset->Make() : nullptr;
  _place.reset();
  ++_version;
}
void FigureView::Advance(float seconds) {
  if (!figure) return;
  figure->Update(seconds * timeScale);
  ++_version;
}
Vector2 FigureView::BonePoint(std::string_view bone) const {
  int b = figure ? figure->model->FindBone(bone) : -1;
  if (b < 0) return {};
  Vector2 p = figure->BonePoint(b);
  return {p.x * scaleX, -p.y};
}
void FigureView::Moved(Vector3 to, float unit) {
  if (figure && _place) {
    Vector2 by{(to.x - _place->x) / unit * scaleX * followMove.x, (_place->y - to.y) / unit * followMove.y};
    if (Length(by) < 300) figure->Carry(by);  // more is a jump
  }
  _place = to;
}

// What she has on one side stays there.
static void Turn(Figure& figure, float across) {
  for (int channel : figure.model->Channels("mirrored")) figure.shown[size_t(channel)] = across < 0;
}

FIELDS_IN(FigureRenderer, Renderer, mirror, timeScale, scaleX)
void FigureRenderer::OnUpdate() {
  Moved(object()->worldPosition(), UNIT);
  if (timing == UpdateTiming::UPDATE) Advance(World::current->delta);
}
void FigureRenderer::OnFixedUpdate() {
  if (timing == UpdateTiming::FIXED_UPDATE) Advance(World::current->fixedStep);
}
void FigureRenderer::OnLateUpdate() {
  if (timing == UpdateTiming::LATE_UPDATE) Advance(World::current->delta);
}
void FigureRenderer::Prepare(const Projection& view) {
  _painter.picture = {};
  Vector2 on;
  float unit;
  const Vector3 scale = object()->worldScale();
  if (!figure || !color.a || !view.See(object()->worldPosition(), on, unit)) return;
  const float zoom = unit * UNIT * std::fabs(scale.y);
  if (on.x < -600 * zoom || on.x > float(view.width) + 600 * zoom) return;
  const float painted = std::clamp(zoom, .02f, 4.f), across = unit * UNIT * std::fabs(scale.x),
              seen = (float(view.seen) - on.x) * painted / across;
  const float side = scaleX * (scale.x < 0 ? -1 : 1);
  Turn(*figure, side);
  _painter.Paint(*figure, painted, side, look, seen);
  if (!_painter.picture) return;
  // Light is drawn at a quarter of the size: this one is made here, side by side.
  constexpr int LIGHT_LEVEL = 2;
  if (_isBeforeLight) std::ignore = _painter.picture.Smaller(LIGHT_LEVEL);
}
void FigureRenderer::Draw(DrawList& list, const Camera&) {
  if (!_painter.picture) return;
  const auto o = object();
  const Vector3 place = o->worldPosition(), scale = o->worldScale();
  const Rect& r = _painter.area;
  const float w = r.w * UNIT * std::fabs(scale.x), h = r.h * UNIT * std::fabs(scale.y), foot = -r.y / r.h;
  const Vector2 anchor{-r.x / r.w, foot};
  constexpr int STRIPS = 5;
  const Picture& p = _painter.picture;
  for (int i = 0; i < STRIPS && mirror > 0; ++i) {
    const int part = std::max(1, p.height() / 20), from = int(float(p.height()) * foot) - part * (i + 1);
    if (from < 0 || from + part > p.height()) continue;
    const float tall = h * float(part) / float(p.height());
    list.Sprite(p.Part(0, from, p.width(), part), place, w, -tall,
                {.8f, .7f, 1, mirror * (1 - float(i) / STRIPS)}, Order() - 1, 0, {anchor.x, float(i + 1)});
  }
  if (shadow) {
    const Vector2 root = figure->BonePoint(0);
    list.Sprite(shadow, place + Vector3{root.x * UNIT * scaleX, .02f, 0}, 1.9f * scale.x, .34f * scale.y,
                {1, 1, 1, .8f}, Order() - 1, 0, {.5f, .5f});
  }
  // In a flat picture she leans with her object; in space she always stands upright.
  const float lean = list.view.flat ? -ToEuler(o->worldRotation()).z : 0;
  list.Sprite(p, place, w, h, ColorTint(), Order(), lean, anchor);
}
void FigureRenderer::DrawLight(DrawList& list, const Camera&) {  // light from behind stays behind her
  if (!_painter.picture) return;
  _isBeforeLight = true;
  const Vector3 scale = object()->worldScale();
  const Rect& r = _painter.area;
  list.Sprite(_painter.picture, object()->worldPosition(), r.w * UNIT * std::fabs(scale.x),
              r.h * UNIT * std::fabs(scale.y), {0, 0, 0, .92f * float(color.a) / 255}, 0, 0,
              {-r.x / r.w, -r.y / r.h});
}

FIELDS_IN(FigureGraphic, Graphic, unit, offset, timeScale, scaleX)
void FigureGraphic::OnUpdate() {
  if (timing == UpdateTiming::UPDATE) Advance(World::current->delta);
}
void FigureGraphic::OnFixedUpdate() {
  if (timing == UpdateTiming::FIXED_UPDATE) Advance(World::current->fixedStep);
}
void FigureGraphic::OnLateUpdate() {
  if (timing == UpdateTiming::LATE_UPDATE) Advance(World::current->delta);
}
bool FigureGraphic::Changed() {
  bool changed = Graphic::Changed();
  if (_seenVersion == _version && _seenUnit == unit && _seenOffset == offset) return changed;
  _seenVersion = _version;
  _seenUnit = unit;
  _seenOffset = offset;
  if (figure) {
    Turn(*figure, scaleX);
    _painter.Paint(*figure, std::clamp(unit, .02f, 4.f), scaleX, look);
  }
  return true;
}
Rect FigureGraphic::Reach(Size size) const {
  auto place = element();
  if (!_painter.picture || !place) return {0, 0, size.w, size.h};  // destroyed objects are laid out once more
  Vector2 feet = place->pivot;
  const Rect& r = _painter.area;
  return {size.w * feet.x + offset.x + r.x * unit, size.h * (1 - feet.y) - offset.y + r.y * unit, r.w * unit,
          r.h * unit};
}
void FigureGraphic::Paint(Painter& painter, Size size) {
  if (figure && _painter.picture) painter.Show(_painter.picture, Reach(size), color);
}
}  // namespace Engine
