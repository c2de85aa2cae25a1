// What the shop sells, by tab, as the last reply has listed it.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Const/GiftPackConst.h"

class GiftPackCatalog {
 public:
  using Menu = GiftPackConst::MenuEnum;
  using Packs = std::vector<MstGiftPack>;

  static Packs PacksOf(const APIResult& list);  // the most important first

  void Update(const APIResult& reply);  // what a reply does not carry stays
  APIResult DataOf(Menu menu) const;
  APIResult ContinuousLicenses() const { return _data["continuous_license_data"]; }
  Packs PacksOf(Menu menu) const;

  bool IsShown(Menu menu) const;
  Menu ShownOrFallback(Menu menu) const;
  bool HasBadge(Menu menu) const;
  // A reward pass asks for attention until a reward has been chosen in it during this visit.
  bool HasBadge(const MstGiftPack& rewardPass) const;
  void MarkChosen(int rewardPassId) { _chosenPassIds.push_back(rewardPassId); }

  Table<MstUserSubscription> MstUserSubscriptionList;
  Table<MstGiftPackTab> MstGiftPackTabList;
  std::vector<int> FundBonusMemberCounts;  // of the steps of the group's project bonus
  MstGiftPackDailyPaymentBonus Roulette;
  Table<MstGiftPackDailyPaymentBonusLot> RouletteLots;

 private:
  void UpdateMasters(const APIResult& master);

  APIResult _data;
  std::vector<int> _chosenPassIds;
};
