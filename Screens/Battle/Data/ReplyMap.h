// Reads one map of a server reply: an absent key gives the default, and a number too large for its field the
// field's limit.
#pragma once
#include <algorithm>
#include <climits>
#include <string>
#include <string_view>

#include "Engine/Data/Value.h"

class ReplyMap {
 public:
  explicit ReplyMap(const Engine::Value& map) : _map(map) {}
  bool IsEmpty() const { return _map.map.empty(); }
  int64_t Long(std::string_view key, int64_t otherwise = 0) const {
    auto* v = _map.Find(key);
    return v ? v->ToInt() : otherwise;
  }
  int Int(std::string_view key, int otherwise = 0) const {
    return int(std::clamp<int64_t>(Long(key, otherwise), INT_MIN, INT_MAX));
  }
  bool Bool(std::string_view key) const { return Long(key) != 0; }
  double Real(std::string_view key, double otherwise = 0) const {
    auto* v = _map.Find(key);
    return v ? v->ToReal() : otherwise;
  }
  std::string Text(std::string_view key, std::string_view otherwise = {}) const {
    auto* v = _map.Find(key);
    return v ? v->ToText() : std::string(otherwise);
  }
  template <class E>
  void Enum(std::string_view key, E& field, E otherwise = {}) const {
    field = E(Int(key, int(otherwise)));
  }
  const Engine::Value& Nest(std::string_view key) const {  // a map or a list; an empty one when absent
    static const Engine::Value none;
    auto* v = _map.Find(key);
    return v ? *v : none;
  }

 private:
  const Engine::Value& _map;
};
