#include "Scripts/Common/MasterData/MstLabyrinth.h"

#include "Scripts/Common/MasterData/Table.h"

std::vector<MstLabyrinthBattle> MstLabyrinthBattle::GetList(const Engine::Value& rows) {
  Table<MstLabyrinthBattle> table(rows);
  std::vector<MstLabyrinthBattle> battles(table.begin(), table.end());
  auto readRewards = [battle = battles.begin()](const Engine::Value& row) mutable {
    battle++->GiftDataList = GiftData::SetGiftDataListFromAPIResultList(row["rewardDataList"]);
  };
  for (auto& row : rows.AsList()) readRewards(row);
  for (auto& [key, row] : rows.AsMap()) readRewards(row);
  return battles;
}
