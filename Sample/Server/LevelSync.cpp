// The level sync: five idols give a common level to those in the slots, until the player raises it directly.
#include "Sample/Server/Idols.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Values.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Const/UserConst.h"

using namespace Engine;
using namespace Sample;
using namespace AppConstData::LevelSync;
using AppConstData::Item::ItemId;
using LevelSyncConst::BASE_UNIT_COUNT;
using Row = Content::Map;
using Rows = Content::List;

namespace {
constexpr int FIRST_SLOTS = 3, MOST_SLOTS = 20, LEVELS_FOR_A_STAR = 5;
constexpr double COOL_TIME = 86400;

int LevelOf(const Value& idol) { return std::max(idol["level"].Or(1), 1); }
Rows& Slots(Call& call) {
  auto& slots = call.Player("UserUnitLevelSync").EditList();
  while (slots.size() < FIRST_SLOTS)
    slots.push_back(Row{{"slot_id", int(slots.size()) + 1}, {"is_release", 1}, {"user_unit_id", 0}});
  return slots;
}
Row* SlotOf(Call& call) { return call.Find("UserUnitLevelSync", "slot_id", call.Number("slot_id")); }
bool IsRaisedDirectly(Call& call) { return call.Player("LevelSyncStatus")["unlock_reinforce"].Or(0) > 0; }
double CoolTimeLeft(Call& call, const Value& slotId) {
  auto* left = call.Find("UserUnitLevelSyncCooltime", "slot_id", slotId);
  return left ? COOL_TIME - (call.now - left->Get("last_remove_time").To<DateTime>()).TotalSeconds() : 0;
}
double CoolTimeLeft(Call& call) { return CoolTimeLeft(call, call.Number("slot_id")); }
void EndCoolTime(Call& call) {
  std::erase_if(call.Player("UserUnitLevelSyncCooltime").EditList(),
                [&](const Value& row) { return row["slot_id"] == call.Number("slot_id"); });
  call.Send("UserUnitLevelSyncCooltime");
}

Row NextSlotPrice(Call& call) {
  const int count = int(Slots(call).size()) - FIRST_SLOTS + 1;
  return {{"unlock_count", count}, {"drop_amount", 100 * count}, {"gem_amount", 200 * count}};
}
Row StepPrice(int level, int step) {
  return {{"level", level},
          {"step", step},
          {"coin_amount", 100 * level},
          {"exp_amount", 60 * level},
          {"essence_amount", step == STEP_MAX ? 10 * level : level / 2}};
}
void SendBlock(Call& call) {
  Rows prices;
  const Value status = call.Player("LevelSyncStatus");
  const int level = status["level"].Or(0);  // above its limit once a star idol's rank was reset
  for (int at = level; IsRaisedDirectly(call) && at <= std::max(level, status["level_limit"].Or(0)); ++at)
    for (int step = STEP_MIN; step <= STEP_MAX; ++step) prices.push_back(StepPrice(at, step));
  call.reply["Result"] =
      Row{{"LevelSync", Row{{"MaxSlotCountDefault", MOST_SLOTS},
                            {"baseUserUnitIdList", Value(call.Player("BaseUserUnitIdList"))},
                            {"ReinforceMaterialData", std::move(prices)},
                            {"SlotUnlockMaterialData", NextSlotPrice(call)}}}};
}

// The highest idols outside the slots give the level: that of the lowest of them.
int FindBaseIdols(Call& call) {
  Rows idols = call.Player("UserUnit").AsList();
  std::erase_if(idols, [&](const Value& idol) {
    return call.Find("UserUnitLevelSync", "user_unit_id", idol["user_unit_id"]);
  });
  SortBy(idols, Descending{LevelOf});
  idols.resize(std::min<size_t>(idols.size(), BASE_UNIT_COUNT));
  Rows ids;
  for (auto& idol : idols) ids.push_back(idol["user_unit_id"]);
  call.Player("BaseUserUnitIdList") = std::move(ids);
  return idols.empty() ? 0 : LevelOf(idols.back());
}
int LevelLimit(Call& call) {
  auto isStar = [](const Value& idol) { return idol["rank"].Or(0) >= int(AppConstData::Unit::Rank::MYTH); };
  const int stars = int(std::ranges::count_if(call.Player("UserUnit").AsList(), isStar));
  return std::min(DEFAULT_LEVEL_LIMIT + LEVELS_FOR_A_STAR * stars, LEVEL_LIMIT_MAX);
}
}  // namespace

