// The frame round both screens of the memorial story, and the question before a reset.
#pragma once
#include "Engine/Engine.h"

namespace GalgeNavigation {
void ClearFrame();
void SetupGlobalButtons();  // title bar and help
Engine::Task<bool> ConfirmReset(Engine::Token token);
}  // namespace GalgeNavigation
