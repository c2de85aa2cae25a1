// The shopkeeper, who says her lines one after the other.
#pragma once
#include "Engine/Engine.h"

class MarketNavigator : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Task<> ShowSerif(
      std::vector<std::string> lines);  // in place of those before; without any she keeps her last

 private:
  Engine::Ptr<Engine::Label> _textSerif;

  Engine::CancelSource _talking;
};
