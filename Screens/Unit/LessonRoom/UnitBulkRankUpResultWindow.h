// Celebrates the idols and crystals that a bulk rank-up has raised.
#pragma once
#include "Scripts/Common/Window/StagedWindow.h"

class CongratulationsController;

// Init prepares the staging and OnOpenCompleted starts it, so both are needed for a usable window:
// the close button handed to the base class reacts only after the staging has reported the end of
// its fade.
class UnitBulkRankUpResultWindow : public StagedWindow {
 public:
  HAS_FIELDS
  void Init(const std::vector<int64_t>& rankUpUserUnitIdList, const std::vector<int>& rankUpItemIdList);

 protected:
  void OnOpenCompleted() override;
  Engine::Ptr<Engine::Button> CloseButton() const override { return _buttonClose; }

 private:
  void SetEventAction();

  Engine::Ptr<Engine::CanvasGroup> _rootCanvasGroup, _textCanvasGroup;
  Engine::Ptr<CongratulationsController> _congratulations;
  Engine::Ptr<Engine::SceneObject> _layoutGroup;
  Engine::Ptr<Engine::Button> _buttonClose;
  float _textFadeTime = 0;
  Engine::Color _backgroundColor;
};
