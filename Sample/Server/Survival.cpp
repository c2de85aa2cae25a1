// The survival stage. Four other players share the areas of a page, the strongest ones those of the first
// page, and never jack the player's.
#include "Sample/Server/Hubs.h"
#include "Sample/Server/Matches.h"
#include "Sample/Server/ModeBattle.h"
#include "Sample/Server/Values.h"
#include "Scripts/Common/Network/ResultCode.h"

using namespace Engine;
using namespace Sample;
using Row = Value::Map;

namespace {
constexpr int COIN = 1030008;
// FIRST_PAGE is shown when the client asks for no page and the player holds no spot on one.
constexpr int PAGES = 12, AREAS = 7, FIRST_PAGE = 9, KEEP_MINUTES = 480, FREE_JACKS = 3, EXTRA_JACKS = 3,
              JACK_PRICE = 50;
constexpr int GUARD_MINUTES = 30, PER_MYRIAD = 10000;
enum Verdict { GUARD = -3, EXISTS_SELF = -5, EXISTS_OTHERS = -6, NOT_EXISTS_AREA = -9 };
constexpr const char* GUARD_MESSAGE = "この枠はガード中です";

// A place on a page where a commercial can run. Who holds it is worked out from the clock alone,
// so nothing about rivals is stored and every call at the same moment agrees.
struct Spot {
  int page = 0, index = 0;  // both 0: the easy area
  bool operator==(const Spot&) const = default;
  int Rank() const { return index == 1 ? 1 : index == 2 || index == 3 ? 2 : 3; }
  // Coins a minute, in ten-thousandths. Page 1, area 1 has 30000 + 11000 = 41000, or 4.1 coins;
  // page 12, area 7 has 10000, and the easy area 5000.
  int Rate() const { return page ? 10000 * (4 - Rank()) + 1000 * (PAGES - page) : 5000; }
  std::string Name() const {
    static constexpr const char* NAMES[]{"簡易CM",       "メインビジョン", "西口サイネージ", "東口サイネージ",
                                         "北西モニター", "北東モニター",   "南西モニター",   "南東モニター"};
    return NAMES[index];
  }
  // Everybody moves to and fro between two neighbouring areas, so nobody is ever seen in two.
  const Rival* Holder(DateTime now) const {
    // Each pair of areas belongs to one rival: page 2, area 3 is pair 1, so place 5. For page 0
    // the number is meaningless, and the test of `page` below discards it.
    const auto place = size_t(4 * (page - 1) + Pair());
    // Odd and even areas take turns of 480 minutes. Area 7 has no partner, so it stands empty
    // every other turn.
    const bool isHere = Seconds(now) / (60 * KEEP_MINUTES) % 2 == index % 2;
    return page && isHere && place < Rival::All().size() ? &Rival::All()[place] : nullptr;
  }
  // How long the present turn has run, from 0 to 28799 seconds. It means something only when
  // Holder finds somebody.
  int SecondsOfHolder(DateTime now) const { return int(Seconds(now) % (60 * KEEP_MINUTES)); }
  bool IsGuarded(DateTime now) const { return Holder(now) && SecondsOfHolder(now) < 60 * GUARD_MINUTES; }
  // Whole minutes held times the rate: 100 minutes at 41000 give 410 coins.
  int Loot(DateTime now) const { return SecondsOfHolder(now) / 60 * Rate() / PER_MYRIAD; }

