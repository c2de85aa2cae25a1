// The chronicle's page and missions, and its shop, stages and skins.
#include "Sample/Server/Chronicle.h"

#include "Sample/Server/Archive.h"
#include "Sample/Server/DungeonRun.h"
#include "Sample/Server/GiftPacks.h"
#include "Sample/Server/Rewards.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Const/EventConst.h"

using namespace Engine;
using namespace Sample;
using namespace Sample::Chronicle;
using Row = Value::Map;
using Rows = Value::List;
using Status = AppConstData::EventScenario::MissionStatus;

namespace {
// The dungeon closes DAYS_AFTER_DUNGEON days before the event does, see DungeonClose. PROLOGUE is
// an episode's id, SPECIAL_MISSION a mission's.
constexpr int DAYS_AFTER_DUNGEON = 3, PROLOGUE = 2021, TUTORIAL = 55, SPECIAL_MISSION = 15;

// Counts the lottery results kept in the present run, so it falls back when the run is replaced;
// KeepWins saves the count before that.
int64_t WinsOnMap(Call& call) {
  return std::ssize(DungeonRun(call, DUNGEON).Edit("UserDungeonCatalystLotteryResult"));
}
// The mission's measure picks the counter; a measure that none of the tests names counts the
// player's boxes from this dungeon.
int64_t Progress(Call& call, const Value& mission) {
  const std::string measure = mission["measure"].ToText();
  if (measure == "boss") return BossBattles(call);
  if (measure == "damage") return BestDamage(call);
  if (measure == "days") return RunningEvent(call, EVENT).Visits();
  // Wins of earlier runs stand in the "rivals" counter and those of the present run on the map: 12
  // kept and 3 on the map make 15.
  if (measure == "rivals") return RunningEvent(call, EVENT).Taken("rivals") + WinsOnMap(call);
  return std::ranges::count_if(call.Player("dungeon_boxes").AsList(),
                               [](auto& box) { return box["dungeon_id"] == DUNGEON; });
}
// Whether the reward was fetched is asked first, as the progress of a fetched mission still meets
// its condition and would make it CLEAR again. With a clear_condition of 10, a progress of 9 gives
// DEFAULT and 10 gives CLEAR. A mission without a condition counts as one of 0.
Status StatusOf(Call& call, const Value& mission) {
  if (RunningEvent(call, EVENT).Taken("mission", mission["mission_id"].Or(0))) return Status::GET_GIFT;
  return Progress(call, mission) >= mission["clear_condition"].Or(int64_t(0)) ? Status::CLEAR
                                                                              : Status::DEFAULT;
}
bool HasMissionReward(Call& call) {
  return std::ranges::any_of(Content::Table("ChronicleMission"),
                             [&](auto& mission) { return StatusOf(call, mission) == Status::CLEAR; });
}
// The real progress is told only while the mission is unfinished. After that the condition stands
// in for it, so that 7 of 5 is shown as 5 of 5.
Row RecordOf(Call& call, const Value& mission) {
  const Status status = StatusOf(call, mission);
  return {{"event_id", EVENT},
          {"mission_id", mission["mission_id"]},
          {"clear_count",
           status == Status::DEFAULT ? Value(Progress(call, mission)) : mission["clear_condition"]},
          {"status", int(status)}};
}
// Filters its own copy of the reward table; the content itself stays whole.
Rows RewardsOf(const Value& mission) {
  Rows rewards = Content::Table("ChronicleMissionReward");
  std::erase_if(rewards, [&](auto& reward) { return reward["reward_set_id"] != mission["reward_set_id"]; });
  return rewards;
}
void SendMissions(Call& call) {
  Rows records;
  for (auto& mission : Content::Table("ChronicleMission")) records.push_back(RecordOf(call, mission));
  // SendState puts a new block into the reply, so it has to come before the fields that are added
  // to the block here.
  Row& block = SendState(call);
  block["MstEventScenarioMission"] = Content::Table("ChronicleMission");
  block["MissionTypeTags"] = Content::Table("ChronicleMission");
  block["MstEventScenarioMissionRewardSet"] = Content::Table("ChronicleMissionReward");
  block["UserEventScenarioMission"] = std::move(records);
}
// Serves both the single and the collective request. Ids that are unknown, unfinished or already
// fetched are passed over without an error, so one bad id does not stop the others.
void ReceiveMissions(Call& call, const std::vector<int64_t>& ids) {
  const RunningEvent event(call, EVENT);
  for (int64_t id : ids) {
    auto* mission = Content::Find("ChronicleMission", "mission_id", id);
    if (!mission || StatusOf(call, *mission) != Status::CLEAR) continue;
    // Marked before the next id is looked at, so an id that stands twice in the list finds the
    // status GET_GIFT the second time and gives nothing more.
    event.Take("mission", id);
    for (auto& reward : RewardsOf(*mission)) event.Grant(reward);
  }
  // The reply's AddGift tells whether anything was granted. Without it, as when all ids were
  // passed over, the request is refused.
  if (!call.reply.Contains("AddGift")) return event.Refuse();
  // Sent after the loop, so that the records and badges already show the fetched missions as such.
  SendMissions(call);
  event.Send();
}

// Runs the operation that reads an episode on a copy of the call, with the episode's id put in.
// Only the script is taken from the copy's reply; the caller's own reply and parameters keep what
// they had.
std::string ScriptOf(Call& call, int episodeId) {
  Call reading = call;
  reading.parameters["episode_id"] = episodeId;
  Operation::Find("Episode", "get")(reading);
  return reading.reply["Script"].ToText();
}
// Sends the offers and, in the same order, how often the player has used each of them. The limit
// is told under exchange_max, besides the row's own max.
void SendOffers(const RunningEvent& event) {
  Rows offers = RowsOf(event, "ChronicleOffer"), counts;
  for (auto& offer : offers) {
    const Value id = offer["exchange_id"], most = offer["max"];
    offer.EditMap()["exchange_max"] = most;
    counts.push_back(Row{{"exchange_id", id}, {"exchange_count", event.Taken("offer", id.Or(0))}});
  }
  event.Master()["MstEventScenarioExchange"] = std::move(offers);
  event.User()["UserEventScenarioExchange"] = std::move(counts);
}

// The page asks for all that it shows itself.
REGISTER EventKind(
    int(EventTopConst::EventType::DungeonScenario), [](const RunningEvent&) {},
    [](const RunningEvent& event) {
      // Collects the rewards of missions that are cleared but not fetched; fetched ones have the
      // status GET_GIFT and are left out.
      Rows due;
      for (auto& mission : Content::Table("ChronicleMission"))
        if (StatusOf(event.call, mission) == Status::CLEAR)
          for (auto& reward : RewardsOf(mission)) due.push_back(reward);
      return due;
    },
    nullptr, [](const RunningEvent& event) { return HasPassReward(event.call); });
}  // namespace

