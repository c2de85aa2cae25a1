/*
 * Escapes a text byte by byte, so one Japanese character becomes three groups such as %E3%81%82.
 */
#include "Engine/Data/Percent.h"

#include "Engine/Data/Written.h"

namespace Engine {
std::string PercentEncoded(const std::string& text, std::string_view kept) {
  constexpr char HEX[] = "0123456789ABCDEF";
  // Starts empty; a slash that is not kept adds "%2F".
  std::string out;
  for (unsigned char c : AsTyped(text))
    if (c < 0x80 && (std::isalnum(c) || kept.contains(char(c))))
      out += char(c);
    else
      out += {'%', HEX[c >> 4], HEX[c & 15]};
  return out;
}
}  // namespace Engine
