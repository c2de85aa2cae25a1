// How a reply enters a store. One rule holds for every field:
//
//   a key that is absent leaves the field as it is; nil or an empty list clears it;
//   what cannot be read costs that value only, and is reported.
//
//   ReadReply(reply, {{"UserTower", UserTowerList},
//                     {"MstTowerArea", MstTowerArea},
//                     {"UserSlots", [this](const APIResult& slots) { SetSlots(slots); }}});
//
// A field is whatever `APIResult::As` can read.
#pragma once
#include <functional>

#include "Scripts/Common/Network/APIResult.h"

class ReplyField {
 public:
  template <class T>
  ReplyField(const char* key, T& field)
    requires(!std::is_invocable_v<T&, const APIResult&>)
      : _key(key), _read([&field](const APIResult& value) {
          field = value.IsNothing() ? APIResult().As<T>() : value.Or(std::move(field));
        }) {}
  template <class F>
  ReplyField(const char* key, F read)
    requires(std::is_invocable_v<F&, const APIResult&>)
      : _key(key), _read(std::move(read)) {}
  bool Read(const APIResult& reply) const;  // whether the reply has brought it

 private:
  const char* _key;
  std::function<void(const APIResult&)> _read;
};

void ReadReply(const APIResult& reply, std::initializer_list<ReplyField> fields);
inline bool ReadReply(const APIResult& reply, const ReplyField& field) { return field.Read(reply); }

// For a record that counts only as a whole: when a value cannot be read, that is raised and the old one
// stays.
template <class T>
void ReplaceRecord(std::shared_ptr<T>& record, const APIResult& value) {
  auto fresh = std::make_shared<T>();
  if (!value.IsNil()) Engine::Fill(*fresh, value);
  record = std::move(fresh);
}
