/*
 * Builds the map that starts a battle or saves a party, and takes in the reply. The stage mode
 * acts twice: setting it picks the route from the table, and building the map adds two more keys
 * for modes that name an enemy. Slots should be filled through SetSelfUnit or SetRefUnit, which
 * keep a unit's kind and id consistent.
 */
#include "Screens/Battle/Request/BattleStartParams.h"

#include "Engine/Data/Json.h"

using Engine::Value;
using enum BattleConst::StageMode;

// PVP_EXTRA_ATTACK saves a party here, despite its name. A mode that is fought needs a row in the
// finish table as well, while one that goes to partyEdit or partyEditFinal has none there.
static constexpr BattleRequest::Method START_METHODS[] = {
    {AREA, "MainQuest", "startBattle"},
    {LABYRINTH, "LabyrinthBattle", "startBattle"},
    {PVP_ATTACK, "PvpNormal", "startBattle"},
    {PVP_DEFENCE, "PvpNormal", "partyEdit"},
    {PVP_HIGH_ATTACK, "PvpHigh", "startBattle"},
    {PVP_HIGH_DEFFENSE, "PvpHigh", "partyEdit"},
    {PVP_EXTRA_ATTACK, "PvpExtra", "partyEdit"},
    {PVP_EXTRA_DEFENSE, "PvpExtra", "partyEdit"},
    {PVP_EXTRA_QUALIFY, "PvpExtra", "startBattle"},
    {PVP_EXTRA_FINAL, "PvpExtra", "partyEditFinal"},
    {PVP_SURVIVAL, "PvpSurvival", "startBattle"},
    {PVP_GLORY_ATTACK, "PvpGlory", "startBattle"},
    {PVP_GLORY_DEFENSE, "PvpGlory", "partyEdit"},
    {TOWER, "Tower", "startBattle"},
    {FRIEND, "Friend", "startBattle"},
    {DUNGEON, "DungeonBattle", "startBattle"},
    {GALGE, "GalgeBattle", "startBattle"},
    {PARTY_REGISTER, "Party", "partyEdit"},
    {GUILD_HUNT, "GuildHunt", "startBattle"},
    {GUILD_RAID, "GuildRaid", "startBattle"},
    {EVENT_CHRONICLE, "DungeonBattle", "startBattle"},
    {EVENT_CHRONICLE_BOSS, "EventChronicle", "startBossBattle"},
    {LEGION, "Legion", "startBattle"},
    {LEGION_TUTORIAL, "LegionTutorial", "startBattle"},
    {DEBUG, "Battle", "startBattle"},
    {DEMO_BATTLE, "Tutorial", "startBattle"},
};
std::span<const BattleRequest::Method> BattleStartParams::RequestParams::MethodMap() const {
  return START_METHODS;
}

using RequestParams = BattleStartParams::RequestParams;
// An id of 77 gives SELF with 77, while 0 or -5 gives NONE with 0.
void RequestParams::DeckSlotParams::SetSelfUnit(int64_t userUnitId) {
  SetRefUnit(std::max<int64_t>(userUnitId, 0), RequestParams::UnitRefType::SELF);
}
// An id below 1 means an empty slot, whatever kind was asked for, so a kind other than NONE set
// here has a positive id.
void RequestParams::DeckSlotParams::SetRefUnit(int64_t refId, RequestParams::UnitRefType refType) {
  UnitRefType = refId >= 1 ? refType : RequestParams::UnitRefType::NONE;
  UnitRefId = std::max<int64_t>(refId, 0);
}

// Keys are added, never overwritten: a content key that is taken is an error.
Value::Map BattleStartParams::ApplyRequest() const {
  auto& r = *Request;
  // The save-only flag is posted as 0 or 1.
  Value::Map post{{"stage_mode", int(r.StageMode())},
                  {"stage_area_id", r.StageAreaId},
                  {"stage_id", r.StageId},
                  {"rand_seed", r.RandSeed},
                  {"battle_index", r.BattleIndex},
                  {"user_replay_user_id", r.UserReplayUserId},
                  {"user_replay_id", r.UserReplayId},
                  {"is_save_only", int(r.IsSaveOnly)}};
  // A deck without layers leaves out its key altogether, so no empty deck is sent.
  if (!r.PlayerDeck.DeckLayerList.empty()) post.Add("player_deck_json", Engine::ToJson(r.PlayerDeck));
  if (!r.EnemyDeck.DeckLayerList.empty()) post.Add("enemy_deck_json", Engine::ToJson(r.EnemyDeck));
  post.Add("settings_json", "{}");  // the client's settings hold nothing that is sent
  if (r.IsDebugOptions) post.Add("debug_options_json", Engine::ToJson(r.DebugOptions));
  // The keys above are in place by now, so a clash with one of them fails in this loop. The two
  // enemy keys come later, so in a mode that posts them a content key of the same name fails there
  // instead.
  for (auto& [key, value] : r.BattleContentParams) post.Add(key, value);
  auto mode = r.StageMode();
  // These modes are fought against a particular user. PVP_EXTRA_QUALIFY also starts a battle but
  // posts no enemy, so a new mode of this kind must be added here by hand.
  if (mode == PVP_ATTACK || mode == PVP_HIGH_ATTACK || mode == PVP_SURVIVAL || mode == PVP_GLORY_ATTACK ||
      mode == FRIEND) {
    post.Add("enemy_user_id", r.PvpEnemyUserID);
    post.Add("is_rematch", r.IsRematch);
  }
  return post;
}
void BattleStartParams::ApplyResponse(const APIResult& reply) {
  Response.Result = reply;
  // Response derives from the start records and fills them from the same reply that Result keeps
  // whole.
  Response.Apply(reply);
}
