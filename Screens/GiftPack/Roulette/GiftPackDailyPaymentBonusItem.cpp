/*
 * Shows one prize and drives the alpha of its select frame, which either fades in and stays lit or
 * flashes once. Both effects go through Light, which keeps its tween in _light, so that a new
 * effect first stops the one before and the two never write the same alpha.
 */
#include "Screens/GiftPack/Roulette/GiftPackDailyPaymentBonusItem.h"

#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"

using namespace Engine;

COMPONENT(GiftPackDailyPaymentBonusItem)
FIELDS_IN(GiftPackDailyPaymentBonusItem, Component, imgSelectFrame, itemIcon, imgFeature)

static constexpr float HIGHLIGHT_TIME = .3f, FLASH_TIME = .2f;

void GiftPackDailyPaymentBonusItem::Init(const MstGiftPackDailyPaymentBonusLot& mstBonusLot) {
  itemIcon->Init(mstBonusLot.gift_id, mstBonusLot.amount);
  itemIcon->SetDescriptionEvent();
  imgFeature->object()->SetActive(mstBonusLot.is_feature != 0);
  SetHighlight(false);
}

void GiftPackDailyPaymentBonusItem::SetGrayScale(bool setGray) {
  itemIcon->SetGrayoutView(setGray);
  imgFeature->grey = setGray;
}

Tween GiftPackDailyPaymentBonusItem::Light(float seconds) {
  _light.Kill();
  return _light = Animate(this, 0.f, 1.f, seconds, [this](float alpha) { imgSelectFrame->alpha = alpha; });
}

void GiftPackDailyPaymentBonusItem::SetHighlight(bool setActive) {
  _light.Kill();
  // Clears whatever alpha a stopped tween left behind; without it a cell could stay half lit.
  imgSelectFrame->alpha = 0;
  if (setActive) Light(HIGHLIGHT_TIME);
}

void GiftPackDailyPaymentBonusItem::PlayLightingOnce() {
  // The second run goes backwards, so the frame ends dark, ready for the next flash.
  Light(FLASH_TIME).SetRepeat(2, Repeat::BACK_AND_FORTH);
}
