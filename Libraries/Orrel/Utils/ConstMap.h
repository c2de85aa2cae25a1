// A fixed table from key to value in its written order, made by the compiler: small ones are searched from
// the front.
#pragma once
#include <cstddef>
#include <stdexcept>
#include <utility>

template <class K, class V, size_t N>
struct ConstMap {
  std::pair<K, V> items[N];

  constexpr const V* Find(K key) const {
    for (auto& item : items)
      if (item.first == key) return &item.second;
    return nullptr;
  }
  constexpr bool contains(K key) const { return Find(key); }
  constexpr V GetOrDefault(K key, V none = {}) const {
    auto* found = Find(key);
    return found ? *found : none;
  }
  constexpr const V& at(K key) const {
    if (auto* found = Find(key)) return *found;
    throw std::out_of_range("the table has no such key");
  }
  constexpr size_t size() const { return N; }
  constexpr auto begin() const { return items; }
  constexpr auto end() const { return items + N; }
};
// MakeMap<Rank, const char*>({{Rank::RARE, "SR"}, ...})
template <class K, class V, size_t N>
constexpr ConstMap<K, V, N> MakeMap(const std::pair<K, V> (&items)[N]) {
  return [&]<size_t... I>(std::index_sequence<I...>) {
    return ConstMap<K, V, N>{{items[I]...}};
  }(std::make_index_sequence<N>());
}
