// One record of a reply. Where the reply has none, the record keeps its defaults.
#pragma once
#include "Engine/Engine.h"

// Anything but a map in its place is an error.
template <class Record>
Record ReadRecord(const Engine::Value& map) {
  Record record;
  if (!map.IsNil()) Engine::Fill(record, map);
  return record;
}

// For replies that put something else, such as an empty list, in place of a record that they do not have.
template <class Record>
Record ReadRecordIfMap(const Engine::Value& map) {
  return map.kind() == Engine::Value::MAP ? ReadRecord<Record>(map) : Record{};
}
