// Composite formats: "{0:D2}:{1:00}", "{0:#,0}", "{0:yyyy/MM/dd HH:mm}". One fixed culture on every device.
#pragma once
#include <concepts>
#include <initializer_list>
#include <string>
#include <string_view>

#include "Engine/Data/DateTime.h"

namespace Engine {
class Value;

// What a placeholder stands for; only a view, made where it is used.
struct FormatArgument {
  enum Kind { NONE, INTEGER, FLOAT, DOUBLE, TEXT, DATE, SPAN } kind = NONE;
  std::string_view view;
  std::string held;  // where the text had to be made
  union {
    int64_t integer = 0;  // the ticks of a date or span, too
    float single;
    double real;
  };

  FormatArgument() = default;
  FormatArgument(std::nullptr_t) {}
  FormatArgument(const char* s) : kind(TEXT), view(s ? s : "") {}
  FormatArgument(std::string_view s) : kind(TEXT), view(s) {}
  FormatArgument(const std::string& s) : kind(TEXT), view(s) {}
  FormatArgument(bool b) : kind(TEXT), view(b ? "True" : "False") {}
  FormatArgument(float f) : kind(FLOAT), single(f) {}
  FormatArgument(double d) : kind(DOUBLE), real(d) {}
  FormatArgument(DateTime t) : kind(DATE), integer(t.ticks) {}
  FormatArgument(TimeSpan t) : kind(SPAN), integer(t.ticks) {}
  FormatArgument(const Value& value);
  template <std::integral T>
  FormatArgument(T n) : kind(INTEGER), integer(int64_t(n)) {}
  template <class E>
    requires std::is_enum_v<E>
  FormatArgument(E e) : kind(INTEGER), integer(int64_t(e)) {
    if constexpr (requires { NamesOf(e).Find(integer); })
      if (auto* name = NamesOf(e).Find(int64_t(e))) view = *name;  // shown unless a form asks for the number
  }
  std::string_view Text() const { return held.empty() ? view : held; }
};

// Formats also come with the game's data: a placeholder without its argument, or a brace that opens none,
// stays as it stands. Halves are rounded away from zero, on the decimal digits that a player would see.
std::string FormatWith(std::string_view format, std::initializer_list<FormatArgument> arguments);
template <class... A>
std::string Format(std::string_view format, const A&... arguments) {
  return FormatWith(format, {FormatArgument(arguments)...});
}
// One value in the given form, such as "D2" or "yyyyMMdd"; without one as few digits as tell it from its
// neighbours.
std::string ToText(const FormatArgument& value, std::string_view form = {});
void AppendText(std::string& out, const FormatArgument& value, std::string_view form);

}  // namespace Engine
