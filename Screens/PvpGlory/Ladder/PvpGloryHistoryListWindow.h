// The last matches of the star stage.
#pragma once
#include "Screens/Pvp/Shared/PvpListWindow.h"

class PvpGloryHistoryListWindow : public PvpListWindow {
 protected:
  Engine::Task<> Init(Engine::Token token) override;
};