// With a new event all begins anew; only the stories that were unlocked stay.
static const PeriodTable event(
    "chronicle", [](Call& call) { return RunningEvent(call, EVENT).Round(); },
    [](Call& call, const Period&) {
      // The steps down to the payment of the bookmarks need the old state: the boss's ranking
      // reads the best damage kept for the ending period, and the pass measures its levels by the
      // bookmarks still owned.
      PayForBoss(call);
      Shop::EndPass(call, *Content::Find("GiftPack", "tab", "chronicle"));
      // These are the episodes that bookmarks unlock, so they are noted while the player still has
      // them.
      for (auto& episode : Episodes())
        if (Archive::IsUnlocked(call, episode)) call.Note(Archive::UNLOCKED_FOR_GOOD, episode["episode_id"]);
      // Pays exactly what is owned, which leaves none: 340 owned, 340 paid.
      call.Pay(BOOKMARK, call.Amount(BOOKMARK));
      ForgetDungeon(call, DUNGEON);
    });

Row& Chronicle::Kept(Call& call) { return event(call); }
Period Chronicle::KeptFor(Call& call) { return event.Of(call); }
// An event that closes at noon on the 20th has its dungeon closed at noon on the 17th.
DateTime Chronicle::DungeonClose(Call& call) { return event.Of(call).close.AddDays(-DAYS_AFTER_DUNGEON); }
Rows Chronicle::Episodes() {
  Rows episodes = Archive::Episodes();
  std::erase_if(episodes, [](auto& episode) { return episode["unlock_item"] != BOOKMARK; });
  return episodes;
}
// Goes through the episodes in the archive's order and gives the first that is still locked.
Value Chronicle::ClosedEpisode(Call& call) {
  for (auto& episode : Episodes())
    if (!Archive::IsUnlocked(call, episode)) return episode["episode_id"];
  return {};
}
// Builds the block anew on each call and returns a reference into the reply. Callers add their
// fields to that reference afterwards; a second call in the same request would drop them.
Row& Chronicle::SendState(Call& call) {
  Row state{{"EventID", EVENT},
            {"EventScenarioOpen", ToText(RunningEvent(call, EVENT).Open())},
            {"IsMissionAttention", HasMissionReward(call)},
            {"IsRewardAttention", HasPassReward(call)},
            {"IsBossChallengeAttention", CanChallengeBoss(call)},
            {"IsMapAttention", !DungeonRun(call, DUNGEON).IsInProgress()}};
  return (call.reply["DungeonScenario"] = std::move(state)).EditMap();
}
// Has to run just before the run is replaced. Later the wins would be gone, and if the run went
// on, Progress would count them twice.
void Chronicle::KeepWins(Call& call) { RunningEvent(call, EVENT).Take("rivals", 0, WinsOnMap(call)); }
// The castle's gate opens to those who have faced the boss, once in each run.
void Chronicle::SendDungeon(Call& call) {
  // The battle is checked first, so that a player who has not faced the boss does not use up the
  // mark. TryAdd succeeds only once for a run, so later calls send false.
  const bool opens = BossBattles(call) > 0 && DungeonRun(call, DUNGEON).Kept().TryAdd("is_gate_open", 1);
  SendState(call)["IsOpenGate"] = opens;
}

