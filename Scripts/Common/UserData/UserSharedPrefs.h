// The player's preferences that live on the game server and follow the player from device to device. A change
// is valid here at once and travels with the next requests until a reply confirms it.
#pragma once
#include "Scripts/Common/Network/APIResult.h"

class UserSharedPrefs {
 public:
  using Value = Engine::Value;
  void Init(const APIResult& reply);  // the whole set, from "UserSharedPrefs"
  template <class T>
  T Get(std::string_view key, T defaultValue = {}) const {
    return APIResult(_values.Get(key), key).Or(std::move(defaultValue));
  }
  std::string Get(std::string_view key, const char* defaultValue) const {
    return Get(key, std::string(defaultValue));
  }
  bool ContainsKey(std::string_view key) const { return _values.Contains(key); }
  void Set(std::string key, Value value);
  void Remove(std::string key);

  std::string GetAddKeyValueToSend() const;  // key, tab, value, tab, key ...
  std::string GetDeleteKeyToSend() const;
  // A request notes this number with the two texts. Its confirmation ends only what they held: what was
  // changed since stays pending.
  int64_t Changes() const { return _changes; }
  void ClearSentData(int64_t changes);
  void ForgetPending();  // on the way to the title: nothing may reach the next player

 private:
  Engine::Map<std::string, Value> _values;
  Engine::Map<std::string, std::pair<Value, int64_t>> _added;  // with the number of the change
  Engine::Map<std::string, int64_t> _deleted;
  int64_t _changes = 0;
};
