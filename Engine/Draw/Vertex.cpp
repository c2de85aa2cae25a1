/*
 * Paints textured triangles over a picture, row by row. FillTriangles works out how the place in
 * the texture changes per pixel, finds the span of each row between two edges, and hands it to Run
 * as a Row with start and step. Run takes eight pixels at a time where the processor can,
 * otherwise two, with or without clamping. Each way blends four neighbouring texels, applies the
 * tint and adds what the alpha lets through of the target. Colours are premultiplied by alpha
 * throughout. Narrow and wide code must round alike, so a change to the arithmetic of one belongs
 * in the other too.
 */
#include "Engine/Draw/Vertex.h"

#include "Engine/Draw/Simd.h"

#ifdef __x86_64__
#include <immintrin.h>
#endif

namespace Engine {
bool mayFillWide = true;

namespace {
// Two pixels side by side: 8 numbers of 16 bits, blue green red alpha.
__m128i Mix(__m128i a, __m128i b, __m128i f) {  // f of 128 parts of the way
  // Seven bits of fraction are the most that fit: 255 * 127 = 32385 stays within a signed 16-bit
  // number. The shift keeps the sign, as b may be less than a. Halfway from 0 to 255 is 255 * 64
  // >> 7 = 127.
  return _mm_add_epi16(a, _mm_srai_epi16(_mm_mullo_epi16(_mm_sub_epi16(b, a), f), 7));
}
__m128i Times(__m128i v, __m128i k) {  // v * k / 255
  // Rounds to the nearest without dividing: 255 * 255 + 128 = 65153, plus its upper byte 254 is
  // 65407, and the upper byte of that is 255.
  v = _mm_add_epi16(_mm_mullo_epi16(v, k), _mm_set1_epi16(128));
  return _mm_srli_epi16(_mm_add_epi16(v, _mm_srli_epi16(v, 8)), 8);
}
__m128i Each(int first, int second) {
  return _mm_unpacklo_epi64(_mm_set1_epi16(short(first)), _mm_set1_epi16(short(second)));
}
__m128i Two(const uint32_t* s) { return _mm_loadl_epi64(reinterpret_cast<const __m128i*>(s)); }
// Subtracting from a large number makes the cut towards zero round up: 2.5 gives 2 and 2.6 gives
// 3. A span ends before the Pixel of its right edge, so triangles whose edges fall on the same x
// neither overlap nor leave a gap. v must stay below 16384.5.
int Pixel(float v) { return 16384 - int(16384.5f - v); }  // the first whose middle is not left of v

struct Row {  // where one row of a triangle reads the picture: 16 bits of fraction
  int u, v, du, dv, maxU, maxV;
  const uint32_t* texels;
  int pitch;
  __m128i tint;
  bool plain;

