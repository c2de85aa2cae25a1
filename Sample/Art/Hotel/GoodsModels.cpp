// The small things of a room: toys, plants, lamps and instruments.
#include "Sample/Art/Hotel/IsoSketch.h"

using namespace Engine;
using namespace Brushes;

namespace HotelArt {
namespace {
const Ink LEAF = Rgb(96, 190, 120), BRASS = Rgb(250, 200, 96), BLACK = Rgb(62, 52, 86);

// Both loops are given as offsets from `at`, with y going down, and each reaches from the middle
// out to 1.6 times `size` before it is tilted.
void Bow(IsoSketch& p, Vector2 at, float size, Ink ink) {
  p.Upright(at,
            Path()
                .Ellipse(-size * .8f, -size * .1f, size * .8f, size * .5f, .4f)
                .Ellipse(size * .8f, -size * .1f, size * .8f, size * .5f, -.4f),
            ink);
  // The knot goes on last to hide the point where the loops meet.
  p.Ball(at, size * .36f, Light(ink, .2f));
}

// The bear is not projected: one floor point is, and every part is then a screen offset from it,
// negative y being up. Parts are layered, so the order counts: body, limbs and ears, then the head
// over the ears, then the face and the bow.
void TeddyBear(IsoSketch& p, const Series& s) {
  const Ink fur = s.id == 1 ? Rgb(214, 160, 108) : Light(s.fabric, .5f), pad = Light(fur, .65f);
  const Vector2 at = p.At(50, 50, 0);
  p.Ball(at + Vector2{0, -24}, 29, fur);
  p.Upright(at, Path().Ellipse(-2, -20, 17, 19), pad);
  // The terms without `side` are not mirrored, which turns the bear slightly to the left: its feet
  // lie at -23 and 19, not at -21 and 21.
  for (float side : {-1.f, 1.f}) {
    p.Ball(at + Vector2{28 * side, -32}, 11, fur);
    p.Ball(at + Vector2{21 * side - 2, -2}, 14, fur);
    p.Upright(at, Disc(21 * side - 4, -1, 8), pad);
    p.Ball(at + Vector2{22 * side, -90}, 11, fur);
    p.Upright(at, Disc(22 * side - 1, -90, 6), pad);
  }
  p.Ball(at + Vector2{0, -69}, 28, fur);
  p.Upright(at, Path().Ellipse(-4, -60, 12, 9), pad);
  p.Upright(at, Disc(-15, -72, 3).Ellipse(8, -72, 3, 3).Ellipse(-4, -63, 4, 3), BLACK);
  p.Upright(at, Path().Ellipse(-21, -63, 4, 3).Ellipse(15, -63, 5, 3), Rgb(255, 130, 150, .6f));
  Bow(p, at + Vector2{-3, -42}, 11, s.id == 2 ? s.accent : s.fabric);
}
void FloorCushion(IsoSketch& p, const Series& s) {
  // With a softness of 20 the top face lies at only 14, and the soft edge swells around it, so the
  // emblem is laid at 18 to clear it.
  p.Cushion({6, 94}, {6, 94}, {0, 24}, s.accent, 20);
  p.OnTop(18, s.LyingEmblem(50, 50, 22), s.linen);
}
void Presents(IsoSketch& p, const Series& s) {
  // A parcel is square and centred on `middle` both ways. The ribbon is 12 wide on all three
  // visible faces; the 12 in the top's cross strip has to agree with the 6 on either side in
  // `band`.
  auto parcel = [&](float middle, float half, Span h, Ink paper, Ink ribbon) {
    const Span side{middle - half, middle + half}, band{middle - 6, middle + 6};
    p.Box(side, side, h, paper);
    p.OnFront(side.from, Plate(band, h), ribbon);
    p.OnSide(side.to, Plate(band, h), Shaded(ribbon, .15f));
    p.OnTop(h.to, Plate(band, side).Round(side.from, band.from, 2 * half, 12, 0), ribbon);
  };
  parcel(50, 36, {0, 48}, s.fabric, s.linen);
  // It starts at 48, where the lower parcel ends, and must come after it to cover its top.
  parcel(50, 22, {48, 82}, s.linen, s.accent);
  Bow(p, p.At(50, 50, 90), 12, s.accent);
}

void Houseplant(IsoSketch& p, const Series& s) {
  // The pot widens from 20 to 27, and the rim then overlaps its upper edge from 42 on.
  p.Cylinder(50, 50, 20, {0, 46}, s.fabric, 27);
  p.Cylinder(50, 50, 30, {42, 52}, s.linen);
  p.OnTop(52, Disc(50, 50, 24), Rgb(128, 90, 76));
  const Vector2 root = p.At(50, 50, 52);
  // Angles are radians from upright, positive to the right. Their order is the painting order, so
  // the two short leaves at the end stand in front.
  for (float turn : {-.2f, .35f, -.65f, .8f, 0.05f, -1.1f, 1.2f, -.4f, .5f}) {
    // The exact comparison works because the same literals stand in the list. Change -.4 or .5
    // there alone and that leaf grows long: .4 would give 88 - 15.2 = 72.8 instead of 42.
    const float length = std::abs(turn) == .4f || turn == .5f ? 42 : 88 - 38 * std::abs(turn);
    const Vector2 way{std::sin(turn), -std::cos(turn)}, leaf = way * length;
    p.Upright(root, Path().Stroke({{0, 0}, leaf}, 2.5f), Shaded(LEAF, .25f));
    // The ellipse turns with its stem. Short leaves come out lighter: a length of 42 is lightened
    // by .16, the longest, 86.1, by about .01. A length above 90 would make that amount negative.
    p.Upright(root, Path().Ellipse(leaf.x, leaf.y, 12, 22, turn),
              Light(Shaded(LEAF, length / 420), .3f - length / 300));
    p.Upright(root, Path().Stroke({way * (length - 18), way * (length + 14)}, 1.4f), Light(LEAF, .5f));
  }
}
void FlowerStand(IsoSketch& p, const Series& s) {
  p.Cylinder(50, 50, 24, {0, 8}, s.wood, 18);
  p.Cylinder(50, 50, 6, {8, 76}, s.wood);
  p.Cylinder(50, 50, 12, {72, 108}, s.linen, 26);
  const Vector2 middle = p.At(50, 50, 134);
  Chance r("flowers");
  // Ten steps of .63 make 6.3, just about a full turn, so the leaves close into a ring behind the
  // flowers.
  for (int i = 0; i < 10; ++i)
    p.Upright(middle,
              Path().Ellipse(32 * std::sin(float(i) * .63f), 22 * std::cos(float(i) * .63f), 8, 14,
                             float(i) * -.63f),
              LEAF);
  // Counting down paints the outer flowers first and the middle one last, on top. A turn of 2.4
  // radians with a square root for the distance spreads them evenly, up to about 30 from the
  // middle.
  for (int i = 13; i >= 0; --i) {
    const float reach = 8.4f * std::sqrt(float(i));
    const Vector2 at =
        middle + Vector2{reach * std::sin(float(i) * 2.4f), reach * .75f * std::cos(float(i) * 2.4f) - 3};
    // Series 1 is asked for whatever the room's series, because its emblem is the five-petalled
    // one. `at` is already a picture position, so the sketch is filled directly.
    p.sketch.Fill(Series::Of(1).Emblem(at.x, at.y, r.Real(10, 13)),
                  std::array{s.fabric, s.linen, s.accent}[size_t(i % 3)]);
    p.Ball(at, 3.2f, BRASS);
  }
  Bow(p, p.At(50, 50, 74), 11, s.fabric);
}

void FloorLamp(IsoSketch& p, const Series& s) {
  p.Cylinder(50, 50, 24, {0, 7}, BRASS, 18);
  p.Cylinder(50, 50, 3, {7, 160}, BRASS);
  p.Cylinder(50, 50, 39, {150, 157}, s.fabric);
  // The shade narrows from 38 to 22 and is painted after the pole, whose top at 160 it hides.
  p.Cylinder(50, 50, 38, {157, 208}, Rgb(255, 242, 190), 22);
  p.Ball(p.At(50, 50, 213), 4, BRASS);
}
void Television(IsoSketch& p, const Series& s) {
  p.Box({8, 192}, {28, 94}, {0, 42}, s.wood);
  // The doors lie at 27, one nearer than the cabinet's front at 28; the screen at 59 and its
  // figures at 58 follow the same rule.
  for (float u : {16.f, 104.f}) p.OnFront(27, Plate({u, u + 80}, {8, 34}, 4), Mix(s.wood, s.fabric, .5f));
  p.Box({80, 120}, {52, 76}, {42, 54}, BLACK);
  p.Slab({60, 68}, Plate({18, 182}, {52, 160}, 6), BLACK);
  // The wash is measured in picture heights, not in h, so -120 is the upper end.
  p.OnFront(59, Plate({24, 176}, {59, 154}, 3), Down(Rgb(120, 110, 244), -120, Rgb(255, 150, 206), -20));
  for (float u : {58.f, 100.f, 142.f}) {
    p.OnFront(58, Path().Polygon({{u, 154}, {u - 22, 59}, {u + 22, 59}}), Faint(WHITE, .28f));
    p.OnFront(58, Disc(u, 102, 9).Polygon({{u, 100}, {u - 12, 68}, {u + 12, 68}}), WHITE);
  }
}
void Piano(IsoSketch& p, const Series& s) {
  const Ink lacquer = s.id == 1 ? Rgb(170, 112, 80) : s.id == 4 ? BLACK : Light(s.fabric, .55f);
  p.Box({8, 192}, {52, 96}, {0, 150}, lacquer);
  p.Box({4, 196}, {48, 98}, {150, 158}, lacquer);
  // The legs come before the key bed, which starts at 60 and so covers their tops at 62.
  for (float u : {18.f, 182.f}) p.Cylinder(u, 20, 5, {0, 62}, lacquer, 7);
  p.Box({8, 192}, {10, 52}, {60, 76}, lacquer);
  p.OnTop(77, Plate({18, 182}, {12, 46}), WHITE);
  // Fifteen lines divide the 164 of width into 16 white keys of 10.25 each.
  for (int key = 1; key < 16; ++key) {
    const float u = 18 + 10.25f * float(key);
    p.OnTop(77, Plate({u - .5f, u + .5f}, {12, 46}), Faint(BLACK, .4f));
    if (key % 7 != 3 && key % 7 != 0) p.OnTop(79, Plate({u - 3, u + 3}, {26, 46}), BLACK);
  }
  p.OnFront(50, Plate({68, 132}, {92, 134}, 2), s.linen);
  for (float h : {104.f, 113.f, 122.f}) p.OnFront(49, Plate({74, 126}, {h, h + 1.5f}), Faint(BLACK, .5f));
  for (float u : {36.f, 164.f}) p.OnFront(51, s.Emblem(u, 116, 11), BRASS);
}
void Speaker(IsoSketch& p, const Series& s) {
  p.Cushion({16, 84}, {24, 88}, {0, 128}, s.fabric, 8);
  // Each pair is a height and a radius. The rings go from large to small, so each leaves an edge
  // of the one before.
  for (auto [h, radius] : {std::pair{42.f, 24.f}, {96.f, 15.f}}) {
    p.OnFront(24, Disc(48, h, radius + 3), s.linen);
    p.OnFront(24, Disc(48, h, radius), BLACK);
    p.OnFront(22, Disc(48, h, radius * .4f), s.accent);
  }
}
}  // namespace

Model GoodsModel(int modelId) {
  // The place in the table is the model id less 13: TeddyBear is 13, Speaker 21. Putting a model
  // anywhere but at the end shifts the ids of those after it.
  constexpr Model MODELS[] = {TeddyBear, FloorCushion, Presents, Houseplant, FlowerStand,
                              FloorLamp, Television,   Piano,    Speaker};
  return ModelAmong(MODELS, 13, modelId);
}
}  // namespace HotelArt
