// Hides the characters that a parser would split at, as long as they stand in quotes.
#pragma once
#include <span>
#include <string>
#include <string_view>

struct ScriptEngineUtil {
  using Words = std::span<const std::string_view>;
  // Between two `sep`, each of `repsFrom` becomes its partner in `repsTo`. A doubled `sep` is a literal one.
  static std::string EscapeSpecialString(std::string text, char sep, Words repsFrom, Words repsTo,
                                         bool removeSep);
  static std::string UnEscapeSpecialString(std::string text, Words repsFrom, Words repsTo);
};
