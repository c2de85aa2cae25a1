// The plates of the party screen, its pages of hints, and the dots below pages.
#include "Sample/Art/Brushes.h"

using namespace Engine;
using namespace Brushes;

namespace {
constexpr float PLATE_WIDTH = 176, PLATE_HEIGHT = 352;

Picture PaintBox(const ArtOrder& order, const BoxStyle& style, float margin = 0) {
  const float width = float(order.width), height = float(order.height);
  return Overpaint(Sketch(order.width, order.height).Done(), width, [&](Painter& on) {
    on.Box({margin, margin, width - 2 * margin, height - 2 * margin}, style);
  });
}
Picture Plate(const ArtOrder& order) {
  const bool isPlayer = order.Number(0) == 1;
  const Ink ink = isPlayer ? Rgb(110, 170, 255) : Rgb(240, 70, 140);
  Sketch sketch = order.Sheet(PLATE_WIDTH, PLATE_HEIGHT);
  sketch.Fill(Path().Round(0, 0, PLATE_WIDTH, PLATE_HEIGHT, 22),
              Down(Faint(Light(ink, .4f), .3f), 0, Faint(ink, .6f), PLATE_HEIGHT));
  return sketch.Done();
}
Picture RankFrame(const ArtOrder& order) {
  static constexpr Color COLORS[]{{255, 255, 255, 90}, {176, 186, 204}, {110, 200, 130}, {86, 160, 250},
                                  {176, 110, 245},     {255, 190, 60},  {255, 84, 150}};
  const Color line = COLORS[size_t(order.Number(0)) % std::size(COLORS)];
  return PaintBox(order,
                  {.top = Color::Clear(), .bottom = Color::Clear(), .radius = 20, .border = 6, .line = line});
}
Picture PageDot(const ArtOrder& order) {
  const Color color = order.Has("_on") ? Color{255, 84, 150} : Color{206, 198, 222};
  const float radius = float(order.width) / 2;
  return PaintBox(
      order, {.top = color, .bottom = color, .radius = radius, .border = radius / 4, .line = {255, 255, 255}},
      1);
}

// ---------------------------------------------------------------- hints
struct Hint {
  const char *title, *text;
  int units[5];
  const char* marks[5];  // below the idols
};
constexpr Hint HINTS[]{
    {"5人でユニットを組もう",
     "下のリストでアイドルをタップすると、空いている場所に入ります。\nもう一度タップすると、ユニットから外れ"
     "ます。",
     {100101, 200201, 300301, 400401, 500501},
     {"1", "2", "3", "4", "5"}},
    {"前列と後列",
     "2番目と4番目は前列です。相手のアピールを先に受け止めるので、\n打たれ強いアイドルにまかせましょう。",
     {300301, 400401, 200201, 100101, 500501},
     {"後列", "前列", "後列", "前列", "後列"}},
    {"ドラッグで入れ替え",
     "ユニットのアイドルを左右にドラッグすると、\n立ち位置を入れ替えられます。",
     {200201, 100101, 400401, 300301, 500501},
     {"", "→", "←", "", ""}},
    {"レーベルをそろえてボーナス",
     "同じレーベルのアイドルが3人以上いると、全員が強くなります。\nユニット力の横のランプで確認できます。",
     {100101, 100701, 101501, 200201, 200801},
     {"★", "★", "★", "☆", "☆"}},
    {"フォローする相手を選ぼう",
     "フォローが得意なアイドルには、丸いボタンが付きます。\n寄りそって歌うメンバーを1人選べます。",
     {400401, 100101, 300301, 200201, 600601},
     {"", "♥", "フォロー", "", ""}},
    {"迷ったら自動編成",
     "ユニット力の高いアイドルから順に、得意な列へ入ります。\nお気に入りの編成は「保存ユニット」から呼び出せ"
     "ます。",
     {500502, 400402, 100102, 200202, 300302},
     {"", "", "おまかせ", "", ""}},
};
Picture HintPage(const ArtOrder& order) {
  constexpr float WIDTH = 1040, HEIGHT = 585, ICON = 160, SPAN = 184;
  auto& hint = HINTS[size_t(order.Number(0)) % std::size(HINTS)];
  Sketch sketch = order.Sheet(WIDTH, HEIGHT);
  sketch.Cover(Down(Rgb(255, 236, 246), 0, Rgb(228, 232, 255), HEIGHT));
  sketch.Fill(Path().Round(200, 30, WIDTH - 400, 76, 38),
              Down(Rgb(255, 132, 196), 30, Rgb(236, 58, 148), 106));
  sketch.Fill(Path().Round(40, 430, WIDTH - 80, 125, 24), Faint(Rgb(255, 255, 255), .9f));
  return Overpaint(sketch.Done(), WIDTH, [&](Painter& on) {
    WriteCentred(on, hint.title, {WIDTH / 2, 68}, 38, {255, 255, 255});
    WriteCentred(on, hint.text, {WIDTH / 2, 492}, 28, {74, 60, 104});
    for (int i = 0; i < 5; ++i) {
      const float middle = WIDTH / 2 + float(i - 2) * SPAN, top = i % 2 ? 176 : 146;
      const Rect place{middle - ICON / 2, top, ICON, ICON};
      on.Box({place.x - 6, place.y - 6, ICON + 12, ICON + 12}, {.radius = 14, .shadow = 10, .drop = 4});
      on.Show(PaintArt(Format("unit_icon/unit_icon_{0:D6}.png", hint.units[i]), {ICON, ICON}), place);
      WriteCentred(on, hint.marks[i], {middle, top + ICON + 38}, 30, {236, 58, 148});
    }
  });
}

REGISTER ArtPainter("partyedit_chr_plate", 176, 352, Plate);
REGISTER ArtPainter("partyedit_chr_rarity_plate", 176, 352, RankFrame);
REGISTER ArtPainter("cmn_plate_page01", 44, 44, PageDot);
REGISTER ArtPainter("party_edit_tutorial", 1040, 585, HintPage);
}  // namespace
