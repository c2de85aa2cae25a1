// The idol slots of the tour, and the idols who are stationed on its venues.
#include "Sample/Server/TourIdols.h"

#include "Sample/Server/Seasoned.h"
#include "Sample/Server/Team.h"
#include "Sample/Server/TourMap.h"

using namespace Engine;
using namespace ConstLegion;

namespace Sample::Tour {
namespace {
constexpr int RESIDENT_RATE = 12000, PLAIN_RATE = 10000, SLOTS_LEFT_EMPTY = 2, FIRST_MEMBERS = 5;

bool CanJoin(const Value& idol) {
  using namespace AppConstData::Unit;
  auto* unit = Content::Find("MstUnit", "unit_id", idol["unit_id"]);
  return unit && unit->Get("grade") == int(Grade::Grade3) &&
         Fighter::RankOf(idol.AsMap()) >= int(Rank::ELITE_PLUS);
}
// It rises with the common level.
int UnitLevel(Call& call) {
  return IsFirstLive(call) ? FIRST_LIVE_LEVEL : MIN_UNIT_LEVEL + call.Player("ReferenceLevel").Or(0) / 10;
}
void Recover(Call& call, Row& slot) {
  const DateTime since = slot["last_recovery_time"].Or(call.now);
  const int hours = int((call.now - since).TotalHours());
  AddStamina(slot, hours * DEFAULT_STAMINA_RECOVER_SPEED);
  slot["last_recovery_time"] = ToText(since.AddHours(hours));
}
// What the venue has gathered until now stays as it is.
void SetYieldRate(const Call& call, Row& venue, int rate) {
  const DateTime end = std::min(call.now, venue.Get("energy_end_time").Or(DateTime()));
  const double hours = (end - venue.Get("get_energy_time").Or(DateTime())).TotalHours();
  if (hours > 0)
    venue["get_energy_time"] =
        ToText(end.AddHours(-hours * venue.Get("energy_amount_up_rate").Or(PLAIN_RATE) / rate));
  venue["energy_amount_up_rate"] = rate;
}
std::vector<Value> IdleIdols(Call& call) {
  std::vector<Value> ids;
  for (auto& idol : Value::List(call.Player("UserUnit").AsList()))
    if (CanJoin(idol) && !SlotOf(call, idol["user_unit_id"])) ids.push_back(idol["user_unit_id"]);
  return ids;
}

// A seasoned player gets enough idols of rank to fill the slots; a veteran has filled most of them, and a
// newcomer's first members are chosen for the guided tutorial.
void Welcome(Call& call) {
  for (auto& promoted : Content::Table("TourSeasonedIdol"))
    for (auto [table, field] : {std::pair("UserUnit", "rank"), {"UserUnitStatus", "max_rank"}})
      if (auto* idol = call.Find(table, "unit_id", promoted["unit_id"]); idol && IsSeasoned(call.player))
        idol->Set(field, std::max(idol->Get(field).Or(0), promoted["rank"].Or(0)));
  const auto idols = IdleIdols(call);
  auto& slots = Slots(call);
  const size_t filled = IsVeteran(call)    ? std::min(idols.size(), slots.size() - SLOTS_LEFT_EMPTY)
                        : IsNewcomer(call) ? std::min<size_t>(idols.size(), FIRST_MEMBERS)
                                           : 0;
  for (size_t i = 0; i < filled; ++i) slots[i].EditMap()["user_unit_id"] = idols[i];
}
void SendRoster(Call& call) {
  if (Standing(call)["order_id"].Or(-1) < 0) return;
  call.Send({"UserUnit", "UserUnitStatus"});
  SendSlots(call);
}
void SendRules(Call& call) {
  call.reply["StaminaRecoverySpeed"] = DEFAULT_STAMINA_RECOVER_SPEED;
  for (auto& row : Content::Table("TourResidentRank"))
    call.reply["PlacementUnitRankByObjectLevel"].EditMap()[row["object_level"].ToText()] = row["rank"];
}
REGISTER Part(START, Welcome);
REGISTER Part(STATUS, SendRoster);
REGISTER Part(INDEX, SendRules);
}  // namespace

Value::List& Slots(Call& call) {
  const size_t opened = ClassOf(call).At("slot_num").Or(0);
  auto& slots = call.Player("tour_slots").EditList();
  while (slots.size() < opened)
    slots.push_back(Row{{"slot_id", slots.size() + 1}, {"user_unit_id", 0}, {"stamina", DEFAULT_STAMINA}});
  for (auto& slot : slots) Recover(call, slot.EditMap());
  return slots;
}
Row* SlotOf(Call& call, const Value& userUnitId) {
  for (auto& slot : Slots(call))
    if (slot["user_unit_id"] == userUnitId) return &slot.EditMap();
  return nullptr;
}
void AddStamina(Row& slot, int amount) {
  slot["stamina"] = std::clamp(slot.Get("stamina").Or(0) + amount, MIN_STAMINA, DEFAULT_STAMINA);
}
Value::List Roster(Call& call) {
  Value::List idols = call.Player("UserUnit").AsList();
  std::erase_if(idols, [&](auto& idol) { return !SlotOf(call, idol["user_unit_id"]); });
  for (auto& idol : idols) {
    idol.EditMap()["level"] = UnitLevel(call);
    idol.EditMap().Remove("ref_level");
  }
  return idols;
}
void SendSlots(Call& call) {
  const bool hasRoom = SlotOf(call, EMPTY_USER_UNIT_ID);
  call.reply["IsSlotBadgeActive"] = hasRoom && !IdleIdols(call).empty();
  call.reply["UserLegionUnitSlot"] = Slots(call);
}

OPERATION(Legion, getSlot) {
  if (Admit(call)) SendSlots(call);
}
OPERATION(Legion, updateSlotUnit) {
  if (!Admit(call)) return;
  const int64_t index = call.Number("slot_id") - 1;
  const Value idol = call.Number("user_unit_id");
  const bool isLeaving = idol == EMPTY_USER_UNIT_ID;
  if (index < 0 || index >= std::ssize(Slots(call)) ||
      (!isLeaving && !std::ranges::count(IdleIdols(call), idol)))
    return call.Refuse("このアイドルはツアーに参加できません");
  Row& slot = Slots(call)[index].EditMap();
  slot["user_unit_id"] = idol;
  if (isLeaving) slot["stamina"] = MIN_STAMINA;
  SendSlots(call);
}
OPERATION(Legion, setPlacementUnit) {
  if (!AdmitToMap(call)) return;
  const int x = int(call.Number("x")), y = int(call.Number("y"));
  const Value idol = call.Number("user_unit_id");
  auto isNamed = [&](const Row* venue) { return venue->At("x") == x && venue->At("y") == y; };
  if (!std::ranges::any_of(OwnVenues(call), isNamed) || !ObjectAt(x, y)->Get("can_place_unit").Or(0) ||
      !call.Find("UserUnit", "user_unit_id", idol))
    return call.Refuse("この会場には常駐できません");
  for (Row* venue : OwnVenues(call)) {
    if (!isNamed(venue) && venue->Get("user_unit_id") != idol) continue;
    venue->Set("user_unit_id", isNamed(venue) ? idol : Value(0));
    SetYieldRate(call, *venue, isNamed(venue) ? RESIDENT_RATE : PLAIN_RATE);
  }
  SendVenues(call);
}
}  // namespace Sample::Tour