void Sample::ShareCommonLevel(Call& call) {
  Slots(call);
  int level = FindBaseIdols(call);
  if (!IsRaisedDirectly(call) &&
      (level >= LEVEL_BEGINNING_CHANGE || call.player.Get("common_level_open").Or(false)))
    call.Player("LevelSyncStatus") =
        Row{{"unlock_reinforce", 1}, {"level", LEVEL_BEGINNING_CHANGE}, {"step", STEP_MIN}};
  const int limit = LevelLimit(call);
  call.Player("LevelSyncStatus").EditMap()["level_limit"] = limit;
  if (IsRaisedDirectly(call)) level = call.Player("LevelSyncStatus")["level"].Or(0);
  call.Player("ReferenceLevel") = level;
  for (auto& slot : Rows(Slots(call)))
    if (auto* idol = call.Find("UserUnit", "user_unit_id", slot["user_unit_id"]))
      (*idol)["ref_level"] = std::max(level, LevelOf(*idol));
  call.Send({"BaseUserUnitIdList", "ReferenceLevel", "LevelSyncStatus", "UserUnitLevelSync"});
}

bool Sample::HasRoomInLevelSync(Call& call) {
  const auto isFree = [&](const Value& slot) {
    return slot["user_unit_id"].Or(0) == 0 && CoolTimeLeft(call, slot["slot_id"]) <= 0;
  };
  const auto canEnter = [&](const Value& idol) {  // guests never can, and those who give the level only later
    const Value id = idol["user_unit_id"];
    return !IsGuest(idol["unit_id"].Or(0)) && !call.Find("UserUnitLevelSync", "user_unit_id", id) &&
           (IsRaisedDirectly(call) || !std::ranges::count(call.Player("BaseUserUnitIdList").AsList(), id));
  };
  return std::ranges::any_of(Slots(call), isFree) &&
         std::ranges::any_of(call.Player("UserUnit").AsList(), canEnter);
}

OPERATION(LevelSync, index) {
  SendIdols(call);
  call.Send("UserUnitLevelSyncCooltime");
  SendBlock(call);
}
OPERATION(LevelSync, tutorialLevelSync) { LevelSync_index(call); }
OPERATION(LevelSync, tutorialLevelSyncEnd) { SendIdols(call); }
OPERATION(LevelSync, getSlotUnlockMaterial) { SendBlock(call); }

