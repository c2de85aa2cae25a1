// The packs that go on giving after their purchase: passes, reward passes and stage-progress packs.
#include "Sample/Server/Chronicle.h"
#include "Sample/Server/GiftPacks.h"
#include "Sample/Server/Periods.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Values.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/GiftData.h"

using namespace Engine;
using Sample::Call;
using Sample::Content;
using namespace Sample::Shop;
using Row = Value::Map;

static constexpr int MONTHLY_DAYS = 30, PASS_LEVELS = 10, POINTS_PER_LEVEL = 100, TOWER = 2, STORY_PASS = 1,
                     STORY_LEVEL = 3;

// The pack that the request names, if it is of this tab.
static Value Asked(Call& call, const char* tab, void (*describe)(Call&, Value&)) {
  auto* row = Content::Find("GiftPack", "gift_pack_id", call.Number("gift_pack_id"));
  if (!row || row->Get("tab") != tab) return {};
  Value pack = *row;
  describe(call, pack);
  return pack;
}

static bool IsBought(Call& call, const Value& pack) { return StateOf(call, pack).Get("count").Or(0) > 0; }
static DateTime BoughtAt(Call& call, const Value& pack) {
  return StateOf(call, pack).Get("time").Or(DateTime());
}

static void Hand(Call& call, const Value::List& gifts) {
  if (gifts.empty()) return call.Refuse("受け取れる報酬がありません");
  Sample::Grant(call, gifts);
  SendCatalog(call);
}

// ---------------------------------------------------------------- passes
void Sample::Shop::DescribeMonthlyPass(Call& call, Value& pack) {
  const int left = std::max(0, (BoughtAt(call, pack).Date().AddDays(MONTHLY_DAYS) - call.now.Date()).Days());
  const bool hasClaimed = StateOf(call, pack).Get("claimed") == ToText(call.now.Date());
  auto& row = pack.EditMap();
  row["stock_count"] = left;
  row["can_purchase"] = left == 0;
  row["can_receive_reward"] = left > 0 && !hasClaimed;
  row["license_data"] = GiftsOf(row["detail"]);
}

OPERATION(GiftPack, getGiftMonthlyLicense) {
  const Value pass = Asked(call, "monthly_license", DescribeMonthlyPass);
  if (!pass["can_receive_reward"].Or(false)) return Hand(call, {});
  StateOf(call, pass)["claimed"] = ToText(call.now.Date());
  Hand(call, pass["license_data"].AsList());
}

static DateTime EndOf(Call& call, const Value& pass) {
  return BoughtAt(call, pass).AddDays(pass["detail"].Or(0));
}
// Both passes grant the same, so nobody is sold a second one beside the first.
static bool HasContinuousPass(Call& call) {
  return std::ranges::any_of(Content::Table("GiftPack"), [&](auto& pack) {
    return pack["tab"] == "continuous_license" && call.now < EndOf(call, pack);
  });
}
int Sample::Shop::PassBonus(Call& call, PassEffect effect) {
  if (!HasContinuousPass(call)) return 0;
  return Content::Find("PassEffect", "subscription_id", int(effect))->Get("amount").Or(0);
}

void Sample::Shop::DescribeContinuousPass(Call& call, Value& pack) {
  const DateTime end = EndOf(call, pack);
  Value::List effects;
  for (auto& effect : Content::Table("PassEffect"))
    effects.push_back(Row{{"gift_id", effect["subscription_id"]}, {"amount", effect["amount"]}});
  auto& row = pack.EditMap();
  row["is_now_continuous"] = call.now < end;
  row["can_purchase"] = !HasContinuousPass(call);
  row["next_update_time"] = ToText(end);
  row["license_data"] = Row{{"effect_day", row["detail"]}, {"gift_set_data", effects}};
}

