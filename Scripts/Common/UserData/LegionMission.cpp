/*
 * Turns lottery data into usable values: the comma-separated result into numbers, and one or two
 * prizes into a row of the odds window.
 */
#include "Scripts/Common/UserData/LegionMission.h"

#include "Engine/Data/Text.h"
#include "Scripts/Common/MasterData/MstLegionMission.h"

std::vector<int64_t> LegionMission::LotResult() const {
  std::vector<int64_t> numbers;
  for (auto& piece : Engine::Split(lot_result_csv, ",", false)) numbers.push_back(Engine::ToLong(piece));
  return numbers;
}
LegionMissionProbParts::LegionMissionProbParts(const MstLegionMissionRewardLot* first,
                                               const MstLegionMissionRewardLot* second, float sumRatio,
                                               bool isBgColor)
    : viewType(VIEW_TYPE_ITEM),
      sumRatio(sumRatio),
      gift_type_1(int(GiftData::GiftType::ITEM)),
      gift_type_2(int(GiftData::GiftType::ITEM)),
      bg_index(isBgColor) {
  // Either prize may be null, as when an odd number leaves the last row half filled; its id,
  // amount and chance then stay 0.
  if (first) {
    gift_id_1 = first->gift_item_id;
    item_id_1 = first->item_id;
    amount_1 = first->quantity;
    price_1 = first->price;
    // A weight of 5 in a sum of 20 gives 0.25, so sumRatio must not be 0 when a prize is passed.
    probability_1 = float(first->ratio) / sumRatio;
  }
  if (second) {
    gift_id_2 = second->gift_item_id;
    item_id_2 = second->item_id;
    amount_2 = second->quantity;
    price_2 = second->price;
    probability_2 = float(second->ratio) / sumRatio;
  }
}
