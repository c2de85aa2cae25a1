// Stands in for a window that does not exist yet, and says so.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class UnfinishedWindow : public VantorWindow {};
