// The battles of all modes. A mode says who meets whom; its finish calls `FinishBattle` and pays what is won:
//
//   OPERATION(Tower, startBattle) {
//     if (AnswerReplay(call)) return;
//     KeepParties(call, "tower_parties");
//     StartBattle(call, {.name = "…", .player = SavedTeam(call, "tower_parties"), .enemy = …});
//   }
#pragma once
#include "Sample/Server/Battle.h"
#include "Sample/Server/Team.h"
#include "Screens/Battle/Data/StageConst.h"
#include "Screens/Battle/Window/BattleStatsParam.h"
#include "Scripts/Const/BattleConst.h"

namespace Sample {
struct ModeBattle {
  std::string name;
  Team player, enemy;
  StageConst::StageFieldType fieldType = StageConst::StageFieldType::NONE;  // none: as the enemies are
  int battleCount = 1;                                                      // of its series
  int songId = 10, sceneryId = 1;
  Content::Map boss{};  // what happens at which score: `GiftBoxes` or `RisingAnger`
};
Content::Map GiftBoxes(const std::vector<int64_t>& scores);  // the mode pays them
Content::Map RisingAnger();                                  // of a boss who cannot fall
// Mode, area, stage and battle index are those of the request. A mode that changes the reply keeps it itself.
Content::Map DescribeBattle(Call& call, const ModeBattle& battle);
void StartBattle(Call& call, const ModeBattle& battle);
bool EndsReplay(Call& call);    // of a finish, before `FinishBattle`: its battle has been finished before
bool HasWon(const Call& call);  // of a finish
int64_t DamageIn(const std::string& statsJson);  // dealt by the left side

// The statistics of a battle that was fought without the client, for histories and lists of clears. It cannot
// be replayed.
std::string InventStats(BattleStatsParam about, const Call::List& left, const Call::List& right);
std::string InventStats(BattleConst::StageMode mode, const std::string& leftName, const Team& left,
                        const std::string& rightName, const Team& right);
}  // namespace Sample
