// The last matches of the star stage.
#pragma once
#include "Screens/Pvp/Shared/PvpListWindow.h"

class PvpGloryHistoryListWindow : public PvpListWindow {
 protected:
  Engine::Task<> Prepare(Engine::Token token) override;
};
