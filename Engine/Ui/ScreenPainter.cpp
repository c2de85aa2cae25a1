#include "Engine/Ui/ScreenPainter.h"

#include <cmath>

#include "Engine/Draw/Camera.h"
#include "Engine/Draw/Simd.h"
#include "Engine/Draw/Threads.h"
#include "Engine/Ui/Interface.h"
#include "Engine/Ui/PaintEffects.h"

namespace Engine {
static constexpr Rect WHOLE{0, 0, Interface::WIDTH, Interface::HEIGHT};

void ScreenPainter::Paint(const ShownElements& shown, Picture& target, const Rect& part, int from, int to) {
  // What fades out at its sides is painted over a copy of what lies there, which then shows through.
  struct Fading {
    int node, x, y;
    Rect whole;
    Picture before;
  };
  std::vector<Fading> fading;
  auto end = [&] {
    _painter.PaintOn(target, part);
    auto& [node, x, y, whole, before] = fading.back();
    auto& at = shown.nodes[size_t(node)].at;
    shown.nodes[size_t(node)].fade->Apply(target, before, x, y, whole, std::hypot(at.a, at.b));
    fading.pop_back();
  };
  auto below = [&](const ShownElements::Node& n, int above) {
    return n.parent >= above || n.element == shown.nodes[size_t(above)].element;
  };
  for (int s = from; s < to; ++s) {
    for (int i : shown.surfaces[size_t(s)].nodes) {
      auto& n = shown.nodes[size_t(i)];
      while (!fading.empty() && !below(n, fading.back().node)) end();
      if (n.fade) {
        Rect whole = Bounds(n.at, {0, 0, n.size.x, n.size.y}), in = whole.Common(n.clip).Common(part);
        int x = int(in.x), y = int(in.y), right = std::min(target.width(), int(std::ceil(in.x + in.w))),
            bottom = std::min(target.height(), int(std::ceil(in.y + in.h)));
        if (!in.empty() && right > x && bottom > y) {
          _painter.PaintOn(target, part);
          fading.push_back({i, x, y, whole, target.Part(x, y, right - x, bottom - y).Copy()});
        }
      }
      if (!n.graphic || n.painted.reach.Common(part).empty()) continue;
      if (n.overlay) {
        _painter.PaintOn(target, part);
        n.overlay->LookAt(target, part);
      }
      _painter.at = n.at;
      _painter.alpha = n.alpha;
      _painter.clip = n.clip.Common(part);
      _painter.grey = n.grey;
      if (n.shadow) n.shadow->Paint(*n.graphic, _painter, {n.size.x, n.size.y});
      n.graphic->Paint(_painter, {n.size.x, n.size.y});
    }
    while (!fading.empty()) end();
  }
  _painter.PaintOn(target, part);
}
static void Clear(Picture& picture, const Rect& part) {
  constexpr int ROWS = 64;
  const int left = std::max(0, int(part.x)),
            right = std::min(picture.width(), int(std::ceil(part.x + part.w)));
  const int top = std::max(0, int(part.y)),
            bottom = std::min(picture.height(), int(std::ceil(part.y + part.h)));
  if (left >= right) return;
  Parallel((bottom - top + ROWS - 1) / ROWS, [&](int job) {
    for (int y = top + job * ROWS; y < std::min(bottom, top + (job + 1) * ROWS); ++y)
      std::fill(picture.Row(y) + left, picture.Row(y) + right, 0u);
  });
}
// Lays the interface's sheet over the scene.
void ScreenPainter::Compose(const Picture& scene) {
  constexpr int ROWS = 24;
  const int width = screen.width();
  Parallel((screen.height() + ROWS - 1) / ROWS, [&](int job) {
    for (int y = job * ROWS; y < std::min(screen.height(), (job + 1) * ROWS); ++y) {
      const uint32_t *below = scene.Row(y), *above = _sheet.Row(y);
      uint32_t* out = screen.Row(y);
      const __m128i zero = _mm_setzero_si128(), full = _mm_set1_epi16(255), half = _mm_set1_epi16(128);
      for (int x = 0; x < width; x += 4) {
        const __m128i a = _mm_loadu_si128(reinterpret_cast<const __m128i*>(above + x)),
                      b = _mm_loadu_si128(reinterpret_cast<const __m128i*>(below + x));
        __m128i sum = b;
        if (_mm_movemask_epi8(_mm_cmpeq_epi8(a, zero)) != 0xffff) {
          auto under = [&](__m128i top, __m128i low) {
            __m128i alpha = _mm_shufflehi_epi16(_mm_shufflelo_epi16(top, 0xff), 0xff);
            __m128i v = _mm_add_epi16(_mm_mullo_epi16(low, _mm_sub_epi16(full, alpha)), half);
            return _mm_srli_epi16(_mm_add_epi16(v, _mm_srli_epi16(v, 8)), 8);
          };
          sum = _mm_adds_epu8(
              a, _mm_packus_epi16(under(_mm_unpacklo_epi8(a, zero), _mm_unpacklo_epi8(b, zero)),
                                  under(_mm_unpackhi_epi8(a, zero), _mm_unpackhi_epi8(b, zero))));
        }
        _mm_storeu_si128(reinterpret_cast<__m128i*>(out + x), sum);
      }
    }
  });
}

void ScreenPainter::Begin(const Rect& clip) {
  _painter.at = {};
  _painter.alpha = 1;
  _painter.clip = clip;
  _painter.grey = false;
}
void ScreenPainter::KeepBelow(const ShownElements& shown, int surfaces) {
  if (!_below) _below = Picture(screen.width(), screen.height());
  Begin(WHOLE);
  if (_isOverScene)
    Clear(_below, WHOLE);
  else
    _painter.Fill(WHOLE, Interface::background);
  Paint(shown, _below, WHOLE, 0, surfaces);
  _belowCount = surfaces;
}
void ScreenPainter::PrepareScene() {
  if (_sheet) return Cameras::Prepare();
  _sheet = Picture(screen.width(), screen.height());
  Clear(_sheet, WHOLE);
}
// The share of the screen's width, from the left, that nothing solid hides in its whole height.
static float SeenOfScene(const ShownElements& shown) {
  float right = WHOLE.w;
  for (auto& n : shown.nodes) {
    const auto& [at, size, clip, reach, alpha, grey] = n.painted;
    if (reach.empty() || alpha < 1 || !at.straight() || !n.graphic) continue;
    const Rect solid = Bounds(at, n.graphic->Solid()).Common(clip);
    if (solid.y <= 0 && solid.h >= WHOLE.h && solid.x + solid.w >= right) right = std::min(right, solid.x);
  }
  return right / WHOLE.w;
}
static void WidenChanges(ShownElements& shown) {
  float around = 0;
  for (auto& n : shown.nodes)
    if (n.overlay && !n.painted.reach.empty()) around = std::max(around, n.overlay->Around());
  if (around > 0)
    for (auto& part : std::exchange(shown.dirty, {}))
      shown.AddDirty(part.Inside(-around, -around, -around, -around));
}
void ScreenPainter::Draw(ShownElements& shown) {
  constexpr int CALM = 3;
  // Somebody has taken this picture. Copying it, or painting its frame a second time, would hold that one up.
  if (screen.used()) {
    if (_frame == World::current->frame) return;
    screen = {};
    _isPainted = false;
  }
  _frame = World::current->frame;
  redrawn = {};
  const Picture& scene = Cameras::Draw(SeenOfScene(shown));
  if (!screen) screen = Picture(int(WHOLE.w), int(WHOLE.h));
  if (_isOverScene != bool(scene) || !_isPainted) {
    _isOverScene = bool(scene);
    _isPainted = true;
    if (scene && !_sheet) _sheet = Picture(screen.width(), screen.height());
    _belowCount = shown.lowest = 0;
    shown.dirty = {WHOLE};
  }
  if (!shown.dirty.empty()) {
    WidenChanges(shown);
    Picture& target = scene ? _sheet : screen;
    const int count = int(shown.surfaces.size()), still = std::min(shown.lowest, count);
    if (still < _belowCount) _belowCount = 0;
    _calmFrames = still > 0 ? _calmFrames + 1 : 0;
    if (!_belowCount && _calmFrames > CALM) KeepBelow(shown, still);
    for (auto& part : shown.dirty) {
      Begin(part);
      if (scene) Clear(target, part);
      if (_belowCount)
        _painter.Show(_below, WHOLE);
      else if (!scene)
        _painter.Fill(WHOLE, Interface::background);
      Paint(shown, target, part, _belowCount, count);
      redrawn = redrawn.Around(part);
    }
    shown.dirty.clear();
    shown.lowest = ShownElements::NO_SURFACE;
  } else if (!scene) {
    PrepareScene();
  }
  if (!scene) return;
  Compose(scene);
  redrawn = WHOLE;
}
void ScreenPainter::Reset() {
  _sheet = _below = {};
  _belowCount = 0;
  _isPainted = false;
}
}  // namespace Engine
