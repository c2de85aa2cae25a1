// All emblems, and which of them a group has obtained.
#pragma once
#include <vector>

#include "Scripts/Common/MasterData/MstGuild.h"
#include "Scripts/Common/UserData/Guild.h"

struct GuildEmblems {
  std::vector<MstGuildEmblem> all;
  std::vector<GuildEmblem> obtained;

  bool IsUnlockEmblem(const MstGuildEmblem& emblem) const;
  int CountUsable() const;
  std::vector<MstGuildEmblem> Listed() const;  // in the order of obtaining, then of display
};
