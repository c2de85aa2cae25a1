// Says which key of a reply's "UserData" map fills which collection, and whose display changes with it.
// Stands beside the record:
//
//   USER_TABLE("UserMemory", USER_MEMORY_LIST, UNIT_BADGE)
#pragma once
#include "Engine/Core/Register.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/UserData/UserData.h"

class UserTable {
 public:
  using Update = void (*)(UserData& user, const APIResult& value);
  UserTable(const char* key, Update update, UserDataChange change = UserDataChange::NONE)
      : update(update), change(change), _key(key), _next(first) {
    first = this;
  }
  static const UserTable* Find(std::string_view key);  // none for a key that fills nothing
  const Update update;
  const UserDataChange change;

  template <auto member>
  static void List(UserData& user, const APIResult& value) {
    user.*member = std::decay_t<decltype(user.*member)>(value.Map());
  }
  template <auto member>
  static void One(UserData& user, const APIResult& value) {
    ReplaceRecord(user.*member, value);
  }

 private:
  static inline constinit UserTable* first = nullptr;
  const char* _key;
  UserTable* _next;
};
#define USER_TABLE(key, member, ...) \
  REGISTER UserTable(key, UserTable::List<&UserData::member> __VA_OPT__(, UserDataChange::__VA_ARGS__));
#define USER_RECORD(key, member, ...) \
  REGISTER UserTable(key, UserTable::One<&UserData::member> __VA_OPT__(, UserDataChange::__VA_ARGS__));
