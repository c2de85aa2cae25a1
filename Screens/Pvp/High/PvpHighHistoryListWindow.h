// The last matches of the high league.
#pragma once
#include "Screens/Pvp/Shared/PvpListWindow.h"

class PvpHighHistoryListWindow : public PvpListWindow {
 protected:
  Engine::Task<> Prepare(Engine::Token token) override;
};
