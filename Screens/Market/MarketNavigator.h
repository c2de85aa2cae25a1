// The shopkeeper, who says her lines one after the other.
#pragma once
#include "Engine/Engine.h"

class MarketNavigator : public Engine::Component {
 public:
  HAS_FIELDS
  // In place of those before; without any she keeps her last.
  Engine::Task<> ShowSerif(std::vector<std::string> lines);

 private:
  Engine::Ptr<Engine::Label> _textSerif;

  Engine::CancelSource _talking;
};
