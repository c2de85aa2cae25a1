/*
 * Lays out short strings and checks where lines break, what is cut off, how tags change the
 * characters behind them, and that tags written by players stay plain text. Lines() turns a layout
 * back into one string with a slash between lines, so the tables show the expected breaks as text.
 * The last tests look at a measured width and a painted pixel instead.
 */
#include "Engine/Data/MessagePack.h"
#include "Engine/Data/Text.h"
#include "Engine/Data/Written.h"
#include "Engine/Draw/Text.h"

using namespace Engine;

namespace {
constexpr float SIZE = 20;  // Japanese characters are as wide

std::string Lines(const TextLayout& layout) {
  std::string all;
  for (auto& line : layout.lines) {
    // Compares addresses, so line must stay a reference: a copy would never be the first element,
    // and the text would begin with a slash.
    if (&line != layout.lines.data()) all += '/';
    for (int i = line.first; i < line.first + line.count; ++i)
      AppendCharacter(all, layout.characters[size_t(i)].code);
  }
  return all;
}
}  // namespace

TEST(TextLayout, endsLinesWhereJapaneseMay) {
  struct {
    const char* text;
    float width;  // in characters
    const char* lines;
    // The same text may break differently by alignment: the one with 営業報酬 at width 14 gives lines
    // of 14 and 6 characters on the left, but 11 and 9 when centred.
    Align align = Align::LEFT;
  } rows[] = {
      {"", 3, ""},
      {"うたう", 3, "うたう"},
      {"あ\nい\n", 3, "あ\n/い\n/"},
      // phrases, when that takes no further line
      {"アイドルがライブで歌います", 9, "アイドルがライブで/歌います"},
      {"メインライブ4-1のクリアで開放されます", 14, "メインライブ4-1のクリアで/開放されます"},
      {"2時間分の営業報酬を、今すぐ受け取れます", 14, "2時間分の営業報酬を、今すぐ/受け取れます"},
      {"2時間分の営業報酬を、今すぐ受け取れます", 14, "2時間分の営業報酬を、/今すぐ受け取れます",
       Align::CENTRE},
      // words, whenever they fit into a line
      {"おかしなマドレーヌ", 6, "おかしな/マドレーヌ"},
      {"あとコイン200枚", 7, "あとコイン/200枚"},
      {"さあhello い", 4, "さあ/hello い"},
      {"ようこそHALCYON ROSTERへ", 12, "ようこそ/HALCYON ROSTERへ"},
      {"スーパーミュージック", 6, "スーパー/ミュージック"},
      {"abcdefghijklmnopqrstuvwxyz", 5, "abcdefghi/jklmnopqr/stuvwxyz"},
      // marks that may not begin or end a line
      {"やっと。え", 3, "やっ/と。え"},
      {"ねえ「う」", 3, "ねえ/「う」"},
      {"歌おう♪", 3, "歌お/う♪"},
      {"ねえ……", 3, "ね/え……"},
      // tags take no room; what is none is text
      {"<color=#FF0000>う</color>た\nう", 3, "うた\n/う"},
      {"a < b <3 <b>c", 20, "a < b <3 c"},
  };
  for (auto& row : rows)
    EXPECT_EQ(Lines({row.text, {.size = SIZE, .align = row.align}, row.width * SIZE}), row.lines) << row.text;
}

TEST(TextLayout, saysWhatHasNoRoom) {
  struct {
    TextStyle style;
    const char* lines;
  } rows[] = {{{.size = SIZE, .wrap = false}, "あい…"},
              {{.size = SIZE, .wrap = false, .dots = false}, "あいうえお"},
              {{.size = SIZE, .lines = 1}, "あい…"},
              {{.size = SIZE, .lines = 1, .dots = false}, "あい"}};
  for (auto& row : rows) {
    const TextLayout layout("あいうえお", row.style, 3 * SIZE);
    EXPECT_EQ(Lines(layout), row.lines);
    // The view makes this a comparison of text, not of pointers. Without wrapping and dots the
    // whole text stays, wider than its 60 pixels, and does not count as cut.
    EXPECT_EQ(layout.cut, std::string_view(row.lines) != "あいうえお");
  }
}