  // The place moves in a straight line, so the first and last pixel speak for all between. 64 bits
  // keep a long row from overflowing.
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
    // With inside the loop stops at one remaining pixel, without it at none. The references d and
    // n and the members u and v then stand where the next Run goes on, and a continue still steps
    // all of them.
    for (; n > inside; n -= 2, d += 2, u += 2 * du, v += 2 * dv, fu = _mm_add_epi16(fu, stepU),
                                                                 fv = _mm_add_epi16(fv, stepV)) {
      int u0 = u, v0 = v, u1 = u + du, v1 = v + dv;
      // Only copies are clamped, so u and v stay on their line; the fractions must then come from
      // the clamped places.
      if constexpr (!inside) {
        u0 = std::clamp(u0, 0, maxU), v0 = std::clamp(v0, 0, maxV);
        u1 = std::clamp(u1, 0, maxU), v1 = std::clamp(v1, 0, maxV);
        fu = Each(u0, u1), fv = Each(v0, v1);
      }
      const uint32_t *s0 = texels + (v0 >> 16) * pitch + (u0 >> 16),
                     *s1 = texels + (v1 >> 16) * pitch + (u1 >> 16);
      // The low half now holds the left neighbours of both pixels, the high half the right ones.
      __m128i above = _mm_unpacklo_epi32(Two(s0), Two(s1));
      __m128i below = _mm_unpacklo_epi32(Two(s0 + pitch), Two(s1 + pitch));
      if (_mm_movemask_epi8(_mm_cmpeq_epi8(_mm_or_si128(above, below), zero)) == 0xffff)
        continue;  // nothing here
      __m128i down = _mm_srli_epi16(fv, 9), right = _mm_srli_epi16(fu, 9);
      __m128i c = Mix(Mix(_mm_unpacklo_epi8(above, zero), _mm_unpacklo_epi8(below, zero), down),
                      Mix(_mm_unpackhi_epi8(above, zero), _mm_unpackhi_epi8(below, zero), down), right);
      if (!plain) c = Times(c, tint);
      // For a single pixel the second one is worked out too, but never read from or written to the
      // target, since it may lie beyond the row.
      const bool pair = inside || n > 1;
      __m128i clear = _mm_sub_epi16(full, _mm_shufflehi_epi16(_mm_shufflelo_epi16(c, 0xff), 0xff));
      // When both pixels are opaque nothing of the target shows through, so it is not read.
      if (_mm_movemask_epi8(_mm_cmpeq_epi16(clear, zero)) != 0xffff)
        c = _mm_add_epi16(c,
                          Times(_mm_unpacklo_epi8(pair ? Two(d) : _mm_cvtsi32_si128(int(*d)), zero), clear));
      // Packing stops at 255, so a sum that is too large does not wrap round to a dark value.
      c = _mm_packus_epi16(c, c);
      if (pair)
        _mm_storel_epi64(reinterpret_cast<__m128i*>(d), c);
      else
        *d = uint32_t(_mm_cvtsi128_si32(c));
    }
  }
};

#ifdef __x86_64__
// The same to the bit, eight pixels at a time, for processors that can. Each pixel keeps its 32 bits: blue
// and red are worked out together, then green and alpha.
#pragma clang attribute push(__attribute__((target("avx2"))), apply_to = function)
__m256i Mix(__m256i a, __m256i b, __m256i f) {
  return _mm256_add_epi16(a, _mm256_srai_epi16(_mm256_mullo_epi16(_mm256_sub_epi16(b, a), f), 7));
}
__m256i Times(__m256i v, __m256i k) {
  v = _mm256_add_epi16(_mm256_mullo_epi16(v, k), _mm256_set1_epi16(128));
  // v * 257 >> 16 equals (v + (v >> 8)) >> 8, so this rounds exactly as the narrow Times does.
  return _mm256_mulhi_epu16(v, _mm256_set1_epi16(257));
}
__m256i BlueRed(__m256i pixels) { return _mm256_and_si256(pixels, _mm256_set1_epi16(255)); }
__m256i GreenAlpha(__m256i pixels) { return _mm256_srli_epi16(pixels, 8); }
__m256i BothHalves(__m256i low) { return _mm256_or_si256(low, _mm256_slli_epi32(low, 16)); }
// Drops the whole part and keeps the upper 7 bits of the fraction, 0 to 127, in both halves of
// each pixel.
__m256i Fraction(__m256i place) { return BothHalves(_mm256_srli_epi32(_mm256_slli_epi32(place, 16), 25)); }
__m256i Places(int from, int step) {
  const __m256i steps =
      _mm256_mullo_epi32(_mm256_set1_epi32(step), _mm256_setr_epi32(0, 1, 2, 3, 4, 5, 6, 7));
  return _mm256_add_epi32(_mm256_set1_epi32(from), steps);
}
__m256i Within(__m256i place, int most) {
  return _mm256_min_epi32(_mm256_max_epi32(place, _mm256_setzero_si256()), _mm256_set1_epi32(most));
}
struct Neighbours {
  __m256i left, right;
};
Neighbours Fetch(const uint32_t* texels, const int* at) {
  auto pairs = [&](int i) {
    return _mm_castsi128_ps(_mm_unpacklo_epi64(Two(texels + at[i]), Two(texels + at[i + 1])));
  };
  // The shuffles below work within each half of the register. With pixels 0, 1, 4, 5 here and 2,
  // 3, 6, 7 there, they come out in order from 0 to 7.
  const __m256 first = _mm256_setr_m128(pairs(0), pairs(4)), second = _mm256_setr_m128(pairs(2), pairs(6));
  return {_mm256_castps_si256(_mm256_shuffle_ps(first, second, 0x88)),
          _mm256_castps_si256(_mm256_shuffle_ps(first, second, 0xdd))};
}
void RunWide(const Row& row, uint32_t* d, int n) {
  const __m256i tint = _mm256_broadcastd_epi32(_mm_packus_epi16(row.tint, row.tint)),
                full = _mm256_set1_epi16(255);
  const __m256i stepU = _mm256_set1_epi32(int(8u * row.du)), stepV = _mm256_set1_epi32(int(8u * row.dv));
  for (__m256i allU = Places(row.u, row.du), allV = Places(row.v, row.dv); n > 0;
       n -= 8, d += 8, allU = _mm256_add_epi32(allU, stepU), allV = _mm256_add_epi32(allV, stepV)) {
    const __m256i u = Within(allU, row.maxU), v = Within(allV, row.maxV);
    alignas(32) int at[8];
    _mm256_store_si256(
        reinterpret_cast<__m256i*>(at),
        _mm256_add_epi32(_mm256_mullo_epi32(_mm256_srli_epi32(v, 16), _mm256_set1_epi32(row.pitch)),
                         _mm256_srli_epi32(u, 16)));
    __builtin_prefetch(row.texels + at[0] + 2 * row.pitch);  // for the next row
    const Neighbours above = Fetch(row.texels, at), below = Fetch(row.texels + row.pitch, at);
    const __m256i any =
        _mm256_or_si256(_mm256_or_si256(above.left, above.right), _mm256_or_si256(below.left, below.right));
    if (_mm256_testz_si256(any, any)) continue;

    const __m256i down = Fraction(v), right = Fraction(u);
    __m256i blueRed = Mix(Mix(BlueRed(above.left), BlueRed(below.left), down),
                          Mix(BlueRed(above.right), BlueRed(below.right), down), right);
    __m256i greenAlpha = Mix(Mix(GreenAlpha(above.left), GreenAlpha(below.left), down),
                             Mix(GreenAlpha(above.right), GreenAlpha(below.right), down), right);
    if (!row.plain) blueRed = Times(blueRed, BlueRed(tint)), greenAlpha = Times(greenAlpha, GreenAlpha(tint));
    const __m256i clear = _mm256_sub_epi16(full, BothHalves(_mm256_srli_epi32(greenAlpha, 16)));
    const __m256i inRow = _mm256_cmpgt_epi32(_mm256_set1_epi32(n), Places(0, 1));
    auto* to = reinterpret_cast<__m256i*>(d);
    // The mask covers the first n pixels, so a short rest neither reads nor writes memory beyond
    // the row.
    const __m256i old =
        n >= 8 ? _mm256_loadu_si256(to) : _mm256_maskload_epi32(reinterpret_cast<int*>(d), inRow);
    const __m256i kept =
        _mm256_or_si256(Times(BlueRed(old), clear), _mm256_slli_epi16(Times(GreenAlpha(old), clear), 8));
    const __m256i sum = _mm256_adds_epu8(_mm256_or_si256(blueRed, _mm256_slli_epi16(greenAlpha, 8)), kept);
    if (n >= 8)
      _mm256_storeu_si256(to, sum);
    else
      _mm256_maskstore_epi32(reinterpret_cast<int*>(d), inRow, sum);
  }
}
#pragma clang attribute pop
#endif

void Run(Row& row, uint32_t* d, int n) {
#ifdef __x86_64__
  if (mayFillWide && n > 2 && __builtin_cpu_supports("avx2")) return RunWide(row, d, n);
#endif
  if (row.Inside(n)) row.Run<true>(d, n);
  if (n > 0) row.Run<false>(d, n);  // a last odd pixel goes the careful way
}
}  // namespace

