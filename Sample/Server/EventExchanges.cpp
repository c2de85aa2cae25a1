// The events in which something is traded or lent: the collection of a currency, trial idols, and the guest
// idol.
#include "Sample/Server/DungeonRun.h"
#include "Sample/Server/Events.h"
#include "Sample/Server/GiftPacks.h"
#include "Sample/Server/Lines.h"
#include "Sample/Server/Missions.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Seasoned.h"
#include "Scripts/Const/DungeonConst.h"
#include "Scripts/Const/EventConst.h"

using namespace Engine;
using namespace Sample;
using EventTopConst::EventType;
using Row = Value::Map;
using Rows = Value::List;

// ---------------------------------------------------------------- a currency of days, levels and missions
static constexpr int STAR_SHARD = 8250001, SHARDS_A_DAY = 200, SHARDS_A_LEVEL = 20, SHARDS_A_PRESENT = 20,
                     COLLECTION_EVENT = 4, FEATURED_MEMORY = 10;
static constexpr int GUEST_GOODS = 1001, COLLECTION_GOODS = 1002;  // their categories in the premium shop

static int Collected(const RunningEvent& event) {
  return int(event.Progress(Row{{"measure", "days"}}) * SHARDS_A_DAY +
             event.Progress(Row{{"measure", "level"}}) * SHARDS_A_LEVEL) +
         event.Taken("presents") * SHARDS_A_PRESENT;
}
static bool IsCollecting(Call& call) {
  return call.player.Find("visits") && call.now < RunningEvent(call, COLLECTION_EVENT).LastDay();
}
Rows Sample::EventShareOfPresent(Call& call) {
  return IsCollecting(call) ? Rows{ItemGift(STAR_SHARD, SHARDS_A_PRESENT)} : Rows();
}
void Sample::CountPresentsForEvent(Call& call, int opened) {
  if (!IsCollecting(call)) return;
  const RunningEvent event(call, COLLECTION_EVENT);
  event.Take("presents", 0, opened);
  event.Take("shards", 0, opened * SHARDS_A_PRESENT);  // they have come with the presents
  if (call.parameters.Contains("is_event_item_collection")) event.Send();
}
static Rows DueMilestones(const RunningEvent& event) {
  Rows due = Content::Table("EventCollectionMilestone");
  std::erase_if(due, [&](auto& step) {
    return step["total_get_count"].Or(0) > Collected(event) ||
           step["reward_id"].Or(0) <= event.Taken("milestones");
  });
  return due;
}
// A memory leaves the line-up when the player has got it elsewhere.
static bool IsVain(const RunningEvent& event, const Value& offer) {
  return IsSparePiece(event.call, offer["gift_id"].Or(0)) && !event.Taken("offer", offer["reward_id"].Or(0));
}
static void FillCollection(const RunningEvent& event) {
  const int fresh = Collected(event) - event.Taken("shards");
  event.Take("shards", 0, fresh);
  event.call.Give(STAR_SHARD, fresh);

  Rows offers = RowsOf(event, "EventCollectionOffer"), milestones = RowsOf(event, "EventCollectionMilestone"),
       exchanges;
  std::erase_if(offers, [&](auto& offer) { return IsVain(event, offer); });
  int featured = 0;
  for (auto& offer : offers) {
    if (offer["gift_id"] == PieceOf(FEATURED_MEMORY)) featured = PieceOf(FEATURED_MEMORY);
    offer.EditMap()["exchange_count_limit"] = offer["max"].Or(0);
    if (const int count = event.Taken("offer", offer["reward_id"].Or(0)))
      exchanges.push_back(Row{{"reward_id", offer["reward_id"]}, {"exchange_count", count}});
  }
  Rows groups = offers;
  groups.insert(groups.end(), milestones.begin(), milestones.end());
  event.call.reply["EventItemCollection"] =
      Row{{"MstEventItemCollectionReward", offers},
          {"MstEventItemCollectionTotalReward", milestones},
          {"MstEventItemCollectionRewardGroup", groups},
          {"EventStatus", Row{{"event_id", event.id},
                              {"total_get_count", Collected(event)},
                              {"get_reward_id", event.Taken("milestones")}}},
          {"EventRewardData", exchanges},
          {"EventCurrencyID", STAR_SHARD},
          {"MemoryItemId", featured},
          {"GiftPackEventCategory", COLLECTION_GOODS},
          {"DailyMissionEndTime", Value(event.LastMoment()).ToText()}};
}
REGISTER EventKind(int(EventType::ItemCollection), FillCollection, DueMilestones);

