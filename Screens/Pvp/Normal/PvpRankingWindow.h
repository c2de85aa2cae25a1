// The best fifty of the normal league.
#pragma once
#include "Screens/Pvp/Shared/PvpListWindow.h"

class PvpRankingWindow : public PvpListWindow {
 protected:
  Engine::Task<> Init(Engine::Token token) override;
};
