/*
 * Fills the window with a headline and gifts, then keeps the gifts invisible and the close button
 * disabled until the congratulations animation has faded them in.
 */
#include "Screens/GiftPack/Roulette/GiftPackDailyPaymentBonusFeatureWindow.h"

#include "Screens/GiftPack/GiftPackGifts.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/CongratulationsController.h"

using namespace Engine;

COMPONENT(GiftPackDailyPaymentBonusFeatureWindow)
FIELDS_IN(GiftPackDailyPaymentBonusFeatureWindow, VantorWindow, rewardCanvasGroup, scrollContentRoot,
          congratulations, txtHeadMessage, buttonClose)

void GiftPackDailyPaymentBonusFeatureWindow::Init(std::string headMessage,
                                                  const std::vector<GiftData>& giftList) {
  SoundManager::Inst()->PlayCommonSE("se_sys_unit_evolution_1");
  txtHeadMessage->text = std::move(headMessage);
  GiftPackGifts::ShowIn(scrollContentRoot, giftList, IconSize::GOODS);
  WaitAnimation();
}

void GiftPackDailyPaymentBonusFeatureWindow::WaitAnimation() {
  rewardCanvasGroup->alpha = 0;
  buttonClose->interactable = false;
  congratulations->FadeUpdateEvent.Add(this, [this](float alpha) { rewardCanvasGroup->alpha = alpha; });
  congratulations->FadeEndEvent.Add(this, [this] {
    // Sets full opacity whatever the last fade update gave, and only then lets the button close
    // the window.
    rewardCanvasGroup->alpha = 1;
    buttonClose->interactable = true;
  });
  // Started last, so that both handlers are in place before the first fade event can come.
  congratulations->Play();
}
