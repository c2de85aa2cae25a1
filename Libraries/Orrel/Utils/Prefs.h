// Small values that this device keeps: flags, counters, dates, texts and whole records. Each is an XML
// document named after its type, as Base64 text.
#pragma once
#include "Engine/Core/Fields.h"

class Prefs {
 public:
  template <class T>
  static void Save(std::string_view key, const T& value) {
    if constexpr (Engine::HasFields<T>)
      Store(key, Write(Engine::TypeName<T>(), value.GetFields()));
    else
      Store(key, Write(KindOf<T>(), Engine::Value(value).ToText()));
  }
  // The default only for a missing key. An entry that holds something else is an error and stays as it is.
  template <class T>
  static T Load(std::string_view key, T fallback = {}) {
    std::string stored;
    if (!Find(key, stored)) return fallback;
    if constexpr (Engine::HasFields<T>) {
      T record;
      Read(stored, Engine::TypeName<T>(), record.GetFields());
      return record;
    } else
      return Engine::Value(Read(stored, KindOf<T>())).To<T>();
  }
  static bool HasKey(std::string_view key);
  static void DeleteKey(std::string_view key);
  static void DeleteAll();

 private:
  template <class T>
  static consteval std::string_view KindOf() {
    if constexpr (std::is_same_v<T, bool>)
      return "boolean";
    else if constexpr (std::is_same_v<T, std::string>)
      return "string";
    else if constexpr (std::is_same_v<T, Engine::DateTime>)
      return "dateTime";
    else if constexpr (std::is_integral_v<T>)
      return sizeof(T) > 4 ? "long" : "int";
    else if constexpr (std::is_floating_point_v<T>)
      return sizeof(T) > 4 ? "double" : "float";
    else
      return Engine::TypeName<T>();
  }
  static std::string Write(std::string_view kind, const std::string& text);
  static std::string Write(std::string_view kind, const Engine::Fields& fields);
  static std::string Read(const std::string& document, std::string_view kind);
  static void Read(const std::string& document, std::string_view kind, const Engine::Fields& fields);
  static void Store(std::string_view key, const std::string& document);
  static bool Find(std::string_view key, std::string& document);
};
