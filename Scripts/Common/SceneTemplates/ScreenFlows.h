// The ways from screen to screen, each behind its cover. One that cannot begin lifts its cover again. Of two
// taps the first decides; a wish in the middle of a change waits for its end.
#pragma once
#include "Engine/Engine.h"
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"

namespace ScreenFlows {
enum class How {
  Stacked,    // going back leads to the screens that are open now
  Replacing,  // in their place; what lies behind them stays
  Single,     // nothing lies behind it
  Added       // on top of them; they stay open
};
Engine::Task<> Open(ScreenName screen, SceneParameters parameters = {}, How how = How::Stacked);
// To the screens that lie behind these; to `fallback` when there are none.
Engine::Task<> GoBack(ScreenName fallback);
// Closes all windows and builds the screen anew, with nothing behind it.
Engine::Task<> Reopen(ScreenName screen, SceneParameters parameters = {});
// Where the player is, whatever was added over it; Invalid while there is no screen.
ScreenName Current();
ScreenName Front();  // what lies over all others
// Until no change runs.
Engine::Task<> Settled(Engine::Token cancel = {});
}  // namespace ScreenFlows
