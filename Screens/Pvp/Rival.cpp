#include "Screens/Pvp/Rival.h"

#include "Scripts/Common/Network/RowsOf.h"

using namespace Engine;

Rival Rival::WithParty(const Value& entry) {
  Rival rival;
  Fill(rival, entry);
  rival.AddParty(entry["EnemyInfoList"]);
  return rival;
}
void Rival::AddParty(const Value& units) {
  auto& party = unit_param_list.emplace_back();
  for (auto& unit : RowsOf(units)) party.emplace_back().Apply(unit);
}
void Rival::SetParties(const Value& lists, int count) {
  unit_param_list.clear();
  for (int i = 0; i < count; ++i) AddParty(lists[Format("EnemyInfoList{0}", i)]);
}