OPERATION(EventTop, eventItemCollectionExchange) {
  const RunningEvent event(call);
  auto* offer = Content::Find("EventCollectionOffer", "reward_id", call.Number("reward_id"));
  const int before = offer ? offer->Get("prev_reward_id").Or(0) : 0;
  if (!offer || (before && !event.Taken("offer", before)) || IsVain(event, *offer)) return event.Refuse();
  if (event.Exchange(*offer, call.Number("reward_id"), call.Number("exchange_amount"))) event.Send();
}
OPERATION(EventTop, eventItemCollectionGetTotalReward) {
  const RunningEvent event(call);
  const Rows due = DueMilestones(event);
  if (due.empty()) return event.Refuse();
  for (auto& step : due) event.Grant(step);
  event.Take("milestones", 0, int64_t(due.size()));
  event.Send();
}

// ---------------------------------------------------------------- trial idols
static constexpr int TYPE_SAMPLE_DUNGEON = 14, TRIAL_MAPS_EVENT = 9, TRIAL_RANK = 7;

// The maps on which idols are tried begin anew with their event.
static const PeriodTable trialMaps(
    "trial_maps", [](Call& call) { return RunningEvent(call, TRIAL_MAPS_EVENT).Round(); },
    [](Call& call, const Period&) {
      for (auto& idol : Content::Table("EventTrialIdol"))
        if (const int dungeonId = idol["dungeon_id"].Or(0)) ForgetDungeon(call, dungeonId);
    });

// A rental ends with its event, at midnight.
static const PeriodTable rentals("rentals", Period::Day, [](Call& call, const Period&) {
  for (auto& rental : Rows(call.Player("UserSampleUnitStatus").AsList())) {
    if (call.now < rental["limit_time"].Or(call.now)) continue;
    for (auto* table : {"UserSampleUnitStatus", "UserSampleUnitList"})
      std::erase_if(call.Player(table).EditList(),
                    [&](auto& row) { return row["event_unit_id"] == rental["event_unit_id"]; });
    call.Send({"UserSampleUnitStatus", "UserSampleUnitList"});
  }
});

static Rows TrialIdols(const RunningEvent& event) {
  Rows idols;
  for (auto& idol : Content::Table("EventTrialIdol")) {
    if (idol["event_id"].Or(0) != event.id) continue;
    Row row = idol.AsMap();
    row["limit_time"] = Value(event.Close()).ToText();
    for (auto* open : {"is_open_sample_unit", "is_sample_unit_active", "is_shop_active", "is_open_gacha",
                       "is_open_reward"})
      row[open] = true;
    const Value dungeonId = idol["dungeon_id"];
    row["is_open_sample_dungeon"] = dungeonId.Or(0) > 0;
    row["is_clear_sample_dungeon"] = dungeonId.Or(0) > 0 && HasOpenedAllBoxes(event.call, dungeonId);
    row["is_reward_receive"] = Shop::HasFreePack(event.call);
    row["is_exist_gift"] = event.call.Find("UserUnitStatus", "unit_id", idol["unit_id"]) != nullptr;
    row["sample_thumb_path"] = Format("Event/thumbnail_trial_{0}.png", idol["event_unit_id"].Or(0));
    if (auto* rental = event.call.Find("UserSampleUnitStatus", "event_unit_id", idol["event_unit_id"])) {
      row["is_rental_sample_unit"] = true;
      row["user_rental_end_time"] = rental->Get("limit_time");
    }
    idols.push_back(std::move(row));
  }
  return idols;
}
static void FillTrial(const RunningEvent& event) {
  const Value idol = TrialIdols(event).front();
  const std::vector<int64_t> unitIds{idol["unit_id"].Or(0)};
  Rows lines = FirstWords(event.call, unitIds);
  for (auto& line : IdolLines(unitIds, UnitSerifConst::SerifType::BATTLE_FINISH_WIN)) lines.push_back(line);
  event.Master()["MstEventSampleUnit"] = idol;
  event.Master()["MstEventInfo"] = idol;
  event.Master()["MstUnitSerif"] = lines;
}
static void FillTrialDungeons(const RunningEvent& event) {
  trialMaps(event.call);
  event.Master()["MstEventSampleUnit"] = TrialIdols(event);
  SendDungeons(event.call, DungeonConst::DUNGEON_CATEGORY_SAMPLE);
  for (auto* key : {"MstDungeon", "MstDungeonReward", "MstDungeonRewardSet"})
    event.Master()[key] = event.call.reply.Get(key);
  event.User()["UserDungeonReward"] = event.call.reply.Get("UserDungeonReward");
}
REGISTER EventKind(int(EventType::SampleUnit), FillTrial);
REGISTER EventKind(TYPE_SAMPLE_DUNGEON, FillTrialDungeons);

