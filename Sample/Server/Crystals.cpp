// Crystals are raised, traded and taken apart; idols rise in numbers, or go back to where they began.
#include "Sample/Server/Idols.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Values.h"
#include "Scripts/Common/AppConstData.h"

using namespace Engine;
using namespace Sample;
using AppConstData::Item::ItemId;
using Row = Content::Map;
using Rows = Content::List;

namespace {
constexpr int HIGHEST_CRYSTAL_RANK = 8;
constexpr int LEVEL_RESET_GEMS = 20, RANK_RESET_GEMS = 500, DISMANTLE_GEMS = 100, FREE_RESET_LEVEL = 40;

std::vector<int64_t> NumbersIn(std::string_view text) {
  std::vector<int64_t> numbers;
  for (auto& number : Split(text, ",")) numbers.push_back(std::stoll(number));
  return numbers;
}
const Row& Crystal(const Value& itemId) {
  auto* item = Content::Find("MstItem", "item_id", itemId);
  if (!item || item->Get("type").Or(0) != int(AppConstData::Item::ItemType::RANK_UP_ITEM))
    throw std::runtime_error("想いの結晶ではありません");
  return *item;
}
Row& IdolOf(Call& call) {
  auto* idol = call.Find("UserUnit", "user_unit_id", call.Number("user_unit_id"));
  if (!idol) throw std::runtime_error("アイドルが見つかりません");
  return *idol;
}

// What undoing something costs, and what it gives back.
struct Undoing {
  int64_t gems = 0;
  Costs returned;
  Row Price() const { return {{"item_id", GEM}, {"amount", gems}}; }
  bool Settle(Call& call, Costs spent = {}) const {
    spent[GEM] += gems;
    if (GiftsOf(returned).empty() || !PayAll(call, spent)) return call.Refuse("アイテムが足りません"), false;
    for (auto& gift : GiftsOf(returned)) Receive(call, gift);
    return true;
  }
};
Undoing OfLevel(const Row& idol) {
  const int level = idol.Get("level").Or(1);
  Undoing undoing{level > FREE_RESET_LEVEL ? LEVEL_RESET_GEMS : 0};
  for (auto& step : Content::Table("MstUnitExp")) {
    if (step["level"].Or(0) >= level) break;
    undoing.returned[GOLD] += step["gold"].Or(0);
    undoing.returned[ItemId::UNIT_EXPERIENCE] += step["exp"].Or(0);
    undoing.returned[ItemId::UNIT_ESSENCE] += step["essence"].Or(0);
  }
  return undoing;
}
// All that she has taken. Who came with a higher rank goes back to that one.
struct RankUndoing : Undoing {
  int rank = 0;
};
RankUndoing OfRank(Call& call, const Row& idol) {
  RankUndoing undoing{{RANK_RESET_GEMS}, idol.Get("rank").Or(0)};
  for (auto& crystal : call.Player(SPENT_CRYSTALS).AsList())
    if (crystal["user_unit_id"] == idol.Get("user_unit_id")) {
      ++undoing.returned[crystal["item_id"].Or(0)];
      undoing.rank = std::min(undoing.rank, crystal["rank"].Or(0));
    }
  return undoing;
}
Undoing OfCrystal(const Row& crystal) {
  const int unitId = crystal.Get("gift_id").Or(0), first = FirstRankOf(unitId);
  return {DISMANTLE_GEMS, {{CrystalOf(unitId, first), crystal.Get("rank").Or(first) - first + 1}}};
}
void SendTerms(Call& call, const Undoing& undoing) {
  call.reply["UnitReset"] = GiftsOf(undoing.returned);
  call.reply["ConsumeItem"] = undoing.Price();
}
}  // namespace

Rows Sample::GiftsOf(const Costs& items) {
  constexpr int ITEM = 3;
  Rows gifts;
  for (auto& [item, amount] : items)
    if (amount > 0) gifts.push_back(Row{{"gift_type", ITEM}, {"gift_id", item}, {"amount", amount}});
  return gifts;
}

