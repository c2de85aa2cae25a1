// What the client knows of the login bonus that belongs to a scenario dungeon.
#pragma once
#include "Screens/EventTop/LoginBonus/LoginBonusCalendar.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UserData/UserEvent.h"

struct EventDungeonScenarioLoginAPI {
  UserEventStatus EventStatus;
  LoginBonusCalendar Calendar;
  int SkinExchangeItemId = 0;

  void SetAPIResult(const APIResult& apiResult);
};
