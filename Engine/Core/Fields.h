// FIELDS(a, b, c) in a type: its field table by name. Serves reply maps, JSON, templates and cloning.
#pragma once
#include <initializer_list>

#include "Engine/Core/Enum.h"
#include "Engine/Core/Object.h"
#include "Engine/Data/Value.h"

namespace Engine {

// Finds the copy of an object while a subtree is cloned; others stay themselves.
struct Copies {
  std::vector<std::pair<const Object*, Object*>> pairs;
  Object* Of(Object* o) const {
    for (auto& [from, to] : pairs)
      if (from == o) return to;
    return o;
  }
};

class SceneObject;
template <class T>
void AddPart(void* field, SceneObject& on);  // gives `on` the component that a field of type Ptr<T> asks for

struct FieldType {  // one per type of field, shared by all records
  void (*read)(void* field, const Value& from);
  void (*write)(const void* field, std::string& json);
  void (*copy)(void* to, const void* from, const Copies& copies);
  std::string_view component;  // "Button" for Ptr<Button>; empty for plain data
  void (*add)(void* field, SceneObject& on);
};
template <class T>
struct FieldOps;
template <class T>
inline constexpr FieldType kFieldType = {FieldOps<T>::Read, FieldOps<T>::Write, FieldOps<T>::Copy,
                                         FieldOps<T>::Component(), FieldOps<T>::Add};

struct FieldRef {
  const void* at;
  const FieldType* type;
  template <class T>
  FieldRef(const T& field) : at(&field), type(&kFieldType<T>) {}
};
struct FieldTable {
  struct Field {
    std::string_view name;
    std::ptrdiff_t offset;
    const FieldType* type;
  };
  std::vector<Field> fields;
  FieldTable() = default;
  FieldTable(const void* self, const char* names, std::initializer_list<FieldRef> refs);
  FieldTable(const struct Fields& base, const void* self, const char* names,
             std::initializer_list<FieldRef> refs);
};
struct Fields {  // the fields of one object
  const FieldTable* table;
  void* of;
  void Read(const Value& map) const;  // by name; absent keys keep their value
  void Write(std::string& json) const;
  void Copy(const Fields& from, const Copies& copies) const;
};
void WriteText(const std::string& text, std::string& json);

template <class T>
concept HasFields = requires(const T& t) { t.GetFields(); };
#ifdef __GNUG__
#ifndef __clang__  // g++ knows the bases of a class: forgetting FIELDS_OF there is an error
#define ENGINE_CHECK_BASES
template <class... B>
constexpr bool AnyWithFields() {
  return (requires { typename B::FieldsDeclared; } || ...);
}
template <class T>
constexpr bool kBaseFieldsForgotten = AnyWithFields<__direct_bases(T)...>();
#endif
#endif

template <class T>
struct FieldOps {
  static void Read(void* p, const Value& v) {
    T& f = *static_cast<T*>(p);
    if constexpr (std::is_same_v<T, std::string>)
      f = v.ToText();
    else if constexpr (std::is_floating_point_v<T>)
      f = T(v.ToReal());
    else if constexpr (std::is_enum_v<T>)
      f = T(NamesOf(T{}).Parse(v.ToText()));
    else if constexpr (HasFields<T>)
      f.GetFields().Read(v);
    else if constexpr (std::is_integral_v<T>)
      f = T(v.ToInt());
    else if constexpr (requires { f.emplace_back(); }) {
      f.clear();
      for (auto& e : v.list) FieldOps<typename T::value_type>::Read(&f.emplace_back(), e);
    } else
      throw ConvertError("field cannot be read from data");
  }
  static void Write(const void* p, std::string& out) {
    const T& f = *static_cast<const T*>(p);
    if constexpr (std::is_same_v<T, std::string>)
      WriteText(f, out);
    else if constexpr (std::is_enum_v<T>)
      out += std::to_string(int64_t(f));
    else if constexpr (HasFields<T>)
      f.GetFields().Write(out);
    else if constexpr (std::is_arithmetic_v<T>)
      out += std::to_string(f);
    else if constexpr (requires { f.begin(); }) {
      out += '[';
      for (auto& e : f) {
        if (out.back() != '[') out += ',';
        FieldOps<typename T::value_type>::Write(&e, out);
      }
      out += ']';
    } else
      out += "null";
  }
  static consteval std::string_view Component() {
    if constexpr (requires(T& f) { f.raw(); }) {
      std::string_view name = __PRETTY_FUNCTION__;
      name.remove_suffix(name.size() - name.rfind('>'));
      return name.substr(name.find_last_of(":< ") + 1);
    }
    return {};
  }
  static void Add([[maybe_unused]] void* p, [[maybe_unused]] SceneObject& on) {
    if constexpr (requires(T& f) { f.raw(); })
      AddPart<std::remove_pointer_t<decltype(std::declval<T&>().raw())>>(p, on);
  }
  static void Copy(void* to, const void* from, const Copies& copies) {
    T& t = *static_cast<T*>(to);
    const T& f = *static_cast<const T*>(from);
    if constexpr (requires { f.raw(); }) {  // Ptr<X>: points at the copy when its target was copied too
      auto* o = dynamic_cast<Object*>(f.get());
      t = o ? T(dynamic_cast<decltype(f.raw())>(copies.Of(o)), copies.Of(o)->life()) : T();
    } else if constexpr (requires { f.begin()->raw(); }) {
      t.resize(f.size());
      for (size_t i = 0; i < f.size(); ++i) FieldOps<typename T::value_type>::Copy(&t[i], &f[i], copies);
    } else if constexpr (HasFields<T>)
      t.GetFields().Copy(f.GetFields(), copies);
    else
      t = f;
  }
};
template <class T>
void Fill(T& record, const Value& map) {
  record.GetFields().Read(map);
}
template <class T>
std::string ToJson(const T& record) {
  std::string s;
  record.GetFields().Write(s);
  return s;
}

}  // namespace Engine

#ifdef ENGINE_CHECK_BASES
#define FIELDS_CHECK                                                                 \
  static_assert(!Engine::kBaseFieldsForgotten<std::remove_cvref_t<decltype(*this)>>, \
                "use FIELDS_OF(Base, ...)");
#else
#define FIELDS_CHECK
#endif
// FIELDS(a, b): all fields of a type. FIELDS_OF(Base, a, b): those of its base, then its own.
#define FIELDS(...)                                                           \
  using FieldsDeclared = void;                                                \
  Engine::Fields GetFields() const {                                          \
    FIELDS_CHECK                                                              \
    static const Engine::FieldTable table(this, #__VA_ARGS__, {__VA_ARGS__}); \
    return {&table, (void*)this};                                             \
  }
#define FIELDS_OF(Base, ...)                                                                     \
  using FieldsDeclared = void;                                                                   \
  Engine::Fields GetFields() const {                                                             \
    static const Engine::FieldTable table(Base::GetFields(), this, #__VA_ARGS__, {__VA_ARGS__}); \
    return {&table, (void*)this};                                                                \
  }
// The same for classes whose fields are of types that their header only declares: HAS_FIELDS in the class,
// FIELDS_IN(Class, Base, a, b) in its source.
#define HAS_FIELDS             \
  using FieldsDeclared = void; \
  Engine::Fields GetFields() const override;
#define FIELDS_IN(Class, Base, ...)                                                              \
  Engine::Fields Class::GetFields() const {                                                      \
    static const Engine::FieldTable table(Base::GetFields(), this, #__VA_ARGS__, {__VA_ARGS__}); \
    return {&table, (void*)this};                                                                \
  }
