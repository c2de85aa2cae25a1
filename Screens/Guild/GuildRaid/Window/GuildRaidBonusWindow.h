// The rewards of all places of the raid.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class GuildRaidRewardRow;

class GuildRaidBonusWindow : public VantorWindow {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  std::vector<Engine::Ptr<GuildRaidRewardRow>> _itemIconSpace;  // from the first place on
  Engine::Ptr<Engine::SceneObject> _contents, _notContents;
};
