// FLAGS(E) gives an enum whose members are bits the operators of a set; Has(set, members) asks for any of them.
#pragma once
#include <type_traits>

#define FLAGS(E)                                                                                    \
  constexpr E operator|(E a, E b) { return E(std::underlying_type_t<E>(a) | std::underlying_type_t<E>(b)); } \
  constexpr E operator&(E a, E b) { return E(std::underlying_type_t<E>(a) & std::underlying_type_t<E>(b)); } \
  constexpr E& operator|=(E& a, E b) { return a = a | b; }                                          \
  constexpr bool Has(E set, E members) { return (set & members) != E{}; }
