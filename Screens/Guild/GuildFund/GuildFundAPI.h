// The fund's requests. Each reply is merged into the player's data and the group's on arrival.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Guild/GuildFund/Data/GuildFundRecords.h"
#include "Scripts/Common/Network/APIResult.h"

struct GuildFundAPI {
  using Reply = Engine::Task<APIResult>;
  static Reply Index();
  // When another member has been quicker, these two tell the player, reload the screen and end as cancelled.
  static Reply Invest(const GuildFund& fund, const MstGuildFundPrice& price);
  static Reply UpdateFund(const GuildFund& fund);
  static Reply GetProjectBonus();
  static Reply GetInvestedInfo();  // of the running fund, with its log
  static Reply GetInvestedInfo(int fundId);
  static Engine::Task<std::vector<MstGuildFundReward>> GetReward(int projectId);
  static Engine::Task<std::vector<GuildFund>> GetHistory();  // the latest first
};
