// Reads one map of a server reply: an absent key gives the default.
#pragma once
#include <string>
#include <string_view>

#include "Engine/Data/Value.h"

class ReplyMap {
 public:
  explicit ReplyMap(const Engine::Value& map) : _map(map) {}
  bool IsEmpty() const { return _map.AsMap().empty(); }
  int Int(std::string_view key, int otherwise = 0) const { return _map[key].Or(otherwise); }
  int64_t Long(std::string_view key, int64_t otherwise = 0) const { return _map[key].Or(otherwise); }
  bool Bool(std::string_view key) const { return Long(key) != 0; }
  double Real(std::string_view key, double otherwise = 0) const { return _map[key].Or(otherwise); }
  std::string Text(std::string_view key, const char* otherwise = "") const { return _map[key].Or(otherwise); }
  template <class E>
  void Enum(std::string_view key, E& field, E otherwise = {}) const {
    field = _map[key].Or(otherwise);
  }
  const Engine::Value& Nest(std::string_view key) const { return _map[key]; }  // nil when it is missing
  Engine::Value::List List(std::string_view key) const { return Entries(_map[key]); }
  // Of a list, which may also come as a map.
  static Engine::Value::List Entries(const Engine::Value& list) {
    return list.kind() == Engine::Value::MAP ? list.AsMap().Values() : list.AsList();
  }

 private:
  const Engine::Value& _map;
};
