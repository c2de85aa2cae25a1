// Changes of the screen that many features make, each behind its fade.
#pragma once
#include "Engine/Engine.h"
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"

namespace ScreenFlows {
// To the screen that lies behind this one; to `fallback` when there is none.
Engine::Task<> GoBack(ScreenName fallback, Engine::Token cancel = {});
// Closes all windows and builds the screen anew, with nothing behind it.
Engine::Task<> Reopen(ScreenName screen, SceneParameters parameters = {});
}  // namespace ScreenFlows
