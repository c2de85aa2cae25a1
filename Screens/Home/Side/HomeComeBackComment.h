// A speech bubble that pops up, stays for a while, and shrinks away.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Engine.h"

class HomeComeBackComment : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr Engine::Vector2 BASE_SCALE{-.7f, .7f};
  Engine::Routine CommentDisplay() { return Display(7); }
  Engine::Routine CommentHomeDisplay() { return Display(5.5f); }
  void Stop() { StopRoutines(); }

 private:
  Engine::Routine Display(float seconds);
  void ScaleTo(Engine::Vector2 scale);
  Engine::Ptr<Engine::Label> _text;
  std::vector<std::string> _comments;
};
