#include "Engine/Draw/LineBreaks.h"

#include <unicode/brkiter.h>

#include <map>

namespace Engine {
namespace {
using Paragraph = std::span<const TextLayout::Character>;

// What a line that ends between two characters tears apart, the worst first.
enum Tear : uint8_t { MARK, WORD, PHRASE, NOTHING };

icu::BreakIterator& Rules(const char* language) {
  static thread_local std::map<std::string_view, std::unique_ptr<icu::BreakIterator>> all;
  auto& rules = all[language];
  if (!rules) {
    UErrorCode error = U_ZERO_ERROR;
    const auto locale = icu::Locale::forLanguageTag(language, error);
    rules.reset(icu::BreakIterator::createLineInstance(locale, error));
    if (U_FAILURE(error)) throw std::runtime_error("the rules for line breaks are missing");
  }
  return *rules;
}

bool Among(char32_t c, std::u32string_view set) { return set.find(c) != set.npos; }
bool IsLatin(char32_t c) { return c < 0x250 && (c >= 0xc0 || std::isalnum(int(c))); }
bool IsDigit(char32_t c) { return c >= '0' && c <= '9'; }
bool IsHiragana(char32_t c) { return c >= 0x3041 && c <= 0x309f; }
bool IsKatakana(char32_t c) { return c >= 0x30a1 && c <= 0x30ff && c != U'・'; }
bool IsKanji(char32_t c) { return c >= 0x3400 && c < 0xa000; }

bool IsInWord(char32_t a, char32_t b) {
  return (IsKatakana(a) && IsKatakana(b)) || (IsDigit(a) && (IsKanji(b) || IsKatakana(b)));  // its unit
}
// Particles and endings belong to what they follow, which the dictionary doesn't always see; names in Latin
// letters may have blanks.
bool IsInPhrase(char32_t a, char32_t b) {
  return (IsHiragana(b) && !IsHiragana(a) && !Among(a, U" 　、。，．！？!?…♪")) || (a == ' ' && IsLatin(b));
}

Tear Between(char32_t a, char32_t b, bool mayEnd, bool isPhraseEnd) {
  if (IsLatin(a) && IsLatin(b)) return WORD;
  if (!mayEnd || Among(b, U"～♪♥♡")) return MARK;
  if (IsInWord(a, b)) return WORD;
  if (isPhraseEnd && !IsInPhrase(a, b)) return NOTHING;
  return IsKanji(a) && IsKanji(b) ? WORD : PHRASE;
}
// By the character that would begin the next line.
std::vector<Tear> Tears(Paragraph paragraph) {
  std::u16string units;  // one for each character
  for (auto& c : paragraph) units += c.code < 0x10000 ? char16_t(c.code) : u'〓';
  const icu::UnicodeString text(false, units.data(), int32_t(units.size()));
  auto &marks = Rules("ja-u-lb-strict"), &phrases = Rules("ja-u-lw-phrase");
  marks.setText(text);
  phrases.setText(text);

  std::vector<Tear> tears(paragraph.size(), MARK);
  for (int i = 1; i < int(tears.size()); ++i)
    tears[i] = Between(paragraph[i - 1].code, paragraph[i].code, marks.isBoundary(i), phrases.isBoundary(i));
  return tears;
}

struct Lines {
  std::vector<int> ends;
  int damage = 0;
  bool IsNoWorseThan(const Lines& other) const {
    return ends.size() <= other.ends.size() && damage <= other.damage;
  }
};
// A phrase moves to the next line if it leaves this one `filled` to that part.
Lines Fill(Paragraph paragraph, const std::vector<Tear>& tears, float width, float filled) {
  static constexpr int DAMAGE[] = {100, 10, 1, 0};  // by what is torn
  Lines lines;
  const int count = int(paragraph.size());
  float x = 0;
  for (int i = 0, from = 0; i < count;) {
    if (i == from || x + paragraph[i].advance <= width + .5f || paragraph[i].code == ' ') {
      x += paragraph[i++].advance;
      continue;
    }
    int end = i;
    Tear least = MARK;
    for (int k = i; k > from; x -= paragraph[--k].advance)
      if (const Tear tear = std::min(tears[k], x < filled * width ? PHRASE : NOTHING); tear > least)
        end = k, least = tear;
    lines.ends.push_back(i = from = end);
    lines.damage += DAMAGE[least];
    x = 0;
  }
  lines.ends.push_back(count);
  return lines;
}
}  // namespace

std::vector<int> BreakLines(Paragraph paragraph, float width, bool even) {
  const auto tears = Tears(paragraph);
  float filled = 1;
  Lines lines = Fill(paragraph, tears, width, filled);
  for (float emptier : {.8f, .6f, .4f, 0.f})
    if (Lines tried = Fill(paragraph, tears, width, emptier); tried.IsNoWorseThan(lines))
      lines = std::move(tried), filled = emptier;
  if (!even) return lines.ends;

  float least = 0, most = width;  // in between lies the narrowest width that needs no further line
  for (int step = 0; step < 8; ++step) {
    const float middle = (least + most) / 2;
    Lines tried = Fill(paragraph, tears, middle, filled);
    const bool isGood = tried.IsNoWorseThan(lines);
    (isGood ? most : least) = middle;
    if (isGood) lines = std::move(tried);
  }
  return lines.ends;
}
}  // namespace Engine