OPERATION(UnitReinforce, bulkRankUp) {
  const Value order = Json::Read(call.Text("rankUpUnitList"));
  for (auto& idol : order["rankUpUnitList"].AsList())
    RankUp(call, idol["baseUserUnitId"].Or(int64_t(0)), NumbersIn(idol["materialItemListString"].ToText()));
}
OPERATION(UnitReinforce, tutorialRankUpEnd) { SendIdols(call); }
OPERATION(RankUpMaterial, rankUp) {
  const auto targets = call.Numbers("target_item_id");
  const auto materials = Split(call.Text("material_ids"), "#");
  Costs costs;
  Rows raised;
  for (size_t i = 0; i < targets.size(); ++i) {
    auto& crystal = Crystal(targets[i]);
    const int rank = crystal.Get("rank").Or(0);
    const auto spent = NumbersIn(materials.at(i));
    if (rank >= HIGHEST_CRYSTAL_RANK || !FitRecipe(crystal.Get("gift_id"), rank, spent))
      return call.Refuse("この結晶ではランクアップできません");
    ++costs[int(targets[i])];
    for (auto item : spent) ++costs[int(item)];
    raised.push_back(CrystalOf(crystal.Get("gift_id").Or(0), rank + 1));
  }
  if (!PayAll(call, costs)) return call.Refuse("想いの結晶が足りません");
  for (auto& item : raised) call.Give(item.Or(0), 1);
  call.reply["AquireItemIds"] = std::move(raised);
}

OPERATION(UnitReset, getLevelResetReturnGifts) { SendTerms(call, OfLevel(IdolOf(call))); }
OPERATION(UnitReset, getRankResetReturnGifts) {
  const auto undoing = OfRank(call, IdolOf(call));
  if (undoing.returned.empty())
    return call.Refuse("結晶でランクアップしていないアイドルは\nランクリセットできません");
  SendTerms(call, undoing);
}
OPERATION(UnitReset, unitLevelReset) {
  if (!OfLevel(IdolOf(call)).Settle(call)) return;
  IdolOf(call)["level"] = 1;
  SendIdols(call);
}
OPERATION(UnitReset, unitRankReset) {
  const auto undoing = OfRank(call, IdolOf(call));
  if (!undoing.Settle(call)) return;
  IdolOf(call)["rank"] = undoing.rank;
  std::erase_if(call.Player(SPENT_CRYSTALS).EditList(),
                [&](auto& crystal) { return crystal["user_unit_id"] == call.Number("user_unit_id"); });
  SendIdols(call);
}

OPERATION(ResetRankUpItem, index) {
  auto& ids = call.reply["ObtainableUnitIdList"].EditList();
  for (auto& unit : Content::Table("MstUnit"))
    if (!unit["is_enemy"].Or(0)) ids.push_back(unit["unit_id"]);
}
OPERATION(ResetRankUpItem, exchangeItem) {
  using AppConstData::Unit::Camp;
  const int given = int(call.Number("cost_item_id")), taken = int(call.Number("get_item_id"));
  const int64_t count = call.Count("exchange_count");
  if (count < 1 || Crystal(given).Get("rank") != Crystal(taken).Get("rank"))
    return call.Refuse("この結晶とは交換できません");
  const auto camp =
      Camp(Content::Find("MstUnit", "unit_id", Crystal(taken).Get("gift_id"))->Get("camp_id").Or(0));
  const Undoing trade{0, {{taken, count}}};
  if (trade.Settle(call, {{given, count * (camp == Camp::OMBRIC || camp == Camp::KELDRA ? 3 : 2)}}))
    call.reply["AddGift"] = Row{{"addGift", GiftsOf(trade.returned)}};
}
OPERATION(ResetRankUpItem, getRankResetReturnGifts) {
  const Undoing undoing = OfCrystal(Crystal(call.Number("item_id")));
  call.reply["ResetRankUpItem"] = Row{{"ConsumeItem", undoing.Price()}, {"Gift", GiftsOf(undoing.returned)}};
}
OPERATION(ResetRankUpItem, resetRankUpItem) {
  const int item = int(call.Number("item_id"));
  const Undoing undoing = OfCrystal(Crystal(item));
  if (undoing.Settle(call, {{item, 1}})) call.reply["AddGift"] = Row{{"addGift", GiftsOf(undoing.returned)}};
}
