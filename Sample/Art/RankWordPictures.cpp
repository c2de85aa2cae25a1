// The words that name a rank, from N to STAR: slanted letters in the metal of their rank.
#include "Engine/Draw/Art.h"
#include "Scripts/Common/AppConstData.h"

using namespace Engine;

namespace {
// Writes a rank as thick strokes instead of with a font. WordOf gives the letters, StrokesOf the
// lines of each in a box of 40 by 56, and RankWord slants them, moves them to their place and
// fills them with the wash from MetalOf. That wash is measured on the whole sheet, so its colours
// run on from letter to letter.
constexpr float WIDTH = 300, HEIGHT = 104, TOP = 24, LETTER_HEIGHT = 56, ADVANCE = 62, PEN = 15, SLANT = .2f;
using Line = std::vector<Vector2>;

Line Joined(std::initializer_list<Line> parts) {
  Line all;
  for (auto& part : parts) all.insert(all.end(), part.begin(), part.end());
  return all;
}
// In a box of 40 by 56.
std::vector<Line> StrokesOf(char letter) {
  switch (letter) {
    case 'N':
      return {{{0, 56}, {0, 0}, {40, 56}, {40, 0}}};
    case 'R':
      return {Joined({{{0, 56}, {0, 0}}, CurvePoints({18, 0}, {46, 0}, {46, 32}, {18, 32}), {{0, 32}}}),
              {{20, 32}, {39, 56}}};
    case 'S':
      return {Joined({CurvePoints({37, 7}, {20, -8}, {-2, 2}, {2, 16}),
                      CurvePoints({2, 16}, {6, 30}, {36, 25}, {39, 40}),
                      CurvePoints({39, 40}, {41, 56}, {14, 63}, {0, 48})})};
    case 'U':
      return {Joined({{{0, 0}}, CurvePoints({0, 34}, {0, 64}, {40, 64}, {40, 34}), {{40, 0}}})};
    case 'L':
      return {{{3, 0}, {3, 56}, {38, 56}}};
    case 'T':
      return {{{-2, 0}, {42, 0}}, {{20, 0}, {20, 56}}};
    case 'A':
      return {{{-4, 56}, {18, 0}, {40, 56}}, {{4, 40}, {32, 40}}};
    default:  // the plus
      return {{{2, 28}, {36, 28}}, {{19, 11}, {19, 45}}};
  }
}
// RankWord takes the word char by char, and the wide ＋ would be several of them in UTF-8, each
// drawn as a plus. So a plus rank is cut there and gets a plain + instead. An unknown rank has an
// empty text.
std::string WordOf(int rank) {
  using namespace AppConstData::Unit;
  const std::string word = RankTextDict.GetOrDefault(Rank(rank), "");
  return IsPlusRank(Rank(rank)) ? word.substr(0, word.find("＋")) + "+" : word;
}
Wash MetalOf(int rank) {
  using namespace AppConstData::Unit;
  if (rank >= int(Rank::MYTH)) return Wash::Linear(20, 0, Rgb(255, 110, 190), 280, 90, Rgb(70, 200, 255));
  const Color colour = RankColorDict.GetOrDefault(Rank(rank), {});
  const Ink ink = Rgb(colour.r, colour.g, colour.b);
  return Down(Light(ink, .55f), TOP - 8, ink, TOP + LETTER_HEIGHT);
}

Picture RankWord(const ArtOrder& order) {
  const int rank = order.Number(1);
  const std::string word = WordOf(rank);
  Sketch sketch = order.Sheet(WIDTH, HEIGHT);
  // A name that ends in _c centres the word: two letters start at (300 - 124) / 2 + 6 = 94. A
  // letter fills 40 of its 62, so the last leaves 22 empty on the right, towards which the 6 shift
  // the word.
  float x = order.name.ends_with("_c") ? (WIDTH - ADVANCE * float(word.size())) / 2 + 6 : 20;
  for (char letter : word) {
    for (Line& line : StrokesOf(letter)) {
      // The foot stays where it is and the top moves 56 * .2 = 11.2 to the right.
      for (auto& point : line) point = {x + point.x + (LETTER_HEIGHT - point.y) * SLANT, TOP + point.y};
      sketch.Fill(Path().Stroke(line, PEN), MetalOf(rank));
    }
    x += ADVANCE;
  }
  sketch.Outline(Rgb(255, 255, 255), 5 * sketch.sx);
  sketch.Outline(Rgb(74, 54, 104, .55f), 2 * sketch.sx);
  return sketch.Done();
}

REGISTER ArtPainter("gtxt_rarity", int(WIDTH), int(HEIGHT), RankWord);
}  // namespace
