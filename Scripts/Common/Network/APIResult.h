// A decoded reply of the server, or a map inside it. Reading never fails: what is missing or cannot be
// converted gives the caller's default. Copies share the reply's map.
#pragma once
#include "Engine/Data/Value.h"

class APIResult {
 public:
  using Value = Engine::Value;
  static const APIResult Empty;
  APIResult() = default;
  explicit APIResult(Value map) : _map(std::move(map)) {}

  const Value& Map() const { return _map; }  // nil or another kind when there is none
  operator const Value&() const { return _map; }
  bool IsEmpty() const { return _map.AsMap().empty(); }
  int Count() const { return int(_map.AsMap().size()); }
  std::vector<std::string> Keys() const { return _map.AsMap().Keys(); }
  std::vector<Value> Values() const { return _map.AsMap().Values(); }
  const Value& operator[](std::string_view key) const { return _map[key]; }
  auto begin() const { return _map.AsMap().begin(); }  // in the order of the reply
  auto end() const { return _map.AsMap().end(); }
  bool ContainsKey(std::string_view key) const { return _map.Find(key); }

  template <class T>
  T GetValue(std::string_view key, T defaultValue = {}) const {
    return CastValue(_map[key], std::move(defaultValue));
  }
  std::string GetValue(std::string_view key, const char* defaultValue) const {
    return GetValue(key, std::string(defaultValue));
  }
  template <class T>
  T GetEnumValue(std::string_view key, T defaultValue = {}) const {
    return CastValue(_map[key], defaultValue);
  }
  APIResult GetNestResult(std::string_view key) const;
  // The elements of a list; of a map, which the server sends for some lists, its values.
  std::vector<APIResult> GetNestResultList(std::string_view key) const;
  template <class T>
  std::vector<T> GetArrayValue(std::string_view key) const {
    std::vector<T> all;
    EachItem(key, [&](const Value& item) { all.push_back(CastValue(item, T{})); });
    return all;
  }
  // One object for each map in a list, in an array as long as the list: elements that are no maps leave room
  // at its end.
  template <class T, class F>
  std::vector<T> GetArrayClass(std::string_view key, F callback) const {
    std::vector<T> all;
    size_t filled = 0;
    EachItem(key, [&](const Value& item) {
      all.emplace_back();
      if (item.kind() == Value::MAP) all[filled++] = callback(APIResult(item));
    });
    return all;
  }

  template <class T>
  static T CastValue(const Value& value, T defaultValue) {
    if (value.IsNil()) return defaultValue;
    T out{};
    if (value.Convert(out) == Engine::Conversion::OK) return out;
    Warn(value);
    return defaultValue;
  }

 private:
  static void Warn(const Value& value);
  template <class F>
  void EachItem(std::string_view key, F f) const {
    const Value& value = _map[key];
    for (auto& item : value.AsList()) f(item);
    for (auto& [name, item] : value.AsMap()) f(item);
  }
  Value _map;
};
