// The catalysts that the player has gathered in a dungeon, the highest rank first.
#pragma once
#include "Screens/Catalyst/CatalystListWindow.h"

class DungeonCatalystWindow : public CatalystListWindow {
 public:
  static void Create(int dungeonId);
};
