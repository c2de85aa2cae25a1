// The group's fund. The other members invest once a day, and have done so for some days when the player
// comes.
#include "Sample/Server/Daily.h"
#include "Sample/Server/Draws.h"
#include "Sample/Server/Guild.h"
#include "Sample/Server/Mail.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Values.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Network/ResultCode.h"

using namespace Engine;
using namespace Sample;
using namespace Sample::Guilds;
using AppConstData::Item::ItemId;
using Row = Value::Map;
using Rows = Value::List;

namespace {
constexpr int UPDATE_COST = 100, DAYS_BEFORE = 5, PURCHASE_DAYS = 7, REWARD_GROUPS = 3, RARE_ONE_IN = 5;
constexpr ptrdiff_t KEPT_PROJECTS = 20;
constexpr int EMBLEM = 9;  // for the first project that is achieved

Row& State(Call& call) { return Facility(call, "fund"); }
Row& RunningFund(Call& call) { return State(call)["running"].EditMap(); }
// The project must still be in the table, since the row found is used unchecked.
const Row& ProjectOf(const Row& fund) {
  return *Content::Find("MstGuildFundProject", "project_id", fund.Get("project_id"));
}

// ---------------------------------------------------------------- projects
// They take turns, as far as the group's level has opened them.
void StartNextProject(Call& call) {
  Rows open = Content::Table("MstGuildFundProject");
  const int highest = LevelOf(Own(call)).Get("project_rank").Or(1);
  std::erase_if(open, [highest](auto& project) { return project["rank"].Or(0) > highest; });
  const int runs = RunningFund(call).Get("fund_id").Or(0);
  RunningFund(call) = {{"guild_id", Own(call)["guild_id"]},
                       {"fund_id", runs + 1},
                       {"project_id", open[runs % open.size()]["project_id"]},
                       {"total_amount", 0},
                       {"start_time", call.Time()}};
}
// Works on a copy of the table, so the scaled amounts never reach the content itself. An amount of
// 10 becomes 30 for a project of rank 3.
Rows RewardsOf(const Row& project) {
  Rows rewards = Content::Table("GuildFundReward");
  for (auto& reward : rewards) {
    auto& row = reward.EditMap();
    row["project_id"] = project.Get("project_id");
    row["amount"] = row["amount"].Or(1) * project.Get("rank").Or(1);
  }
  return rewards;
}
// One gift from each reward group. Rarity is drawn anew for every group, one time in five, and
// then only lots of that rarity remain; each group therefore needs both rare and common lots in
// the table.
Rows DrawRewards(Call& call, const Row& project) {
  Rows gifts;
  for (int group = 1; group <= REWARD_GROUPS; ++group) {
    Rows lots = RewardsOf(project);
    const int isRare = call.Random(RARE_ONE_IN) == 0;
    std::erase_if(lots, [=](auto& lot) { return lot["reward_id"] != group || lot["is_rare"] != isRare; });
    auto& lot = DrawAny(call, lots);
    gifts.push_back(ItemGift(lot["item_id"].Or(0), lot["amount"].Or(1)));
  }
  return gifts;
}
// The rewards of a project that this achieves wait until the player is told of it.
void Invest(Call& call, int64_t userId, int points, const std::string& time) {
  Row& fund = RunningFund(call);
  const int64_t total = fund["total_amount"].Or(int64_t(0)) + points;
  fund["total_amount"] = total;
  auto& log = fund["log"].EditList();
  // The newest entry goes first, which holds as long as investments come in the order of their
  // times.
  log.insert(log.begin(), Row{{"user_id", userId}, {"amount", points}, {"create_time", time}});
  if (total < ProjectOf(fund).Get("amount").Or(int64_t(0))) return;
  fund["achieved_time"] = time;
  const Row achieved = fund;
  auto& history = State(call)["history"].EditList();
  history.push_back(achieved);
  // Drops the oldest beyond twenty: of 21 entries the first goes, and with 5 the range is empty.
  history.erase(history.begin(), history.end() - std::min(std::ssize(history), KEPT_PROJECTS));
  for (auto& gift : DrawRewards(call, ProjectOf(achieved))) State(call)["owed"].EditList().push_back(gift);
  StartNextProject(call);
}
// One round of investments, 23 minutes apart: four fellows invest 92, 69, 46 and 23 minutes before
// this time of that day. The oldest comes first, as the log of Invest needs. A fellow's id chooses
// the price, so each keeps to the same way of investing while the table stays as it is.
void LetFellowsInvest(Call& call, int daysAgo) {
  auto& prices = Content::Table("MstGuildFundPrice");
  const auto fellows = Fellows(call);
  for (int minutesAgo = 23 * int(fellows.size()); auto& fellow : fellows) {
    Invest(call, fellow.userId, prices[fellow.userId % prices.size()]["add_fund"].Or(0),
           call.Time(-60. * (daysAgo * 24 * 60 + minutesAgo)));
    minutesAgo -= 23;
  }
}
// Brings the fund up to today, at most once a day. It has to run before anything reads the running
// fund or writes to the state, because an empty state is the sign that no project was ever
// started. Days on which the player stayed away are not made up for: only today's round is added.
void CatchUp(Call& call) {
  if (State(call).Get("day") == Today(call)) return;
  if (State(call).empty()) {
    StartNextProject(call);
    // Four rounds, for 4 to 1 days ago; today's below is the fifth.
    for (int daysAgo = DAYS_BEFORE - 1; daysAgo > 0; --daysAgo) LetFellowsInvest(call, daysAgo);
    State(call).Remove("owed");  // the player was not there
  }
  LetFellowsInvest(call, 0);
  State(call)["day"] = Today(call);
}
// Adds up the log for each member, largest sum first: investments of 10 and 20 by one member
// become a single row of 30. The number of rows is thus the number of members who invested.
Rows Supporters(const Row& fund) {
  Map<int64_t, int64_t> sums;
  for (auto& entry : fund.Get("log").AsList()) sums[entry["user_id"].Or(int64_t(0))] += entry["amount"].Or(0);
  Rows supporters;
  for (auto& [userId, amount] : sums) supporters.push_back(Row{{"user_id", userId}, {"amount", amount}});
  SortBy(supporters, Descending{[](const Value& row) { return row["amount"].Or(int64_t(0)); }});
  return supporters;
}
Row WithoutLog(Row fund) {
  fund.Remove("log");
  return fund;
}

// ---------------------------------------------------------------- the player's share
// Gems are reset at midnight, the other ways at noon, too.
Value& CountOf(Call& call, const Value& price) {
  const bool isSecondHalf = price["use_item_id"] != GEM && call.now.Hour() >= 12;
  const Value period = Today(call) + (isSecondHalf ? "pm" : "");
  auto& way = State(call)["counts"].EditMap()[price["type"].ToText()];
  if (way["period"] != period) way = Row{{"period", period}, {"count", 0}};
  return way.EditMap()["count"];
}
// Fellows with an even id have bought something: id 14 did so 4 * 19 = 76 hours ago. The longest
// possible is 8 * 19 = 152 hours, within the 168 of the seven days that the player's own purchase
// counts for. A player who never bought has no time and is left out.
Rows Purchases(Call& call) {
  Rows purchases;
  for (auto& fellow : Fellows(call))
    if (fellow.userId % 2 == 0)
      purchases.push_back(Row{{"user_id", fellow.userId},
                              {"last_purchase_time", call.Time(-3600. * double(fellow.userId % 10 * 19))}});
  if (const Value own = call.player.Get("last_purchase_time");
      call.now < own.Or(DateTime()).AddDays(PURCHASE_DAYS))
    purchases.push_back(Row{{"user_id", MyId(call)}, {"last_purchase_time", own}});
  return purchases;
}
// The last tier that the number of purchasers reaches wins, so the table must go from low to high.
// The division rounds up: 15 points at a ratio of 110 are 16.5 and count as 17.
int PointsOf(Call& call, const Row& price) {
  int ratio = 100;
  for (auto& tier : Content::Table("MstGuildFundBonus"))
    if (tier["purchase_member_count"].Or(0) <= std::ssize(Purchases(call)))
      ratio = tier["invest_bonus_ratio"].Or(0);
  return (price.Get("add_fund").Or(0) * ratio + 99) / 100;
}
// Gives the gifts to the player at once and returns the part of the reply that shows them.
Row Handed(Call& call, const Rows& gifts) {
  for (auto& gift : gifts) Receive(call, gift);
  return {{"AddGift", gifts}, {"SendGift", Rows{}}};
}

// Empties the list as it reads it, so the rewards go out once, either with the fund's reply or by
// mail.
Rows TakeOwed(Call& call) {
  const Rows owed = std::exchange(State(call)["owed"], {}).AsList();
  if (!owed.empty()) GiveEmblem(call, EMBLEM);
  return owed;
}
void SendFund(Call& call) {
  if (const Rows owed = TakeOwed(call); !owed.empty()) call.reply["AchievedGift"] = Handed(call, owed);
  Row status{{"user_id", MyId(call)}};
  // The client's counters are numbered from 1 in the order of the price table.
  for (int i = 1; auto& price : Content::Table("MstGuildFundPrice"))
    status[Format("fund_count_{0}", i++)] = CountOf(call, price);
  call.reply["UserData"].EditMap()["UserGuildFundStatus"] = std::move(status);

  SendGuild(call);
  // Read after the investment or the change of project, so the reply shows the fund that runs now.
  const Row fund = RunningFund(call);
  auto& data = call.reply["GuildData"].EditMap();
  data["GuildFund"] = WithoutLog(fund);
  data["GuildFundLog"] = fund.Get("log").AsList();
  data["GuildFundPurchaseLog"] = Purchases(call);
  data["InvestedMemberCount"] = std::ssize(Supporters(fund));
  // The first change of project each day is free; "changed_day" is set by updateFund.
  data["IsUpdateFree"] = int(State(call).Get("changed_day") != Today(call));
  data["UpdateCost"] = UPDATE_COST;
}
// Fails the request when it is about a fund that no longer runs.
bool IsCurrent(Call& call) {
  if (!Admit(call)) return false;
  CatchUp(call);
  if (RunningFund(call)["fund_id"] == call.Number("fund_id")) return true;
  call.Fail(ResultCode::GUILD_FUND_UPDATE_CONFLICT);
  return false;
}
}  // namespace