// ---------------------------------------------------------------- reward passes
static Value::List RewardPasses() {
  Value::List passes = Content::Table("GiftPack");
  std::erase_if(passes, [](auto& pack) { return pack["tab"] != "reward"; });
  return passes;
}
static const Sample::PeriodTable passMonth("reward_passes", Sample::Period::Season,
                                           [](Call& call, const Sample::Period&) {
                                             for (auto& pass : RewardPasses()) {
                                               EndPass(call, pass);
                                               call.Pay(pass["detail"].Or(0),
                                                        call.Amount(pass["detail"].Or(0)));
                                             }
                                           });

// The chronicle's next story comes with the level, while there is one that is closed.
static void AddStory(Call& call, const Value& pack, Row& level) {
  if (Sample::Chronicle::ClosedEpisode(call).IsNil()) return;
  const Row gift{{"gift_type", int(GiftData::GiftType::SCENARIO)},
                 {"amount", 1},
                 {"detail_id_1", Sample::Chronicle::EVENT}};
  // Older worlds may hold the level as taken without its story.
  if (StateOf(call, pack).TryAdd("has_story", 1) && level["is_premium_receive"] == 1)
    return Sample::Receive(call, gift);
  level["premium"].EditList().push_back(gift);
}

// A pass with several free rewards lets the player choose one, until the first claim or its purchase.
void Sample::Shop::DescribeRewardPass(Call& call, Value& pack) {
  auto& row = pack.EditMap();
  const Row state = StateOf(call, pack);
  const bool isOpen = IsBought(call, pack);
  const int64_t point = call.Amount(pack["detail"].Or(0));
  const auto offers = GiftsOf(pack["detail"]);
  const int chosen = state.Get("select_id").Or(0);
  const bool canChoose = offers.size() > 1 && !(chosen && (isOpen || state.Get("has_claimed").Or(false)));

  Value::List levels, choices;
  bool isReceivable = false;
  for (int level = 1; level <= PASS_LEVELS; ++level) {
    const bool isReached = point >= level * POINTS_PER_LEVEL;
    const bool hasNormal = state.Contains(Format("normal{0}", level)),
               hasPremium = state.Contains(Format("premium{0}", level));
    isReceivable |= isReached && (!hasNormal || (isOpen && !hasPremium));
    levels.push_back(
        Row{{"level", level},
            {"need_point", level * POINTS_PER_LEVEL},
            {"is_enough_point", int(isReached)},
            {"is_normal_receive", int(hasNormal)},
            {"is_premium_receive", int(hasPremium)},
            {"normal", Value::List{offers.at(std::max(chosen, 1) - 1)}},
            {"premium", Value::List{ItemGift(GEM, 100 + 20 * level),
                                    ItemGift(AppConstData::Item::ItemId::NORMAL_GACHATICKET, 1)}}});
    if (level == STORY_LEVEL && row["pack_id"] == STORY_PASS) AddStory(call, pack, levels.back().EditMap());
  }
  for (size_t i = 0; canChoose && i < offers.size(); ++i)
    choices.push_back(
        Row{{"select_id", i + 1}, {"gift_type", offers[i]["gift_type"]}, {"gift_id", offers[i]["gift_id"]}});

  row["is_open_premium"] = isOpen;
  row["reward_point_type"] = row["pack_id"];
  row["reward_detail_data"] = Row{{"item_id", row["detail"]},
                                  {"point", point},
                                  {"reset_time", passMonth.Of(call).CloseText()},
                                  {"user_select_id", chosen},
                                  {"is_receivable", int(isReceivable)},
                                  {"items", levels},
                                  {"select_data", choices}};
}

OPERATION(GiftPack, setRewardSelect) {
  const Value pass = Asked(call, "reward", DescribeRewardPass);
  const int64_t id = call.Number("select_id");
  if (id < 1 || id > std::ssize(pass["reward_detail_data"]["select_data"].AsList()))
    return call.Refuse("この報酬は選べません");
  StateOf(call, pass)["select_id"] = id;
  SendCatalog(call);
}

