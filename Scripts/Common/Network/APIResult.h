// A server's reply, or anything inside it. Reading it never fails: what is missing gives the fallback, and so
// does what cannot be read, which is then reported.
//
//   reply["UserData"]["count"].Or(0)             a number, text, date, truth value or enumeration
//   reply["Season"].As<PvpSeason>()              a record, or a map; `Into` fills one that is there
//   reply["Ranking"].Rows<PvpRanker>()           a list of records or numbers, which may come as a map
//   for (auto& row : reply["Ranking"].Rows())    the same, row by row
//
// A record is made of the fields that can be read. `ReadReply` updates what a store keeps. A plain `Value`
// reads silently: it is for stored files and texts.
#pragma once
#include "Engine/Core/Fields.h"

class APIResult {
 public:
  using Value = Engine::Value;
  static const APIResult Empty;
  APIResult() = default;
  APIResult(Value value, std::string_view name = {}) : _value(std::move(value)), _name(name) {}
  APIResult(Value::Map map) : _value(std::move(map)) {}

  static APIResult OfJson(const std::string& text);  // for records that hold such texts

  const Value& Map() const { return _value; }
  operator const Value&() const& { return _value; }
  operator Value() && { return std::move(_value); }

  APIResult operator[](std::string_view key) const { return {_value[key], key}; }
  template <class T>
  T Or(T fallback) const;
  std::string Or(const char* fallback) const { return Or(std::string(fallback)); }
  template <class T>
  T As() const {
    return Or(T{});
  }
  template <class T>
  void Into(T& record) const;  // fields that are missing stay as they are
  template <class T = APIResult>
  std::vector<T> Rows() const;
  std::vector<std::pair<std::string, APIResult>> Entries() const;  // of a map, in the order of the reply

  bool IsNil() const { return _value.IsNil(); }
  bool IsList() const { return IsNil() || _value.kind() == Value::LIST || _value.kind() == Value::MAP; }
  bool IsMap() const;      // an empty one may come as an empty list
  bool IsNothing() const;  // nil, or a list or map without entries
  bool IsEmpty() const { return _value.AsMap().empty() && _value.AsList().empty(); }
  bool ContainsKey(std::string_view key) const { return _value.Find(key); }
  int Count() const { return int(_value.AsMap().size()); }
  std::vector<std::string> Keys() const { return _value.AsMap().Keys(); }
  std::vector<Value> Values() const { return _value.AsMap().Values(); }

  // The interface's full names for the same. The game uses the words above.
  template <class T>
  T GetValue(std::string_view key, T defaultValue = {}) const {
    return (*this)[key].Or(std::move(defaultValue));
  }
  template <class T>
  T GetEnumValue(std::string_view key, T defaultValue = {}) const {
    return (*this)[key].Or(defaultValue);
  }
  APIResult GetNestResult(std::string_view key) const {
    return _value[key].AsMap().empty() ? Empty : (*this)[key];
  }
  std::vector<APIResult> GetNestResultList(std::string_view key) const { return (*this)[key].Rows(); }
  template <class T>
  std::vector<T> GetArrayValue(std::string_view key) const {
    return (*this)[key].Rows<T>();
  }
  template <class T, class F>  // rows that are no maps leave room at the end
  std::vector<T> GetArrayClass(std::string_view key, F callback) const {
    const auto rows = (*this)[key].Rows();
    std::vector<T> all(rows.size());
    auto next = all.begin();
    for (auto& row : rows)
      if (row.IsMap()) *next++ = callback(row);
    return all;
  }

 private:
  void Warn() const;                        // of a value of the wrong kind
  void Fail(const std::string& why) const;  // of a record or list that is not whole
  // `fresh` has what a field gets when its value cannot be read.
  void ReadFields(const Engine::Fields& record, const Engine::Fields& fresh) const;
  std::vector<APIResult> Views() const;

  Value _value;
  std::string _name;  // the key it stood under
};

template <class T>
concept ReadsItself = !std::is_same_v<T, APIResult> && std::is_constructible_v<T, const APIResult&>;
template <class T>
concept IsTable = requires(std::vector<typename T::value_type> rows) { T::Of(rows); };
template <class T>
concept IsRecord = Engine::HasFields<T> || ReadsItself<T> || requires { typename T::element_type; };

template <class T>
T APIResult::Or(T fallback) const {
  if constexpr (requires { typename T::element_type; }) {
    using Record = typename T::element_type;
    return std::make_shared<Record>(Or(fallback ? *fallback : Record()));
  } else if constexpr (std::is_same_v<T, APIResult>) {
    return *this;
  } else if (IsNil()) {
    return fallback;
  } else if constexpr (requires { requires std::is_same_v<T, std::optional<typename T::value_type>>; }) {
    return fallback ? Or(std::move(*fallback)) : As<typename T::value_type>();
  } else if constexpr (IsTable<T>) {
    if (!IsList()) return Warn(), fallback;
    try {
      return T(_value);
    } catch (const std::exception&) {  // told row by row
      return T::Of(Rows<typename T::value_type>());
    }
  } else if constexpr (ReadsItself<T>) {
    try {
      return T(*this);
    } catch (const std::exception& error) {
      Fail(error.what());
      return fallback;
    }
  } else if constexpr (requires { requires std::is_same_v<T, std::vector<typename T::value_type>>; }) {
    return IsList() ? Rows<typename T::value_type>() : (Warn(), fallback);
  } else if constexpr (requires { typename T::mapped_type; }) {
    if (!IsMap()) return Warn(), fallback;
    T map;
    typename T::key_type known{};
    for (auto& [key, value] : Entries())
      if (Value(key).Convert(known) == Engine::Conversion::OK)
        map.Set(known, value.template As<typename T::mapped_type>());
      else
        Fail("the key " + key + " has an unexpected form");
    return map;
  } else if constexpr (Engine::HasFields<T>) {
    if (IsMap()) fallback = T{};
    Into(fallback);
    return fallback;
  } else {
    T out{};
    if (_value.Convert(out) == Engine::Conversion::OK) return out;
    Warn();
    return fallback;
  }
}
template <class T>
void APIResult::Into(T& record) const {
  const T fresh{};
  ReadFields(record.GetFields(), fresh.GetFields());
}
template <class T>
std::vector<T> APIResult::Rows() const {
  if (!IsList()) Warn();
  if constexpr (std::is_same_v<T, APIResult>) {
    return Views();
  } else {
    if constexpr (Engine::HasFields<T> && !ReadsItself<T>) try {
        return Engine::ReadRecords<T>(_value);  // straight from the bytes
      } catch (const Engine::ConvertError&) {   // told below, row by row
      }
    std::vector<T> rows;
    for (auto& row : Views())
      if (!IsRecord<T> || row.IsMap())
        rows.push_back(row.template As<T>());
      else
        Fail("a record is no map");
    return rows;
  }
}
