// What the server says about the territory's facilities.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/MasterData/MstEventTop.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/APIResult.h"

class TerritoryAPIModel : public Engine::Object {
 public:
  Engine::Task<> LoadData(int tutorialContentID, Engine::Token token);
  int GetBadgeState(int contentId) const { return _badgeData[std::to_string(contentId)].Or(0); }

  Table<MstEventRewardUp> MstEventRewardUpList;

 private:
  APIResult _badgeData;
};
