// The pre-registration campaign of the sample world. What a player earns in it stays apart from the game
// until it is claimed there.
#include "Sample/Server/Preregister.h"

#include "Sample/Server/Daily.h"
#include "Sample/Server/Draws.h"
#include "Sample/Server/Lines.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Seasoned.h"
#include "Screens/Preregister/Data/PreregisterData.h"
#include "Screens/Preregister/PreregisterConst.h"

using namespace Engine;
using namespace Sample;
using namespace PreregisterConst;
using Row = Value::Map;
using Rows = Value::List;

namespace {
// An idol just drawn carries DRAWN as its keep_number until confirm settles it; kept idols have
// the slots 1 to DRAWN - 1.
constexpr int DRAWN = PreregisterData::RESULT_KEEP_INDEX, HOUR = 3600;

int Rule(const char* name) { return Content::Record("PreregisterRule").At(name).Or(0); }
void Add(Value& number, int64_t amount) { number = number.Or(int64_t(0)) + amount; }

// The player's campaign, begun or brought to this day if need be.
class Campaign {
 public:
  // _state refers to the player's own data, so every change is written there at once. The starting
  // rows must come before the day check: that check creates the "day" field, after which the state
  // would no longer be empty.
  explicit Campaign(Call& call) : _call(call), _state(call.Player("preregister").EditMap()) {
    if (_state.empty())
      _state = {{"units", Content::Table("PreregisterFirstUnit")},
                {"items", Row{}},
                {"gacha_max_today", Rule("first_draws")},
                {"auto_receive_time", call.Time(-HOUR * Rule("first_lesson_hours"))}};
    // The rest runs only when TurnDay reports a new day. gacha_max_today is not reset here, so a
    // maximum raised by moveX lasts into later days.
    if (!TurnDay(call, (*this)["day"])) return;
    (*this)["gacha_count_today"] = 0;
    (*this)["is_accessed_x"] = false;
    (*this)["is_received_vuvir_ticket"] = true;
    Give(ITEM_ID_VUVIR_PT_TICKET, 1);
  }
  Value& operator[](const char* field) { return _state[field]; }
  int Number(const char* field) const { return _state.Get(field).Or(0); }
  Rows& Units() { return _state["units"].EditList(); }
  // Gives the first match, or null if there is none. The pointer leads into the stored list:
  // writing through it changes the campaign, but it must not be used after units are added or
  // released.
  Row* Unit(const char* field, const Value& value) {
    for (auto& unit : Units())
      if (unit[field] == value) return &unit.EditMap();
    return nullptr;
  }
  void Release(int keepNumber) {
    std::erase_if(Units(), [=](auto& unit) { return unit["keep_number"].Or(0) == keepNumber; });
  }
  void Give(int itemId, int64_t amount) { Add(_state["items"].EditMap()[std::to_string(itemId)], amount); }

  // The row of the player's level, and the draws made at it.
  std::pair<Value, int> Level() const {
    // Takes the need of each level from the total until the rest no longer fills one. With needs
    // of 5, 10 and 0, a total of 7 gives the second level with 2 draws, and 15 gives the third
    // with 0. The rows must therefore stand in rising order.
    auto& levels = Content::Table("PreregisterLevel");
    int draws = Number("gacha_count_total");
    for (auto& level : levels) {
      const int need = level["gacha_count"].Or(0);
      // A need of 0 marks a level that can't be left, so the walk ends there.
      if (need == 0 || draws < need) return {level, draws};
      draws -= need;
    }
    return {levels.back(), draws};
  }
  // Call this after the changes that the reply should show, as it reports the state of this
  // moment.
  void Send() {
    const auto [level, draws] = Level();
    // The level's fields are laid over a copy, so they reach the reply without being stored with
    // the player.
    Row status = _state;
    for (auto& [field, value] : level.AsMap()) status[field] = value;
    status["current_level"] = level["level"];
    status["current_gacha_count"] = draws;
    status["next_gacha_count_max"] = level["gacha_count"];
    status["total_gacha_count"] = Number("gacha_count_total");
    _call.reply["GachaStatus"] = status;
    _call.reply["PreregisterStatus"] = std::move(status);
    _call.reply["KeepUnit"] = Units();
    for (auto& [id, amount] : _state["items"].AsMap())
      _call.reply["UserItem"].EditList().push_back(Row{{"item_id", std::stoi(id)}, {"amount", amount}});
  }

