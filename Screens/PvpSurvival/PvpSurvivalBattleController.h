// A jack: its battle is decided unseen behind the party screen and, once the server has accepted it, shown as
// a replay.
#pragma once
#include "Screens/Pvp/Shared/PvpMatch.h"
#include "Screens/PvpSurvival/PvpSurvivalModel.h"

namespace PvpSurvivalBattleController {
// `isAccepted` reads the finish reply, and tells the player of a refusal.
void ToBattle(const PvpSurvivalModel::BattleData& battle, std::function<bool(const APIResult&)> isAccepted);
// Without a finish reply they serve the replays of the history, which show neither coin nor rewards.
PvpMatch::ResultProcs ResultProcs(const APIResult& finishReply = {});
}  // namespace PvpSurvivalBattleController