 private:
  int Pair() const { return (index - 1) / 2; }
  int64_t Seconds(DateTime now) const {
    // Shifts the clock by page and pair, so that the areas don't all change hands at once. It must
    // depend on the pair and not on the index, or a rival could be seen in both areas or in
    // neither.
    return now.ticks / TimeSpan::SECOND + 60 * (566 * page + 599 * Pair());
  }
};

// Declared ahead because Season needs it, while its body needs Season through OwnRank.
void PaySeason(Call& call, const Period& season);
const MatchTickets Tickets("survival_tickets", FREE_JACKS);
const PeriodTable Season("survival_season", Period::Season, PaySeason);

Row& Area(Call& call) { return call.Player("survival").EditMap(); }  // where the player's spot is on air
int Count(Call& call, const char* field) { return Area(call).Get(field).Or(0); }
Row& Out(Call& call) { return call.reply["PvpSurvival"].EditMap(); }
// The clamps keep the index within the list of names, whatever the client sends.
Spot Asked(Call& call) {
  return {std::clamp(int(call.Number("page_id")), 0, PAGES),
          std::clamp(int(call.Number("page_index")), 0, AREAS)};
}
std::optional<Spot> Held(Call& call) {
  // Only this flag tells whether a spot is held; page and index keep their old values after it is
  // given up.
  if (!Count(call, "holds")) return {};
  return Spot{Count(call, "page"), Count(call, "index")};
}
double SecondsHeld(Call& call) {
  return (call.now - DateTime(Area(call).Get("since").Or(int64_t(0)))).TotalSeconds();
}
// In ten-thousandths as well: level 3 gives 3000, which is 30 percent more.
int VipRatio(Call& call) { return 1000 * call.Player("UserStatus")["vip_level"].Or(0); }
int Gathered(Call& call) {
  if (!Held(call)) return 0;
  // Nothing more is gathered after 480 minutes, however late the player collects.
  const int64_t minutes = std::min(int(SecondsHeld(call) / 60), KEEP_MINUTES);
  // Multiplied before it is divided, to keep fractions: 100 minutes at 10000 with a bonus of 3000
  // make 130 coins. The product on the way is 13 billion, hence the int64_t.
  return int(minutes * Held(call)->Rate() * (PER_MYRIAD + VipRatio(call)) / PER_MYRIAD / PER_MYRIAD);
}
// Sets single fields and doesn't replace the map, because `loot` lies in it too and finishBattle
// reads that after this call.
void Take(Call& call, Spot spot) {
  for (auto& [field, value] :
       Row{{"holds", 1}, {"page", spot.page}, {"index", spot.index}, {"since", call.now.ticks}})
    Area(call)[field] = value;
}
// The season's total, which decides the rank, grows along with the purse, so both must be changed
// here together.
Row Earn(Call& call, int coins) {
  Add(Season(call), "gained", coins);
  return Gift(call, COIN, coins);
}
// Puts the verdict into an otherwise normal reply, so the caller may still send the page after it.
void Refuse(Call& call, Verdict verdict, const char* message) {
  Out(call)["ValidateResult"] = int(verdict);
  Out(call)["ValidateMessage"] = message;
}

Row AreaRow(Call& call, Spot spot) {
  Row row{{"page_id", spot.page},
          {"page_index", spot.index},
          {"area_rank", spot.Rank()},
          {"area_name", spot.Name()},
          {"coin_pbm_per_myriad", spot.Rate()}};
  const bool isOwn = Held(call) == spot;
  // A vacant area ends here without a user_id, by which getSearchAreaInfo tells it from an
  // occupied one. The player's own spot comes before any rival whom the clock would put there.
  if (!isOwn && !spot.Holder(call.now)) return row;
  Row holder = isOwn ? OwnRow(call, MatchPower(call, "survival_party")) : spot.Holder(call.now)->Row();
  const double seconds = isOwn ? SecondsHeld(call) : spot.SecondsOfHolder(call.now);
  for (auto [field, from] : {std::pair("user_id", "user_id"),
                             {"user_name", "name"},
                             {"unit_id", "favorite_unit_id"},
                             {"unit_frame_id", "favorite_frame_id"},
                             {"total_power", "total_power"}})
    row[field] = holder[from];
  row["start_time"] = call.Time(-seconds);
  row["end_time"] = call.Time(60 * KEEP_MINUTES - seconds);
  // Times are counted from now. The player's own guard is already over, and a rival's lies in the
  // past once 30 minutes are gone.
  row["guard_time"] = isOwn ? call.Time(-1) : call.Time(60 * GUARD_MINUTES - seconds);
  row["is_keep"] = true;
  return row;
}
void SendState(Call& call) {
  Row user{{"area_steal_ticket", Tickets.Used(call)},
           {"area_steal_ticket_additional_count", Tickets.Bought(call)}};
  user["last_reset_date"] = Format("{0:yyyy/MM/dd HH:mm:ss}", call.now.Date());
  const auto held = Held(call);
  const Row area = held ? AreaRow(call, *held) : Row{}, none{{"user_id", 0}};
  Out(call)["UserPvpSurvival"] = std::move(user);
  // The held spot goes into one of these two fields, by whether it has a page; the other gets a
  // user_id of 0.
  Out(call)["UserAreaInfo"] = held && held->page ? area : none;
  Out(call)["UserAreaInfoEasy"] = held && !held->page ? area : none;
}
void SendPage(Call& call, int64_t asked) {
  // The easy area is on no page, so a request for page 0 shows page 1.
  const int page = std::clamp(int(asked), 1, PAGES);
  Value::List areas;
  for (int index = 1; index <= AREAS; ++index) areas.push_back(AreaRow(call, {page, index}));
  Out(call)["AreaInfo"] = std::move(areas);
  Out(call)["CurrentPageId"] = page;
  SendState(call);
}
Row HistoryRow(Call& call, const Rival& enemy, Spot spot, bool isAttack, bool isWin, const Value& stats) {
  const Value own = call.Player("UserStatus")["user_id"];
  Row row{{"user_id", own},
          {"attack_user_id", isAttack ? own : Value(enemy.userId)},
          {"is_win", int(isWin)},
          {"page_id", spot.page},
          {"area_name", spot.Name()},
          {"enemy_user_name", enemy.name},
          {"survival_coin_delta", isAttack && isWin ? Count(call, "loot") : 0},
          {"stats", stats}};
  for (auto& [field, value] : enemy.Row()) row["enemy_" + field] = value;
  return row;
}
int Gained(Call& call) { return Season(call).Get("gained").Or(0); }
// Rivals gain steadily through the season up to the square of their level: level 50 has 1250 coins
// at half time.
int CoinsOf(Call& call, const Rival& rival) {
  return int(rival.level * rival.level * ShareReached(Season.Of(call), call));
}
int OwnRank(Call& call) {  // 0 without coins
  // A tie goes to the rival, so with three rivals at or above the player's coins the rank is 4.
  const auto isAhead = [&](auto& rival) { return CoinsOf(call, rival) >= Gained(call); };
  return Gained(call) ? 1 + int(std::ranges::count_if(Rival::All(), isAhead)) : 0;
}
void PaySeason(Call& call, const Period& season) {
  // Rank 0, a season without coins, is paid nothing.
  if (const int rank = OwnRank(call))
    PayPlace(call, "サバイバルステージ", season.Name(), rank,
             GiftsForPlace(rank, Content::Table("MstPvpSurvivalRankingReward"), "MstPvpSurvivalReward"));
}
// A client that was opened in another season is sent back to the title.
bool AdmitToSeason(Call& call) {
  // A request without a season_id is let in.
  const bool isPresent =
      !call.parameters.Contains("season_id") || call.Number("season_id") == Period::Season(call).number;
  if (!isPresent) call.Fail(ResultCode::PVP_SEASON_CHANGED);
  return isPresent;
}
}  // namespace

