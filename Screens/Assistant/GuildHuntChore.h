// The assistant spends the remaining challenges against the group's bosses on quick battles.
#pragma once
#include "Screens/Assistant/AssistantRun.h"

struct GuildHuntChore {
  static Engine::Task<> ExecuteGuildHuntQuick(AssistantRun::Ref run);
};
