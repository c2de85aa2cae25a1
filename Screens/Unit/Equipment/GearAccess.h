// What the player may do with the gear that a page shows.
#pragma once

enum class GearAccess {
  VIEW,  // its windows open, with nothing to change; empty slots do nothing
  EDIT
};
