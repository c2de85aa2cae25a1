#include "Engine/Draw/Vertex.h"

#include "Engine/Draw/Simd.h"

namespace Engine {
namespace {
// Two pixels side by side: 8 numbers of 16 bits, blue green red alpha.
__m128i Mix(__m128i a, __m128i b, __m128i f) {  // f of 128 parts of the way
  return _mm_add_epi16(a, _mm_srai_epi16(_mm_mullo_epi16(_mm_sub_epi16(b, a), f), 7));
}
__m128i Times(__m128i v, __m128i k) {  // v * k / 255
  v = _mm_add_epi16(_mm_mullo_epi16(v, k), _mm_set1_epi16(128));
  return _mm_srli_epi16(_mm_add_epi16(v, _mm_srli_epi16(v, 8)), 8);
}
__m128i Each(int first, int second) {
  return _mm_unpacklo_epi64(_mm_set1_epi16(short(first)), _mm_set1_epi16(short(second)));
}
__m128i Two(const uint32_t* s) { return _mm_loadl_epi64(reinterpret_cast<const __m128i*>(s)); }
int Pixel(float v) { return 16384 - int(16384.5f - v); }  // the first whose middle is not left of v

struct Row {  // where one row of a triangle reads the picture: 16 bits of fraction
  int u, v, du, dv, maxU, maxV;
  const uint32_t* texels;
  int pitch;
  __m128i tint;
  bool plain;