 private:
  Call& _call;
  Row& _state;
};

// exp is the new total, not an amount to add. The level and its progress are worked out afresh
// from it, so the four fields always agree.
void SetExp(Row& unit, int exp) {
  const PreregisterData rules{
      .MstUnitExpList = ReadRecords<MstPreregisterGachaUnitExp>(Content::Table("PreregisterUnitExp"))};
  const auto grown = rules.WithExp({}, exp);
  unit["exp"] = exp;
  unit["level"] = grown.level;
  unit["current_lv_exp"] = grown.current_lv_exp;
  unit["next_lv_exp"] = grown.next_lv_exp;
}
Row DrawIdol(Call& call) {
  auto& idol = *DrawByWeight(call, Content::Table("PreregisterLot"), "ratio");
  Row unit{{"keep_number", DRAWN}, {"unit_id", idol["unit_id"]}, {"rank", idol["rank"]}};
  SetExp(unit, 0);
  return unit;
}
Rows GiftsOfLevel(const Value& level) {
  // A copy is cut down here, so the content table keeps its rows. A level without gifts gives an
  // empty list.
  Rows gifts = Content::Table("PreregisterLevelGift");
  std::erase_if(gifts, [&](auto& gift) { return gift["level"] != level; });
  return gifts;
}

Row ProfileOf(const Value& characterId) {
  Row profile = *Content::Find("MstCharacter", "character_id", characterId);
  profile["height"] = profile["height"].ToText() + "cm";
  profile["voice_paths"] = Format("idol/{0}_join,idol/{0}_morning,idol/{0}_win", characterId.ToText());
  return profile;
}
void SendIdols(Call& call) {
  std::vector<int64_t> unitIds;
  // A set, because several idols may share one character, whose profile should be sent once.
  std::set<int> characterIds;
  for (auto& idol : Content::Table("PreregisterLot")) {
    auto& unit = *Content::Find("MstUnit", "unit_id", idol["unit_id"]);
    call.reply["MstUnit"].EditList().push_back(unit);
    unitIds.push_back(idol["unit_id"].Or(0));
    characterIds.insert(unit.Get("character_id").Or(0));
  }
  for (int id : characterIds) call.reply["MstChara"].EditList().push_back(ProfileOf(id));
  call.reply["LessonWindowShowUnitWhiteList"] = Rows(unitIds.begin(), unitIds.end());
  // She says here what she would say alone at home; the first occasions have the same numbers.
  for (auto id : unitIds)
    for (auto& scene : HomeScenes({id})) {
      // Only the first line of each scene is sent, and it takes over the scene's serif_type.
      Row line = scene["serif_progress_data"].AsList().at(0).AsMap();
      line["serif_type"] = scene["serif_type"];
      call.reply["MstSerif"].EditList().push_back(std::move(line));
    }
}

// The idol of the first slot and all that was collected; the tickets are for a lottery outside the game.
Rows EarnedGifts(Call& call) {
  // Read directly and not through Campaign, whose constructor would begin a campaign for a player
  // who never had one and so hide the seasoned gift.
  const Value campaign = call.player.Get("preregister");
  if (call.player.Get("preregister_claimed").Or(false)) return {};
  if (campaign.IsNil()) return IsSeasoned(call.player) ? Content::Table("PreregisterSeasonedGift") : Rows{};
  Rows gifts;
  for (auto& unit : campaign["units"].AsList())
    if (unit["keep_number"].Or(0) == 1)
      gifts.push_back(Row{{"gift_type", int(GiftData::GiftType::UNIT)},
                          {"gift_id", unit["unit_id"]},
                          {"detail_id_1", unit["rank"]},
                          {"detail_id_2", unit["level"]},
                          {"amount", 1}});
  for (auto& [id, amount] : campaign["items"].AsMap())
    if (std::stoi(id) != ITEM_ID_VUVIR_PT_TICKET)
      gifts.push_back(ItemGift(std::stoi(id), amount.Or(int64_t(0))));
  return gifts;
}
}  // namespace

// False once claimed, and also while the campaign holds nothing but tickets and no idol in slot 1.
bool Sample::HasPreregisterReward(Call& call) { return !EarnedGifts(call).empty(); }

OPERATION(PreregisterGacha, userInit) {
  for (auto* field : {"account_id", "login_token"}) call.reply[field] = call.account[field];
  for (auto& [key, value] : Content::Record("ContentVersion")) call.reply[key] = value;
}
OPERATION(PreregisterGacha, index) {
  SendIdols(call);
  for (auto* table : {"MstItem", "MstCamp"}) call.reply[table] = Content::Table(table);
  call.reply["MstUnitExp"] = Content::Table("PreregisterUnitExp");
  call.reply["MstTopic"] = Content::Table("PreregisterTopic");
  call.reply["PreregisterEndTime"] = Content::Record("PreregisterRule").At("end_time");
  // Each level is taken by value, so that gift_set is not added to the content table itself.
  for (Value level : Content::Table("PreregisterLevel")) {
    level.EditMap()["gift_set"] = GiftsOfLevel(level["level"]);
    if (level["gacha_count"].Or(0) > 0) call.reply["MstPlayerLevelRewardList"].EditList().push_back(level);
  }
  Campaign campaign(call);
  campaign.Send();
  // Cleared after sending, so the news of the day's ticket appears in one index reply. Until index
  // is called the flag stays set.
  campaign["is_received_vuvir_ticket"] = false;
}
OPERATION(PreregisterGacha, getInfo) {
  call.parameters["info_name"] = "Preregister";
  Operation::Find("Info", "get")(call);
}
OPERATION(PreregisterGacha, getGachaRatio) { call.reply["MstLot"] = Content::Table("PreregisterLot"); }

