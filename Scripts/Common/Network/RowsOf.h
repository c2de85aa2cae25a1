// The rows of a reply's list: the server sends some as maps, keyed by id or index.
#pragma once
#include "Engine/Data/Value.h"

inline Engine::Value::List RowsOf(const Engine::Value& list) {
  return list.kind() == Engine::Value::MAP ? list.AsMap().Values() : list.AsList();
}
