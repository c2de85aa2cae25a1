// FIELDS(a, b, c) in a type: its field table by name. Serves reply maps, JSON, templates and cloning.
#pragma once
#include <initializer_list>

#include "Engine/Core/Enum.h"
#include "Engine/Core/Object.h"
#include "Engine/Data/Value.h"

namespace Engine {

class SceneObject;
template <class T>
void AddPart(void* field, SceneObject& on);  // gives `on` the component that a field of type Ptr<T> asks for

struct FieldType {  // one per type of field, shared by all records
  void (*read)(void* field, const Value& from);
  void (*write)(const void* field, std::string& json);
  void (*copy)(void* to, const void* from);  // for a clone
  std::string_view component;                // "Button" for Ptr<Button>; empty for plain data
  void (*add)(void* field, SceneObject& on);

  // For readers that go through bytes without building values. They convert as `read` does.
  void (*setBool)(void* field, bool v);
  void (*setInt)(void* field, int64_t v);
  void (*setReal)(void* field, double v);
  void (*setText)(void* field, std::string_view v);
  struct Fields (*record)(void* field);     // a record's own fields; none for other types
  void (*clear)(void* field, size_t room);  // a list: empties it, with room for so many
  void* (*append)(void* field);             // its next item
  const FieldType* item;                    // its items' type; none for other types
};
template <class T>
struct FieldOps;
template <class T>
extern const FieldType kFieldType;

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
  // The field of that name; none if there is none. Records of one table mostly bring their keys in the same
  // order: `hint` is where the last search ended and is tried first.
  const Field* Find(std::string_view name, size_t& hint) const;
  const Field* Find(std::string_view name) const {
    size_t none = 0;
    return Find(name, none);
  }
  FieldTable() = default;
  FieldTable(const void* self, const char* names, std::initializer_list<FieldRef> refs);
  FieldTable(const struct Fields& base, const void* self, const char* names,
             std::initializer_list<FieldRef> refs);

 private:
  void Sort();
  std::vector<uint16_t> _byName;
};
struct Fields {  // the fields of one object
  const FieldTable* table;
  void* of;
  void Read(const Value& map) const;  // by name; absent keys keep their value
  void Write(std::string& json) const;
  void Copy(const Fields& from) const;
};
void WriteText(const std::string& text, std::string& json);

template <class T>
concept HasFields = requires(const T& t) {
  t.GetFields();
};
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
    if constexpr (requires(T & f) { f.raw(); }) {
      std::string_view name = __PRETTY_FUNCTION__;
      name.remove_suffix(name.size() - name.rfind('>'));
      return name.substr(name.find_last_of(":< ") + 1);
    }
    return {};
  }
  static void Add([[maybe_unused]] void* p, [[maybe_unused]] SceneObject& on) {
    if constexpr (requires(T & f) { f.raw(); })
      AddPart<std::remove_pointer_t<decltype(std::declval<T&>().raw())>>(p, on);
  }
  static void Copy(void* to, const void* from) {
    T& t = *static_cast<T*>(to);
    const T& f = *static_cast<const T*>(from);
    if constexpr (requires { f.raw(); }) {  // Ptr<X>: points at the copy when its target was copied too
      Object* copy = f ? f.life()->copy : nullptr;
      t = copy ? T(dynamic_cast<decltype(f.raw())>(copy), copy->life()) : f;
    } else if constexpr (requires {
                           f.begin().operator*().raw();
                           t.Clear();
                         }) {  // PtrList<X>
      t.Clear();
      for (auto& e : f) {
        typename T::value_type copy;
        FieldOps<typename T::value_type>::Copy(&copy, &e);
        t.Add(copy);
      }
    } else if constexpr (requires { f.begin()->raw(); }) {
      t.resize(f.size());
      for (size_t i = 0; i < f.size(); ++i) FieldOps<typename T::value_type>::Copy(&t[i], &f[i]);
    } else if constexpr (HasFields<T>)
      t.GetFields().Copy(f.GetFields());
    else
      t = f;
  }
};
template <class T>
struct ByteOps {  // what a type of field gives to readers of bytes
  static constexpr bool kList = !std::is_same_v<T, std::string> && requires(T & f) {
    f.emplace_back();
    f.reserve(1);
  };
  template <class V>
  static void Set(void* p, V v) {
    if constexpr (std::is_arithmetic_v<T> &&
                  (std::is_floating_point_v<T> || !std::is_floating_point_v<V>)&&sizeof(T) >= 4)
      if constexpr (std::is_integral_v<T> && sizeof(T) < sizeof(V)) {
        if (v == V(T(v)))
          *static_cast<T*>(p) = T(v);
        else
          FieldOps<T>::Read(p, Value(v));
      } else
        *static_cast<T*>(p) = T(v);
    else if constexpr (std::is_enum_v<T> && std::is_same_v<V, int64_t>)
      *static_cast<T*>(p) = T(v);
    else
      FieldOps<T>::Read(p, Value(v));
  }
  static void SetText(void* p, std::string_view v) {
    if constexpr (std::is_same_v<T, std::string>)
      static_cast<T*>(p)->assign(v);
    else
      FieldOps<T>::Read(p, Value(std::string(v)));
  }
  static Fields Record(void* p) { return static_cast<T*>(p)->GetFields(); }
  static void Clear(void* p, size_t room) {
    static_cast<T*>(p)->clear();
    static_cast<T*>(p)->reserve(room);
  }
  static void* Append(void* p) { return &static_cast<T*>(p)->emplace_back(); }
};
template <class T>
consteval FieldType MakeFieldType() {
  FieldType t = {FieldOps<T>::Read, FieldOps<T>::Write, FieldOps<T>::Copy, FieldOps<T>::Component(),
                 FieldOps<T>::Add};
  if constexpr (requires(T & f) { f.raw(); }) return t;  // a handle is no data
  t.setBool = ByteOps<T>::template Set<bool>;
  t.setInt = ByteOps<T>::template Set<int64_t>;
  t.setReal = ByteOps<T>::template Set<double>;
  t.setText = ByteOps<T>::SetText;
  if constexpr (HasFields<T>) t.record = ByteOps<T>::Record;
  if constexpr (ByteOps<T>::kList)
    if constexpr (!std::is_same_v<T, std::vector<bool>>) {
      t.clear = ByteOps<T>::Clear;
      t.append = ByteOps<T>::Append;
      t.item = &kFieldType<typename T::value_type>;
    }
  return t;
}
template <class T>
constexpr FieldType kFieldType = MakeFieldType<T>();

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
