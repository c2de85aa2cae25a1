// The map of the territory tour: the rivals hold the roads up to the first gate that still stands; what the
// player changes is kept over that.
#include "Sample/Server/TourMap.h"

#include "Engine/Data/Find.h"
#include "Sample/Server/Hubs.h"
#include "Sample/Server/TourEnemies.h"
#include "Screens/Legion/LegionMapCompressor.h"
#include "Scripts/Common/GiftData.h"

using namespace Engine;
using ConstLegion::UserCellState;

namespace Sample::Tour {
namespace {
constexpr int FULL_RATE = 10000, VETERAN_VENUES = 9, VETERAN_HOURS_AWAY = 3;

Row& KeptVenues(Call& call) { return call.Player("tour_venues").EditMap(); }
UserCellState StateOf(const Row& venue) { return UserCellState(venue.Get("state").Or(0)); }
bool IsOwn(Call& call, const Row& venue) {
  return StateOf(venue) == UserCellState::OCCUPIED && venue.Get("user_id") == PlayerId(call);
}
const MstLegionMapStartPosition* StartAt(const LegionCell& cell) {
  auto& starts = Land::Get().starts;
  return FindIf(starts, [&](auto& each) { return each.x == cell.x && each.y == cell.y; });
}
bool IsTaken(const MstLegionMapStartPosition& start) {
  return Land::Get().claims.Contains(LegionCell::GetHashCode(start.x, start.y));
}
std::vector<const LegionCell*> VenuesAround(const LegionCell& venue) {
  std::vector<const LegionCell*> around;
  auto& cells = Land::Get().cells;
  for (int member : venue.GroupedCellList())
    for (int key : cells.At(member).GetNextCellList())
      if (auto* next = cells.Find(key); next && next->RootCell != &venue) around.push_back(next->RootCell);
  return around;
}
// The venues that touch the player's own, or those of the community that are joined to them; the nearest
// first.
std::vector<const LegionCell*> Frontier(Call& call) {
  std::vector<const LegionCell*> territory, frontier;
  for (auto* venue : OwnVenues(call))
    territory.push_back(CellAt(venue->Get("x").Or(0), venue->Get("y").Or(0)));
  std::unordered_set<const LegionCell*> seen(territory.begin(), territory.end());
  for (size_t i = 0; i < territory.size(); ++i)
    for (auto* next : VenuesAround(*territory[i]))
      if (seen.insert(next).second)
        (StateOf(VenueAt(call, next->x, next->y)) > UserCellState::BATTLE ? territory : frontier)
            .push_back(next);
  return frontier;
}
bool IsOpenVenue(Call& call, const LegionCell& cell) {
  auto* object = ObjectAt(cell.x, cell.y);
  return object && cell.e && !object->Get("obstacle").Or(0) && !StartAt(cell) &&
         Content::Find("MstLegionMapArea", "area_id", cell.a)->Get("class_id").Or(0) <=
             Standing(call)["class_id"].Or(0);
}

// A veteran holds the way to the rivals' road and the buildings along it, and has been away for some hours.
void GrowTerritory(Call& call, const LegionCell& home) {
  auto worth = [&home](const LegionCell* cell) {
    const int distance = std::abs(cell->x - home.x) + std::abs(cell->y - home.y);
    return (cell->o != cell->a ? 3 : 0) + (cell->y > home.y) - distance;
  };
  while (std::ssize(OwnVenues(call)) < VETERAN_VENUES) {
    auto frontier = Frontier(call);
    std::erase_if(frontier, [&](auto* cell) {
      return !IsOpenVenue(call, *cell) || BossAt(cell->x, cell->y) ||
             StateOf(VenueAt(call, cell->x, cell->y)) == UserCellState::BATTLE;
    });
    auto* best = std::ranges::max(frontier, {}, worth);
    Occupy(call, best->x, best->y);
  }
  for (auto* venue : OwnVenues(call))
    for (auto time : {"get_energy_time", "get_weapon_time"})
      venue->Set(time, call.Time(-3600. * VETERAN_HOURS_AWAY));
}

Value::List MapPieces() {
  constexpr size_t PIECE_CELLS = 2500;
  Value::List pieces;
  LegionMapDetail detail;
  for (size_t left = Land::Get().cells.size(); auto& [key, cell] : Land::Get().cells) {
    detail.mapList.push_back(cell);
    if (--left % PIECE_CELLS == 0)
      pieces.push_back(Row{{"map_id", Land::MAP_ID},
                           {"map_json", LegionMapCompressor::Compress(ToJson(std::exchange(detail, {})))}});
  }
  return pieces;
}
Value::List BossViews(Call& call) {
  Value::List views;
  for (auto& cell : Land::Get().bosses) {
    const Row &boss = *BossAt(cell.x, cell.y), &object = *ObjectAt(cell.x, cell.y);
    const Enemies enemies(call, cell.x, cell.y);
    views.push_back(Row{{"boss_id", boss.At("boss_id")},
                        {"object_type", cell.object_type},
                        {"x", cell.x},
                        {"y", cell.y},
                        {"rank", object.At("rank")},
                        {"level", object.At("level")},
                        {"full_score", boss.At("full_score")},
                        {"score", enemies.Damage()},
                        {"guard_enemy_count", object.At("battle_count").Or(1) - 1},
                        {"defeated_guard_enemy_count", enemies.Defeated(ConstLegion::BattleType::GUARD)}});
  }
  return views;
}

void SendLand(Call& call) {
  for (auto table :
       {"MstLegionObject", "MstLegionMapArea", "MstLegionCurse", "MstLegionBoss", "MstLegionBossStatusBase"})
    call.reply[table] = Content::Table(table);
  call.reply["LegionMapId"] = Land::MAP_ID;
  for (auto& start : Land::Get().starts)
    call.reply["MstLegionMapStartPositionList"].EditList().push_back(Json::Read(ToJson(start)));
  for (MstLegionBossCell cell : Land::Get().bosses) {
    cell.boss_id = BossAt(cell.x, cell.y)->At("boss_id").Or(0);
    cell.enemy_index = ObjectAt(cell.x, cell.y)->At("battle_count").Or(1);
    call.reply["MstLegionBossCell"].EditList().push_back(Json::Read(ToJson(cell)));
  }
  // Of the two levels of building in an area, the higher one glows more.
  for (auto& area : Content::Table("MstLegionMapArea"))
    for (int rank : {1, 2})
      call.reply["MstLegionAreaEnemyHighlightRank"].EditList().push_back(
          Row{{"area_id", area["area_id"]},
              {"object_level", 2 * std::max(area["area_id"].Or(0) - Land::START_AREAS, 0) + rank},
              {"enemy_highlight_rank", rank}});
}
REGISTER Part(INDEX, SendLand);

// The venue of the player that the request names; else the request fails.
Row* NamedOwnVenue(Call& call) {
  if (!AdmitToMap(call)) return nullptr;
  const int x = int(call.Number("now_x")), y = int(call.Number("now_y"));
  if (IsOwn(call, VenueAt(call, x, y))) return &EditVenue(call, x, y);
  call.Refuse("占有していない会場です");
  return nullptr;
}
DateTime TimeOf(const Value& text) { return text.Or(DateTime{}); }
}  // namespace

const LegionCell* CellAt(int x, int y) {
  const bool isInside = std::abs(x) <= Land::RADIUS && std::abs(y) <= Land::RADIUS;
  return isInside ? Land::Get().cells.Find(LegionCell::GetHashCode(x, y)) : nullptr;
}
const Row* ObjectAt(int x, int y) {
  auto* cell = CellAt(x, y);
  return cell ? Content::Find("MstLegionObject", "object_id", cell->o) : nullptr;
}
const Row* BossAt(int x, int y) {
  auto* cell = CellAt(x, y);
  return cell ? Content::Find("TourBoss", "object_id", cell->o) : nullptr;
}

int GatesPassed(Call& call, int startPoint) {
  return int(std::ranges::count_if(Land::Get().bosses, [&](auto& boss) {
    auto* venue = KeptVenues(call).Find(LegionCell::GetHashKey(boss.x, boss.y));
    return boss.start_area_id == startPoint + 1 && venue &&
           StateOf(venue->AsMap()) == UserCellState::BOSS_DEFEAT;
  }));
}

Row VenueAt(Call& call, int x, int y) {
  if (auto* kept = KeptVenues(call).Find(LegionCell::GetHashKey(x, y))) return kept->AsMap();
  Row venue{{"legion_id", COMMUNITY_ID}, {"x", x}, {"y", y}, {"state", 0}, {"user_id", 0},
            {"battle_progress", 1}};
  auto* claim = Land::Get().claims.Find(LegionCell::GetHashCode(x, y));
  if (claim && (claim->gates == 0 || claim->gates <= GatesPassed(call, claim->startPoint))) {
    venue["state"] = int(claim->isFoughtFor ? UserCellState::BATTLE : UserCellState::OCCUPIED);
    venue["user_id"] = Rival::All()[claim->rival % Rival::All().size()].userId;
    venue["is_camp"] = int(claim->isCamp);
  }
  return venue;
}
Row& EditVenue(Call& call, int x, int y) {
  KeptVenues(call).TryAdd(LegionCell::GetHashKey(x, y), VenueAt(call, x, y));
  return KeptVenues(call)[LegionCell::GetHashKey(x, y)].EditMap();
}
std::vector<Row*> OwnVenues(Call& call) {
  std::vector<Row*> own;
  for (auto& [key, venue] : KeptVenues(call))
    if (IsOwn(call, venue.AsMap())) own.push_back(&venue.EditMap());
  return own;
}
bool CanAttack(Call& call, int x, int y) {
  auto* cell = CellAt(x, y);
  return cell && IsOpenVenue(call, *cell) && std::ranges::count(Frontier(call), cell);
}
const LegionCell* FirstStage(Call& call) {
  for (auto* cell : Frontier(call))
    if (IsOpenVenue(call, *cell) &&
        ObjectAt(cell->x, cell->y)->Get("object_type") == int(ConstLegion::ObjectType::FLAT))
      return cell;
  return nullptr;
}
void Occupy(Call& call, int x, int y) {
  Row& venue = EditVenue(call, x, y);
  venue["state"] = int(UserCellState::OCCUPIED);
  venue["user_id"] = PlayerId(call);
  venue["get_energy_time"] = venue["get_weapon_time"] = call.Time();
  venue["begun_seconds"] = 0;
  venue["energy_base_amount_per_hour"] = ObjectAt(x, y)->At("energy");
  venue["energy_amount_up_rate"] = FULL_RATE;
  Part::Run(OCCUPIED, call);
}
void Settle(Call& call, int orderId) {
  auto& start = Land::Get().starts.at(orderId);
  Row& standing = Standing(call);
  standing["order_id"] = orderId;
  standing["x"] = start.x;
  standing["y"] = start.y;
  auto& count = Community(call)[Format("area_{0}_count", start.start_point + 1)];
  count = count.Or(0) + 1;
  Part::Run(START, call);
  Occupy(call, start.x, start.y);
  EditVenue(call, start.x, start.y)["is_camp"] = 1;
  if (IsVeteran(call)) GrowTerritory(call, *CellAt(start.x, start.y));
}
void SendVenues(Call& call) {
  call.reply["LegionBossMapViewDataList"] = BossViews(call);  // first, as the look calls for the encore
  const DateTime end = TimeOf(Season(call)["map_close"]).AddHours(-24);
  for (auto* venue : OwnVenues(call)) venue->Set("energy_end_time", Format("{0:yyyy-MM-dd HH:mm:ss}", end));
  Value::List venues;
  for (auto& [key, claim] : Land::Get().claims) {
    auto& cell = Land::Get().cells.At(key);
    if (Row venue = VenueAt(call, cell.x, cell.y); StateOf(venue) != UserCellState::NONE)
      venues.push_back(std::move(venue));
  }
  for (auto& [key, venue] : KeptVenues(call)) venues.push_back(venue);
  call.reply["UserMapStatus"] = std::move(venues);
  call.reply["LastMapGetUnixTime"] = int64_t(call.now.ToUnix());
}

OPERATION(Legion, selectStartArea) {
  if (!Admit(call)) return;
  if (!IsMapOpen(call) || Standing(call)["legion_id"].Or(0) < 1 || Standing(call)["order_id"].Or(0) >= 0)
    return call.Refuse("エリアを選択できません");
  auto& starts = Land::Get().starts;
  auto start = std::ranges::find_if(
      starts, [&](auto& each) { return each.start_point == call.Number("select") && !IsTaken(each); });
  if (start == starts.end()) return call.Refuse("このエリアはすでに多くのプレイヤーが参加しています。");
  Settle(call, start->order_id);
  SendStatus(call);
}
OPERATION(Legion, createMap) {
  if (!AdmitToMap(call)) return;
  NoteVisit(call, AppConstData::ContentRelease::ContentID::CONTENT_ID_LEGION);
  static const Value pieces = MapPieces();
  call.reply["MstLegionMap"] = pieces;
  SendVenues(call);
}
OPERATION(Legion, updateMap) {
  if (AdmitToMap(call)) SendVenues(call);
}
OPERATION(Legion, getLegionMapStatus) { Legion_updateMap(call); }
OPERATION(Legion, getUserMapStatus) {
  if (!AdmitToMap(call)) return;
  if (!ObjectAt(int(call.Number("x")), int(call.Number("y")))) return call.Refuse("会場が見つかりません");
  Part::Run(VENUE, call);
  SendVenues(call);
}
OPERATION(Legion, changeCampPosition) {
  Row* venue = NamedOwnVenue(call);
  if (!venue) return;
  if (ObjectAt(venue->At("x").Or(0), venue->At("y").Or(0))->Get("object_type") !=
      int(ConstLegion::ObjectType::FLAT))
    return call.Refuse("この会場にはツアーバスを停められません");
  for (auto* each : OwnVenues(call)) each->Set("is_camp", int(each == venue));
  Standing(call)["x"] = venue->At("x");
  Standing(call)["y"] = venue->At("y");
  SendStatus(call);
  SendVenues(call);
}
OPERATION(Legion, forcedDiscardCell) {
  Row* venue = NamedOwnVenue(call);
  if (!venue) return;
  if (venue->Get("is_camp").Or(0)) return call.Refuse("ツアーバスを停めているため撤収できません");
  venue->Set("state", int(UserCellState::DISCARD));
  venue->Set("user_id", 0);
  venue->Set("user_unit_id", 0);
  SendVenues(call);
}
OPERATION(Legion, acquireEnergy) {
  if (!AdmitToMap(call)) return;
  int64_t total = 0;
  for (auto* venue : OwnVenues(call)) {
    const TimeSpan time =
        std::min(call.now, TimeOf(venue->Get("energy_end_time"))) - TimeOf(venue->At("get_energy_time"));
    const int64_t seconds = std::max<int64_t>(time.ticks / TimeSpan::SECOND, 0);
    // Cut where the map cuts it: the base of each venue, and then the sum.
    total += seconds * venue->At("energy_base_amount_per_hour").Or(0) / 3600 *
             venue->At("energy_amount_up_rate").Or(0);
    venue->Set("get_energy_time", call.Time());
  }
  total /= FULL_RATE;
  AddEnergy(call, total);
  if (total > 0)
    call.reply["gift_list"] = Value::List{
        Row{{"gift_type", int(GiftData::GiftType::DREAM_TOUR_ENERGY)}, {"gift_id", 0}, {"amount", total}}};
  Part::Run(COLLECTED, call);
  SendStatus(call);
  SendVenues(call);
}
}  // namespace Sample::Tour
