// How close an idol has become, as a number.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Engine.h"

class CharacterTrustLevelView : public Engine::Component {
 public:
  FIELDS(_txt_level)
  void Show(int level) { _txt_level->text = Engine::Format("{0:#0}", level); }

 private:
  Engine::Ptr<Engine::Label> _txt_level;
};