TEST(TextLayout, tagsChangeTheCharactersBehindThem) {
  const TextLayout layout(
      "<size=50%>a</size><size=+4>b</size><b>c</b><color=red>d<alpha=#80>e</"
      "color><alpha=#FF><u>f<sprite=star>",
      {.size = SIZE}, 0);
  auto& c = layout.characters;
  // Six letters and the sprite, which counts as one character. The checks below index up to 6, so
  // a shorter list must end the test here.
  ASSERT_EQ(c.size(), 7u);
  EXPECT_EQ(c[0].size, SIZE / 2);
  EXPECT_EQ(c[1].size, SIZE + 4);
  EXPECT_EQ(c[2].weight, Weight::BOLD);
  EXPECT_EQ(c[3].color, (Color{255, 0, 0}));
  EXPECT_EQ(c[4].color.a, 128);
  EXPECT_TRUE(!c[5].coloured && c[5].under && c[5].color.a == 255);
  EXPECT_EQ(c[6].code, U'\ue838');
  EXPECT_EQ(WithoutTags("<size=20><b>あ</b>い<br>う<3"), "あい\nう<3");
}

TEST(TextLayout, staysFiniteWhateverATagSays) {
  for (auto* value : {"nan", "inf", "-inf", "1e38", "1e38em", "nan%", "+inf"})
    for (auto* tag : {"size", "space", "voffset", "mspace"}) {
      const TextLayout layout(Format("<{0}={1}>あい", tag, value), {.size = SIZE}, 10 * SIZE);
      // A comparison with NaN is false, so this catches NaN as well as infinity.
      EXPECT_TRUE(layout.size.w < 1e6f && layout.size.h < 1e6f) << tag << value;
    }
}

TEST(TextLayout, showsWhatPeopleWroteAsItStands) {
  struct Player {
    Written name;
    FIELDS(name)
  } player;
  const Value::Map reply{{"name", "<s>あ</b>\nい"}};
  Fill(player, reply);
  const TextLayout line(Format("<b>{0}</b>さん", player.name), {.size = SIZE, .wrap = false}, 0);
  EXPECT_EQ(Lines(line), "<s>あ</b> いさん");
  EXPECT_TRUE(std::ranges::none_of(line.characters, &TextLayout::Character::through));
  // Index 9 is い, behind eight characters and the space: the closing tag in the name does not end
  // the bold around it.
  EXPECT_EQ(line.characters[9].weight, Weight::BOLD);
  EXPECT_EQ(TextLayout(player.name, {.size = SIZE}, 0).lines.size(), 2u);
  // It leaves the program as it came.
  EXPECT_EQ(ToJson(player), Json::Write(reply));
  EXPECT_EQ(MessagePack::Read(MessagePack::Write(Value::Map{{"name", player.name}})), Value(reply));
}

TEST(TextLayout, invisibleMarksTakeNoRoom) {
  const auto width = [](const char* text) { return TextLayout(text, {.size = 30, .wrap = false}, 0).size.w; };
  EXPECT_EQ(width("さ\u202Eく\u200Dら\uFEFF"), width("さくら"));
}

TEST(TextLayout, outlinesFillCountersThatAreSmaller) {
  Picture paper(80, 80);
  Painter painter;
  const TextLayout mouth("口", {.size = 40, .wrap = false}, 0);
  mouth.Paint(painter, {20, 20}, {.outline = {0, 0, 0}, .outlineWidth = 20});
  painter.PaintOn(paper, {0, 0, 80, 80});
  // The character starts at x = 20 and is 40 wide, so this looks into the middle of its hole, 15
  // pixels above the baseline, where only the outline can leave colour.
  EXPECT_NE(paper.At(40, 20 + int(mouth.characters[0].baseline) - 15), 0u);
}
