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
  return (IsLatin(a) && IsLatin(b)) || (IsKatakana(a) && IsKatakana(b)) ||
         (IsDigit(a) && (IsKanji(b) || IsKatakana(b)));  // with its unit
}
// Particles and endings belong to what they follow, which the dictionary doesn't always see.
bool IsInPhrase(char32_t a, char32_t b) {
  return IsHiragana(b) && !IsHiragana(a) && !Among(a, U" 　、。，．！？!?…♪");
}

// By the character that would begin the next line.
std::vector<Tear> Tears(Paragraph paragraph) {
  std::u16string units;  // one for each character
  for (auto& c : paragraph) units += c.code < 0x10000 ? char16_t(c.code) : u'〓';
  const icu::UnicodeString text(false, units.data(), int32_t(units.size()));
  auto &characters = Rules("ja-u-lb-strict"), &phrases = Rules("ja-u-lw-phrase");
  characters.setText(text);
  phrases.setText(text);

  std::vector<Tear> tears(paragraph.size(), MARK);
  for (size_t i = 1; i < tears.size(); ++i) {
    const char32_t before = paragraph[i - 1].code, after = paragraph[i].code;
    if (IsInWord(before, after))
      tears[i] = WORD;
    else if (characters.isBoundary(int32_t(i)) && !Among(after, U"～♪♥♡"))
      tears[i] = IsInPhrase(before, after) || !phrases.isBoundary(int32_t(i)) ? PHRASE : NOTHING;
  }
  return tears;
}

struct Lines {
  std::vector<int> ends;
  Tear worst = NOTHING;
};
// A phrase moves to the next line if it leaves this one `filled` to that part.
Lines Fill(Paragraph paragraph, const std::vector<Tear>& tears, float width, float filled) {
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
    lines.worst = std::min(lines.worst, least);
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
  for (float emptier : {.6f, 0.f})
    if (Lines tried = Fill(paragraph, tears, width, emptier); tried.ends.size() == lines.ends.size())
      lines = std::move(tried), filled = emptier;
  if (!even) return lines.ends;

  float least = 0, most = width;  // in between lies the narrowest width that needs no further line
  for (int step = 0; step < 8; ++step) {
    const float middle = (least + most) / 2;
    Lines tried = Fill(paragraph, tears, middle, filled);
    const bool isWorse = tried.ends.size() > lines.ends.size() || tried.worst < lines.worst;
    (isWorse ? least : most) = middle;
    if (!isWorse) lines = std::move(tried);
  }
  return lines.ends;
}
}  // namespace Engine