// The due gifts of all levels or of one, which are then noted as received.
static Value::List TakeLevels(Call& call, const Value& pass, std::optional<int64_t> only = {}) {
  Value::List gifts;
  for (auto& level : pass["reward_detail_data"]["items"].AsList())
    for (std::string track : {"normal", "premium"}) {
      const bool isDue = level["is_enough_point"] == 1 && (!only || level["level"] == *only) &&
                         (track == "normal" || IsBought(call, pass));
      if (!isDue || !StateOf(call, pass).TryAdd(track + level["level"].ToText(), 1)) continue;
      StateOf(call, pass)["has_claimed"] = 1;
      std::ranges::copy(level[track].AsList(), std::back_inserter(gifts));
    }
  return gifts;
}
static void ClaimLevels(Call& call, std::optional<int64_t> only) {
  auto* pack = Content::Find("GiftPack", "gift_pack_id", call.Number("gift_pack_id"));
  Hand(call, pack ? TakeLevels(call, Describe(call, *pack), only) : Value::List());
}
OPERATION(GiftPack, addGiftReward) { ClaimLevels(call, call.Number("level")); }
OPERATION(GiftPack, getAllGift) { ClaimLevels(call, {}); }

void Sample::Shop::EndPass(Call& call, const Value& pack) {
  SendUncollected(call, pack["name"].ToText(), TakeLevels(call, Describe(call, pack)));
  StateOf(call, pack) = {};
}
bool Sample::Shop::HasPassReward(Call& call) {
  return std::ranges::any_of(Content::Table("GiftPack"), [&](auto& row) {
    const Value& tab = row["tab"];
    if (tab != "reward" && tab != "monthly_license" && tab != "stage_progress") return false;
    const Value pack = Describe(call, row);
    return pack["can_receive_reward"].Or(0) || pack["reward_detail_data"]["is_receivable"].Or(0);
  });
}

// ---------------------------------------------------------------- stage-progress packs
void Sample::Shop::DescribeStagePack(Call& call, Value& pack) {
  const bool isTower = pack["detail"] == TOWER;
  const int reached =
      isTower ? call.Player("tower")["0"]["floor"].Or(0) : call.Player("UserAreaStage")["area_id"].Or(1);
  Value::List steps;
  bool canReceive = false;
  for (Value step : Content::Table("GiftPackStep")) {
    if (step["gift_pack_id"] != pack["gift_pack_id"]) continue;
    const int goal = step["clear_condition"].Or(0);
    const bool isReceived = StateOf(call, pack).Contains(step["stage_progress_id"].ToText());
    canReceive |= reached >= goal && !isReceived && IsBought(call, pack);
    auto& row = step.EditMap();
    row["detail"] = Format(isTower ? "ridezarで{0}階に到達" : "メインストーリー{0}章に到達", goal);
    row["clear"] = int(reached >= goal);
    row["clear_value"] = reached;
    row["is_received"] = int(isReceived);
    row["reward"] = Value::List{ItemGift(GEM, row["gems"].Or(0))};
    steps.push_back(step);
  }
  auto& row = pack.EditMap();
  row["stage_type"] = row["detail"];
  row["stage_progress_detail_text"] = row["description"];
  row["can_receive_reward"] = int(canReceive);
  row["stage_progress_list"] = steps;
}

static void ClaimSteps(Call& call, const std::vector<int64_t>& ids) {
  const Value pack = Asked(call, "stage_progress", DescribeStagePack);
  Value::List gifts;
  for (auto& step : pack["stage_progress_list"].AsList()) {
    const int64_t id = step["stage_progress_id"].Or(0);
    if (IsBought(call, pack) && step["clear"] == 1 && std::ranges::count(ids, id) &&
        StateOf(call, pack).TryAdd(std::to_string(id), 1))
      std::ranges::copy(step["reward"].AsList(), std::back_inserter(gifts));
  }
  Hand(call, gifts);
}
OPERATION(GiftPack, receiveGiftPackStageProgress) { ClaimSteps(call, {call.Number("stage_progress_id")}); }
OPERATION(GiftPack, receiveAllGiftPackStageProgress) {
  ClaimSteps(call, call.Numbers("stage_progress_id_list"));
}
