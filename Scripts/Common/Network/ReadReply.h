// How a reply enters a store. One rule holds for every field:
//
//   a key that is absent leaves the field as it is; nil or an empty list clears it;
//   a list may come as a map, and is then made of its values;
//   a value that cannot be read costs that field only: it stays as it is, and the error is reported.
//
//   ReadReply(reply, {{"UserTower", UserTowerList},
//                     {"MstTowerArea", MstTowerArea},
//                     {"UserSlots", [this](const Value& slots) { SetSlots(slots); }}});
//
// A field is a number, text, date or record, or a container of them.
#pragma once
#include <functional>
#include <memory>
#include <optional>

#include "Engine/Core/Fields.h"

bool IsNothing(const Engine::Value& value);  // nil, or a list or map without entries

// One value by the same rule, but an error is raised: for replies that no store keeps.
template <class T>
T FromReply(const Engine::Value& value) {
  using Engine::Value;
  if constexpr (requires { typename T::element_type; }) {
    return std::make_shared<typename T::element_type>(FromReply<typename T::element_type>(value));
  } else if (IsNothing(value)) {
    return T{};
  } else if constexpr (requires { requires std::is_same_v<T, std::optional<typename T::value_type>>; }) {
    return FromReply<typename T::value_type>(value);
  } else if constexpr (std::is_constructible_v<T, const Value&>) {
    return T(value);
  } else if constexpr (requires {
                         requires std::is_same_v<T, std::vector<typename T::value_type>>;
                         requires Engine::HasFields<typename T::value_type>;
                       }) {
    return Engine::ReadRecords<typename T::value_type>(value);
  } else {
    T fresh{};
    Engine::FieldOps<T>::Read(&fresh, value);
    return fresh;
  }
}

class ReplyField {
 public:
  template <class T>
  ReplyField(const char* key, T& field)
    requires(!std::is_invocable_v<T&, const Engine::Value&>)
      : _key(key), _read([&field](const Engine::Value& value) { field = FromReply<T>(value); }) {}
  template <class F>
  ReplyField(const char* key, F read)
    requires(std::is_invocable_v<F&, const Engine::Value&>)
      : _key(key), _read(std::move(read)) {}
  bool Read(const Engine::Value& reply) const;  // whether the reply has brought it

 private:
  const char* _key;
  std::function<void(const Engine::Value&)> _read;
};

void ReadReply(const Engine::Value& reply, std::initializer_list<ReplyField> fields);
inline bool ReadReply(const Engine::Value& reply, const ReplyField& field) { return field.Read(reply); }
