#include "Screens/Guild/GuildRaid/Window/GuildRaidBonusWindow.h"

#include "Screens/Guild/GuildRaid/GuildRaidAPI.h"
#include "Screens/Guild/GuildRaid/GuildRaidRewardRow.h"

using namespace Engine;

COMPONENT(GuildRaidBonusWindow)
FIELDS_IN(GuildRaidBonusWindow, VantorWindow, _itemIconSpace, _contents, _notContents)

Task<> GuildRaidBonusWindow::Prepare(Token) {
  const auto store = GuildRaidAPI::Inst();
  if (store->MST_GUILD_RAID_REWARD.empty()) co_await store->LoadGuildRaidReward().With(token());
  _contents->SetActive(!store->MST_GUILD_RAID_REWARD.empty());
  _notContents->SetActive(store->MST_GUILD_RAID_REWARD.empty());
  for (int rank = 1; auto& row : _itemIconSpace) row->Show(store->RewardsOf(rank++));
}
