// What people wrote: names, comments, messages.
#pragma once
#include "Engine/Core/Fields.h"

namespace Engine {
// It is shown as it stands, also within another text: no tag in it has an effect, and its line feeds only
// count where texts are wrapped. To that end both signs are characters of their own here, until the text is
// edited, stored or sent.
struct Written : std::string {
  static constexpr char32_t LESS = 0xfdd0, FEED = 0xfdd1;  // "<" and the line feed
  Written() = default;
  Written(std::string text);
  Written(const char* text) : Written(std::string(text)) {}
};
std::string AsTyped(std::string written);  // with the characters that people typed

template <>
struct FieldOps<Written> : FieldOps<std::string> {
  static void Read(void* field, const Value& from) {
    FieldOps<std::string>::Read(field, from);
    Protect(*static_cast<Written*>(field));
  }
  static void Unpack(void* field, Unpacker& from) {
    FieldOps<std::string>::Unpack(field, from);
    Protect(*static_cast<Written*>(field));
  }

 private:
  static void Protect(Written& text) { text = Written(std::string(std::move(text))); }
};
}  // namespace Engine
