#include "Screens/Pvp/Rival.h"

#include "Scripts/Common/Network/APIResult.h"

using namespace Engine;

Rival Rival::WithParty(const APIResult& entry) {
  Rival rival;
  entry.Into(rival);
  rival.AddParty(entry["EnemyInfoList"]);
  return rival;
}
void Rival::AddParty(const APIResult& units) {
  auto& party = unit_param_list.emplace_back();
  for (auto& unit : units.Rows()) party.emplace_back().Apply(unit);
}
void Rival::SetParties(const APIResult& lists, int count) {
  unit_param_list.clear();
  for (int i = 0; i < count; ++i) AddParty(lists[Format("EnemyInfoList{0}", i)]);
}
