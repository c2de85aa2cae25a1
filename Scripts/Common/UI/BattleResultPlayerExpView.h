// The player's level and the experience gained in it, on the result panels of several modes.
#pragma once
#include "Engine/Engine.h"

class BattleResultPlayerExpView : public Engine::Component {
 public:
  HAS_FIELDS
  void ShowResultExpView(bool isShow) { _rootExp->SetActive(isShow); }
  void SetupResultExpView();

 private:
  Engine::Ptr<Engine::SceneObject> _rootExp;
  Engine::Ptr<Engine::Image> _uiExpGauge;
  Engine::Ptr<Engine::Label> _currentExpText, _nextExpText, _textLevel;
};
