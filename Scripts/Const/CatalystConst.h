// The boosts that idols pick up on their way through a map: their icons, and what the player holds.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/UserData/Status.h"
#include "Scripts/Const/BattleConst.h"
#include "Scripts/Const/CatalystKinds.h"

namespace CatalystConst {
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
}  // namespace CatalystConst
