// The login bonus of a scenario dungeon. It has a block of the reply, a request and a period view of its own.
#pragma once
#include "Screens/EventTop/DungeonScenario/EventDungeonScenarioLoginAPI.h"
#include "Screens/EventTop/LoginBonus/LoginBonusPageBase.h"

class EventTopLimitTime;

class DungeonScenarioLoginBonusManager : public LoginBonusPageBase {
 public:
  HAS_FIELDS
  void Init() override;

 protected:
  void SetUI() override { ShowDays(_trfContent, _eventAPI.Calendar); }
  Engine::Task<> ReceiveLoginBonus(int day) override;

 private:
  Engine::Ptr<EventTopLimitTime> _objLimitTime;
  EventDungeonScenarioLoginAPI _eventAPI;
};
