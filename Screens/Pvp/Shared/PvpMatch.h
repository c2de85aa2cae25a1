// How a match against another player begins and ends, whichever league it belongs to.
#pragma once
#include "Screens/Battle/BattleResultOrder.h"
#include "Screens/Pvp/Rival.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/UserData/UserPartyVantor.h"
#include "Scripts/Const/BattleConst.h"

struct PartyEditOrder;

namespace PvpMatch {
using Parties = RecordList<UserPartyVantor>;
using Start = std::shared_ptr<BattleStartParams>;
using ResultProcs = BattleResultProcs;

// For the pause menu of a live that is watched: its start has been paid for.
inline constexpr const char* ABORT_WARNING = "※中断をした場合でも、挑戦1回分を消費します";
// Tells the player when one of them has no idol.
bool CheckParties(const Parties& parties);
// A battle without the party screen. Without `parties` the server takes those that it has.
Start Describe(BattleConst::StageMode stageMode, const Rival& rival, const ResultProcs& procs,
               const Parties& parties = {});
// The same for the party screen.
PartyEditOrder DescribeForPartyEdit(BattleConst::StageMode stageMode, const Rival& rival,
                                    const ResultProcs& procs, const Parties& parties);
// Whether the battle was opened. A silent one leaves the touch guard up for its result to lower.
Engine::Task<bool> Launch(Start start, bool isSilent, Engine::Action<> onStarted = {},
                          BattleRequest::OnError onError = {});
// Has the party screen decide its battle unseen, under the touch guard and the loading text.
void FightUnseen(PartyEditOrder& order, BattleRequest::OnError onError = {});
// Shows the battles of a match that was decided unseen; the last ends in the result. Where that cannot go on,
// the league's screen opens anew.
Engine::Task<> Replay(std::vector<BattleStatsParam> battles, ResultProcs procs, ScreenName league,
                      size_t index = 0);
// Gives up a match that has stopped halfway.
Engine::Task<> Abandon(ScreenName league);
void SetGuard(bool isOn);
void ShowLoadingText(bool isShown);
// Puts a mode's panel on a result screen, which then covers the header of the screen that may stay below.
Engine::Ptr<Engine::SceneObject> AddResultPanel(const char* address, Engine::Ptr<Engine::SceneObject> parent);
// A skipped match has its league's screen still below the result; any other builds it anew.
void LeaveResult(int resultSceneId, bool isSkip, ScreenName league);
std::vector<BattleStatsParam> ReadStats(const APIResult& texts);
// The statistics of a match of a history; the procedures serve its replays.
void ShowStats(std::vector<BattleStatsParam> records, bool isWin, const ResultProcs& procs);
Engine::Task<> LoadStats(std::string controller, int64_t historyId, bool isWin, ResultProcs procs,
                         Engine::Token token);
}  // namespace PvpMatch
