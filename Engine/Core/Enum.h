// ENUM(Job, none, vocal = 1, dance = 120000, bad = -3): the enum and its names. Any values, any count.
#pragma once
#include "Engine/Data/Value.h"
namespace Engine {
struct EnumTable {
  std::vector<std::pair<std::string, int64_t>> items;
  void Name(const char* text);  // "none, vocal = 1, ..." gives the names of the items counted before
  const std::string* Find(int64_t v) const {
    for (auto& [n, x] : items)
      if (x == v) return &n;
    return nullptr;
  }
  int64_t Parse(const std::string& text) const;  // exact member name or number; else ConvertError
};
// Stands in for each member of an enum while the members are counted: `EnumItem none, vocal = 1;`
struct EnumItem {
  static inline thread_local EnumTable* table;
  int64_t v;
  EnumItem() : EnumItem(table->items.empty() ? 0 : table->items.back().second + 1) {}
  EnumItem(int64_t x) : v(x) { table->items.emplace_back("", x); }
  operator int64_t() const { return v; }
};
}  // namespace Engine
#define ENUM(E, ...) ENUM_(, E, __VA_ARGS__)
// The same with members that are bits: they combine with |, & and ~, and HasFlag asks for any of some.
#define ENUM_FLAGS(E, ...)                                       \
  ENUM(E, __VA_ARGS__)                                           \
  constexpr E operator|(E a, E b) { return E(int(a) | int(b)); } \
  constexpr E operator&(E a, E b) { return E(int(a) & int(b)); } \
  constexpr E operator~(E a) { return E(~int(a)); }              \
  constexpr E& operator|=(E& a, E b) { return a = a | b; }       \
  constexpr E& operator&=(E& a, E b) { return a = a & b; }       \
  [[maybe_unused]] constexpr bool HasFlag(E a, E b) { return int(a) & int(b); }
#define ENUM_IN_CLASS(E, ...) ENUM_(friend, E, __VA_ARGS__)
#define ENUM_(Friend, E, ...)                                          \
  enum class E { __VA_ARGS__ };                                        \
  [[maybe_unused]] Friend inline const Engine::EnumTable& NamesOf(E) { \
    static const Engine::EnumTable table = [] {                        \
      Engine::EnumTable t;                                             \
      Engine::EnumItem::table = &t;                                    \
      {                                                                \
        [[maybe_unused]] Engine::EnumItem __VA_ARGS__;                 \
      }                                                                \
      t.Name(#__VA_ARGS__);                                            \
      return t;                                                        \
    }();                                                               \
    return table;                                                      \
  }
