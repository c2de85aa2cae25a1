// The arguments of timeline events: stored as text, decoded for the operation that takes them.
#pragma once
#include <any>

#include "Engine/Data/Json.h"
#include "Engine/Draw/Space.h"
#include "Engine/Engine.h"

// Stored form of an engine vector. It converts implicitly both ways, so operations can take it and
// pass it straight on.
struct Vector3Param {
  float x = 0, y = 0, z = 0;
  FIELDS(x, y, z)
  Vector3Param() = default;
  Vector3Param(float a, float b, float c) : x(a), y(b), z(c) {}
  Vector3Param(Engine::Vector3 v) : x(v.x), y(v.y), z(v.z) {}
  operator Engine::Vector3() const { return {x, y, z}; }
};
struct Vector2Param {
  float x = 0, y = 0;
  FIELDS(x, y)
  operator Engine::Vector2() const { return {x, y}; }
};
// The default has an alpha of 0, so a colour that is left out is fully transparent, not opaque
// black.
struct ColorValueParam {  // may be brighter than white
  float r = 0, g = 0, b = 0, a = 0;
  FIELDS(r, g, b, a)
  ColorValueParam() = default;
  ColorValueParam(float red, float green, float blue, float alpha) : r(red), g(green), b(blue), a(alpha) {}
  explicit ColorValueParam(Engine::Tint t) : r(t.r), g(t.g), b(t.b), a(t.a) {}
  operator Engine::Tint() const { return {r, g, b, a}; }
};
struct CurveParam {  // keys of time, value, slope before and after
  struct Key {
    float x = 0, y = 0, z = 0, w = 0;
    FIELDS(x, y, z, w)
  };
  // The default is a straight line from 0 to 1 with slope 1 at both ends, so progress passes
  // through it unchanged.
  std::vector<Key> keys{{0, 0, 1, 1}, {1, 1, 1, 1}};
  FIELDS(keys)
  CurveParam() = default;
  explicit CurveParam(const Engine::Curve& curve);
  Engine::Curve ToAnimationCurve() const;
  // Builds a whole new curve for each call; for many samples convert once and evaluate the result.
  float Evaluate(float t) const { return ToAnimationCurve().Evaluate(t); }
};

// What an operation says of a parameter.
struct TrackParameter {
  std::string Name;
  std::any Default;                           // empty: by the rules below
  std::optional<std::array<float, 3>> Range;  // least, most, default
  static TrackParameter Ranged(std::string name, float min, float max, float defaultValue);
};

class EventParameters {
 public:
  // Parallel lists in the order of the arguments. Decoding goes by the type the caller asks for,
  // not by TypeNames, which may be empty.
  std::vector<std::string> TypeNames, Values;
  FIELDS(TypeNames, Values)

  template <class... T>
  void Serialize(const T&... arguments) {
    TypeNames = {ShortName<T>()...};
    Values = {SerializeValue(arguments)...};
  }
  template <class T>
  static std::string SerializeValue(const T& value) {
    // The order of the cases matters: plain text goes first so that it is stored without quotes,
    // and bool and enums must be caught before the general number format.
    if constexpr (std::is_same_v<T, std::string>)
      return value;
    else if constexpr (Engine::HasFields<T>)
      return Engine::ToJson(value);
    else if constexpr (std::is_same_v<T, bool>)
      return value ? "True" : "False";
    else if constexpr (std::is_enum_v<T>)
      return EncodeFlags(int64_t(value), NamesOf(value));
    else
      return Engine::Format("{0}", value);
  }
  template <class T>
  static std::any DeserializeValue(const std::string& text) {
    // A bad value must not stop the timeline: it is logged and replaced by T{}, not by the
    // parameter's own default. "letters" read as int gives 0.
    try {
      return Decode<T>(text);
    } catch (const std::exception&) {
      Report(text, ShortName<T>());
      return T{};
    }
  }
  template <class T>
  static std::any CreateDefaultParameter(const TrackParameter& p) {
    // An explicit default wins, then the rules by name, then the range. A float called "lifeTime"
    // therefore starts at 1 even if its range says otherwise.
    if (p.Default.has_value()) return p.Default;
    std::string name = Engine::ToLower(p.Name);
    if constexpr (std::is_same_v<T, Vector3Param>)
      if (name == "scale") return Vector3Param(1, 1, 1);
    if constexpr (std::is_same_v<T, float>)
      if (name == "lifetime") return 1.f;
    if constexpr (std::is_arithmetic_v<T>)
      if (p.Range) return T((*p.Range)[2]);
    return T{};
  }

 private:
  template <class T>
  static T Decode(const std::string& text) {
    if constexpr (std::is_same_v<T, std::string>)
      return text;
    else if constexpr (Engine::HasFields<T>) {
      // Starts from a default record, so a field that Fill does not set keeps its default.
      T record;
      Engine::Fill(record, Engine::Json::Read(text));
      return record;
    } else if constexpr (std::is_same_v<T, bool>) {
      std::string low = Engine::ToLower(text);
      // Throws instead of taking unknown text as false, so that DeserializeValue can report it.
      if (low != "true" && low != "false") throw std::invalid_argument(text);
      return low == "true";
    } else if constexpr (std::is_enum_v<T>) {
      return T(DecodeFlags(text, NamesOf(T{})));
    } else
      return Engine::Value(text).To<T>();
  }
  static std::string EncodeFlags(int64_t value, const Engine::EnumTable& names);
  static int64_t DecodeFlags(const std::string& text, const Engine::EnumTable& names);  // "FRONT, BACK"
  template <class T>
  static std::string ShortName() {
    // The text ends in something like "[T = int]". Cutting at the last bracket and keeping what
    // follows the last colon, equals sign or space leaves "int", and drops namespaces too.
    std::string_view name = __PRETTY_FUNCTION__;
    name.remove_suffix(name.size() - name.rfind(']'));
    return std::string(name.substr(name.find_last_of(":= ") + 1));
  }
  static void Report(const std::string& text, const std::string& type);
};
