// One position of the map as it is to be drawn now.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Const/GalgeConst.h"

struct GalgeSelectViewItemData {
  static constexpr int NO_UNIT = -1;
  int PosId = 0;
  Engine::Vector2 CreatePos;
  std::string AreaName, MapTipPath;
  Engine::Vector2 CreateMapTipPos;
  bool IsView = false;  // it can be chosen today
  int ShowUnitId = NO_UNIT, SubSkeletonUnitId1 = NO_UNIT, SubSkeletonUnitId2 = NO_UNIT;
  bool IsShowSpIcon = false, IsShowPromiseIcon = false;
  bool IsShowLightArea = false;      // the live is here
  bool IsRewardBattleEvent = false;  // the live is today
  std::string EventName;
  GalgeConst::EventType BalloonType = GalgeConst::EventType::NONE;
};
