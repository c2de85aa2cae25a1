// What the replies about groups have in common beside the rule of `ReadReply`.
#pragma once
#include "Scripts/Common/Network/ReadReply.h"

namespace GuildReply {
// For a single party that the server sends as the first of a list.
template <class Record>
auto FirstInto(Record& record) {
  return [&record](const APIResult& list) {
    auto records = list.Rows<Record>();
    record = records.empty() ? Record() : std::move(records[0]);
  };
}
void ReadBossUnits(const APIResult& reply);  // the master data's units, with those of new bosses
}  // namespace GuildReply
