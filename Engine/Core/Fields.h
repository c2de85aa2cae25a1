// FIELDS(a, b, c) in a type: its field table by name. Serves reply maps, JSON, templates and cloning.
#pragma once
#include <functional>
#include <initializer_list>

#include "Engine/Core/Enum.h"
#include "Engine/Core/Object.h"
#include "Engine/Data/Json.h"

namespace Engine {

class SceneObject;
template <class T>
void AddPart(void* field,
             SceneObject& on);  // points a field of type Ptr<T> at the T of `on`, a new one if need be

struct FieldType {  // one per type of field, shared by all records
  void (*read)(void* field, const Value& from);
  void (*unpack)(void* field, Unpacker& from);  // the same, straight from the bytes of a reply
  void (*write)(const void* field, std::string& json);
  void (*copy)(void* to, const void* from);                  // for a clone
  std::string_view component;                                // "Button" for Ptr<Button>; empty for plain data
  void (*add)(void* field, SceneObject& on);                 // a list of them gets one more
  int count;                                                 // 1; 0 for a list of any length
  struct Fields (*record)(void* field);                      // the fields of a record; none for plain data
  void* (*append)(void* field, const FieldType*& itemType);  // a new item of a list; null for all else
};
template <class T>
struct FieldOps;
template <class T>
inline constexpr FieldType FIELD_TYPE = {FieldOps<T>::Read,    FieldOps<T>::Unpack,      FieldOps<T>::Write,
                                         FieldOps<T>::Copy,    FieldOps<T>::Component(), FieldOps<T>::Add,
                                         FieldOps<T>::Count(), FieldOps<T>::Record,      FieldOps<T>::Append};

struct FieldRef {
  const void* at;
  const FieldType* type;
  template <class T>
  FieldRef(const T& field) : at(&field), type(&FIELD_TYPE<T>) {}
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
  // By name; a key that is absent or nil keeps the field as it is. A value that does not fit is a
  // ConvertError that names the field.
  void Read(const Value& map) const;
  void Unpack(Unpacker& from) const;
  // The fields for the keys that the record before had, one after the other.
  using KeyOrder = std::vector<std::pair<std::string_view, const FieldTable::Field*>>;
  void Unpack(Unpacker& from, KeyOrder& order) const;
  void Write(std::string& json) const;
  void Copy(const Fields& from) const;
};
// Raises the present ConvertError again, with the field's name.
[[noreturn]] void FailField(std::string_view name);

template <class T>
concept HasFields = requires(const T& t) { t.GetFields(); };

template <class T>
concept IsList =
    !std::is_same_v<T, std::string> && requires(T& t, typename T::value_type item) { t.push_back(item); };
template <class T>
struct FieldOps {
  static void Read(void* p, const Value& v) {
    T& f = *static_cast<T*>(p);
    if constexpr (HasFields<T>) {
      f.GetFields().Read(v);
    } else if constexpr (requires {
                           typename T::element_type;
                           f = std::make_shared<typename T::element_type>();
                         }) {
      if (!f) f = std::make_shared<typename T::element_type>();
      FieldOps<typename T::element_type>::Read((void*)f.get(), v);
    } else if constexpr (requires {
                           typename T::mapped_type;
                           f.Keys();
                         }) {
      if (v.kind() != Value::MAP) throw CastError("a map is needed");
      f.clear();
      for (auto& [key, e] : v.AsMap()) {
        typename T::mapped_type item{};
        FieldOps<typename T::mapped_type>::Read(&item, e);
        f.Set(Value(key).To<typename T::key_type>(), std::move(item));
      }
    } else if constexpr (IsList<T>) {
      f.clear();
      auto add = [&](const Value& e) {
        typename T::value_type item{};
        if (!e.IsNil()) FieldOps<typename T::value_type>::Read(&item, e);
        f.push_back(std::move(item));
      };
      if (v.kind() != Value::LIST && v.kind() != Value::MAP) throw CastError("a list is needed");
      for (auto& e : v.AsList()) add(e);
      for (auto& [key, e] : v.AsMap()) add(e);  // the server sends some lists as maps
    } else if constexpr (requires { v.Convert(f); } && !requires { f.raw(); })
      f = v.To<T>();
    else
      throw CastError("field cannot be read from data");
  }
  static void Unpack(void* p, Unpacker& from) {
    T& f = *static_cast<T*>(p);
    if constexpr (HasFields<T>) {
      f.GetFields().Unpack(from);
    } else if constexpr (std::is_same_v<T, std::string>) {
      std::string_view text;
      if (from.TakeText(text))
        f.assign(text);
      else
        Read(p, from.Next());
    } else if constexpr ((std::is_integral_v<T> && !std::is_same_v<T, bool>) || std::is_enum_v<T>) {
      int64_t n;
      if (!from.TakeInteger(n))
        Read(p, from.Next());
      else if (std::is_enum_v<T> || int64_t(T(n)) == n)
        f = T(n);
      else
        Read(p, n);  // says that it is out of range
    } else if constexpr (IsList<T>) {
      size_t count;
      if (!from.TakeList(count)) return Read(p, from.Next());
      f.clear();
      while (count--) {
        typename T::value_type item{};
        if (!from.TakeNil()) FieldOps<typename T::value_type>::Unpack(&item, from);
        f.push_back(std::move(item));
      }
    } else
      Read(p, from.Next());
  }
  static void Write(const void* p, std::string& out) {
    const T& f = *static_cast<const T*>(p);
    if constexpr (HasFields<T>) {
      f.GetFields().Write(out);
    } else if constexpr (std::is_same_v<T, std::string>) {
      Json::AppendText(out, f);
    } else if constexpr (requires {
                           typename T::element_type;
                           f.use_count();
                         }) {
      f ? FieldOps<std::remove_const_t<typename T::element_type>>::Write(f.get(), out) : void(out += "null");
    } else if constexpr (requires {
                           typename T::mapped_type;
                           f.Keys();
                         }) {
      out += '{';
      for (auto& [key, e] : f) {
        if (out.back() != '{') out += ',';
        Json::AppendText(out, Value(key).ToText());
        out += ':';
        FieldOps<typename T::mapped_type>::Write(&e, out);
      }
      out += '}';
    } else if constexpr (IsList<T>) {
      out += '[';
      bool first = true;
      for (const typename T::value_type& e : f) {
        if (!std::exchange(first, false)) out += ',';
        FieldOps<typename T::value_type>::Write(&e, out);
      }
      out += ']';
    } else if constexpr (requires { Value(f); } && !requires { f.raw(); })
      Json::Append(out, Value(f));
    else
      out += "null";
  }
  static Fields Record([[maybe_unused]] void* p) {
    if constexpr (HasFields<T>)
      return static_cast<T*>(p)->GetFields();
    else
      return {nullptr, nullptr};
  }
  static void* Append([[maybe_unused]] void* p, [[maybe_unused]] const FieldType*& itemType) {
    if constexpr (IsList<T> && requires(T& list) { &list.emplace_back(); }) {
      itemType = &FIELD_TYPE<typename T::value_type>;
      return &static_cast<T*>(p)->emplace_back();
    } else {
      return nullptr;
    }
  }
  // Lists of parts: std::vector<Ptr<X>>, PtrList<X>, std::array<Ptr<X>, 5>.
  static constexpr bool PARTS = requires(typename T::value_type& e) { e.raw(); };
  static consteval std::string_view Component() {
    if constexpr (requires(T& f) { f.raw(); }) {
      std::string_view name = __PRETTY_FUNCTION__;
      name.remove_suffix(name.size() - name.rfind('>'));
      return name.substr(name.find_last_of(":< ") + 1);
    } else if constexpr (PARTS)
      return FieldOps<typename T::value_type>::Component();
    return {};
  }
  static consteval int Count() {
    if constexpr (PARTS) {
      if constexpr (requires { std::tuple_size<T>::value; })
        return int(std::tuple_size<T>::value);
      else
        return 0;
    }
    return 1;
  }
  static void Add([[maybe_unused]] void* p, [[maybe_unused]] SceneObject& on) {
    if constexpr (requires(T& f) { f.raw(); })
      AddPart<std::remove_pointer_t<decltype(std::declval<T&>().raw())>>(p, on);
    else if constexpr (PARTS) {
      T& f = *static_cast<T*>(p);
      typename T::value_type one;
      FieldOps<typename T::value_type>::Add(&one, on);
      if constexpr (requires { f.Add(one); })
        f.Add(one);
      else if constexpr (requires { f.push_back(one); })
        f.push_back(one);
      else
        for (auto& e : f)
          if (!e) {
            e = one;
            break;
          }
    }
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
    } else if constexpr (requires { f[0].raw(); }) {
      if constexpr (requires { t.resize(1); }) t.resize(f.size());
      for (size_t i = 0; i < f.size(); ++i) FieldOps<typename T::value_type>::Copy(&t[i], &f[i]);
    } else if constexpr (requires {
                           t.resize(1);
                           requires HasFields<typename T::value_type>;
                         }) {  // records that may hold handles
      t.resize(f.size());
      for (size_t i = 0; i < f.size(); ++i) t[i].GetFields().Copy(f[i].GetFields());
    } else if constexpr (HasFields<T>)
      t.GetFields().Copy(f.GetFields());
    else
      t = f;
  }
};
template <class T>
void Fill(T& record, const Value& map) {
  record.GetFields().Read(map);
}
// Reads records that are made elsewhere: `start` hears how many come, `next` gives the fields of the next
// one.
void ReadEach(const Value& list, const std::function<void(size_t)>& start,
              const std::function<Fields()>& next);
