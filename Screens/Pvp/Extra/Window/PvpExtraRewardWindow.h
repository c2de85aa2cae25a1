// Tells what the places of the final tournament earn.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class PvpExtraRewardWindow : public VantorWindow {
 public:
};
