// Says which key of a reply's "MasterData" map fills which table. Stands beside the record:
//
//   MASTER_TABLE("MstSkill", MASTER_SKILL_LIST)
#pragma once
#include "Engine/Core/Register.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/Network/APIResult.h"

class MasterTable {
 public:
  // `masterData` is the whole map, `value` what stands under the key.
  using Update = void (*)(MasterData& master, const APIResult& masterData, const APIResult& value);
  MasterTable(const char* key, Update update) : _key(key), _update(update), _next(first) { first = this; }
  static Update Find(std::string_view key);  // none for a key that fills nothing

  template <auto member>
  static void List(MasterData& master, const APIResult&, const APIResult& value) {
    using T = std::decay_t<decltype(master.*member)>;
    master.Replace(master.*member, T(value.Map()));
  }
  // Rows that are looked up by their key: a key that comes twice is an error.
  template <auto member>
  static void Keyed(MasterData& master, const APIResult&, const APIResult& value) {
    using T = std::decay_t<decltype(master.*member)>;
    T rows(value.Map());
    constexpr auto KEY = T::value_type::KEY;
    for (auto& row : rows)
      if (rows.Find(row.*KEY) != &row) FailTwice(row.*KEY);
    master.Replace(master.*member, std::move(rows));
  }
  [[noreturn]] static void FailTwice(int64_t key);

 private:
  static inline constinit MasterTable* first = nullptr;
  const char* _key;
  Update _update;
  MasterTable* _next;
};
#define MASTER_TABLE(key, member) REGISTER MasterTable(key, MasterTable::List<&MasterData::member>);
#define KEYED_MASTER_TABLE(key, member) REGISTER MasterTable(key, MasterTable::Keyed<&MasterData::member>);
