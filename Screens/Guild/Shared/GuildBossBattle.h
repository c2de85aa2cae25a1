// A battle of the hunt or the raid. It scores damage and cannot be lost, so one procedure shows every result.
#pragma once
#include "Screens/Battle/Data/UnitParams.h"
#include "Screens/Battle/Request/BattleStartParams.h"
#include "Scripts/Common/UserData/UserPartyVantor.h"

struct GuildBossBattle {
  using ResultProc = BattleStartParams::ResultProc;
  BattleConst::StageMode stageMode;
  int stageId = 0;
  UserPartyVantor party;
  std::vector<UnitParams::Record> enemies;
  ResultProc resultProc;

  // Only to be looked at on the party screen: the boss who fights comes with the start of the battle.
  template <class EnemyRow>
  static UnitParams::Record Preview(const EnemyRow& row, std::string name) {
    UnitParams::Record boss;
    boss.Name = std::move(name);
    boss.UnitId = row.unit_id;
    boss.Rank = row.rank;
    boss.SlotId = row.position;
    boss.Level = 1;
    boss.MaxHp = boss.Hp = boss.Atk = boss.Def = 1;
    return boss;
  }
  Engine::Task<> Open(bool usePartyEdit) const;

  // The statistics of a battle that the server has kept; `resultProc` ends its replay.
  static void ShowStats(const std::string& statsJson, const ResultProc& resultProc);
};
