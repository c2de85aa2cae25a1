#include "Engine/Ui/Graphic.h"

#include <chrono>
#include <cmath>

#include "Engine/Device/Background.h"
#include "Engine/Draw/ComingPicture.h"
#include "Engine/Ui/Interface.h"

namespace Engine {
FIELDS_IN(Graphic, Component, color, raycastTarget, touchMargin)
FIELDS_IN(Image, Graphic, sprite, overrideSprite, address, look, type, fillFrom, fillAmount, radius,
          preserveAspect, grey)
FIELDS_IN(RawImage, Graphic, texture, uv)

Graphic::Graphic() { Interface::Changed(); }
Graphic::~Graphic() { Interface::Changed(); }
bool Graphic::Changed() { return std::exchange(_seenColor, color) != color; }

// ---------------------------------------------------------------- Image
// Painting or reading a large picture would hold up the frame, and so would many small ones: those for which
// the frame has no time left come a moment later.
static constexpr float LARGE = 400 * 400;
static PtrList<Image> waiting;
class PictureTime {  // that the present frame has spent on pictures
 public:
  static bool IsUp() { return _frame == World::current->frame && _spent > SHARE; }
  PictureTime() {
    if (_frame != World::current->frame) _spent = {};
    _frame = World::current->frame;
  }
  ~PictureTime() { _spent += Clock::now() - _begin; }

