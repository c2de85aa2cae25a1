// The last matches of the high league.
#pragma once
#include "Screens/Pvp/Shared/PvpListWindow.h"

class PvpHighHistoryListWindow : public PvpListWindow {
 protected:
  Engine::Task<> Init(Engine::Token token) override;
};
