// The red dots of the field's contents, and of its tab.
#pragma once
#include "Engine/Core/Enum.h"

ENUM(FieldContentEnum, PVP_TOP, TOWER, SUGOROKU, GALGE_TOP, PVP_EXTRA, LABYRINTH, LEGION, DUNGEON_EVENT_TOP)

struct FieldBadgeUtil {
  static bool IsBadge(FieldContentEnum content);
  static bool ShouldFooterBadge();
  // These two screens tell the server that they were opened, which takes their dots off.
  static void UpdatePvpGloryBadge();
  static void UpdatePvpSurvivalBadge();
};
