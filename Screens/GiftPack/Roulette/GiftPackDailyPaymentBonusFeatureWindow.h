// Celebrates a featured prize of the roulette.
#pragma once
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Window/StagedWindow.h"

class CongratulationsController;

class GiftPackDailyPaymentBonusFeatureWindow : public StagedWindow {
 public:
  HAS_FIELDS
  void Init(std::string headMessage, const std::vector<GiftData>& giftList);

 protected:
  // Hands the base class the same button that WaitAnimation disables until the fade has ended.
  Engine::Ptr<Engine::Button> CloseButton() const override { return buttonClose; }

 private:
  // Called at the end of Init, once the gifts are in place, because it starts the animation that
  // reveals them.
  void WaitAnimation();

  Engine::Ptr<Engine::CanvasGroup> rewardCanvasGroup;
  Engine::Ptr<Engine::SceneObject> scrollContentRoot;
  Engine::Ptr<CongratulationsController> congratulations;
  Engine::Ptr<Engine::Label> txtHeadMessage;
  Engine::Ptr<Engine::Button> buttonClose;
};