// A list of records, or a map whose values they are, straight from the bytes if it is still packed. Whatever
// is no map is an error, and so is a value that does not fit its field.
template <class T>
std::vector<T> ReadRecords(const Value& list) {
  std::vector<T> records;
  ReadEach(
      list, [&](size_t count) { records.reserve(count); },
      [&] { return records.emplace_back().GetFields(); });
  return records;
}
template <class T>
std::string ToJson(const T& record) {
  std::string s;
  record.GetFields().Write(s);
  return s;
}

}  // namespace Engine

// FIELDS(a, b): all fields of a type. FIELDS_OF(Base, a, b): those of its base, then its own.
#define FIELDS(...)                                                            \
  Engine::Fields GetFields() const {                                           \
    static const Engine::FieldTable LISTED(this, #__VA_ARGS__, {__VA_ARGS__}); \
    return {&LISTED, (void*)this};                                             \
  }
#define FIELDS_OF(Base, ...)                                                                      \
  Engine::Fields GetFields() const {                                                              \
    static const Engine::FieldTable LISTED(Base::GetFields(), this, #__VA_ARGS__, {__VA_ARGS__}); \
    return {&LISTED, (void*)this};                                                                \
  }
// The same for classes whose fields are of types that their header only declares: HAS_FIELDS in the class,
// FIELDS_IN(Class, Base, a, b) in its source.
#define HAS_FIELDS Engine::Fields GetFields() const override;
#define FIELDS_IN(Class, Base, ...)                                                               \
  Engine::Fields Class::GetFields() const {                                                       \
    static const Engine::FieldTable LISTED(Base::GetFields(), this, #__VA_ARGS__, {__VA_ARGS__}); \
    return {&LISTED, (void*)this};                                                                \
  }