OPERATION(PvpSurvival, index) {
  NoteVisit(call, AppConstData::ContentRelease::ContentID::CONTENT_ID_PVP_SURVIVAL);
  Value::List prices;
  for (int purchase = 1; purchase <= EXTRA_JACKS; ++purchase)
    prices.push_back(Row{{"additional_ticket_count", purchase}, {"cost", JACK_PRICE * purchase}});
  // Replaces the whole map, so it must come before SendPage, which adds its fields to it.
  call.reply["PvpSurvival"] = Row{
      {"MstPvpSurvival", Row{{"season_id", Period::Season(call).number},
                             {"close", Period::Season(call).CloseText()},
                             {"area_keep_completion_sec", 60 * KEEP_MINUTES},
                             {"area_steal_count", FREE_JACKS}}},
      {"PoolInfo", Row{{"pool_name", "シティエリア"}, {"min_total_power", 0}, {"max_total_power", 500000}}},
      {"MstEasyAreaInfo", Row{{"coin_pbm_per_myriad", Spot().Rate()}}},
      {"MstPvpSurvivalAdditionalTicketCost", prices},
      {"MstValidateMessage", Value::List{Row{{"validate_result", int(GUARD)}, {"message", GUARD_MESSAGE}}}},
      {"MaxPageCount", PAGES},
      {"MaxAdditionalTicketCount", EXTRA_JACKS},
      {"VipBoostPbmRatio", VipRatio(call)}};
  // The page asked for comes first, then that of the player's spot. The easy area has page 0 and
  // so falls through to FIRST_PAGE.
  const int asked = int(call.Number("view_page_id")), own = Held(call).value_or(Spot()).page;
  SendPage(call, asked ? asked : own ? own : FIRST_PAGE);
}
OPERATION(PvpSurvival, getPageInfo) {
  if (AdmitToSeason(call)) SendPage(call, call.Number("page_id"));
}
OPERATION(PvpSurvival, tryKeepArea) {
  if (!AdmitToSeason(call)) return;
  const Spot spot = Asked(call);
  // One spot at a time, the easy area included.
  if (Held(call))
    Refuse(call, EXISTS_SELF, "放映中のCMがあります");
  else if (spot.Holder(call.now))
    Refuse(call, EXISTS_OTHERS, "ほかのプレイヤーが放映中です");
  else
    Take(call, spot);
  // Sent after a refusal too, so the client sees how things stand.
  spot.page ? SendPage(call, spot.page) : SendState(call);
}
OPERATION(PvpSurvival, getExpectedCancelCoinAmount) {
  if (AdmitToSeason(call)) call.reply["ExpectedCoinAmount"] = Gathered(call);
}
OPERATION(PvpSurvival, tryCompleteOrCancelArea) {
  if (!AdmitToSeason(call)) return;
  // Goes on without a spot: Gathered is then 0, nothing is paid, and the page is still sent.
  if (!Held(call)) Refuse(call, NOT_EXISTS_AREA, "放映中のCMはありません");
  if (const int coins = Gathered(call)) {
    const Row gift = Earn(call, coins);
    Out(call)["GiftList"] = Row{{"addGift", Value::List{gift}}};
  }
  // Comes after the payment, because Gathered counts only while the spot is held.
  Area(call)["holds"] = 0;
  SendPage(call, call.Number("view_page_id"));
}
OPERATION(PvpSurvival, getAdditionalTicket) {
  if (!AdmitToSeason(call)) return;
  const int purchase = Tickets.Bought(call) + 1;
  // The three purchases of extra tickets cost 50, 100 and 150 gems. The limit is tested first, so
  // a fourth try never reaches Pay.
  if (purchase > EXTRA_JACKS || !call.Pay(GEM, JACK_PRICE * purchase))
    return call.Fail(ResultCode::ITEM_NOT_ENOUGH, "購入できませんでした");
  Tickets.Buy(call, 1);
  SendState(call);
}
OPERATION(PvpSurvival, getBattleData) {
  if (!AdmitToSeason(call)) return;
  auto* holder = Asked(call).Holder(call.now);
  if (!holder) return Refuse(call, NOT_EXISTS_AREA, "この枠は空いています");
  if (Held(call)) return Refuse(call, EXISTS_SELF, "放映中のCMがあります");
  if (Asked(call).IsGuarded(call.now)) return Refuse(call, GUARD, GUARD_MESSAGE);
  call.reply["PvpSurvival"] = Row{
      {"UserPartyPlayer", MatchParties(call, "survival_party")},
      {"TargetAreaInfo", AreaRow(call, Asked(call))},
      {"Rival", holder->Row({{"power", holder->power},
                             {"EnemyInfoList", holder->TeamFor().Describe(UnitConst::TeamType::ENEMY)}})}};
}
OPERATION(PvpSurvival, startBattle) {
  // Comes before the ticket is used, so a call that is answered here costs none.
  if (AnswerReplay(call)) return;
  auto* holder = Asked(call).Holder(call.now);
  if (!holder || Tickets.Left(call) < 1) return call.Refuse("この枠はジャックできません");
  // Spent at the start; finishBattle gives none back after a defeat.
  Tickets.Use(call);
  Area(call)["loot"] = Asked(call).Loot(call.now);  // the holder may be gone before the live ends
  StartMatchBattle(call, *holder, "survival_party");
}
OPERATION(PvpSurvival, finishBattle) {
  FinishMatchBattle(call, [&](const MatchEnd& end) {
    // The purse is read before Earn and again after it, so the client can show the difference.
    Row result{{"before_coin", call.Amount(COIN)}};
    AddHistory(call, "survival_history",
               HistoryRow(call, end.rival, Asked(call), true, end.isWin, end.stats.front()));
    if (end.isWin) {
      // Must come before SendPage, so that the page already shows the player in the area.
      Take(call, Asked(call));
      result["gift_list"] = Value::List{Earn(call, Count(call, "loot"))};
    }
    result["after_coin"] = call.Amount(COIN);
    SendPage(call, Asked(call).page);
    return result;
  });
}
OPERATION(PvpSurvival, getBattleHistory) {
  if (AdmitToSeason(call)) Out(call)["AttackHistoryList"] = call.Player("survival_history").AsList();
}
OPERATION(PvpSurvival, getBattleStats) {
  if (!AdmitToSeason(call)) return;
  // An unknown id leaves StatsJson out of the reply.
  if (auto* battle = call.Find("survival_history", "id", call.Number("battle_history_id")))
    Out(call)["StatsJson"] = battle->Get("stats");
}
OPERATION(PvpSurvival, getSearchAreaInfo) {
  if (!AdmitToSeason(call)) return;
  // Covers pages 7 to 12. Guarded areas are left out, as they can't be jacked now.
  for (int page = FIRST_PAGE - 2; page <= PAGES; ++page)
    for (int index = 1; index <= AREAS; ++index) {
      if (Spot{page, index}.IsGuarded(call.now)) continue;
      const Row area = AreaRow(call, {page, index});
      Out(call)[area.Get("user_id").IsNil() ? "VacantAreaInfo" : "OccupiedAreaInfo"].EditList().push_back(
          area);
    }
}
OPERATION(PvpSurvival, getTopRankingData) {
  if (!AdmitToSeason(call)) return;
  Row own = OwnRow(call, MatchPower(call, "survival_party"), {{"survival_coin_gain", Gained(call)}});
  Value::List rows;
  for (auto& rival : Rival::All()) rows.push_back(rival.Row({{"survival_coin_gain", CoinsOf(call, rival)}}));
  SortBy(rows, Descending{[](const Value& row) { return row["survival_coin_gain"].Or(0); }});
  if (const int rank = OwnRank(call)) {
    own["rank"] = rank;
    // All rivals with as many coins or more stand before this position, so the sorted order holds:
    // rank 4 goes in after three rows. Without coins the player is not in the list and gets no
    // rank.
    rows.insert(rows.begin() + rank - 1, own);
  }
  // Numbered after the insertion, which moves the rivals behind the player down by one.
  for (int rank = 1; auto& row : rows) row.EditMap()["rank"] = rank++;
  call.reply["PvpSurvival"] =
      Row{{"RankingData", rows},
          {"MyRankingData", own},
          {"MstPvpSurvivalReward", Content::Table("MstPvpSurvivalReward")},
          {"MstPvpSurvivalRankingReward", Content::Table("MstPvpSurvivalRankingReward")}};
}
