// Tells what opens a dungeon.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class DungeonOpeningWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static void Create(std::string conditionsText);

 private:
  Engine::Ptr<Engine::Label> txtConditions;
};
