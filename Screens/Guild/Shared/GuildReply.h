// A reply about a group brings only what has changed: what it leaves out stays as it is.
#pragma once
#include "Engine/Engine.h"

namespace GuildReply {
template <class Record>
void ReadList(const Engine::Value& map, const char* key, std::vector<Record>& records) {
  if (auto* list = map.Find(key)) records = Engine::ReadRecords<Record>(*list);
}
// The server sends a map without entries for a record that it does not have.
template <class Record>
void ReadRecord(const Engine::Value& map, const char* key, Record& record) {
  if (!map[key].AsMap().empty()) Engine::Fill(record = {}, map[key]);
}
template <class Record>
void ReadFirst(const Engine::Value& map, const char* key, Record& record) {
  if (auto records = Engine::ReadRecords<Record>(map[key]); !records.empty()) record = std::move(records[0]);
}
template <class T>
void ReadValue(const Engine::Value& map, const char* key, T& value) {
  value = map[key].Or(value);
}
// The first whose field has this value; none without one.
template <class Record, class Key>
const Record* FindRecord(const std::vector<Record>& records, Key Record::*field,
                         std::type_identity_t<Key> key) {
  auto record = std::ranges::find(records, key, field);
  return record == records.end() ? nullptr : &*record;
}
void ReadBossUnits(const Engine::Value& reply);  // the master data's units, with those of new bosses
}  // namespace GuildReply
