// The chronicle's stages: one or more lives each, with a reward for clearing them.
#include "Sample/Server/Chronicle.h"
#include "Sample/Server/ModeBattle.h"
#include "Sample/Server/Rewards.h"

using namespace Engine;
using namespace Sample;
using namespace Sample::Chronicle;
using Row = Value::Map;
using Rows = Value::List;

static constexpr auto CLEARED = "stage", PARTIES = "UserPartyMain";

// Positions count from 1, and a row without one goes to the first place. A position outside the
// team makes at() throw, and of two rows with the same position the later one stays.
static Team EnemiesIn(const std::string& group) {
  Team team{};
  for (auto& enemy : Content::Table("MstEnemyGroup"))
    if (enemy["group_id"].ToText() == group)
      team.at(size_t(enemy["position"].Or(1) - 1)) = {.unitId = enemy["unit_id"].Or(0),
                                                      .level = enemy["level"].Or(1)};
  return team;
}

// Each stage is open when the one before it is cleared, the first one from the start. With only
// stage 1 cleared, 1 and 2 are open and 3 is not.
Rows Chronicle::Stages(Call& call) {
  const RunningEvent event(call, EVENT);
  Rows stages = RowsOf(event, "ChronicleStage");
  bool isReached = true;
  for (auto& stage : stages) {
    const int id = stage["stage_id"].Or(0);
    auto& row = stage.EditMap();
    // Uses the result of the stage before; the next line then replaces it with this stage's own,
    // so the two must keep their order.
    row["is_open"] = row["is_reach"] = isReached;
    row["is_clear"] = isReached = event.Taken(CLEARED, id) > 0;
    // Names the stage before by id - 1, so the ids have to run without gaps.
    row["until_open_time"] = Format("ステージ{0}クリアで解放", id - 1);
  }
  return stages;
}
int Chronicle::StageOf(const Call& call) { return int(call.Number("event_scenario_stage_id")); }

void Chronicle::StartStage(Call& call) {
  // The party is kept and sent back before the stage is checked, so saving alone needs no valid
  // stage.
  KeepParties(call, PARTIES);
  call.Send(PARTIES);
  if (call.Number("is_save_only")) return;
  const Rows stages = Stages(call);
  const auto stage =
      std::ranges::find(stages, Value(StageOf(call)), [](auto& row) { return row["stage_id"]; });
  // Unknown, unreached and already cleared stages are all refused; a stage can be repeated only
  // until it is won.
  if (stage == stages.end() || !(*stage)["is_reach"].Or(false) || (*stage)["is_clear"].Or(false))
    return call.Refuse("このステージには挑戦できません");
  // One group for each live: "a#b#c" means three. The index is held between 0 and 2 then, so a
  // battle_index of 5 starts the third, and it also picks the player's party.
  const auto groups = Split((*stage)["enemy_group_id"].ToText(), "#");
  const int index = std::clamp(int(call.Number("battle_index")), 0, int(groups.size()) - 1);
  StartBattle(call, {.name = Format("眠れる城 ステージ{0}", StageOf(call)),
                     .player = SavedTeam(call, PARTIES, index),
                     .enemy = EnemiesIn(groups[size_t(index)]),
                     .battleCount = int(groups.size()),
                     .sceneryId = (*stage)["battle_bg_id"].Or(1)});
}
void Chronicle::FinishStage(Call& call) {
  FinishBattle(call);
  // Only a won final result clears the stage; FinishBattle must have run first, as it is read from
  // the reply.
  if (call.reply["user_battle"]["final_result"] != int(FinalResult::WIN)) return;
  const RunningEvent event(call, EVENT);
  // The clear is marked once and the gifts are tied to it, so finishing the same stage again gives
  // nothing.
  if (event.Taken(CLEARED, StageOf(call))) return;
  event.Take(CLEARED, StageOf(call));
  auto* stage = Content::Find("ChronicleStage", "stage_id", StageOf(call));
  for (auto set : {"beginner_fixed_gift_set_id", "gift_set_id"})
    ReceiveAll(call, "ChronicleStageGift", "gift_set_id", stage->Get(set));
}
