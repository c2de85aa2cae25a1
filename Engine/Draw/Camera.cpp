#include "Engine/Draw/Camera.h"

#include "Engine/Draw/Passes.h"
#include "Engine/Draw/Threads.h"
#include "Engine/Ui/Interface.h"

namespace Engine {
namespace {
std::vector<Renderer*> renderers;
std::vector<Camera*> cameras;
Picture screen;
}  // namespace

Renderer::Renderer() { renderers.push_back(this); }
Renderer::~Renderer() { std::erase(renderers, this); }
int Renderer::Order() const {
  auto& all = Canvas::layers;
  auto at = std::ranges::find(all, sortingLayer);
  return std::clamp(int(at == all.end() ? 0 : at - all.begin()) * 1000 + sortingOrder, -8000, 8000);
}

void SpriteRenderer::Draw(DrawList& list, const Camera&) {
  if (!sprite || !color.a) return;
  auto o = object();
  Vector3 scale = o->worldScale();
  float w = float(sprite.width()) / pixelsPerUnit * scale.x,
        h = float(sprite.height()) / pixelsPerUnit * scale.y;
  Tint tint = ColorTint();
  if (upright) {
    list.Sprite(sprite, o->worldPosition(), flipX ? -w : w, flipY ? -h : h, tint, Order(), 0,
                {pivot.x, 1 - pivot.y});
    return;
  }
  Quaternion q = o->worldRotation();
  Vector3 across = Turn(q, {w, 0, 0}), down = Turn(q, {0, -h, 0});
  Vector3 corner = o->worldPosition() - across * pivot.x - down * (1 - pivot.y);
  if (flipX) corner = corner + across, across = across * -1;
  if (flipY) corner = corner + down, down = down * -1;
  list.Plane(sprite, corner, across, down, tint, Order());
  constexpr int STRIPS = 6;  // the image fades with its depth
  for (int i = 0; i < STRIPS && mirror > 0; ++i) {
    const int part = std::max(1, sprite.height() / 20), from = sprite.height() - part * (i + 1);
    if (from < 0) break;
    Vector3 strip = down * (float(part) / float(sprite.height()));
    tint.a = mirror * (1 - float(i) / STRIPS);
    list.Plane(sprite.Part(0, from, sprite.width(), part), corner + down + strip * float(i + 1), across,
               strip * -1, tint, Order() + 1);
  }
}

// ---------------------------------------------------------------- the camera
Camera::Camera() { cameras.push_back(this); }
Camera::~Camera() { std::erase(cameras, this); }
int Camera::pixelWidth() const {
  return int(viewport.w * (targetTexture ? float(targetTexture.width()) : Interface::WIDTH) + .5f);
}
int Camera::pixelHeight() const {
  return int(viewport.h * (targetTexture ? float(targetTexture.height()) : Interface::HEIGHT) + .5f);
}
Projection Camera::View() const {
  auto o = object();
  return Projection(o->worldPosition(), o->worldRotation(), orthographic ? 0 : fieldOfView, orthographicSize,
                    pixelWidth(), pixelHeight());
}
Vector3 Camera::WorldToScreenPoint(Vector3 world) const {
  Projection v = View();
  Vector2 on;
  float unit;
  v.See(world, on, unit);
  return {on.x, float(v.height) - on.y, v.Depth(world)};
}
Vector3 Camera::ScreenToWorldPoint(Vector3 s) const {
  Projection v = View();
  float unit = v.Unit(s.z);
  return v.eye + v.forward * s.z + v.right * ((s.x - float(v.width) / 2) / unit) +
         v.up * ((s.y - float(v.height) / 2) / unit);
}
Vector3 Camera::WorldToViewportPoint(Vector3 world) const {
  Vector3 s = WorldToScreenPoint(world);
  return {s.x / float(pixelWidth()), s.y / float(pixelHeight()), s.z};
}
Vector3 Camera::ViewportToWorldPoint(Vector3 p) const {
  return ScreenToWorldPoint({p.x * float(pixelWidth()), p.y * float(pixelHeight()), p.z});
}
Ray Camera::ScreenPointToRay(Vector2 s) const {
  constexpr float NEAR = .3f;
  Vector3 at = ScreenToWorldPoint({s.x, s.y, NEAR});
  Projection v = View();
  Vector3 way = orthographic ? v.forward : at - v.eye;
  return {at, way * (1 / std::max(1e-6f, Length(way)))};
}
bool Camera::Sees(const Renderer& renderer) const {
  const uint32_t mask = cullingMask == ~0u ? ~ownLayers : cullingMask;
  return renderer.running() && (mask >> renderer.object()->layer & 1);
}
bool Camera::SeesAnything() const {
  return std::ranges::any_of(renderers, [this](auto* r) { return Sees(*r); });
}
void Camera::Render(float seen) {
  Picture& whole = targetTexture ? targetTexture : screen;
  const int w = pixelWidth(), h = pixelHeight();
  Picture target = w == whole.width() && h == whole.height()
                       ? whole
                       : whole.Part(int(viewport.x * float(whole.width())),
                                    int((1 - viewport.y - viewport.h) * float(whole.height())), w, h);
  Projection view = View();
  PassQueue passes(*this, target);
  if (passes.empty()) {
    constexpr int GLOW = 96;  // what is bright shines so far over its surroundings
    view.seen = std::min(w, (int(seen * float(w)) + GLOW) / 8 * 8);
    target = target.Part(0, 0, view.seen, h);
  }
  if (clears) {
    uint32_t a = background.a;
    auto part = [a](uint32_t c) { return (c * a + 127) / 255; };
    const uint32_t color = a << 24 | part(background.r) << 16 | part(background.g) << 8 | part(background.b);
    constexpr int ROWS = 64;
    Parallel((h + ROWS - 1) / ROWS, [&](int job) {
      for (int y = job * ROWS; y < std::min(h, (job + 1) * ROWS); ++y)
        std::fill_n(target.Row(y), target.width(), color);
    });
  }
  std::vector<Renderer*> shown;
  for (auto* r : renderers)
    if (r->lightMode.empty() && Sees(*r)) shown.push_back(r);
  Parallel(int(shown.size()), [&](int i) { shown[i]->Prepare(view); });
  passes.RunUntil(PassQueue::OBJECTS);
  DrawList list(view);
  for (auto* r : shown) r->Draw(list, *this);
  list.Paint(target, true);
  passes.RunUntil(PassQueue::FINISH);
  if (grade && w % 8 == 0 && h % 8 == 0) {
    const int lw = w / 4, lh = h / 4;
    if (!_light || _light.width() != lw || _light.height() != lh) _light = Picture(lw, lh);
    Projection small = view;
    small.width = lw, small.height = lh, small.focal /= 4;
    DrawList light(small);
    for (auto* r : shown) r->DrawLight(light, *this);
    Picture part = _light.Part(0, 0, target.width() / 4, lh);
    light.Paint(part);
    Finish(target, _light, *grade, w);
  }
  passes.RunUntil(1 << 30);
  whole.Touch();
}
void Camera::DrawModes(Picture& target, const std::vector<std::string>& lightModes) {
  DrawList list(View());
  for (auto* r : renderers)
    if (!r->lightMode.empty() && std::ranges::find(lightModes, r->lightMode) != lightModes.end() &&
        Sees(*r)) {
      r->Prepare(list.view);
      r->Draw(list, *this);
    }
  list.Paint(target, true);
}
std::vector<Ptr<Camera>> Camera::All() {
  std::vector<Ptr<Camera>> all;
  for (auto* c : cameras)
    if (c->running()) all.push_back(c);
  std::ranges::stable_sort(all, {}, [](auto& c) { return c->depth; });
  return all;
}
Ptr<Camera> Camera::Main() {
  for (auto& c : All())
    if (!c->targetTexture) return c;
  return {};
}

static void RenderOnScreen(const std::vector<Ptr<Camera>>& all, float seen) {
  for (auto& c : all) c->Render(c->viewport.w < 1 ? 1 : seen);
}
static void RenderSmaller(const std::vector<Ptr<Camera>>& onScreen, float scale, float seen) {
  static Picture small;
  auto scaled = [scale](float length) {
    return int(std::lround(length * scale / 8)) * 8;
  };  // as glow needs it
  if (small.width() != scaled(Interface::WIDTH))
    small = Picture(scaled(Interface::WIDTH), scaled(Interface::HEIGHT));
  for (auto& c : onScreen) c->targetTexture = small;
  RenderOnScreen(onScreen, seen);
  for (auto& c : onScreen) c->targetTexture = {};
  Lay(screen, small, {0, 0, Interface::WIDTH, Interface::HEIGHT});
}
const Picture& Cameras::Draw(float seen) {
  static const Picture none;
  if (cameras.empty()) return none;
  auto all = Camera::All();
  // What a later one paints over need not be painted, and an empty scene is none.
  std::vector<Ptr<Camera>> onScreen;
  for (auto& c : all) {
    if (c->targetTexture) {
      c->Render();
      continue;
    }
    if (c->clears && c->viewport.w >= 1 && c->viewport.h >= 1) onScreen.clear();
    onScreen.push_back(c);
  }
  const bool shown = std::ranges::any_of(onScreen, [](auto& c) { return c->SeesAnything(); });
  if (!shown) return none;
  if (!screen) screen = Picture(int(Interface::WIDTH), int(Interface::HEIGHT));
  if (renderScale < 1)
    RenderSmaller(onScreen, renderScale, seen);
  else
    RenderOnScreen(onScreen, seen);
  return screen;
}
void Cameras::Prepare() {
  if (screen) return;
  screen = Picture(int(Interface::WIDTH), int(Interface::HEIGHT));
  Finish(screen, {}, Finishing(), screen.width());
}
Picture Cameras::Capture() { return Interface::screen(); }
}  // namespace Engine
