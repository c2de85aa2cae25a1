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
  updated();
}
Vector2 FigureView::BonePoint(std::string_view bone) const {
  int b = figure ? figure->model->FindBone(bone) : -1;
  if (b < 0) return {};
  Vector2 p = figure->BonePoint(b);
  return {p.x * scaleX, -p.y};
}
void FigureView::SetTrackTime(int track, float time) {
  if (auto e = figure ? figure->Now(track) : nullptr) e->time = time;
}
void FigureView::Moved(Vector3 to, float unit) {
  if (figure && _place) {
    Vector2 by{(to.x - _place->x) / unit * scaleX * followMove.x, (_place->y - to.y) / unit * followMove.y};
    if (Length(by) < 300) figure->Carry(by);  // more is a jump
  }
  _place = to;
}

FIELDS_IN(FigureRenderer, Renderer, color, upright, timeScale, scaleX)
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
void FigureRenderer::Draw(DrawList& list, const Camera&) {
  if (!figure || !color.a) return;
  auto o = object();
  Vector2 on;
  float unit;
  Vector3 place = o->worldPosition(), scale = o->worldScale();
  if (!list.view.See(place, on, unit)) return;
  _painter.Paint(*figure, std::clamp(unit * UNIT * std::fabs(scale.y), .02f, 4.f),
                 scaleX * (scale.x < 0 ? -1 : 1), look);
  if (!_painter.picture) return;
  const Rect& r = _painter.area;
  float w = r.w * UNIT * std::fabs(scale.x), h = r.h * UNIT * std::fabs(scale.y);
  Tint tint{float(color.r) / 255, float(color.g) / 255, float(color.b) / 255, float(color.a) / 255};
  list.Sprite(_painter.picture, place, w, h, tint, Order(), 0, {-r.x / r.w, -r.y / r.h});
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
  if (figure) _painter.Paint(*figure, std::clamp(unit, .02f, 4.f), scaleX, look);
  return true;
}
Rect FigureGraphic::Reach(Size size) const {
  if (!_painter.picture) return {0, 0, size.w, size.h};
  Vector2 feet = element()->pivot;
  const Rect& r = _painter.area;
  return {size.w * feet.x + offset.x + r.x * unit, size.h * (1 - feet.y) - offset.y + r.y * unit, r.w * unit,
          r.h * unit};
}
void FigureGraphic::Paint(Painter& painter, Size size) {
  if (figure && _painter.picture) painter.Show(_painter.picture, Reach(size), color);
}
}  // namespace Engine