 private:
  using Clock = std::chrono::steady_clock;
  static constexpr std::chrono::milliseconds SHARE{3};
  static inline int _frame = 0;
  static inline Clock::duration _spent{};
  const Clock::time_point _begin = Clock::now();
};

bool Image::AreComing() { return ComingPicture::count > 0; }
const Picture& Image::Shown() {
  if (overrideSprite) return overrideSprite;
  if (sprite || address.empty()) return sprite;
  Size want{};
  if (auto e = Get<Element>()) want = {std::round(e->width()), std::round(e->height())};
  if (_loaded == address && (want.w <= 0 || want == _wanted)) return _own;
  const bool comesLater = !BackgroundJob::atOnce && (want.w * want.h >= LARGE || PictureTime::IsUp());
  if (comesLater && waiting.Has(this)) return _own;  // one at a time, also while its size is moving
  _loaded = address;
  _wanted = want;
  if (!comesLater) {
    const PictureTime spent;
    return _own = LoadPicture(address, want);
  }
  waiting.Add(this);
  Start(this, [this, name = address, want]() -> Task<> {
    Finally end([this] { waiting.Remove(this); });
    Picture picture = co_await LoadPictureAsync(name, want).With(token());
    if (_loaded == name) _own = picture;
    Repaint();
  }).Forget();
  return _own;
}
bool Image::Changed() {
  bool other = Graphic::Changed();
  const Picture& shown = overrideSprite ? overrideSprite : sprite;
  auto& o = _seen;
  if (shown == o.sprite && shown.version() == o.version && address == o.address && look == o.look &&
      type == o.type && fillFrom == o.from && fillAmount == o.fill && radius == o.radius &&
      preserveAspect == o.aspect && grey == o.grey)
    return other;
  _resized = shown.width() != o.sprite.width() || shown.height() != o.sprite.height();
  _seen = {shown, shown.version(), address, look, type, fillFrom, fillAmount, radius, preserveAspect, grey};
  return true;
}
void Image::SetNativeSize() {
  const bool isByAddress = !overrideSprite && !sprite && !address.empty();
  if (const Picture p = isByAddress ? LoadPicture(address) : Shown())
    Get<Element>()->SetSize({float(p.width()), float(p.height())});
}
Rect Image::Reach(Size size) const {
  float out = look.shadow > 0 ? look.shadow + std::fabs(look.drop) + 1 : 0;
  return {-out, -out, size.w + 2 * out, size.h + 2 * out};
}
// The picture with round corners or without its colours outside of a sector, made once for its size.
const Picture& Image::Cut(const Picture& p, int w, int h) {
  bool sector = type == ImageType::FILLED && fillFrom == FillFrom::CIRCLE && fillAmount < 1;
  Made now{p.id(), p.version(), w, h, radius, sector ? fillAmount : 1};
  if (now == _madeOf && _made) return _made;
  _madeOf = now;
  _made = Picture(w, h);
  Painter painter;
  painter.Show(p, {0, 0, float(w), float(h)});
  painter.PaintOn(_made, {0, 0, float(w), float(h)});
  float r = std::min({radius, w / 2.f, h / 2.f});
  for (int y = 0; y < h; ++y)
    for (int x = 0; x < w; ++x) {
      float cover = 1;
      if (r > 0) {
        float qx = std::fabs(x + .5f - w / 2.f) - w / 2.f + r,
              qy = std::fabs(y + .5f - h / 2.f) - h / 2.f + r;
        if (qx > 0 && qy > 0) cover = std::clamp(r - std::hypot(qx, qy) + .5f, 0.f, 1.f);
      }
      if (sector) {
        float turn = std::atan2(x + .5f - w / 2.f, h / 2.f - y - .5f) / TURN;
        if ((turn < 0 ? turn + 1 : turn) > fillAmount) cover = 0;
      }
      if (cover >= 1) continue;
      uint32_t c = _made.Row(y)[x], out = 0;
      for (int s = 0; s < 32; s += 8) out |= uint32_t(float(c >> s & 255) * cover + .5f) << s;
      _made.Row(y)[x] = out;
    }
  return _made;
}
void Image::Paint(Painter& painter, Size size) {
  if (!color.a) return;
  if (grey) painter.grey = true;
  Rect to{0, 0, size.w, size.h};
  const Picture* p = &Shown();
  bool filled = type == ImageType::FILLED && (fillAmount < 1 || std::isnan(fillAmount));
  float fill = filled ? std::isnan(fillAmount) ? 0 : std::clamp(fillAmount, 0.f, 1.f) : 1;
  if (filled && fillFrom != FillFrom::CIRCLE) {  // only a part of it shows
    Rect part = to;
    if (fillFrom == FillFrom::LEFT || fillFrom == FillFrom::RIGHT) {
      part.w *= fill;
      if (fillFrom == FillFrom::RIGHT) part.x = to.w - part.w;
    } else {
      part.h *= fill;
      if (fillFrom == FillFrom::BOTTOM) part.y = to.h - part.h;
    }
    if (part.empty()) return;
    if (!*p && look.radius > 0 && (fillFrom == FillFrom::LEFT || fillFrom == FillFrom::RIGHT)) {
      // The end of a bar stays round.
      part.w = std::min(to.w, std::max(part.w, std::min(2 * look.radius, to.h)));
      if (fillFrom == FillFrom::RIGHT) part.x = to.w - part.w;
      return painter.Box(part, look, color);
    }
    painter.clip = painter.clip.Common(Bounds(painter.at, part));
  }
  if (!*p) return address.empty() ? painter.Box(to, look, color) : void();
  if (preserveAspect && p->width() > 0 && size.h > 0) {
    float w = std::min(size.w, size.h * p->aspect()), h = std::min(size.h, size.w / p->aspect());
    to = {std::round((size.w - w) / 2), std::round((size.h - h) / 2), w, h};
  }
  if (type == ImageType::SLICED || !(p->border == Border{})) return painter.ShowFramed(*p, to, color);
  if ((radius > 0 || (filled && fillFrom == FillFrom::CIRCLE)) && to.w >= 1 && to.h >= 1)
    p = &Cut(*p, int(std::lround(to.w)), int(std::lround(to.h)));
  painter.Show(*p, to, color);
}

// ---------------------------------------------------------------- RawImage
bool RawImage::Changed() {
  bool other = Graphic::Changed();
  if (texture == _seen && texture.version() == _version && uv == _seenUv) return other;
  _seen = texture;
  _version = texture.version();
  _seenUv = uv;
  return true;
}
void RawImage::Paint(Painter& painter, Size size) {
  if (!texture) return;
  float w = float(texture.width()), h = float(texture.height());
  painter.Show(texture, {uv.x * w, (1 - uv.y - uv.h) * h, uv.w * w, uv.h * h}, {0, 0, size.w, size.h}, color);
}
}  // namespace Engine
