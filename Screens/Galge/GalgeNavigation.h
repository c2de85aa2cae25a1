// The frame round both screens of the memorial story, and the ways between them.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"

namespace GalgeNavigation {
void ClearFrame();
void SetupGlobalButtons();  // title bar and help
Engine::Task<bool> ConfirmReset(Engine::Token token);
Engine::Task<> GoBack(ScreenName fallback, Engine::Token token);
}  // namespace GalgeNavigation