void FillTriangles(Picture& target, const Picture& from, std::span<const Vertex> all) {
  Row row;
  row.texels = from.Row(0);
  row.pitch = from.pitch();
  // Each read also takes the texel to the right and the row below, so the last place to start from
  // is two before the size.
  row.maxU = (std::max(2, from.width()) - 2) << 16;
  row.maxV = (std::max(2, from.height()) - 2) << 16;
  // Less the half texel taken off below, a width of 40 gives .04 to 37.96 where 0 to 38 is
  // allowed. This margin takes up rounding, so that rows seldom need clamping.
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
    // Written as a negation so that corners that are not numbers are skipped too.
    if (!(std::fabs(area) >= .01f)) continue;
    // Change of a value per pixel to the right and down. With corners at (0, 0), (10, 0), (0, 10)
    // and values 0, 5, 0 the area is 100 and the result (.5, 0).
    auto slope = [&](float va, float vb, float vc) {
      vb -= va, vc -= va;
      return Vector2{(vb * r.y - vc * q.y) / area, (vc * q.x - vb * r.x) / area};
    };
    const Vector2 su = slope(inU(a), inU(b), inU(c)), sv = slope(inV(a), inV(b), inV(c));
    // Start values, tint and p belong to the first corner as given, so they are taken before the
    // swaps below sort a, b and c from top to bottom.
    const float u = inU(a), v = inV(a);
    row.du = int(su.x * 65536), row.dv = int(sv.x * 65536);
    const Color t = a->color;
    row.plain = (t.r & t.g & t.b & t.a) == 255;
    // The tint is premultiplied like the texels: red 200 with alpha 170 becomes 133.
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
      // A nearly flat edge would reach far beyond its ends if a rounded row lay a hair outside of it.
      const float down = std::clamp(middle, a->at.y, c->at.y);
      float l = a->at.x + (down - a->at.y) * ac;
      float e = down < b->at.y ? a->at.x + (down - a->at.y) * ab : b->at.x + (down - b->at.y) * bc;
      // The long edge from a to c may be on either side.
      if (l > e) std::swap(l, e);
      const int x0 = Pixel(std::max(0.f, l));
      int n = std::min(target.width(), Pixel(std::min(9999.f, e))) - x0;
      if (n <= 0) continue;
      const float px = x0 + .5f - p.x, py = middle - p.y;
      // Texel middles lie at halves, so .5 comes off to make place 0 the middle of the first
      // texel. Starting each row afresh keeps the rounding of du and dv from adding up over the
      // rows.
      row.u = int((u + su.x * px + su.y * py - .5f) * 65536);
      row.v = int((v + sv.x * px + sv.y * py - .5f) * 65536);
      Run(row, target.Row(y) + x0, n);
    }
  }
}
}  // namespace Engine
