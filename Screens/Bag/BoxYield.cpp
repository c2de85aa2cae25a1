/*
 * Works out what a box with a fixed reward yields, how many may be used at once and which server
 * operation opens it. The yield and the limit for gold and experience rest on the same hourly
 * income, read from master data at the player's current position, so both change as the player
 * advances. Essence follows its own rate, and a box without a positive rate can neither yield it
 * nor be opened for it.
 */
#include "Screens/Bag/BoxYield.h"

#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstArea.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/UserData/UserAreaStage.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserItemManager.h"

using namespace Engine;
using AppConstData::Item::ItemId;

namespace BoxYield {

static constexpr int ALL_IDLE_REWARDS = 0;  // in place of a gift's id

// The stage before the current one counts, except that stage 1 falls back on itself. Rates are per
// minute, hence the 60, and the cast comes first so that the product is formed in 64 bits. A
// missing stage row gives 0, which callers must not divide by.
static int64_t IdleIncome(ItemId gift, int hours) {
  auto& position = *UserData::Inst().USER_AREA_STAGE;
  auto* stage = MasterData::Inst().MASTER_AREA_STAGE_LIST.Find(
      &MstAreaStage::area_id, position.area_id, &MstAreaStage::stage_id, std::max(1, position.stage_id - 1));
  if (!stage) return 0;
  return int64_t(gift == ItemId::GOLD ? stage->auto_gold : stage->auto_unit_exp) * hours * 60;
}

static bool HasEssenceIncome() { return MasterData::Inst().MASTER_AUTO_BATTLE_REWARD->reward_seconds > 0; }

std::optional<int64_t> Of(const MstItem& box, int64_t count) {
  const ItemId gift = ItemId(box.gift_id);
  if (gift == ItemId::FREE_GEM) return count * box.result_value;
  if (gift == ItemId::GOLD || gift == ItemId::UNIT_EXPERIENCE)
    return count * IdleIncome(gift, box.result_wait_hour);
  if (gift != ItemId::UNIT_ESSENCE) return {};
  // Keeps the division below away from a zero interval.
  if (!HasEssenceIncome()) return 0;
  auto& income = *MasterData::Inst().MASTER_AUTO_BATTLE_REWARD;
  // The fraction is dropped only after multiplying by the count. At one essence per 7200 seconds,
  // a one-hour box gives 0 alone, but two together give 1.
  return int64_t(3600.f / float(income.reward_seconds) * float(income.amount) * float(box.result_wait_hour) *
                 float(count));
}

// A box for all idle rewards passes through both rounds, so the scarcer room decides. An income of
// 0 makes the result 0 rather than unlimited; gifts outside this loop leave the owned count as it
// is.
int64_t GetMaxUseCount(const MstItem& box, int64_t owned) {
  for (ItemId gift : {ItemId::GOLD, ItemId::UNIT_EXPERIENCE}) {
    if (box.gift_id != int(gift) && box.gift_id != ALL_IDLE_REWARDS) continue;
    const int64_t each = IdleIncome(gift, box.result_wait_hour);
    owned = std::min(owned, each > 0 ? UserItemManager::GetMaximumAcquirableAmount(int(gift)) / each : 0);
  }
  return owned;
}

const char* OperationOf(const MstItem& box) {
  const ItemId gift = ItemId(box.gift_id);
  if (gift == ItemId::FREE_GEM) return "GetItemGemBox";
  // The box for all rewards also depends on the essence rate: without one it has no operation,
  // even if gold could be earned.
  const bool hasEssence = gift == ItemId::UNIT_ESSENCE || box.gift_id == ALL_IDLE_REWARDS;
  const bool isIdle =
      hasEssence ? HasEssenceIncome() : gift == ItemId::GOLD || gift == ItemId::UNIT_EXPERIENCE;
  return isIdle ? "GetItemAutoBattleReward" : nullptr;
}

}  // namespace BoxYield
