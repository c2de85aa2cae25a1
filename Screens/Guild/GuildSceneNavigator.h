// The ways from the group's home to its market, fund, hunt, raid and chat, with their badges.
#pragma once
#include "Engine/Engine.h"

class GuildSceneNavigator : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(bool isGuildRaidMatchingValid);  // once the group's data have come

 private:
  void UpdateBadge();
  void OnClickChat();

  Engine::Ptr<Engine::Button> _btn_guild_shop, _btn_guild_fund, _btn_guild_hunt, _btn_guild_raid,
      _btn_guildChat;
  Engine::Ptr<Engine::SceneObject> _rootLockGuildRaid, _rootGuildRaidGuard, _joinBadge, _chatBadge,
      _guildFundBadge, _guildBossBadge, _guildRaidBadge, _guildRaidEventRewardUp;
};
