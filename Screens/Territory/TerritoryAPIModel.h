// What the server says about the territory's facilities.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/MasterData/MstEventTop.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/APIResult.h"

class TerritoryAPIModel : public Engine::Object {
 public:
  Engine::Task<> LoadData(int tutorialContentID, Engine::Token token);
  int GetBadgeState(int contentId) const { return _badgeData.GetValue<int>(std::to_string(contentId)); }

  Table<MstEventRewardUp> MstEventRewardUpList;

 private:
  APIResult _badgeData;
};