  bool Inside(int n) const {  // all of it reads inside the picture, so nothing must be clamped
    auto in = [](int64_t x, int most) { return x >= 0 && x <= most; };
    return in(u, maxU) && in(v, maxV) && in(u + int64_t(du) * (n - 1), maxU) &&
           in(v + int64_t(dv) * (n - 1), maxV);
  }
  template <bool inside>
  void Run(uint32_t*& d, int& n) {
    const __m128i zero = _mm_setzero_si128(), full = _mm_set1_epi16(255);
    const __m128i stepU = _mm_set1_epi16(short(2 * du)), stepV = _mm_set1_epi16(short(2 * dv));
    __m128i fu = Each(u, u + du), fv = Each(v, v + dv);  // the fractions alone
    for (; n > inside; n -= 2, d += 2, u += 2 * du, v += 2 * dv, fu = _mm_add_epi16(fu, stepU),
                                                                 fv = _mm_add_epi16(fv, stepV)) {
      int u0 = u, v0 = v, u1 = u + du, v1 = v + dv;
      if constexpr (!inside) {
        u0 = std::clamp(u0, 0, maxU), v0 = std::clamp(v0, 0, maxV);
        u1 = std::clamp(u1, 0, maxU), v1 = std::clamp(v1, 0, maxV);
        fu = Each(u0, u1), fv = Each(v0, v1);
      }
      const uint32_t *s0 = texels + (v0 >> 16) * pitch + (u0 >> 16),
                     *s1 = texels + (v1 >> 16) * pitch + (u1 >> 16);
      __m128i above = _mm_unpacklo_epi32(Two(s0), Two(s1));
      __m128i below = _mm_unpacklo_epi32(Two(s0 + pitch), Two(s1 + pitch));
      if (_mm_movemask_epi8(_mm_cmpeq_epi8(_mm_or_si128(above, below), zero)) == 0xffff)
        continue;  // nothing here
      __m128i down = _mm_srli_epi16(fv, 9), right = _mm_srli_epi16(fu, 9);
      __m128i c = Mix(Mix(_mm_unpacklo_epi8(above, zero), _mm_unpacklo_epi8(below, zero), down),
                      Mix(_mm_unpackhi_epi8(above, zero), _mm_unpackhi_epi8(below, zero), down), right);
      if (!plain) c = Times(c, tint);
      const bool pair = inside || n > 1;
      __m128i clear = _mm_sub_epi16(full, _mm_shufflehi_epi16(_mm_shufflelo_epi16(c, 0xff), 0xff));
      if (_mm_movemask_epi8(_mm_cmpeq_epi16(clear, zero)) != 0xffff)
        c = _mm_add_epi16(c,
                          Times(_mm_unpacklo_epi8(pair ? Two(d) : _mm_cvtsi32_si128(int(*d)), zero), clear));
      c = _mm_packus_epi16(c, c);
      if (pair)
        _mm_storel_epi64(reinterpret_cast<__m128i*>(d), c);
      else
        *d = uint32_t(_mm_cvtsi128_si32(c));
    }
  }
};
}  // namespace

void FillTriangles(Picture& target, const Picture& from, std::span<const Vertex> all) {
  Row row;
  row.texels = from.Row(0);
  row.pitch = from.pitch();
  row.maxU = (std::max(2, from.width()) - 2) << 16;
  row.maxV = (std::max(2, from.height()) - 2) << 16;
  auto inU = [&](const Vertex* v) {
    return std::clamp(v->texel.x, .54f, std::max(.54f, from.width() - 1.54f));
  };
  auto inV = [&](const Vertex* v) {
    return std::clamp(v->texel.y, .54f, std::max(.54f, from.height() - 1.54f));
  };
  for (size_t i = 0; i + 2 < all.size(); i += 3) {
    const Vertex *a = &all[i], *b = a + 1, *c = a + 2;
    const Vector2 p = a->at, q = b->at - p, r = c->at - p;
    const float area = q.x * r.y - r.x * q.y;
    if (!(std::fabs(area) >= .01f)) continue;
    auto slope = [&](float va, float vb, float vc) {
      vb -= va, vc -= va;
      return Vector2{(vb * r.y - vc * q.y) / area, (vc * q.x - vb * r.x) / area};
    };
    const Vector2 su = slope(inU(a), inU(b), inU(c)), sv = slope(inV(a), inV(b), inV(c));
    const float u = inU(a), v = inV(a);
    row.du = int(su.x * 65536), row.dv = int(sv.x * 65536);
    const Color t = a->color;
    row.plain = (t.r & t.g & t.b & t.a) == 255;
    const short tb = short(t.b * t.a / 255), tg = short(t.g * t.a / 255), tr = short(t.r * t.a / 255);
    row.tint = _mm_setr_epi16(tb, tg, tr, t.a, tb, tg, tr, t.a);

    if (a->at.y > b->at.y) std::swap(a, b);
    if (b->at.y > c->at.y) std::swap(b, c);
    if (a->at.y > b->at.y) std::swap(a, b);
    auto lean = [](const Vertex* p, const Vertex* q) {
      return (q->at.x - p->at.x) / std::max(1e-4f, q->at.y - p->at.y);
    };
    const float ac = lean(a, c), ab = lean(a, b), bc = lean(b, c);
    const int y0 = std::max(0, Pixel(std::max(-9.f, a->at.y)));
    const int y1 = std::min(target.height(), Pixel(std::min(9999.f, c->at.y)));
    for (int y = y0; y < y1; ++y) {
      const float middle = y + .5f;
      float l = a->at.x + (middle - a->at.y) * ac;
      float e = middle < b->at.y ? a->at.x + (middle - a->at.y) * ab : b->at.x + (middle - b->at.y) * bc;
      if (l > e) std::swap(l, e);
      const int x0 = Pixel(std::max(0.f, l));
      int n = std::min(target.width(), Pixel(std::min(9999.f, e))) - x0;
      if (n <= 0) continue;
      const float px = x0 + .5f - p.x, py = middle - p.y;
      row.u = int((u + su.x * px + su.y * py - .5f) * 65536);
      row.v = int((v + sv.x * px + sv.y * py - .5f) * 65536);
      uint32_t* d = target.Row(y) + x0;
      if (row.Inside(n)) row.Run<true>(d, n);
      if (n > 0) row.Run<false>(d, n);  // a last odd pixel goes the careful way
    }
  }
}
}  // namespace Engine
