// The running fund as the replies have described it, and the rules that follow from that.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Guild/GuildFund/Data/GuildFundRecords.h"
#include "Scripts/Common/MasterData/MstGuild.h"
#include "Scripts/Common/UserData/Guild.h"

class APIResult;

struct GuildFundData {
  std::vector<MstGuildFundProject> projects;
  std::vector<MstGuildFundPrice> prices;
  std::vector<MstGuildFundBonus> bonuses;
  std::vector<MstGuildLevel> levels;
  UserGuildFundStatus status;
  GuildFund fund;
  std::vector<GuildFundLog> logs;
  std::vector<GuildFundPurchaseLog> purchases;
  int investedMemberCount = 0;
  bool IsUpdateFree = false;  // the next change of the project
  int UpdateCost = 0;         // in activity value

  void ReadAPIResult(const APIResult& reply);
  MstGuildFundProject ProjectOf(const GuildFund& run) const;  // an empty record for one that is unknown
  bool IsLocked(const MstGuildFundProject& project, int guildLevel) const;
  int OpeningLevel(const MstGuildFundProject& project) const;  // of the group; 0: none opens it
  int ReachedTier() const;                                     // of the bonuses; -1: none
  int BonusRatio() const;
};
