// The first screen of the main scene.
#pragma once
#include "Scripts/Screens/Main/BaseLoadWaitScreen.h"

class HomeScreen : public BaseLoadWaitScreen {
 public:
  HAS_FIELDS
  static void Build(Engine::Ptr<HomeScreen> screen);

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;
  void OnLoaded() override;

 private:
  Engine::Ptr<Engine::Button> _buttonQuest, _buttonUnit, _buttonTitle;
  Engine::Ptr<Engine::Label> _textPlayer;
};