OPERATION(LevelSync, acquireSlot) {
  if (Slots(call).size() >= MOST_SLOTS + (IsRaisedDirectly(call) ? BASE_UNIT_COUNT : 0u))
    return call.Refuse("これ以上アンロックできません");
  const bool withGems = call.parameters.Get("life_shortage").Or(false);
  const int64_t price = NextSlotPrice(call).Get(withGems ? "gem_amount" : "drop_amount").Or(0);
  if (!PayAll(call, {{int(withGems ? ItemId::FREE_GEM : ItemId::SYMPATHY_DROP), price}}))
    return call.Refuse("アイテムが足りません");
  auto& slots = Slots(call);
  slots.push_back(Row{{"slot_id", int(slots.size()) + 1}, {"is_release", 1}, {"user_unit_id", 0}});
  call.Send("UserUnitLevelSync");
}
OPERATION(LevelSync, setUnitToSlot) {
  const int64_t id = call.Number("user_unit_id");
  if (!SlotOf(call) || SlotOf(call)->Get("user_unit_id").Or(int64_t(0)) != 0 || CoolTimeLeft(call) > 0 ||
      !call.Find("UserUnit", "user_unit_id", id) || call.Find("UserUnitLevelSync", "user_unit_id", id))
    return call.Refuse("この枠には掲載できません");
  (*SlotOf(call))["user_unit_id"] = id;
  SendIdols(call);
}
OPERATION(LevelSync, setUnitToSlotTutorial) { LevelSync_setUnitToSlot(call); }
OPERATION(LevelSync, unsetUnitFromSlot) {
  const Value id = SlotOf(call) ? SlotOf(call)->Get("user_unit_id") : Value();
  auto* idol = call.Find("UserUnit", "user_unit_id", id);
  if (!idol) return call.Refuse("この枠は空いています");
  (*idol)["ref_level"] = 0;
  (*SlotOf(call))["user_unit_id"] = 0;
  if (call.parameters.Get("is_takeoff").Or(false)) {
    for (auto& accessory : call.Player("UserUnitEquipment").EditList())
      if (accessory["equip_user_unit_id"] == id) accessory.EditMap()["equip_user_unit_id"] = 0;
    call.Send("UserUnitEquipment");
  }
  EndCoolTime(call);
  call.Player("UserUnitLevelSyncCooltime")
      .EditList()
      .push_back(Row{{"slot_id", call.Number("slot_id")}, {"last_remove_time", call.Time()}});
  call.Send("UserUnitLevelSyncCooltime");
  SendIdols(call);
}
OPERATION(LevelSync, finishCooltimeUsingGem) {
  const auto price = int64_t(std::ceil(std::max(CoolTimeLeft(call), 0.) * 100 / COOL_TIME));
  if (!PayAll(call, {{GEM, price}})) return call.Refuse("ジェムが足りません");
  EndCoolTime(call);
}
OPERATION(LevelSync, sortSlot) {
  using enum SortType;
  const auto type = SortType(call.Number("sort_type"));
  const bool isAscending =
      type == SORT_BY_RANK_ASCENDING || type == SORT_BY_POWER_ASCENDING || type == SORT_BY_GOT_TIME_ASCENDING;
  Rows slots = Slots(call);
  SortBy(slots, [&](const Value& slot) {
    auto* idol = call.Find("UserUnit", "user_unit_id", slot["user_unit_id"]);
    // All share one level, so their ranks decide their power, too.
    const int64_t key =
        idol ? idol->Get(type >= SORT_BY_GOT_TIME_ASCENDING ? "user_unit_id" : "rank").Or(int64_t(0)) : 0;
    return isAscending ? key : -key;
  });
  call.Player("UserUnitLevelSync") = std::move(slots);
  call.Send("UserUnitLevelSync");
}

OPERATION(LevelSync, reinforce) {
  auto positionOf = [](const Value& at) {
    return at["level"].Or(0) * STEP_MAX + at["step"].Or(0) - STEP_MIN;
  };
  const int from = positionOf(call.Player("LevelSyncStatus")), to = positionOf(call.parameters);
  if (!IsRaisedDirectly(call) || to <= from || to > LevelLimit(call) * STEP_MAX)
    return call.Refuse("このレベルにはできません");
  Costs costs;
  for (int at = from; at < to; ++at) {
    const Row price = StepPrice(at / STEP_MAX, at % STEP_MAX + STEP_MIN);
    costs[GOLD] += price.Get("coin_amount").Or(0);
    costs[ItemId::UNIT_EXPERIENCE] += price.Get("exp_amount").Or(0);
    costs[ItemId::UNIT_ESSENCE] += price.Get("essence_amount").Or(0);
  }
  if (!PayAll(call, costs)) return call.Refuse("素材が足りません");
  auto& status = call.Player("LevelSyncStatus").EditMap();
  status["level"] = to / STEP_MAX;
  status["step"] = to % STEP_MAX + STEP_MIN;
  SendIdols(call);
  SendBlock(call);
}
