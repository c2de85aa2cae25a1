// Celebrates a new level of the map.
#pragma once
#include "Scripts/Common/Window/StagedWindow.h"

class CongratulationsController;

class SugorokuLevelUpWindow : public StagedWindow {
 public:
  HAS_FIELDS
  static Engine::Task<> Create(int beforeLevel, int currentLevel, Engine::Token flow);  // until it closes
  void Init(int beforeLevel, int currentLevel);

 protected:
  void OnOpenCompleted() override { Celebrate().Forget(); }
  Engine::Ptr<Engine::Button> CloseButton() const override { return _buttonClose; }

 private:
  Engine::Task<> Celebrate();

  Engine::Ptr<CongratulationsController> _congratulations;
  Engine::Ptr<Engine::Label> _textBeforeLevel, _textCurrentLevel;
  Engine::Ptr<Engine::CanvasGroup> _canvasGroup;
  Engine::Ptr<Engine::Button> _buttonClose;
};
