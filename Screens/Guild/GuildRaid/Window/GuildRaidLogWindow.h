// The player's challenges of this raid.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;

class GuildRaidLogWindow : public VantorWindow {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<> Init(Engine::Token token) override;

 private:
  Engine::Ptr<CachedVerticalList> _recordList;
};
