// The boss hunt: its requests, its battles, and what the server has told of its two stages.
#pragma once
#include "Screens/Guild/Shared/GuildModeStore.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MstGuild.h"
#include "Scripts/Common/MasterData/MstSkill.h"
#include "Scripts/Common/Network/NetManager.h"
#include "Scripts/Common/UserData/GuildHunt.h"
#include "Scripts/Common/UserData/UserPartyVantor.h"

class GuildHuntAPI : public GuildModeStore<GuildHuntAPI> {
 public:
  struct GuildHuntTreasure {
    int type = 0, id = 0;
    int64_t amount = 0;
    FIELDS(type, id, amount)
  };
  struct Bonus {  // after the season
    int64_t coin = 0, guild_coin = 0;
    FIELDS(coin, guild_coin)
  };
  struct Challenges {
    int remaining = 0, max = 0;
  };

  std::vector<MstGuildBoss> MST_GUILD_BOSS_LIST;
  std::vector<MstGuildHuntStage> MST_GUILD_HUNT_STAGE_LIST;
  std::vector<MstGuildHuntGauge> MST_GUILD_HUNT_GAUGE;
  std::vector<MstGuildHuntEnemyGroup> MST_GUILD_HUNT_ENEMY_GROUP;
  MstSkill MASTER_GUILD_BOSS_PASSIVE_SKILL;
  std::vector<GuildHuntLog> GLD_GUILD_HUNT_LOG_LIST;
  std::vector<GuildHuntUnlock> GLD_GUILD_HUNT_UNLOCK_LIST;
  std::vector<UserGuildHuntStatus> USR_USER_GUILD_HUNT_STATUS_LIST;
  UserPartyVantor USER_GUILD_HUNT_PARTY;
  Bonus GuildHuntBonus;
  // Of the last battle or quick battle.
  std::vector<GiftData> GuildHuntDamageBonus;
  std::vector<GuildHuntTreasure> GUILD_HUNT_TREASURE;

  Engine::Task<> Index() { return Request("index"); }
  Engine::Task<> GetHuntLog() { return Request("getHuntLog"); }
  Engine::Task<> GetHuntLogAndBonusData(int stageId);
  Engine::Task<> StageUnlock(int stageId);
  Engine::Task<APIResult> Expulsion(int stageId);  // the quick battle
  void GetResult(const APIResult& reply);
  void GetBattleResult(const APIResult& reply);  // what earlier battles have won is forgotten

  const MstGuildHuntStage* FindStage(int stageId) const;
  const GuildHuntUnlock* FindUnlock(int stageId) const;
  MstGuildBoss GetMstBoss(int stageId) const;  // an empty record without one
  bool IsStageClosed(int stageId) const;       // as is one that the group has not unlocked
  Challenges GetRemainingCountAndMaxCount(int stageId) const;
  int64_t LastTotalDamage(int stageId) const;
  int GaugeStepOf(int stageId, int64_t damage) const;
  std::vector<GiftData> Rewards() const;
  std::vector<GuildHuntLog> ShownLogs(int stageId) const;  // of present members who scored, oldest first
  static bool IsReleaseExpulsion();

  Engine::Task<> ToBattleAsync(int stageId, bool usePartyEdit);

 private:
  Engine::Task<APIResult> Request(std::string operation, NetManager::Parameters post = {},
                                  NetManager::ErrorPredicate onError = {});
  const UserGuildHuntStatus* FindStatus(int stageId) const;
  MstGuildBoss BossOf(int unitId) const;
};
