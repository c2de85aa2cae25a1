// Templates that nearly every source needs, made once in the precompiled headers and not anew in each file.
#pragma once
#include <map>
#include <optional>
#include <set>
#include <span>
#include <unordered_map>
#include <unordered_set>

#include "Engine/Core/Fields.h"
#include "Engine/Data/Value.h"

// Nothing here is ever called.
namespace Engine::Precompiled {
template <class T>
void Field() {
  T value{}, other = value;
  value = other;
  value = std::move(other);
  FieldRef{value};
}
template <class T>
void ListOf() {
  Field<T>();
  Field<std::vector<T>>();
  std::vector<T> list{T{}};
  list.push_back(list.front());
  list.push_back(T{});
  list.resize(list.size());
  list.erase(list.begin());
  std::span<const T> view = list;
  std::optional<T> first = view.front();
}
template <class... T>
void Lists() {
  (ListOf<T>(), ...);
}
inline void Values() {
  Lists<int, int64_t, float, std::string, Value>();
  Field<bool>(), Field<double>(), Field<DateTime>();
  Value::Map map{{"", 0}, {"", int64_t{}}, {"", 0.f}, {"", 0.}, {"", true}, {"", Value::List{}}};
  map[""] = Value(map).Or(0) + Value().Or(int64_t{}) + Value().Or(false) + Value().Or("").size();
  map = Value::Map(map);
  std::map<int, int>{}[0] = std::unordered_map<int, int>{}[0];
  std::set<int>{}.insert(0), std::unordered_set<int>{}.insert(0);
}
}  // namespace Engine::Precompiled
