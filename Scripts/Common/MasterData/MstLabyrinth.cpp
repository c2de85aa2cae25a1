#include "Scripts/Common/MasterData/MstLabyrinth.h"

#include "Scripts/Common/Network/APIResult.h"

std::vector<MstLabyrinthBattle> MstLabyrinthBattle::GetList(const APIResult& rows) {
  std::vector<MstLabyrinthBattle> battles;
  for (auto& row : rows.Rows()) {
    row.Into(battles.emplace_back());
    battles.back().GiftDataList = row["rewardDataList"].Rows<GiftData>();
  }
  return battles;
}