OPERATION(EventSampleUnit, activateSampleUnit) {
  const int64_t id = call.Number("event_unit_id");
  auto* idol = Content::Find("EventTrialIdol", "event_unit_id", id);
  const RunningEvent event(call, idol ? idol->Get("event_id").Or(0) : 0);
  if (!idol || call.Find("UserSampleUnitStatus", "event_unit_id", id))
    return call.Refuse("おためしを開始できません");
  rentals(call);
  const int unitId = idol->Get("unit_id").Or(0);
  const Row rental{{"event_unit_id", id}, {"unit_id", unitId}, {"limit_time", Value(event.Close()).ToText()}};
  const int64_t best = RunningEvent(call, 0).Progress(Row{{"measure", "idol_level"}});  // of the player's own
  // A guest rises by the bond that the player is now asked to form.
  const bool isGuest = IsGuest(unitId);
  const Row lent{{"event_unit_id", id},
                 {"unit_id", unitId},
                 {"rank", isGuest ? FirstRankOf(unitId) : std::min(TRIAL_RANK, LastRankOf(unitId))},
                 {"level", isGuest ? 1 : best}};
  call.Player("UserSampleUnitStatus").EditList().push_back(rental);
  call.Player("UserSampleUnitList").EditList().push_back(lent);
  call.Send({"UserSampleUnitStatus", "UserSampleUnitList"});
  call.reply["ActivateSampleUnitStatus"] = rental;
}

// ---------------------------------------------------------------- the guest idol
static constexpr int SEASONED_COINS = 2000;

// What the coins buy, and what it takes of that for the guest to come.
static const Row& GuestOffer() { return Content::Record("EventGuestOffer"); }
static int Jewel() { return GuestOffer().At("use_item_id").Or(0); }

static void FillGuest(const RunningEvent& event) {
  Row rules{{"event_id", event.id}, {"exchange_start_date", "2024/04/01 00:00:00"}}, status;
  const bool isGivenCoins = IsSeasoned(event.call.player) && std::exchange(event.Kept("coins"), 1).IsNil();
  // Who holds the jewels of an older world can still exchange them.
  const bool isDue = event.call.Amount(Jewel()) > 0;
  for (auto& coin : Content::Table("EventGuestCoin")) {
    const std::string key = coin["key"].ToText();
    rules[key + "_need"] = coin["price"];
    rules[key + "_max"] = coin["max"];
    status[key] = isDue ? 0 : event.Taken(key);
    if (isGivenCoins) event.call.Give(coin["item_id"].Or(0), SEASONED_COINS);
  }
  FillTrial(event);
  event.Master()["GiftPackEventCategory"] = GUEST_GOODS;
  event.Master()["MstEventUnitExchange"] = rules;
  event.Master()["MstEventUnitExchangeGiftSet"] = Rows{ItemGift(Jewel(), 1)};
  event.call.reply["UnitExchange"] = Row{{"UserEventUnitExchange", status}};
}
REGISTER EventKind(int(EventType::UnitExchange), FillGuest);

OPERATION(EventUnitExchange, exchangeUnitItem) {
  const RunningEvent event(call);
  for (auto& coin : Content::Table("EventGuestCoin")) {
    const std::string key = coin["key"].ToText();
    const int64_t count = call.Number(key);
    if (count < 0 || count > coin["max"].Or(0) - event.Taken(key) ||
        !call.Pay(coin["item_id"].Or(0), count * coin["price"].Or(0)))
      return call.Refuse("コインが足りません");
    event.Take(key, 0, count);
    call.Give(coin["gift_id"].Or(0), count);
  }
  if (event.Exchange(GuestOffer(), 0, 1)) event.Send();
}
