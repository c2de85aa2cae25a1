// When a player was last seen, in the server's words. It lights up for one who is there now.
#pragma once
#include "Engine/Engine.h"

class LastActiveView : public Engine::Component {
 public:
  HAS_FIELDS
  void Show(const std::string& text);

 private:
  Engine::Ptr<Engine::Image> _marker;
  Engine::Ptr<Engine::Label> _text;
};
