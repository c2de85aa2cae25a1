// What the client keeps of the player's group.
#pragma once
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

struct GuildAPI {
  static bool IsTerritoryBadge() { return !UserData::Inst().USER_STATUS->IsInGuild(); }
};
