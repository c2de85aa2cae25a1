// What a screen is told when it opens: named values of any type. Values keep their type and are converted to
// the one that is asked for.
#pragma once
#include "Engine/Engine.h"

class SceneParameters {
 public:
  using Map = Engine::Map<std::string, Engine::Value>;
  SceneParameters() = default;
  SceneParameters(Map parameters) : _parameters(std::move(parameters)) {}
  SceneParameters(std::initializer_list<std::pair<std::string, Engine::Value>> entries) {
    for (auto& [key, value] : entries) _parameters.Set(key, value);
  }
  const Map& Parameters() const { return _parameters; }

  bool ContainsKey(std::string_view key) const { return _parameters.Find(key); }
  bool Remove(std::string_view key) { return _parameters.Remove(key); }
  template <class T>
  void SetValue(std::string key, T value) {
    _parameters.Set(std::move(key), Engine::Value::Of(std::move(value)));
  }
  // Raises a CastError, FormatError or OverflowError when the value is there and is no T.
  template <class T>
  T GetValue(std::string_view key, T defaultValue = {}) const {
    auto* value = _parameters.Find(key);
    return value ? Convert<T>(*value) : defaultValue;
  }
  // An order that holds once: whoever comes back to the screen does not find it again.
  template <class T>
  T Take(std::string_view key, T defaultValue = {}) {
    T value = GetValue(key, std::move(defaultValue));
    Remove(key);
    return value;
  }
  template <class T>
  bool TryGetValue(std::string_view key, T& result) const {  // never raises
    result = {};
    if (auto* value = _parameters.Find(key)) try {
        result = Convert<T>(*value);
        return true;
      } catch (const Engine::ConvertError&) {
      }
    return false;
  }
  void Dispose() { _parameters = {}; }

 private:
  // A plain number is no member of an enumeration, and a record nothing but itself or its base.
  template <class T>
  static T Convert(const Engine::Value& value) {
    constexpr bool plain =
        std::is_arithmetic_v<T> || std::is_same_v<T, std::string> || std::is_same_v<T, Engine::DateTime>;
    if constexpr (plain)
      if (!value.IsNil()) return value.To<T>();
    if constexpr (std::is_same_v<T, std::string>) return {};
    return value.As<T>();
  }
  Map _parameters;
};

// A screen and the blueprint that it leaves behind use one and the same bag.
using SceneParametersPtr = std::shared_ptr<SceneParameters>;
