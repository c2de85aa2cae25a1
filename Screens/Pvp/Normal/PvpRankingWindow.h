// The best fifty of the normal league.
#pragma once
#include "Screens/Pvp/Shared/PvpListWindow.h"

class PvpRankingWindow : public PvpListWindow {
 protected:
  Engine::Task<> Prepare(Engine::Token token) override;
};
