// The idols of the player.
#pragma once
#include "Scripts/Screens/Main/BaseLoadWaitScreen.h"

class UnitScreen : public BaseLoadWaitScreen {
 public:
  HAS_FIELDS
  static void Build(Engine::Ptr<UnitScreen> screen);

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;

 private:
  Engine::Ptr<Engine::Button> _buttonReturn;
  Engine::Ptr<Engine::Label> _textCount;
};
