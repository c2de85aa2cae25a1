// The rewards that master records list, whichever table they are of.
#pragma once
#include "Scripts/Common/GiftData.h"

template <class Row>
GiftData GiftOfRow(const Row& row) {
  return {GiftData::GiftType(row.gift_type), row.gift_id, row.amount, row.detail_id_1, row.detail_id_2};
}
template <class Rows>
std::vector<GiftData> GiftsOfRows(Rows&& rows) {
  std::vector<GiftData> gifts;
  for (auto& row : rows) gifts.push_back(GiftOfRow(row));
  return gifts;
}
