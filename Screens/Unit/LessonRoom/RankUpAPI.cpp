#include "Screens/Unit/LessonRoom/RankUpAPI.h"

#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/Server.h"

using namespace Engine;

Task<> RankUpAPI::BulkRankUp(BulkRankUpPicker::List idols) {
  Value::List list;
  for (auto& idol : idols)
    list.push_back(Value::Map{{"baseUserUnitId", idol.TargetId},
                              {"materialItemListString", Join(",", idol.MaterialIds)}});
  return Server::Change("UnitReinforce", "bulkRankUp",
                        {{"rankUpUnitList", Json::Write(Value::Map{{"rankUpUnitList", std::move(list)}})}});
}
Task<std::vector<int>> RankUpAPI::RankUpItems(BulkRankUpPicker::List crystals) {
  std::vector<int64_t> targets;
  std::vector<std::string> materials;
  for (auto& crystal : crystals) {
    targets.push_back(crystal.TargetId);
    materials.push_back(Join(",", crystal.MaterialIds));
  }
  const APIResult reply = co_await Server::Change(
      "RankUpMaterial", "rankUp",
      {{"target_item_id", Join("#", targets)}, {"material_ids", Join("#", materials)}});
  co_return reply["AquireItemIds"].Rows<int>();
}
