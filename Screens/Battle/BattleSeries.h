// What the modes share whose stages are several battles in a row.
#pragma once
#include "Screens/Battle/BattleOrder.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"

namespace BattleSeries {
inline constexpr auto MESSAGE_ABORT =
    "連続ライブを中断すると、ライブの進行状況が\nリセットされ最初からの挑戦となります。\n中断しますか？";

bool IsBackgroundLive();
bool IsBackgroundLive(BattleConst::StageMode stageMode);
bool IsReplay();
// Brings a battle of this mode that runs in the background to the front; false when there is none.
Engine::Task<bool> TryForeground(BattleConst::StageMode stageMode);
// The same for whichever battle it is, behind a white cover. A screen that the live leaves goes meanwhile.
Engine::Task<> BackToLive(std::optional<ScreenName> leaving = {});
// For a screen that has just opened: shows the result of a battle that has ended in the background. It waits
// for the change of screens and for running requests, during which the launcher would refuse.
Engine::Task<> OpenResultOnArrival(Engine::Token token);

// A battle of a series. One that follows a battle of its mode in the background stays there.
BattleOrder Describe(BattleConst::StageMode stageMode, int areaId, int stageId, int battleIndex);
// Starts the battle with the party as it was saved.
Engine::Task<bool> StartWithoutPartyEdit(BattleOrder order);
// On to the next battle; `next` tells whether it has opened. The finished stage has no button: if the series
// cannot go on, a player who watches is taken `back`.
Engine::Task<> GoOn(Engine::Task<bool> next, std::function<void()> back);
// At once, or after a question when leaving would make the series start over.
void TryBackWithAbortConfirm(Engine::Action<> onYes);
}  // namespace BattleSeries
