// The frame round both screens of the memorial story, and the question before a reset.
#pragma once
#include "Scripts/Common/Window/Showing.h"

namespace GalgeNavigation {
void ClearFrame();
void SetupGlobalButtons();  // title bar and help
Showing<bool> ConfirmReset();
}  // namespace GalgeNavigation
