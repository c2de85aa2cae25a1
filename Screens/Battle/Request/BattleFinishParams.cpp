/*
 * Turns a finished battle into the map that is posted, and the reply into typed records. The route
 * is not looked up here while posting: it was taken from the table when the stage mode was set on
 * the request. ApplyRequest changes nothing and builds a new map on each call.
 */
#include "Screens/Battle/Request/BattleFinishParams.h"

#include "Engine/Data/Json.h"

using Engine::Value;
using enum BattleConst::StageMode;

// Modes that only save a party have no row, so setting one of them on a finish request reports an
// error.
static constexpr BattleRequest::Method FINISH[] = {
    {AREA, "MainQuest", "finishBattle"},
    {LABYRINTH, "LabyrinthBattle", "finishBattle"},
    {PVP_ATTACK, "PvpNormal", "finishBattle"},
    {PVP_HIGH_ATTACK, "PvpHigh", "finishBattle"},
    {PVP_EXTRA_QUALIFY, "PvpExtra", "finishBattle"},
    {PVP_SURVIVAL, "PvpSurvival", "finishBattle"},
    {PVP_GLORY_ATTACK, "PvpGlory", "finishBattle"},
    {TOWER, "Tower", "finishBattle"},
    {FRIEND, "Friend", "finishBattle"},
    {DUNGEON, "DungeonBattle", "finishBattle"},
    {GALGE, "GalgeBattle", "finishBattle"},
    {GUILD_HUNT, "GuildHunt", "finishBattle"},
    {GUILD_RAID, "GuildRaid", "finishBattle"},
    {EVENT_CHRONICLE, "DungeonBattle", "finishBattle"},
    {EVENT_CHRONICLE_BOSS, "EventChronicle", "finishBossBattle"},
    {LEGION, "Legion", "finishBattle"},
    {LEGION_TUTORIAL, "LegionTutorial", "finishBattle"},
    {DEBUG, "Battle", "finishBattle"},
    {DEMO_BATTLE, "Tutorial", "finishBattle"},
};
std::span<const BattleRequest::Method> BattleFinishParams::RequestParams::MethodMap() const { return FINISH; }

Value::Map BattleFinishParams::ApplyRequest() const {
  auto& r = Request;
  // The record is packed as JSON text inside the map, while the statistics are already text when
  // they get here.
  Value::Map post{{"stage_mode", int(r.StageMode())},
                  {"stage_area_id", r.StageAreaId},
                  {"stage_id", r.StageId},
                  {"battle_start_id", r.StartBattleId},
                  {"up_time", r.UpTime},
                  {"win_team", int(r.WinTeam)},
                  {"reason", int(r.Reason)},
                  {"record_json", Engine::ToJson(r.Record)},
                  {"battle_stats_param", r.BattleStatsJson}};
  if (r.IsDebugOptions) post.Add("debug_options_json", Engine::ToJson(r.DebugOptions));
  // Added last, when the fixed keys are in place, so a content key such as stage_id cannot take
  // the place of the request's own.
  for (auto& [key, value] : r.BattleContentParams) post.Add(key, value);
  return post;
}
void BattleFinishParams::ApplyResponse(const APIResult& reply) {
  // The whole reply is kept beside the parsed parts, since HasResult judges by it.
  Response.Result = reply;
  Response.Stage.Apply(reply["stage_base"]);
  Response.UserBattle.Apply(reply["user_battle"]);
}
