// A row of the ranking of coin.
#pragma once
#include "Screens/Pvp/Shared/PvpPlayerRow.h"
#include "Screens/PvpSurvival/PvpSurvivalRecords.h"

class CurrencyView;
class PvpRankPlate;

// PvpPlayerRow shows the player; the fields here add only the rank and the coin.
class PvpSurvivalRankingItem : public PvpPlayerRow {
 public:
  HAS_FIELDS
  void Init(const PvpSurvivalTopRankingData& entry);

 private:
  Engine::Ptr<PvpRankPlate> _rankPlate;
  Engine::Ptr<CurrencyView> _coinView;
};
