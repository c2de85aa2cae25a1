// The boosts that idols pick up on their way through a map: their kinds, their icons, and what the player
// holds.
#pragma once
#include "Engine/Core/Enum.h"
#include "Engine/Engine.h"
#include "Scripts/Common/UserData/Status.h"
#include "Scripts/Const/BattleConst.h"

namespace CatalystConst {
ENUM(CatalystId, NONE, MEDAL_VALKYRIE_1 = 8, MEDAL_VALKYRIE_2, MEDAL_VALKYRIE_3, MEDAL_GUARDIAN_1,
     MEDAL_GUARDIAN_2, MEDAL_GUARDIAN_3, UNITE_SEED = 21, CATCH_EYE_SCOPE_1 = 29, CATCH_EYE_SCOPE_2,
     MIRAGE_CAPE_1 = 33, MIRAGE_CAPE_2, FLAME_LION_CLOAK_1 = 74, FLAME_LION_CLOAK_2, FLAME_LION_CLOAK_3)
ENUM(CatalystRank, RARE = 1, ELITE, EPIC, LEGEND)
ENUM(ApplyType, ALL = 1, CAMP, EQUIP_TYPE, UNIT)

struct UserCatalystData {
  int CatalystId = 0;
  int64_t Amount = 0;
  int WinCount = 0;
};

Engine::Task<Engine::Picture> LoadCatalystIcon(int catalystId, Engine::Token cancel = {},
                                               std::function<void(Engine::Picture)> callback = {});
void AttachCatalystIcon(Engine::Ptr<Engine::Image> image, int catalystId, bool hide);

Engine::Map<int, UserCatalystData> GetUserCatalystDataByDungeon(int dungeonId);  // the highest rank first
Status GetAddCatalystStatus(const Status& baseStatus, BattleConst::StageMode stageType, int dungeonId);
// What the catalysts have done after a battle that was won; empty when there is nothing to tell.
std::string GetWinResultText(BattleConst::StageMode stageType, int dungeonId);
void ShowWinResultText(BattleConst::StageMode stageType, int dungeonId);
}  // namespace CatalystConst
