#include "Scripts/Common/MasterData/MstLabyrinth.h"

#include "Scripts/Common/MasterData/Table.h"

std::vector<MstLabyrinthBattle> MstLabyrinthBattle::GetList(const Engine::Value& rows) {
  Table<MstLabyrinthBattle> table(rows);
  std::vector<MstLabyrinthBattle> battles(table.begin(), table.end());
  for (size_t i = 0; i < battles.size(); ++i)
    battles[i].GiftDataList = GiftData::SetGiftDataListFromAPIResultList(rows.AsList()[i]["rewardDataList"]);
  return battles;
}
