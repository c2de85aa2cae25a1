// Presents the catalyst that a battle has won, until the player taps.
#pragma once
#include "Engine/Engine.h"

class CatalystUI;

class ReceivedCatalystUI : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Task<> Show(int catalystId);
  void Hide() { object()->SetActive(false); }

 private:
  Engine::Ptr<CatalystUI> _catalystUI;
  Engine::Ptr<Engine::Button> _buttonClose;
  Engine::Ptr<Engine::Label> _closeTapText;
  float _waitTime = 0, _fadeTextTime = 0;
};
