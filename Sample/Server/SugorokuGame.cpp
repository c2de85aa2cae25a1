/*
 * Holds one player's board game for the length of a call: the constructor fills it from the stored
 * state or begins a new one, and the destructor writes it back. The first call of a new day
 * refills the dice and lets visitors come. The own board stays in home while a trip uses away;
 * Leave and ComeHome switch between them, and Earn sets rewards aside in kept until the return.
 * Send drops expired offers and then puts the state into the reply.
 */
#include "Sample/Server/SugorokuGame.h"

#include "Engine/Data/Find.h"
#include "Sample/Server/Draws.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Rivals.h"
#include "Sample/Server/Seasoned.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/NumberList.h"

using namespace Engine;
using namespace Sugoroku;
using Row = Value::Map;

namespace Sample {
static constexpr auto STATE = "sugoroku";

const std::vector<SpaceKind>& SpaceKind::All() {
  static const auto all = ReadRecords<SpaceKind>(Content::Table("MstSugorokuSpaceType"));
  return all;
}
const SpaceKind& SpaceKind::Of(SpaceType type) {
  static const SpaceKind none;
  auto kind = std::ranges::find(All(), type, &SpaceKind::space_type);
  return kind == All().end() ? none : *kind;
}
// Level 24 gives 1, level 25 gives 2, and from level 100 on it stays at 5.
int SugorokuLevelOf(const Rival& rival) { return std::min(1 + rival.level / 25, 5); }

// A square on its tip, walked clockwise. Its corners keep half a unit more from their neighbours.
static SugorokuState::Spaces Lay(int mapId) {
  // The first corner is repeated at the end so that corner + 1 can be read on the fourth side.
  constexpr Vector2 CORNERS[] = {{0, -1}, {-1, 0}, {0, 1}, {1, 0}, {0, -1}};
  constexpr int START_AFTER_CORNER = 2;
  auto& layout = *Content::Find("SugorokuLayout", "map_id", mapId);
  const auto types = Split(layout.Get("spaces").ToText(), " ");
  const auto guards = NumbersOf(layout.Get("guards").Or(""));
  const int count = int(types.size()), side = count / 4;

  SugorokuState::Spaces map;
  for (int i = 0; i < count; ++i) {
    // With 24 spaces a side has 6. Space 1 then lies two steps past the first corner, at (-2.5,
    // -4.5), and space 23 sits on that corner, at (0, -7). The number of spaces must be a multiple
    // of four, or corner could run past the table.
    const int corner = (i + START_AFTER_CORNER) % count / side, along = (i + START_AFTER_CORNER) % side;
    const Vector2 place = CORNERS[corner] * float(side + 1) +
                          (CORNERS[corner + 1] - CORNERS[corner]) * (along ? float(along) + .5f : 0);
    const auto type = Value(types[i]).To<SpaceType>();
    map.push_back({.space_id = i + 1,
                   .space_type = type,
                   .x = place.x,
                   .y = place.y,
                   .breakable = SpaceKind::Of(type).breakable,
                   .unit_place_id = int(std::ranges::count(guards, i + 1))});
  }
  return map;
}

// ---------------------------------------------------------------- days
SugorokuGame::SugorokuGame(Call& call) : call(call) {
  if (auto* stored = call.player.Find(STATE))
    Fill(*this, *stored);
  else
    Begin();
  // Begin sets the day itself, so a new player does not also get the daily refill. After a long
  // absence this runs once, not once for each missed day.
  if (day != call.now.Date()) BeginDay();
}
// Changes need no other save. Two games alive in one call would overwrite each other, and the one
// destroyed last would win.
SugorokuGame::~SugorokuGame() { call.Player(STATE) = ToValue(*this); }

void SugorokuGame::Begin() {
  day = call.now.Date();
  player.level = 1;
  player.dice = Status().dice_recover;
  if (IsSeasoned(call.player)) {
    Fill(player, Content::Record("SeasonedSugoroku"));
    levels = ReadRecords<UserSugorokuSpaceLevel>(Content::Table("SeasonedSugorokuFacility"));
    for (auto& row : Content::Table("SeasonedSugorokuCount"))
      counts[row["counter"].ToText()] = row["count"].Or(0);
  }
  // The seasoned record can set the level, which decides the map, and its facilities must be in
  // place so that MoveIn adds just the missing ones.
  MoveIn();
  // Visitors need the home that MoveIn lays, and come oldest first because each goes to the front
  // of the log.
  if (IsSeasoned(call.player))
    for (double hoursAgo : {52., 20., 3., 3., .3}) ReceiveVisitor(hoursAgo);
}
void SugorokuGame::BeginDay() {
  day = call.now.Date();
  player.buy_dice_count = 0;
  // With a refill of 5 and a maximum of 10, 3 dice become 8 and 8 become 10, while 14 stay 14
  // because the outer max keeps a surplus.
  player.dice = std::max(player.dice, std::min(player.dice + Status().dice_recover, Status().dice_max));
  for (double hoursAgo : {6., 1.}) ReceiveVisitor(hoursAgo);
}
// Everybody leaves a few coins. A guard, if one is placed, keeps a facility from harm and goes off duty.
void SugorokuGame::ReceiveVisitor(double hoursAgo) {
  constexpr size_t LOG_LENGTH = 6;
  constexpr int COINS = 10;
  const Value& visit = NextOf("SugorokuVisitor");
  const Rival& rival = Rival::All().at(visit["rival"].Or(0));
  auto what = visit["log_type"].To<Sugoroku::LogType>();
  if (const auto target = visit["space_type"].To<SpaceType>(); target != SpaceType::NORMAL) {
    if (auto guard = std::ranges::find_if(home, &UserSugorokuMap::IsGuarded); guard != home.end()) {
      guard->unit_place_id = 0;
      what = Sugoroku::LogType::Captured;
    } else {
      Break(home, target, rival.Row());
    }
  }
  UserSugorokuVisitLog entry{.visitor_user_id = rival.userId,
                             .sugoroku_level = SugorokuLevelOf(rival),
                             .log_type = what,
                             .create_time = call.now.AddHours(-hoursAgo)};
  Fill(entry, rival.Row());
  log.insert(log.begin(), entry);
  log.resize(std::min(log.size(), LOG_LENGTH));
  left_by_visitors.push_back({GiftData::GiftType::ITEM, AppConstData::Item::ItemId::SUGOROKU_COIN, COINS});
}
// With three rows the indexes run 0, 1, 2, 0. The count is kept under the table's name, which is
// where getVisitLog gets its number of visitors.
const Value& SugorokuGame::NextOf(const std::string& table) {
  auto& rows = Content::Table(table);
  return rows[counts[table]++ % rows.size()];
}

// ---------------------------------------------------------------- levels
const MstSugorokuMapLevelStatus& SugorokuGame::Status() const {
  static const auto all = ReadRecords<MstSugorokuMapLevelStatus>(Content::Table("MstSugorokuMapLevelStatus"));
  // Levels start at 1, so the rows must be in level order without gaps; a level past the last row
  // makes at() throw.
  return all.at(player.level - 1);
}
std::vector<UserSugorokuSpaceLevel> SugorokuGame::LevelsHere() const {
  auto* host = Rival::Find(host_id);
  if (!host) return levels;
  std::vector<UserSugorokuSpaceLevel> theirs;
  for (auto& kind : SpaceKind::All())
    if (kind.IsEnableLevelUp()) theirs.push_back({kind.space_type, SugorokuLevelOf(*host)});
  return theirs;
}
int SugorokuGame::LevelOf(SpaceType type) const {
  for (auto& facility : LevelsHere())
    if (facility.space_type == type) return facility.level;
  return 1;
}
UserSugorokuSpaceLevel* SugorokuGame::OwnLevel(SpaceType type) {
  return FindBy(levels, &UserSugorokuSpaceLevel::space_type, type);
}

// ---------------------------------------------------------------- maps
void SugorokuGame::MoveIn() {
  // The map has the same number as the level. Laying it anew drops earlier damage and guards,
  // while facility levels carry over.
  player.map_id = player.self_map_id = player.level;
  player.space_id = UserSugorokuMap::START_SPACE_ID;
  home = Lay(player.map_id);
  for (auto& space : home)
    if (SpaceKind::Of(space.space_type).IsEnableLevelUp() && !OwnLevel(space.space_type))
      levels.push_back({space.space_type});
}
void SugorokuGame::Refill() {
  // Only the types are copied, so guards and damage stay as they are.
  for (auto& space : Lay(player.self_map_id)) home[space.space_id - 1].space_type = space.space_type;
}
bool SugorokuGame::PlaceGuard() {
  if (std::ranges::count_if(home, &UserSugorokuMap::IsGuarded) >= player.level) return false;
  std::vector<int> posts;
  for (auto& space : Lay(player.self_map_id))
    if (space.space_type == SpaceType::EXP && !home[space.space_id - 1].IsGuarded())
      posts.push_back(space.space_id);
  home[DrawAny(call, posts) - 1].unit_place_id = 1;
  return true;
}
void SugorokuGame::Break(Spaces& map, SpaceType type, const Value& breaker) {
  for (auto& space : map) {
    if (space.space_type != type) continue;
    // A nil breaker means repair: the flag goes down and the fields below fall back to 0 or an
    // empty name.
    space.broken = !breaker.IsNil();
    space.break_user_id = breaker["user_id"].Or(int64_t(0));
    space.break_user_name = breaker["name"].Or("");
    space.break_favorite_unit_id = breaker["favorite_unit_id"].Or(0);
    space.break_favorite_frame_id = breaker["favorite_frame_id"].Or(0);
  }
}
// The rivals' ids are lower than any that the board takes for a player's.
void SugorokuGame::Leave(int mapId, const Rival* host) {
  host_id = host ? host->userId : 0;
  player.other_user_id = host ? OtherUserMapIDMin + host_id : mapId;
  player.map_id = mapId;
  // Saved before the next line moves the player to the start, so that ComeHome can put them back.
  player.self_space_id = player.space_id;
  player.space_id = player.other_start_space_id = UserSugorokuMap::START_SPACE_ID;
  away = Lay(mapId);
  ++counts["visits"];
}
void SugorokuGame::ComeHome() {
  player.other_user_id = host_id = 0;
  player.other_start_space_id = player.is_revenge_other = player.camouflaged = 0;
  player.map_id = player.self_map_id;
  player.space_id = player.self_space_id;
  away.clear();
  // The exchange empties kept as it is paid out, so the stored game cannot pay the same rewards
  // again.
  Grant(call, ToValue(std::exchange(kept, {})).AsList());
}
void SugorokuGame::Earn(int itemId, int64_t amount) {
  if (player.IsOnOwnMap()) return Receive(call, ItemGift(itemId, amount));
  // Each item has one row in kept, so 10 coins and then 20 make one row of 30.
  auto gift = std::ranges::find(kept, itemId, &UserSugorokuVisitorReward::gift_id);
  if (gift == kept.end()) gift = kept.insert(gift, {GiftData::GiftType::ITEM, itemId});
  gift->amount += int(amount);
}

// ---------------------------------------------------------------- what the client is told
// One row for each series: its next step, or its last.
Content::List SugorokuGame::Achievements() const {
  Content::List rows;
  for (auto& series : Content::Table("SugorokuSeries")) {
    const auto goals = NumbersOf(series["goals"].ToText());
    const int received = counts.Get("series" + series["series_id"].ToText()), steps = int(goals.size());
    // With goals 5, 10 and 20 and one step received, the goal is 10; once all three are received
    // the index stops at 2 and 20 stays shown.
    const int goal = goals[std::min(received, steps - 1)];
    const Row gift{
        {"gift_type", series["gift_type"]}, {"gift_id", series["gift_id"]}, {"amount", series["amount"]}};
    rows.push_back(Row{{"series_id", series["series_id"]},
                       {"receive_id", received},
                       {"max_recieve_id", steps},
                       {"count", std::min<int>(counts.Get(series["counter"].ToText()), goal)},
                       {"condition_count", goal},
                       {"condition", series["condition"]},
                       {"reward_list", Content::List{gift}}});
  }
  return rows;
}
void SugorokuGame::Send() {
  std::erase_if(goods, [this](auto& offer) { return offer.EndTime() < call.now; });
  auto& data = call.reply["UserData"].EditMap();
  data["UserSugoroku"] = ToValue(player);
  data["UserSugorokuMap"] = ToValue(Map());
  data["UserSugorokuSpaceLevel"] = ToValue(LevelsHere());
  data["UserSugorokuMarketGoods"] = ToValue(goods);
  data["IsEnableReceiveAchievementReward"] = int(std::ranges::any_of(
      ReadRecords<MstSugorokuAchievement>(Achievements()), &MstSugorokuAchievement::IsReceivable));
  if (auto* host = Rival::Find(host_id)) {
    data["OtherUserStatus"] = host->Row();
    data["OtherSugoroku"] = Row{{"level", SugorokuLevelOf(*host)}};
  }
}
void SendSugorokuMark(Call& call) {
  // Building the game also starts a new day if one is due, so the mark takes today's dice into
  // account.
  call.reply["IsSugorokuBadgeActive"] = int(SugorokuGame(call).player.HasDiceOrTickets());
}
}  // namespace Sample
