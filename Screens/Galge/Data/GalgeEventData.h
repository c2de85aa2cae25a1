// What the position that the player has tapped offers.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Const/GalgeConst.h"

struct GalgeEventData {
  int Progress = 0, PosId = 0;
  int GalgeEventId = 0;  // the id of the story, not that of the event
  GalgeConst::EventType GalgeEventType{};
  GalgeConst::EventStatus GalgeEventStatus{};
  int DetailId1 = 0, DetailId2 = 0, DetailId3 = 0;
  std::string WindowBgPath, Name, Description;
  Engine::Value::Map OptionDatas;  // "ADVScript", "LotteryCatalystId1" to "…3", "EnemyGroupId", "LotId"
  bool IsAvailable = false;
  int AfterStamina = 0;  // of an event that is still to begin
};