// Rewards from today's round of the fellows are included, and all go by mail, as no reply of the
// fund will show them.
void Guilds::PayFund(Call& call) {
  CatchUp(call);
  if (const Rows owed = TakeOwed(call); !owed.empty())
    SendMail(call, "グループファンドの報酬", "達成したプロジェクトの報酬をお届けします。", owed);
}
// The badge is on while the first way of investing is unused in its current period, or while
// rewards wait. Those are only looked at here, so they remain for SendFund to hand out.
void Guilds::SendFundMarks(Call& call) {
  CatchUp(call);
  const Row fund = RunningFund(call);
  const bool hasInvested = CountOf(call, Content::Table("MstGuildFundPrice")[0]).Or(0) > 0;
  call.reply["GuildFund"] =
      Row{{"total_amount", fund.Get("total_amount")},
          {"target_amount", ProjectOf(fund).Get("amount")},
          {"is_badge_on", int(!hasInvested || !State(call).Get("owed").AsList().empty())}};
}
// Also serves a player without a group, who gets the bonus table alone.
void Guilds::SendFundBonus(Call& call) {
  call.reply["MasterData"].EditMap()["MstGuildFundBonus"] = Content::Table("MstGuildFundBonus");
  if (IsInGuild(call)) call.reply["GuildData"].EditMap()["CoopBonus"] = Purchases(call);
}
void Guilds::CountFundPurchase(Call& call) { call.Player("last_purchase_time") = call.Time(); }

