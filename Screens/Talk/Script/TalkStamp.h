// The small signs within messages. A script writes one as "{星}", a message carries it as "<sprite=1>", and
// wherever lengths matter it is one character.
#pragma once
#include <string>
#include <string_view>

struct TalkStamp {
  static constexpr int MAX_WIDTH_WORD_COUNT = 18;

  static std::string ToCombineStampText(std::string_view message);  // with tags, and broken into lines
  static std::string Shorten(std::string_view message, int limit);  // one of that length or more ends in "…"
  static std::string ToDisplayText(std::string_view message);       // as a label can draw it
};
