/*
 * Fills one row of the ranking: the base shows the player, the plate the rank, and the currency
 * view the coin gained.
 */
#include "Screens/PvpSurvival/Window/PvpSurvivalRankingItem.h"

#include "Scripts/Common/Icon/PvpRankPlate.h"
#include "Scripts/Common/UI/CurrencyView.h"
#include "Scripts/Common/UI/CurrencyViewExtensions.h"

using namespace Engine;

COMPONENT(PvpSurvivalRankingItem)
FIELDS_IN(PvpSurvivalRankingItem, PvpPlayerRow, _rankPlate, _coinView)

void PvpSurvivalRankingItem::Init(const PvpSurvivalTopRankingData& entry) {
  // The values go by position, so their order matters.
  ShowPlayer({entry.user_id, entry.favorite_unit_id, entry.favorite_frame_id, entry.name, entry.total_power});
  _rankPlate->Show(entry.rank, "位");
  CurrencyViewExtensions::SetupByItem(_coinView, ConstPvpSurvival::COIN, entry.survival_coin_gain);
}
