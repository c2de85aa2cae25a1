// The stamps of the chat, and the marks that say what a partner there is to the player.
#include "Engine/Data/Text.h"
#include "Sample/Art/Brushes.h"
#include "Sample/Art/IdolPictures.h"
#include "Sample/Server/Content.h"

using namespace Engine;
using Sample::Content;

// An idol who looks out of a round sticker and says a word.
static Picture Stamp(const ArtOrder& order) {
  constexpr float SIDE = 1000, RADIUS = 430;
  constexpr Vector2 MIDDLE{500, 550};
  auto* act = Content::Find("StampAct", "stamp_id", order.Number(0));
  auto* said = Content::Find("ChatStamp", "stamp_id", order.Number(0));
  Sketch sticker = order.Sheet(SIDE, SIDE);
  if (!act || !said) return sticker.Done();
  const IdolLook look = UnitLook(act->At("unit_id").Or(0));
  sticker.Fill(Path().Ellipse(MIDDLE.x, MIDDLE.y, RADIUS, RADIUS), Light(look.dress, .45f));
  sticker.Inside([&](Sketch& on) { Brushes::Rays(on, MIDDLE, 9, SIDE, Faint(Brushes::WHITE, .4f)); });

  Sketch idol = sticker.Blank();
  constexpr float ZOOM = .85f;  // leaves room for raised hands
  idol.sx *= ZOOM, idol.sy *= ZOOM;
  idol.ox += 90 * idol.sx, idol.oy += 40 * idol.sy;
  PaintIdol(idol, look, act->At("face").ToText(), act->At("pose").ToText());
  const auto place = [&](int x, int y) {
    return Vector2{(float(x) - sticker.ox) / sticker.sx, (float(y) - sticker.oy) / sticker.sy};
  };
  for (int y = 0; y < idol.height; ++y)  // below she stays within the sticker
    for (int x = 0; x < idol.width; ++x)
      if (const Vector2 from = place(x, y) - MIDDLE; from.y > 0 && std::hypot(from.x, from.y) > RADIUS)
        idol.pixels[size_t(y * idol.width + x)] = {0, 0, 0, 0};
  sticker.Over(idol);
  sticker.Outline(Brushes::WHITE, float(order.width) / 50);

  constexpr float WIDTH = 900, LARGEST = 150;
  const std::string words = said->At("stamp_text").ToText();
  const float size = std::min(LARGEST, WIDTH * .96f / float(Characters(words).size()));
  const Ink ink = Dark(look.dress, .5f);
  return Brushes::Write(std::move(sticker),
                        {{words,
                          size,
                          790 - size / 2,
                          {uint8_t(ink.r * 255), uint8_t(ink.g * 255), uint8_t(ink.b * 255)},
                          Palette::WHITE}});
}
REGISTER ArtPainter("img_stamp", 300, 300, Stamp);

// 1: of the player's group, 2: a friend, 3: both.
static Picture RelationMark(const ArtOrder& order) {
  const Ink green = Rgb(24, 176, 144), pink = Rgb(255, 90, 150), white = Rgb(255, 255, 255);
  const int kind = order.Number(0);
  Sketch sketch = order.Sheet(100, 100);
  sketch.Fill(Path().Ellipse(50, 50, 48, 48),
              Down(kind == 1 ? green : pink, 30, kind == 2 ? pink : green, 70));
  sketch.Fill(kind == 1 ? Path().Star(50, 52, 30) : Path().Heart(50, 49, 25), white);
  return sketch.Done();
}
REGISTER ArtPainter("cmn_icon_groupmark", 96, 96, RelationMark);
