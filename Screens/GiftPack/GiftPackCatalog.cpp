#include "Screens/GiftPack/GiftPackCatalog.h"

#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/ReadReply.h"

using namespace Engine;
using enum GiftPackConst::MenuEnum;

// By tab.
static constexpr const char* DATA_KEYS[] = {"time_sale_data",       "beginner_data",       "pick_up_data",
                                            "gacha_data",           "event_data",          "normal_data",
                                            "memory_data",          "stage_progress_data", "",
                                            "monthly_license_data", "reward_data",         "special_data"};

GiftPackCatalog::Packs GiftPackCatalog::PacksOf(const APIResult& list) {
  Packs packs;
  for (auto& pack : list.Rows()) packs.emplace_back(pack);
  return SortedBy(std::move(packs), Descending{&MstGiftPack::priority});
}

void GiftPackCatalog::Update(const APIResult& reply) {
  ReadReply(reply, {"GiftPackData", _data});
  UpdateMasters(reply["MasterData"]);
}

void GiftPackCatalog::UpdateMasters(const APIResult& master) {
  ReadReply(master, {{"MstUserSubscription", MstUserSubscriptionList},
                     {"MstGiftPackTab", MstGiftPackTabList},
                     {"MstGuildFundBonus",
                      [this](const APIResult& steps) {
                        FundBonusMemberCounts.clear();
                        for (auto& step : steps.Rows())
                          FundBonusMemberCounts.push_back(step["purchase_member_count"].Or(0));
                      }},
                     {"MstGiftPackDailyPaymentBonus", Roulette},
                     {"MstGiftPackDailyPaymentBonusLot", RouletteLots}});
}

APIResult GiftPackCatalog::DataOf(Menu menu) const {
  return _data[size_t(menu) < std::size(DATA_KEYS) ? DATA_KEYS[size_t(menu)] : ""];
}

// A daily pack whose cycle has been renewed moves from the normal tab to that of the events.
GiftPackCatalog::Packs GiftPackCatalog::PacksOf(Menu menu) const {
  if (menu == INDEX_GACHA) {
    Packs packs;
    for (auto& [key, group] : DataOf(menu).Entries())
      std::ranges::move(PacksOf(group["items"]), std::back_inserter(packs));
    return packs;
  }
  if (menu != INDEX_EVENT && menu != INDEX_NORMAL) return PacksOf(DataOf(menu));

  Packs packs = PacksOf(DataOf(menu)["items"]);
  if (menu == INDEX_NORMAL)
    std::erase_if(packs, std::mem_fn(&MstGiftPack::IsOpenCycleDayChanged));
  else
    for (auto& pack : PacksOf(DataOf(INDEX_NORMAL)["items"]))
      if (pack.category == int(GiftPackConst::Category::NORMAL_DAILY) && pack.IsOpenCycleDayChanged())
        packs.push_back(pack);
  return packs;
}

bool GiftPackCatalog::IsShown(Menu menu) const {
  if (menu == INDEX_NORMAL || (menu == INDEX_LIECENSE && !ContinuousLicenses().IsEmpty())) return true;
  if (menu == INDEX_GACHA) return !DataOf(menu).IsEmpty();
  return !PacksOf(menu).empty();
}

GiftPackCatalog::Menu GiftPackCatalog::ShownOrFallback(Menu menu) const {
  for (Menu candidate : {menu, INDEX_BEGINNER, INDEX_EVENT})
    if (IsShown(candidate)) return candidate;
  return INDEX_NORMAL;
}

bool GiftPackCatalog::HasBadge(const MstGiftPack& rewardPass) const {
  auto& detail = rewardPass.GetRewardDetailData();
  return detail.is_receivable == 1 ||
         (!detail.selectData.empty() && !std::ranges::count(_chosenPassIds, rewardPass.gift_pack_id));
}

bool GiftPackCatalog::HasBadge(Menu menu) const {
  return std::ranges::any_of(PacksOf(menu), [&](const MstGiftPack& pack) {
    switch (menu) {
      case INDEX_NORMAL:
        return pack.isFree() && pack.can_purchase;
      case INDEX_LESSON:
      case INDEX_LIECENSE:
        return pack.GetValue("can_receive_reward", false);
      case INDEX_REWARD:
        return HasBadge(pack);
      case INDEX_SPECIAL:
        return pack.can_purchase;
      default:
        return false;
    }
  });
}
