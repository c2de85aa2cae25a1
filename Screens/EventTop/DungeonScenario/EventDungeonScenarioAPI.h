// What the event screen knows of a scenario dungeon: whether it is open, its items and what it features.
#pragma once
#include "Scripts/Common/MasterData/MstEventTop.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UserData/UserEvent.h"

class EventTopSceneManager;

class EventDungeonScenarioAPI : public Engine::Component {
 public:
  MstEventTop MstEvent;
  UserEventStatus EventStatus;
  Engine::Ptr<EventTopSceneManager> ParentManager;
  int DungeonID = 0, RewardPackId = 0, SkinExchangeItemId = 0;
  int UnitDetailUnitId = 0;  // 0: it features a skin instead
  int EventItemID = 0, ExchangeItemID = 0;
  int64_t EventItemAmount = 0, ExchangeItemAmount = 0;
  bool isOpenDungeon = false;
  Engine::DateTime CloseDungeonTime;

  void Init(const MstEventTop& mstEvent, Engine::Ptr<EventTopSceneManager> parentManager);
  void GetAPIResult(const APIResult& apiResult);
  bool ShowSkinButton() const { return UnitDetailUnitId == 0; }
  bool ShowUnitDetailButton() const { return UnitDetailUnitId != 0; }
};
