// The battles of the hunt and the raid: one boss who cannot fall, and the damage that she takes.
#pragma once
#include "Sample/Server/ModeBattle.h"
#include "Sample/Server/Rivals.h"

namespace Sample {
struct GuildBoss {
  int unitId, level;
  static constexpr int SLOT = 3;
  static GuildBoss Of(const Engine::Value& enemyRow);

  // With the party that the request has left in this table. `boss` is that of the `ModeBattle`.
  void StartBattle(Call& call, const std::string& parties, Content::Map boss) const;
  std::string InventStats(const Rival& member) const;  // of a battle that another member has fought
};
Call::List SavedBossParty(Call& call, const std::string& parties);  // one, empty at first
struct BossBattleEnd {
  std::string statsJson;
  int64_t damage = 0;
  bool counts = false;  // not that of a replay, nor after a failure
};
BossBattleEnd FinishBossBattle(Call& call);
}  // namespace Sample
