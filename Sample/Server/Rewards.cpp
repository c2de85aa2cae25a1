#include "Sample/Server/Rewards.h"

#include "Sample/Server/Archive.h"
#include "Sample/Server/Chronicle.h"
#include "Sample/Server/Idols.h"
#include "Sample/Server/Profile.h"
#include "Sample/Server/Values.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/GiftData.h"

using namespace Engine;
using Row = Value::Map;

namespace Sample {
int CrystalOf(int unitId, int rank) { return 8'900'000 + 10'000 * rank + unitId; }
int PieceOf(int memoryId) { return 8'300'000 + memoryId; }
bool IsSparePiece(Call& call, int itemId) {
  const int memoryId = itemId - PieceOf(0);
  return Content::Find("MstMemory", "memory_id", memoryId) &&
         (call.Find("UserMemory", "memory_id", memoryId) || call.Amount(itemId) > 0);
}
int FragmentOf(int unitId) { return 10'000'000 + unitId; }
bool IsGuest(int unitId) {
  auto* unit = Content::Find("MstUnit", "unit_id", unitId);
  return unit && unit->Get("camp_id") == int(AppConstData::Unit::Camp::PASCUE);
}
int LastRankOf(int unitId) {
  using enum AppConstData::Unit::Rank;
  auto* unit = Content::Find("MstUnit", "unit_id", unitId);
  const int grade = unit ? unit->Get("grade").Or(1) : 1;
  return int(grade >= 3 ? MYTH_TIER_5 : grade == 2 ? EPIC_PLUS : COMMON);
}
int FirstRankOf(int unitId) {
  auto* unit = Content::Find("MstUnit", "unit_id", unitId);
  return unit ? int(AppConstData::Unit::BaseRank_Grade.GetOrDefault(unit->Get("grade").Or(1))) : 1;
}

// The level whose steps, from the first on, take no more than `total`.
static int LevelAt(const char* table, const char* step, int64_t total) {
  int level = 0;
  for (auto& row : Content::Table(table)) {
    level = row["level"].Or(0);
    if ((total -= row[step].Or(int64_t(0))) < 0) break;
  }
  return level;
}
void GainExp(Call& call, int64_t exp) {
  auto& status = call.Player("UserStatus").EditMap();
  int64_t total = status["exp"].Or(int64_t(0)) + exp;
  const int level = LevelAt("MstUserLevel", "exp", total), gained = level - status["level"].Or(1);
  status["exp"] = total;
  status["level"] = level;
  call.player["new_levels"] = call.player["new_levels"].Or(0) + gained;
  call.Send("UserStatus");
}
void RewardLevels(Call& call) {
  constexpr int GEMS_A_LEVEL = 50;
  const int level = call.Player("UserStatus")["level"].Or(1),
            gained = std::exchange(call.player["new_levels"], 0).Or(0);
  if (gained < 1) return;
  const Value gems = ItemGift(AppConstData::Item::ItemId::FREE_GEM, GEMS_A_LEVEL * gained);
  Receive(call, gems);
  call.reply["LevelUpRewardList"] = Value::List{gems};
  call.reply["PrevLevel"] = level - gained;
  call.reply["CurrentLevel"] = level;
}

static constexpr int STAR_PIECES_INSTEAD = 300;

Value AsReceived(Call& call, Value gift) {
  using enum GiftData::GiftType;
  const int id = gift["gift_id"].Or(0);
  const bool isSpare = gift["gift_type"] == int(ITEM) ? IsSparePiece(call, id)
                                                      : gift["gift_type"] == int(UNIT) && IsGuest(id) &&
                                                            call.Find("UserUnitStatus", "unit_id", id);
  const int64_t pieces = STAR_PIECES_INSTEAD * gift["amount"].Or(int64_t(1));
  if (isSpare)
    for (auto& [field, value] : ItemGift(ESSENCE, pieces).AsMap()) gift.EditMap()[field] = value;
  return gift;
}
void ReplaceUseless(Call& call) {
  constexpr int CHARM_SHARD = 2062001, SHARDS_A_PART = 4, HIGHEST_CRYSTAL = 8;
  auto replace = [&](int item, int64_t amount, int by, int each) {
    if (amount > 0 && call.Pay(item, amount)) call.Give(by, amount * each);
  };
  const int part = AppConstData::Item::ItemId::ARTIFACT_REINFORCE_GENERIC_MATERIAL;
  replace(part, call.Amount(part), CHARM_SHARD, SHARDS_A_PART);
  for (auto& unit : Content::Table("MstUnit"))
    for (int id = unit["unit_id"].Or(0), rank = 1; IsGuest(id) && rank <= HIGHEST_CRYSTAL; ++rank)
      replace(CrystalOf(id, rank), call.Amount(CrystalOf(id, rank)), ESSENCE, STAR_PIECES_INSTEAD);
  for (auto& memory : Content::Table("MstMemory")) {
    const int piece = PieceOf(memory["memory_id"].Or(0)),
              needed = !call.Find("UserMemory", "memory_id", memory["memory_id"]);
    replace(piece, call.Amount(piece) - needed, ESSENCE, STAR_PIECES_INSTEAD);
  }
  // The jewels of a guest who has come in another way.
  auto& guest = Content::Record("EventGuestOffer");
  const int jewel = guest.At("use_item_id").Or(0), price = guest.At("use_item_amount").Or(1);
  if (const int64_t times = call.Amount(jewel) / price;
      times > 0 && call.Find("UserUnitStatus", "unit_id", guest.At("gift_id")) &&
      call.Pay(jewel, times * price))
    Receive(call, AsReceived(call, guest), times);
}

static void ReceiveIdol(Call& call, int unitId, int rank, int level) {
  int first = FirstRankOf(unitId);
  if (call.Find("UserUnitStatus", "unit_id", unitId)) {
    // The levels that come with a gift are hers, too.
    if (auto* own = call.Find("UserUnit", "unit_id", unitId); own && own->Get("level").Or(1) < level)
      (*own)["level"] = level;
    return IsGuest(unitId) ? call.Give(ESSENCE, STAR_PIECES_INSTEAD)
                           : call.Give(CrystalOf(unitId, std::min(first, 8)), 1);
  }
  rank = std::max(rank, first);
  call.Player("UserUnit")
      .EditList()
      .push_back(Row{{"user_unit_id", call.NewId()},
                     {"unit_id", unitId},
                     {"rank", rank},
                     {"level", std::max(level, 1)},
                     {"create_time", call.Time()}});
  call.Player("UserUnitStatus").EditList().push_back(Row{{"unit_id", unitId}, {"max_rank", rank}});
  auto* unit = Content::Find("MstUnit", "unit_id", unitId);
  if (Value character = unit ? unit->Get("character_id") : Value();
      !call.Find("UserCharacter", "character_id", character))
    call.Player("UserCharacter").EditList().push_back(Row{{"character_id", character}, {"trust_level", 1}});
}

static void ReceiveAccessories(Call& call, const Value& gift, int64_t amount) {
  auto* equipment = Content::Find("MstEquipment", "equipment_id", gift["gift_id"]);
  for (int64_t i = 0; i < amount; ++i)
    call.Player("UserUnitEquipment")
        .EditList()
        .push_back(Row{{"user_equipment_id", call.NewId()},
                       {"equipment_id", gift["gift_id"].Or(0)},
                       {"position_index", equipment ? equipment->Get("position_index") : Value(0)},
                       {"camp", gift["detail_id_1"].Or(0)},
                       {"level", gift["detail_id_2"].Or(0)}});
  call.Send("UserUnitEquipment");
}

void Receive(Call& call, const Value& gift, int64_t times) {
  using enum GiftData::GiftType;
  int id = gift["gift_id"].Or(0), detail1 = gift["detail_id_1"].Or(0), detail2 = gift["detail_id_2"].Or(0);
  int64_t amount = gift["amount"].Or(int64_t(1)) * times;
  auto add = [&](const char* table, const char* key) {  // one row for each kind
    if (auto* row = call.Find(table, key, id))
      (*row)["amount"] = row->Get("amount").Or(int64_t(0)) + amount;
    else
      call.Player(table).EditList().push_back(Row{{key, id}, {"amount", amount}});
    call.Send(table);
  };
  switch (GiftData::GiftType(gift["gift_type"].Or(0))) {
    case UNIT:
      for (int64_t i = 0; i < amount; ++i) ReceiveIdol(call, id, detail1, detail2);
      UpdateTrustPoints(call);
      return call.Send({"UserUnit", "UserUnitStatus", "UserCharacter"});
    case EQUIP:
      if (!DismantleAtOnce(call, id, amount)) ReceiveAccessories(call, gift, amount);
      return;
    case ITEM:
      if (id == AppConstData::Item::ItemId::PARTY_EXP) return GainExp(call, amount);
      if (IsSparePiece(call, id)) return Receive(call, AsReceived(call, gift), times);
      return call.Give(id, amount);
    case USER_EXP:
      return GainExp(call, amount);
    case ARTIFACT:
      return add("UserArtifact", "artifact_id");
    case FAVORITE_ICON_FRAME:
      return ReceiveFrame(call, id);
    case BADGE:
      return ReceiveBadge(call, id);
    case INTERIOR:
      return add("UserHotelInterior", "interior_id");
    case MUSIC:
      return add("UserMusic", "music_id");
    case SCENARIO:
      if (const Value story = Chronicle::ClosedEpisode(call); !story.IsNil())
        call.Note(Archive::UNLOCKED_FOR_GOOD, story);
      return;
    case VIP_POINT: {
      auto& status = call.Player("UserStatus").EditMap();
      int64_t points = status["vip_point"].Or(int64_t(0)) + amount;
      status["vip_point"] = points;
      status["vip_level"] = LevelAt("MstVipLevel", "point", points);
      return call.Send("UserStatus");
    }
    default:
      std::fprintf(stderr, "sample server: gifts of type %d cannot be received\n", gift["gift_type"].Or(0));
  }
}
Value ItemGift(int itemId, int64_t amount) {
  return Row{{"gift_type", int(GiftData::GiftType::ITEM)}, {"gift_id", itemId}, {"amount", amount}};
}
void Grant(Call& call, const Value::List& gifts) {
  constexpr int CAMP_RANDOM = 99;
  for (Value gift : gifts) {
    const bool isAccessory = gift["gift_type"] == int(GiftData::GiftType::EQUIP);
    if (isAccessory && gift["detail_id_1"] == CAMP_RANDOM)
      gift.EditMap()["detail_id_1"] = 1 + call.Random(DRAWN_CAMPS);
    Value received = AsReceived(call, gift);
    if (isAccessory)
      ReceiveAccessories(call, gift, gift["amount"].Or(int64_t(1)));
    else
      Receive(call, gift);
    call.reply["AddGift"].EditList().push_back(std::move(received));
  }
}
void ReceiveAll(Call& call, std::string_view table, std::string_view field, const Value& set) {
  for (auto& gift : Content::Table(table))
    if (gift[field] == set) Receive(call, gift);
}
}  // namespace Sample