OPERATION(PreregisterGacha, drawGacha) {
  Campaign campaign(call);
  // A draw still waiting for confirm blocks the next one, so there is at most one idol numbered
  // DRAWN.
  if (campaign.Unit("keep_number", DRAWN) ||
      campaign.Number("gacha_count_today") >= campaign.Number("gacha_max_today"))
    return call.Refuse("今は引けません。");
  Row drawn = DrawIdol(call);
  // An idol already held gains experience even if the new copy is later discarded. This comes
  // before the push_back, which may move the rows and leave the pointer stale.
  if (auto* held = campaign.Unit("unit_id", drawn["unit_id"]))
    SetExp(*held, (*held)["exp"].Or(0) + PreregisterData::UNIT_ADD_EXP);
  campaign.Units().push_back(std::move(drawn));
  campaign["is_perform_skip"] = call.Text("skip_perform") == "True";

  // The level is noted before counting, as the gifts belong to the level being completed. If the
  // first level needs 5 draws, the fifth moves the player to the second and pays the gifts of the
  // first.
  const Value level = campaign.Level().first["level"];
  for (auto* count : {"gacha_count_today", "gacha_count_total"}) Add(campaign[count], 1);
  if (campaign.Level().first["level"] != level) {
    call.reply["LevelUpReward"] = GiftsOfLevel(level);
    for (auto& gift : GiftsOfLevel(level)) campaign.Give(gift["gift_id"].Or(0), gift["amount"].Or(0));
  }
  campaign.Send();
}
OPERATION(PreregisterGacha, confirm) {
  Campaign campaign(call);
  const int slot = int(call.Number("result_index"));
  if (!campaign.Unit("keep_number", DRAWN) || slot < 0 || slot >= DRAWN)
    return call.Refuse("入れ替えできません。");
  // Slot 0 discards the draw. Any other slot is emptied first and then given to the drawn idol; in
  // the reverse order both would carry the same number and be released together.
  campaign.Release(slot ? slot : DRAWN);
  if (slot) (*campaign.Unit("keep_number", DRAWN))["keep_number"] = slot;
  campaign["is_confirmation_skip"] = call.Text("skip_confirmation") == "True";
  campaign.Send();
}
OPERATION(PreregisterGacha, setSendKeepUnit) {
  Campaign campaign(call);
  const int slot = int(call.Number("keep_num"));
  auto* chosen = campaign.Unit("keep_number", slot);
  if (!chosen || slot == DRAWN) return call.Refuse("そのアイドルは選べません。");
  // Swaps the two idols. The first is looked up before the chosen one becomes number 1, or the
  // search could find the wrong one. If slot 1 is empty, the chosen idol simply moves there.
  if (auto* first = campaign.Unit("keep_number", 1)) (*first)["keep_number"] = slot;
  (*chosen)["keep_number"] = 1;
  campaign.Send();
}
OPERATION(PreregisterGacha, moveX) {
  Campaign campaign(call);
  // The exchange reads and sets the flag in one step; the constructor clears it on a new day,
  // which allows one recovery a day.
  if (std::exchange(campaign["is_accessed_x"], true).Or(false))
    return call.Refuse("本日はすでに回復しています。");
  campaign["gacha_count_today"] = 0;
  // The day's count starts again even when the maximum has already reached most_draws.
  campaign["gacha_max_today"] = std::min(campaign.Number("gacha_max_today") + 1, Rule("most_draws"));
  campaign.Send();
}
OPERATION(PreregisterGacha, receiveAutoBattle) {
  Campaign campaign(call);
  const Value level = campaign.Level().first;
  // The exchange restarts the clock as it reads the old time, so no stretch is paid twice. The
  // present level's rates apply to the whole stretch, which is capped.
  const auto since = call.now - std::exchange(campaign["auto_receive_time"], call.Time()).To<DateTime>();
  const int64_t seconds = std::min(since, PreregisterData::MAX_AUTO_REWARD_TIMESPAN).ticks / TimeSpan::SECOND;
  const int64_t starSeconds = seconds + campaign.Number("star_mod_sec"),
                perStar = level["auto_star_second"].Or(1);
  // Rates are per hour and rounded down: 5400 seconds at 100 an hour give 150.
  campaign.Give(ITEM_ID_GOLD, seconds * level["auto_gold"].Or(0) / HOUR);
  campaign.Give(ITEM_ID_UNIT_EXP, seconds * level["auto_unit_exp"].Or(0) / HOUR);
  campaign.Give(ITEM_ID_STAR, starSeconds / perStar);
  // Seconds short of a star are carried over. At 1000 seconds a star, 2500 seconds with 300
  // carried give 2 stars and leave 800.
  campaign["star_mod_sec"] = starSeconds % perStar;
  campaign.Send();
}

OPERATION(Home, getPreregisterReward) { call.reply["GiftList"] = EarnedGifts(call); }
OPERATION(Home, receivePreregisterReward) {
  // Gathered before the claim is marked, since EarnedGifts returns nothing afterwards. An empty
  // result is refused without marking, so gifts earned later can still be claimed.
  const Rows gifts = EarnedGifts(call);
  if (gifts.empty()) return call.Refuse("すでに受け取っています");
  call.player["preregister_claimed"] = true;
  Grant(call, gifts);
}
