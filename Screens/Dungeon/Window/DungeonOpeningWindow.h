// Tells what opens a dungeon.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class DungeonOpeningWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(std::string conditionsText);

 private:
  Engine::Ptr<Engine::Label> txtConditions;
};
