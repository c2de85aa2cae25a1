// A short message during an exploration.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class DungeonMessageWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static void Create(std::string message);

 private:
  Engine::Ptr<Engine::Label> _textMessage;
};