OPERATION(EventChronicle, index) {
  const RunningEvent event(call, EVENT);
  const Rows episodes = Episodes();
  event.Master()["MstEventChronicle"] = Content::Record("Chronicle");
  call.reply["EpisodeMax"] = episodes.size();
  call.reply["ReleasedEpisodeCount"] =
      std::ranges::count_if(episodes, [&](auto& episode) { return Archive::IsUnlocked(call, episode); });
  call.reply["HasUnreadEpisode"] = Archive::HasUnread(call, "unlock_item", BOOKMARK);
  call.reply["DungeonClose"] = ToText(DungeonClose(call));
  call.reply["CanChallengeMission"] = call.now < DungeonClose(call);
  // Script and tutorial come with every visit until readPrologue has noted the episode as read.
  if (!std::ranges::count(call.Player("read_episodes").AsList(), PROLOGUE)) {
    call.reply["AdvScript"] = ScriptOf(call, PROLOGUE);
    call.reply["ShowContentTutorial"] =
        Row{{"content_id", TUTORIAL}, {"title", "クロニクル"}, {"image_path", "Tutorial/tutorial_chronicle"}};
  }
  Row& block = SendState(call);
  block["MstEventScenarioStage"] = Stages(call);
  block["MstEventScenarioStageGiftSet"] = Content::Table("ChronicleStageGift");
}
OPERATION(EventChronicle, readPrologue) { call.Note("read_episodes", PROLOGUE); }

OPERATION(EventScenario, getMissionData) { SendMissions(call); }
OPERATION(EventScenario, receive) { ReceiveMissions(call, {call.Number("mission_id")}); }
OPERATION(EventScenario, receiveAll) { ReceiveMissions(call, call.Numbers("mission_ids")); }
// Sends one fixed mission in the same form as the mission list. The content must have a row with
// this id.
OPERATION(EventScenario, getSpecialRecommendMission) {
  const Value mission = *Content::Find("ChronicleMission", "mission_id", SPECIAL_MISSION);
  SendState(call);
  call.reply["SpecialRecommendMission"] = Row{{"SpecialRecommendMissionId", SPECIAL_MISSION},
                                              {"MstEventScenarioMission", mission},
                                              {"MstEventScenarioMissionRewardSet", RewardsOf(mission)},
                                              {"UserEventScenarioMission", RecordOf(call, mission)}};
}
OPERATION(EventScenario, getBeforeScenario) {
  auto* stage = Content::Find("ChronicleStage", "stage_id", call.Number("stage_id"));
  if (!stage) return call.Refuse("このステージには挑戦できません");
  call.reply["Script"] = ScriptOf(call, stage->Get("pre_scenario_id").Or(0));
}

OPERATION(EventScenario, getExchangeData) { SendOffers({call, EVENT}); }
OPERATION(EventScenario, exchangeItem) {
  const RunningEvent event(call, EVENT);
  auto* offer = Content::Find("ChronicleOffer", "exchange_id", call.Number("exchange_id"));
  if (!offer) return event.Refuse();
  // When the exchange does not succeed, the reply stays as Exchange left it.
  if (!event.Exchange(*offer, call.Number("exchange_id"), call.Number("amount"))) return;
  // Comes after the exchange, so that the counts include it.
  SendOffers(event);
  SendState(call);
}
OPERATION(EventTop, getEventScenarioSkinInfo) {
  Row& block = SendState(call);
  block["NormalRewardSkinItemID"] = Content::Record("Chronicle").Get("normal_skin_item_id");
  block["RewardABSkinItemID"] = Content::Record("Chronicle").Get("premium_skin_item_id");
}