OPERATION(GuildFund, index) {
  if (!Admit(call)) return;
  CatchUp(call);
  for (auto* table : {"MstGuildFundProject", "MstGuildFundPrice", "MstGuildFundBonus", "MstGuildLevel"})
    call.reply["MasterData"].EditMap()[table] = Content::Table(table);
  SendFund(call);
}
OPERATION(GuildFund, invest) {
  if (!IsCurrent(call)) return;
  auto* price = Content::Find("MstGuildFundPrice", "type", call.Number("type"));
  const int count = price ? CountOf(call, *price).Or(0) : 0;
  // Checked before the payment, so a refusal costs nothing. An unknown type ends here, too.
  if (!price || count >= price->Get("count_max").Or(0)) return call.Refuse("これ以上支援できません");
  if (!call.Pay(price->Get("use_item_id").Or(0), price->Get("use_amount").Or(0)))
    return call.Fail(ResultCode::ITEM_NOT_ENOUGH, "支援に必要なアイテムが足りません");
  CountOf(call, *price) = count + 1;
  const int points = PointsOf(call, *price);
  // If this reaches the target, the rewards land in "owed" and SendFund hands them out in the same
  // reply.
  Invest(call, MyId(call), points, call.Time());
  ChangeActivity(call, points);
  call.reply["InvestGift"] = Handed(call, {ItemGift(ItemId::GUILD_COIN, price->Get("reward_amount").Or(0))});
  SendFund(call);
}
OPERATION(GuildFund, updateFund) {
  if (!IsCurrent(call)) return;
  if (!CanManage(call)) return call.Refuse("権限がありません");
  // The cost is taken only from the second change of the day on, as the right side is not
  // evaluated before. What was invested in the abandoned project is lost, and it does not enter
  // the history.
  if (State(call).Get("changed_day") == Today(call) && !ChangeActivity(call, -UPDATE_COST))
    return call.Fail(ResultCode::GUILD_NOT_ENOUGH_ACTIVITY);
  State(call)["changed_day"] = Today(call);
  StartNextProject(call);
  SendFund(call);
}
// Needs no group; an unknown project has an empty list.
OPERATION(GuildFund, getReward) {
  auto* project = Content::Find("MstGuildFundProject", "project_id", call.Number("project_id"));
  call.reply["MstGuildFundReward"] = project ? RewardsOf(*project) : Rows();
}
OPERATION(GuildFund, getProjectBonus) {
  if (!Admit(call)) return;
  SendGuild(call);
  SendFundBonus(call);
  call.reply["GuildData"].EditMap()["GuildFundPurchaseLog"] = Purchases(call);
}
OPERATION(GuildFund, getHistory) {
  if (!Admit(call)) return;
  Rows history;
  for (auto& fund : State(call).Get("history").AsList()) history.push_back(WithoutLog(fund.AsMap()));
  call.reply["GuildFundHistory"] = std::move(history);
}
// Past funds keep their logs in the history for this. An id that is not found there is answered
// with the running fund.
OPERATION(GuildFund, getInvestedInfo) {
  if (!Admit(call)) return;
  CatchUp(call);
  Row fund = RunningFund(call);
  for (auto& past : State(call).Get("history").AsList())
    if (past["fund_id"] == call.Number("fund_id")) fund = past.AsMap();
  call.reply["GuildData"] =
      Row{{"GuildFundMemberInvested", Supporters(fund)}, {"GuildFundLog", fund.Get("log").AsList()}};
}
