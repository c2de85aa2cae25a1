#include "Scripts/Common/MasterData/MstLabyrinth.h"

#include "Scripts/Common/Network/RowsOf.h"

std::vector<MstLabyrinthBattle> MstLabyrinthBattle::GetList(const Engine::Value& rows) {
  std::vector<MstLabyrinthBattle> battles;
  for (auto& row : RowsOf(rows)) {
    Engine::Fill(battles.emplace_back(), row);
    battles.back().GiftDataList = GiftData::SetGiftDataListFromAPIResultList(row["rewardDataList"]);
  }
  return battles;
}
