// Pages that explain: what a content is for in three steps, and the hints of the party screen.
#include "Sample/Art/Brushes.h"

using namespace Engine;
using namespace Brushes;

namespace {
constexpr float WIDTH = 1040, HEIGHT = 585;
constexpr Color PINK{236, 58, 148}, INK{74, 60, 104};

// The title above and the text below; `draw` fills the middle.
template <class F>
Picture Page(const ArtOrder& order, const char* title, const char* text, F draw) {
  Sketch sketch = order.Sheet(WIDTH, HEIGHT);
  sketch.Cover(Down(Rgb(255, 236, 246), 0, Rgb(228, 232, 255), HEIGHT));
  sketch.Fill(Path().Round(200, 30, WIDTH - 400, 76, 38),
              Down(Rgb(255, 132, 196), 30, Rgb(236, 58, 148), 106));
  sketch.Fill(Path().Round(40, 430, WIDTH - 80, 125, 24), Faint(WHITE, .9f));
  return Overpaint(sketch.Done(), WIDTH, [&](Painter& on) {
    WriteCentred(on, title, {WIDTH / 2, 68}, 38, {255, 255, 255});
    WriteCentred(on, text, {WIDTH / 2, 492}, 28, INK);
    draw(on);
  });
}
// A picture on a white plate, and words below it.
void Show(Painter& on, const std::string& address, Rect place, const char* words, float size) {
  on.Box(place.Inside(-6, -6, -6, -6), {.radius = 14, .shadow = 10, .drop = 4});
  on.Show(PaintArt(address, {place.w, place.h}), place);
  WriteCentred(on, words, {place.x + place.w / 2, place.y + place.h + 38}, size, PINK);
}

// ---------------------------------------------------------------- three steps
struct Guide {
  std::string_view name;
  const char *title, *text;
  struct {
    const char *picture, *words;
  } steps[3];
};
constexpr Guide GUIDES[]{
    {"bag_guide",
     "集めたものは、バッグの中",
     "アイテムをタップすると、説明が見られます。\nボックスや時短アイテムは、ここから使いましょう。",
     {{"Icon/item/item_3070002.png", "ライブでもらう"},
      {"Icon/item/item_5130007.png", "バッグで開ける"},
      {"Icon/item/item_2060003.png", "育成に使う"}}},
    {"tutorial_cheering",
     "好きなレーベルを応援しよう",
     "応援するレーベルを1つ選び、ミッションでポイントを集めます。\nレーベルのみんなで集めるほど、報酬が豪華に"
     "なります。",
     {{"cmn_logo_camp_001.png", "レーベルを選ぶ"},
      {"Icon/item/item_8230010.png", "ポイントを集める"},
      {"Icon/item/item_4100001.png", "報酬をもらう"}}},
    {"tutorial_chronicle",
     "物語の舞台を旅しよう",
     "マップの宝箱やミッションで「旅のしおり」を集めます。\n集めた数に応じて、報酬とストーリーが解放されます"
     "。",
     {{"Icon/item/item_4120001.png", "宝箱を探す"},
      {"Icon/item/item_8250011.png", "しおりを集める"},
      {"Icon/item/item_1010001.png", "報酬をもらう"}}},
};
Picture GuidePage(const ArtOrder& order) {
  constexpr float ICON = 196, SPAN = 300, TOP = 140;
  const Guide* guide = std::ranges::find(GUIDES, std::string_view(order.name), &Guide::name);
  return Page(order, guide->title, guide->text, [&](Painter& on) {
    for (int i = 0; i < 3; ++i) {
      const float middle = WIDTH / 2 + float(i - 1) * SPAN;
      Show(on, guide->steps[i].picture, {middle - ICON / 2, TOP, ICON, ICON}, guide->steps[i].words, 30);
      if (i) WriteCentred(on, "▶", {middle - SPAN / 2, TOP + ICON / 2}, 44, PINK);
    }
  });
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
     "アイドル力の高いアイドルから順に、得意な列へ入ります。\nお気に入りの編成は「保存ユニット」から呼び出せ"
     "ます。",
     {500502, 400402, 100102, 200202, 300302},
     {"", "", "おまかせ", "", ""}},
    {"ユニット2は、広報室で",
     "広報室に掲載したアイドルは、すぐに選抜メンバーと同じレベルに。\nテリトリーの広報室で、ユニット2の仲間を"
     "そろえま"
     "しょう。",
     {600601, 200801, 300901, 401001, 501101},
     {"Lv50", "Lv50", "Lv50", "Lv50", "Lv50"}},
};
Picture HintPage(const ArtOrder& order) {
  constexpr float ICON = 160, SPAN = 184;
  auto& hint = HINTS[size_t(order.Number(0)) % std::size(HINTS)];
  return Page(order, hint.title, hint.text, [&](Painter& on) {
    for (int i = 0; i < 5; ++i)
      Show(on, Format("unit_icon/unit_icon_{0:D6}.png", hint.units[i]),
           {WIDTH / 2 + float(i - 2) * SPAN - ICON / 2, i % 2 ? 176.f : 146.f, ICON, ICON}, hint.marks[i],
           30);
  });
}

REGISTER ArtPainter("party_edit_tutorial", 1040, 585, HintPage);
REGISTER ArtPainter("bag_guide", 1200, 675, GuidePage);
REGISTER ArtPainter("tutorial_cheering", 1200, 675, GuidePage);
REGISTER ArtPainter("tutorial_chronicle", 1200, 675, GuidePage);
}  // namespace
