// Stable sorts that make every key once, in the order of the list, before anything is compared.
#pragma once
#include <algorithm>
#include <cmath>
#include <functional>
#include <tuple>
#include <type_traits>
#include <utility>
#include <vector>

#include "Engine/Data/Map.h"

namespace Engine {

template <class F>
struct Descending {  // SortBy(units, Descending{&Unit::power}, &Unit::id)
  F key;
};
// Lets Descending{&Unit::power} find F by itself.
template <class F>
Descending(F) -> Descending<F>;

// One key of one item. The direction is part of the type, so a single sort can mix rising and
// falling keys.
template <class K, bool descending>
struct SortKey {
  K key;
  // What is not a number is the smallest.
  static bool Less(const K& a, const K& b) {
    // With plain < a NaN would seem equal to every number, and std::sort needs an order without
    // such contradictions.
    if constexpr (std::is_floating_point_v<K>)
      return a < b || (std::isnan(a) && !std::isnan(b));
    else
      return a < b;
  }
  // Falling order swaps the two sides, which also puts NaN last.
  bool Before(const SortKey& other) const { return descending ? Less(other.key, key) : Less(key, other.key); }
};
// decay_t makes the key a copy, so it does not depend on the item once it is made.
template <class T, class F>
auto MakeSortKey(const T& item, const F& by) {
  return SortKey<std::decay_t<decltype(std::invoke(by, item))>, false>{std::invoke(by, item)};
}
// More specialized than the overload above, so it is chosen for a key wrapped in Descending.
template <class T, class F>
auto MakeSortKey(const T& item, const Descending<F>& by) {
  return SortKey<std::decay_t<decltype(std::invoke(by.key, item))>, true>{std::invoke(by.key, item)};
}

template <class T, class... By>
void SortBy(std::vector<T>& items, const By&... by) {
  using Keys = std::tuple<decltype(MakeSortKey(items[0], by))...>;
  std::vector<std::pair<Keys, size_t>> order;
  order.reserve(items.size());
  // order.size() is still the index of this item, as it is read before the new entry is in. The
  // braces make the keys from left to right.
  for (auto& item : items) order.emplace_back(Keys{MakeSortKey(item, by)...}, order.size());
  std::sort(order.begin(), order.end(), [](const auto& a, const auto& b) {
    bool before = false;
    // True when the two keys differ, with `before` telling which way; the fold below stops at the
    // first such key.
    auto decide = [&](const auto& x, const auto& y) { return (before = x.Before(y)) || y.Before(x); };
    bool decided = [&]<size_t... I>(std::index_sequence<I...>) {
      return (decide(std::get<I>(a.first), std::get<I>(b.first)) || ...);
    }(std::make_index_sequence<sizeof...(By)>());
    // Equal items fall back on their old index, which makes std::sort stable. With Descending,
    // powers 3, 5, 3 come out as indices 1, 0, 2.
    return decided ? before : a.second < b.second;
  });
  std::vector<T> sorted;
  sorted.reserve(items.size());
  // Items move only now, once each, after all comparisons are done.
  for (auto& [keys, index] : order) sorted.push_back(std::move(items[index]));
  items = std::move(sorted);
}
// Takes the list by value, so the caller's own keeps its order.
template <class T, class... By>
std::vector<T> SortedBy(std::vector<T> items, const By&... by) {
  SortBy(items, by...);
  return items;
}

// Lists under their common key; keys and items keep the order in which they came.
template <class Items, class F>
auto GroupBy(const Items& items, const F& by) {
  using T = std::decay_t<decltype(*std::begin(items))>;
  Map<std::decay_t<decltype(std::invoke(by, *std::begin(items)))>, std::vector<T>> groups;
  // The first item of a key creates its empty list.
  for (auto& item : items) groups[std::invoke(by, item)].push_back(item);
  return groups;
}
template <class T>
std::vector<T> Distinct(const std::vector<T>& items) {  // the first of each
  Map<T, bool> seen;
  // A repeated item meets its existing entry: 3, 1, 3 gives 3, 1.
  for (auto& item : items) seen[item] = true;
  return seen.Keys();
}

}  // namespace Engine
