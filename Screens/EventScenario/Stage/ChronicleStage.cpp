/*
 * Answers questions about one chronicle stage: its rewards, its enemies, and what the player has
 * done or chosen there. Rewards and enemies depend on whether the stage has variable enemies. The
 * challenge mark and the story choice are kept on the device under keys built by KeyOf, so each
 * reader must use the same key as its writer.
 */
#include "Screens/EventScenario/Stage/ChronicleStage.h"

#include "Engine/Device/Preferences.h"
#include "Libraries/Orrel/Utils/Prefs.h"
#include "Screens/Dungeon/DungeonScenarioAPI.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;

namespace ChronicleStage {
std::vector<GiftData> RewardsOf(const MstEventScenarioStage& stage) {
  auto& rows = DungeonScenarioAPI::Inst().MASTER_EVENT_SCENARIO_STAGE_GIFT_SET_LIST;
  // Stages with variable enemies take their fixed gifts from another column. The fixed set is
  // listed first, then the stage's general set.
  const int fixedSet =
      stage.is_variable_enemy ? stage.intermediate_fixed_gift_set_id : stage.beginner_fixed_gift_set_id;
  std::vector<GiftData> rewards;
  for (int set : {fixedSet, stage.gift_set_id})
    for (auto& row : rows.All(&MstEventScenarioStageGiftSet::gift_set_id, set))
      rewards.push_back(GiftOfRow(row));
  return rewards;
}
std::vector<const MstEnemyGroup*> EnemiesOf(const MstEventScenarioStage& stage, int battleIndex) {
  // The index counts from 0 and must not be negative. With three groups 0 to 2 are valid, and 3
  // gives an empty list.
  if (battleIndex >=
      (stage.is_variable_enemy ? stage.GetVariableEnemyGroupCount() : stage.GetEnemyGroupCount()))
    return {};
  if (!stage.is_variable_enemy)
    return MasterData::Inst().GetMstEnemyGroupList(stage.GetEnemyGroupID(battleIndex));
  // Variable groups belong to the event's own data, ordinary ones to the master data.
  return DungeonScenarioAPI::Inst().GetMstEventScenarioVariableEnemyGroupList(
      stage.GetVariableEnemyGroupID(battleIndex));
}

// Includes the user, so accounts on one device stay apart: event 12, stage 3 and user 77 give
// EVENT_SCENARIO_CHALLENGE_12_3_77. USER_STATUS must be loaded by then.
static std::string KeyOf(const char* what, const MstEventScenarioStage& stage) {
  return Format("EVENT_SCENARIO_{0}_{1}_{2}_{3}", what, stage.event_id, stage.stage_id,
                UserData::Inst().USER_STATUS->user_id);
}
bool WasChallenged(const MstEventScenarioStage& stage) {
  // A stage without an entry reads as 0, so not yet challenged.
  return Prefs::Load(KeyOf("CHALLENGE", stage), 0) == 1;
}
void MarkChallenged(const MstEventScenarioStage& stage) { Prefs::Save(KeyOf("CHALLENGE", stage), 1); }

// This one is stored as a plain number.
bool PlaysStory(const MstEventScenarioStage& stage) {
  // A stage without a story never plays one. Otherwise only a stored "1" skips it, so it plays by
  // default.
  return stage.pre_scenario_id != 0 && Preferences::Find(KeyOf("STORY_SKIP", stage)) != "1";
}
void SetStorySkipped(const MstEventScenarioStage& stage, bool isSkipped) {
  Preferences::Set(KeyOf("STORY_SKIP", stage), isSkipped ? "1" : "0");
}
}  // namespace ChronicleStage
