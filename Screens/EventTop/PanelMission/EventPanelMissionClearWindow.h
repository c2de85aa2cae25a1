// Celebrates a full sheet of panels, and shows its reward.
#pragma once
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Window/StagedWindow.h"

class CongratulationsController;
class RewardListView;

class EventPanelMissionClearWindow : public StagedWindow {
 public:
  HAS_FIELDS
  void Init(const std::vector<GiftData>& rewards);

 protected:
  // Hands the base class the same button that Init disables for the length of the animation.
  Engine::Ptr<Engine::Button> CloseButton() const override { return _buttonClose; }

 private:
  // Reached through the animation's end event; until then the button cannot be pressed.
  void OnAnimationEnd();

  Engine::Ptr<CongratulationsController> _congratulations;
  Engine::Ptr<Engine::CanvasGroup> _contents;
  Engine::Ptr<RewardListView> _reward;
  Engine::Ptr<Engine::Button> _buttonClose;
};
