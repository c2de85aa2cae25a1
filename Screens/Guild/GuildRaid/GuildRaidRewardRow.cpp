#include "Screens/Guild/GuildRaid/GuildRaidRewardRow.h"

#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GiftIcon.h"

using namespace Engine;

FIELDS_IN(GuildRaidRewardRow, Component, _iconScale)

void GuildRaidRewardRow::Show(const std::vector<GiftData>& rewards) {
  object()->DestroyChildren();
  for (auto& reward : rewards) GiftIcon::Create(object())->Init(reward, _iconScale);
}
