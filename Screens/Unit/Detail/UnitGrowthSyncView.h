// Whom a guest idol shares a bond with, and the way to the lesson room, where bonds are made.
#pragma once
#include "Engine/Engine.h"

class UnitListIcon;
struct UserUnit;

class UnitGrowthSyncView : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(std::shared_ptr<UserUnit> baseUnit);

 private:
  Engine::Task<> GotoLessonRoom(std::shared_ptr<UserUnit> baseUnit);
  Engine::Ptr<UnitListIcon> _syncUnitIcon;
  Engine::Ptr<Engine::Button> _goToLessonRoomButton;
  bool _isGotoLessonRoomEventCalled = false;
};
