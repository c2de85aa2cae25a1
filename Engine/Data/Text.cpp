/*
 * Works on UTF-8 texts, while positions and lengths count UTF-16 units, in which a character of
 * four bytes is two. ByteOf and LengthOf translate between the two, and Cut and IndexOf rest on
 * them. TakeCharacter and AppendCharacter decode and encode single characters for the UTF-16
 * conversions. Splitting and trimming treat the wide Japanese blank like a space.
 */
#include "Engine/Data/Text.h"

#include <unicode/coll.h>

#include <algorithm>
#include <memory>
#include <stdexcept>

namespace Engine {
namespace {
int SizeOf(char lead) {  // bytes of the character that starts with this one
  auto c = (unsigned char)lead;
  // A stray continuation byte counts as one, so loops over a broken text still move on.
  return c < 0xc0 ? 1 : c < 0xe0 ? 2 : c < 0xf0 ? 3 : 4;
}
// The byte at which unit `unit` starts; in the middle of a sign, the next one if `after`, else the sign
// itself.
size_t ByteOf(std::string_view text, int unit, bool after) {
  size_t i = 0;
  while (unit > 0 && i < text.size()) {
    int size = SizeOf(text[i]), units = size == 4 ? 2 : 1;
    // Unit 1 of "🎤a" lies inside the pair: this stops at byte 0, while `after` goes on to byte 4.
    if (units > unit && !after) break;
    unit -= units;
    i += size;
  }
  // A character cut off at the end claims more bytes than there are.
  return std::min(i, text.size());
}
constexpr std::string_view WIDE_BLANK = "　";
size_t BlankAt(std::string_view text) {  // bytes of the blank at the front
  if (text.empty()) return 0;
  if (text[0] == ' ' || (text[0] >= 9 && text[0] <= 13)) return 1;
  return text.starts_with(WIDE_BLANK) ? WIDE_BLANK.size() : 0;
}
}  // namespace

int LengthOf(std::string_view text) {
  int units = 0;
  // Counts the bytes that start a character, and those from 0xf0 on twice: "花🎤" has 3 units.
  for (char c : text) units += ((unsigned char)c & 0xc0) != 0x80 ? 1 + ((unsigned char)c >= 0xf0) : 0;
  return units;
}
std::string Cut(std::string_view text, int start, int count) {
  // What lies before the text uses up the count: start -1 and count 3 leave the first two units.
  // INT32_MAX means up to the end and stays as it is.
  if (start < 0) count = count == INT32_MAX ? count : count + start, start = 0;
  if (count <= 0) return {};
  // The start moves forward and the end backward, so a pair is never split; half of one is left
  // out.
  size_t from = ByteOf(text, start, true);
  // start + count could overflow, so such a count simply means the rest.
  size_t to = count > INT32_MAX - start ? text.size() : ByteOf(text, start + count, false);
  return std::string(text.substr(from, to > from ? to - from : 0));
}
int IndexOf(std::string_view text, std::string_view of, int from) {
  size_t at = text.find(of, ByteOf(text, from, true));
  // The byte position becomes units again by measuring all that stands before it.
  return at == std::string_view::npos ? -1 : LengthOf(text.substr(0, at));
}
// The pieces are views into `text` and must not outlive it. A character cut off at the end gives a
// shorter piece.
std::vector<std::string_view> Characters(std::string_view text) {
  std::vector<std::string_view> all;
  for (size_t i = 0; i < text.size();) {
    all.push_back(text.substr(i, SizeOf(text[i])));
    i += all.back().size();
  }
  return all;
}
// Removes the first character and returns its code, or U+FFFD where the bytes are broken. The text
// must not be empty.
char32_t TakeCharacter(std::string_view& text) {
  auto at = [&](size_t i) { return i < text.size() ? (unsigned char)text[i] : 0u; };
  char32_t c = at(0);
  size_t size = SizeOf(text[0]);
  // The least code that needs this many bytes; a smaller one was written too long and is refused.
  static constexpr char32_t LEAST[] = {0, 0, 0x80, 0x800, 0x10000};
  if (c >= 0x80) {
    c = size == 1 ? 0xffffffff : c & (0x7f >> size);
    for (size_t i = 1; i < size; ++i) {
      if ((at(i) & 0xc0) != 0x80) {
        c = 0xffffffff;
        // Only the bytes before the wrong one are removed, so 0xe3 followed by "A" gives U+FFFD
        // and then "A".
        size = i;
      } else
        c = c << 6 | (at(i) & 0x3f);
    }
    if (c < LEAST[size] || c > 0x10ffff || (c >= 0xd800 && c < 0xe000)) c = 0xfffd;
  }
  text.remove_prefix(std::min(size, text.size()));
  return c;
}
void AppendCharacter(std::string& text, char32_t c) {
  if (c > 0x10ffff || (c >= 0xd800 && c < 0xe000)) c = 0xfffd;
  if (c < 0x80) {
    text += char(c);
    return;
  }
  int more = c < 0x800 ? 1 : c < 0x10000 ? 2 : 3;
  // The shift builds the marking bits of the first byte: two more bytes give 0xe0. U+82B1 becomes
  // 0xe8 0x8a 0xb1.
  text += char((0xff00 >> (more + 1) & 0xff) | c >> 6 * more);
  while (more--) text += char(0x80 | (c >> 6 * more & 0x3f));
}
std::u16string ToUtf16(std::string_view text) {
  std::u16string out;
  while (!text.empty()) {
    char32_t c = TakeCharacter(text);
    // 0xd7c0 is 0xd800 less 0x40, which takes off the 0x10000 in the same step: U+1F3A4 gives
    // 0xd83c 0xdfa4.
    if (c >= 0x10000)
      out += {char16_t(0xd7c0 + (c >> 10)), char16_t(0xdc00 | (c & 0x3ff))};
    else
      out += char16_t(c);
  }
  return out;
}
std::string FromUtf16(std::u16string_view text) {
  std::string out;
  for (size_t i = 0; i < text.size(); ++i) {
    char32_t c = text[i];
    // Only a complete pair is joined; a lone half reaches AppendCharacter and becomes U+FFFD.
    if (c >= 0xd800 && c < 0xdc00 && i + 1 < text.size() && text[i + 1] >= 0xdc00 && text[i + 1] < 0xe000)
      c = ((c - 0xd7c0) << 10) | (text[++i] & 0x3ff);
    AppendCharacter(out, c);
  }
  return out;
}

std::vector<std::string> Split(std::string_view text, std::string_view separator, bool keepEmpty) {
  std::vector<std::string> pieces;
  for (size_t start = 0;;) {
    // An empty separator would be found at once without end, so the whole text is then one piece.
    size_t end = separator.empty() ? std::string_view::npos : text.find(separator, start);
    auto piece = text.substr(start, end - start);
    // "a,,b" gives three pieces with keepEmpty and two without.
    if (keepEmpty || !piece.empty()) pieces.emplace_back(piece);
    if (end == std::string_view::npos) return pieces;
    start = end + separator.size();
  }
}
std::vector<std::string> SplitAtBlanks(std::string_view text) {
  // The last piece is the one being filled. A blank opens a new one only if that has content, so a
  // row of blanks adds nothing.
  std::vector<std::string> pieces(1);
  while (!text.empty()) {
    size_t blank = BlankAt(text);
    if (!blank)
      pieces.back() += text[0];
    else if (!pieces.back().empty())
      pieces.emplace_back();
    text.remove_prefix(std::max<size_t>(blank, 1));
  }
  if (pieces.back().empty()) pieces.pop_back();
  return pieces;
}
std::string Trim(std::string_view text) {
  while (size_t blank = BlankAt(text)) text.remove_prefix(blank);
  while (!text.empty()) {
    // The wide blank is tested as a whole, because its last byte alone is no blank.
    size_t size = text.ends_with(WIDE_BLANK) ? WIDE_BLANK.size() : BlankAt(text.substr(text.size() - 1));
    if (!size) break;
    text.remove_suffix(size);
  }
  return std::string(text);
}
std::string Replace(std::string_view text, std::string_view what, std::string_view with) {
  return Join(with, Split(text, what));
}
std::string ToLower(std::string_view text) {
  std::string out(text);
  // Changes only A to Z; the bytes of other characters are 0x80 or more and stay.
  for (char& c : out) c += c >= 'A' && c <= 'Z' ? 32 : 0;
  return out;
}
std::string ToUpper(std::string_view text) {
  std::string out(text);
  for (char& c : out) c -= c >= 'a' && c <= 'z' ? 32 : 0;
  return out;
}
// Turns a written backslash and n, two characters, into one line break.
std::string WithLineBreaks(std::string_view text) { return Replace(text, "\\n", "\n"); }
std::string WithoutWideCharacters(std::string_view text) {
  std::string out;
  // Drops what needs four bytes, such as emoji, and keeps Japanese letters of three.
  for (auto c : Characters(text))
    if (c.size() < 4) out += c;
  return out;
}

// A key whose bytes compare in the order of Japanese collation, so names can be sorted as plain
// strings.
std::string NameKey(std::string_view name) {
  // Made once, at the first call; if that throws, the next call tries again.
  static const auto collator = [] {
    UErrorCode error = U_ZERO_ERROR;
    std::unique_ptr<icu::Collator> made(icu::Collator::createInstance(icu::Locale("ja", "JP"), error));
    if (U_FAILURE(error)) throw std::runtime_error("no collation for Japanese");
    return made;
  }();
  const auto text = icu::UnicodeString::fromUTF8(icu::StringPiece(name.data(), int32_t(name.size())));
  // The first call only asks for the length, the second fills the key.
  std::string key(size_t(collator->getSortKey(text, nullptr, 0)), '\0');
  collator->getSortKey(text, reinterpret_cast<uint8_t*>(key.data()), int32_t(key.size()));
  return key;
}
}  // namespace Engine
