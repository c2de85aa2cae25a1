// The raid of matched groups: its requests, its battles, and what the server has told of the running one.
#pragma once
#include "Screens/Guild/GuildRaid/Data/GuildRaidRecords.h"
#include "Screens/Guild/Shared/GuildModeStore.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MstContentRelease.h"
#include "Scripts/Common/MasterData/MstGuild.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UserData/UserPartyVantor.h"

class GuildRaidAPI : public GuildModeStore<GuildRaidAPI> {
 public:
  std::vector<MstGuildRaidEnemyGroup> MST_GUILD_RAID_ENEMY_GROUP;
  std::vector<MstGuildBoss> MST_GUILD_BOSS_LIST;
  std::vector<MstGuildRaidStage> MST_GUILD_RAID_STAGE;
  std::vector<MstGuildRaidReward> MST_GUILD_RAID_REWARD;
  MstGuildRaidData MST_GUILD_RAID_DATA, MST_GUILD_NEXT_RAID_DATA, MST_GUILD_PREV_RAID_DATA;
  ::UserRaidData UserRaidData;
  UserPartyVantor USER_GUILD_RAID_PARTY;
  std::vector<::GuildRaidMatching> GuildRaidMatching;  // the leading group first
  std::vector<GuildRaidRankingData> RankingData;
  std::vector<GuildRaidRecord> RankingRecordData, UserRecordData;
  int MAX_CHALLENGE_REMAINING_TIMES = 0, MAX_CHALLENGE_RESET_TIMES = 0, USE_GEM_COUNT = 0;
  float RewardRate = 0;  // above 1 during a campaign
  // Help that the screen shows once.
  MstContentTutorial MST_TUTORIAL_DATA;
  std::string ShowContentTutorialInfoName;

  Engine::Task<> LoadGuildRaid() { return Request("index"); }
  Engine::Task<> LoadGuildRaidReward() { return Request("getReward"); }
  Engine::Task<> LoadRankingInGuild() { return Request("getRankingInGuild"); }
  Engine::Task<int64_t> LoadUserRecord();  // gives the player's best damage
  void SetResult(const APIResult& reply);

  MstGuildBoss GetCurrentBossData() const { return BossOf(MST_GUILD_RAID_DATA); }  // empty without one
  MstGuildBoss GetNextBossData() const { return BossOf(MST_GUILD_NEXT_RAID_DATA); }
  int RemainingRecoveryCount() const { return MAX_CHALLENGE_RESET_TIMES - UserRaidData.recovery_count; }
  // Groups that are level share the lower one; 0 for one that is not matched.
  int RankOf(int64_t guildId) const;
  float ShareOf(size_t place) const;  // of the damage of all groups
  std::vector<GiftData> RewardsOf(int rank) const;
  const GuildRaidRecord* FindRankingRecord(int64_t userId) const;
  const char* ChallengeRefusal() const;  // none when the player may fight, or buy more challenges

  // Starts a battle, or offers a reset in its place; `onRecovered` follows a reset that was bought.
  Engine::Task<> ToChallengeAsync(Engine::Action<> onRecovered, bool usePartyEdit);

 private:
  Engine::Task<APIResult> Request(std::string operation);
  const MstGuildRaidEnemyGroup* EnemyOf(const MstGuildRaidData& raid) const;
  MstGuildBoss BossOf(const MstGuildRaidData& raid) const;
  void OpenConfirmRecoveryWindow(Engine::Action<> onRecovered);
  Engine::Task<> RecoveryChallengeCount(Engine::Action<> onRecovered);
  Engine::Task<> ToBattleAsync(bool usePartyEdit);
};
