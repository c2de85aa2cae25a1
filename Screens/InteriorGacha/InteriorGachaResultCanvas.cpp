/*
 * Plays the result of a draw and then tells the player about interiors that went to the mail box.
 * Init wires the controls and both ways of closing, and UpdateView runs once for each draw.
 */
#include "Screens/InteriorGacha/InteriorGachaResultCanvas.h"

#include "Screens/InteriorGacha/InteriorGachaDrawEffectSequence.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Window/ShowRewards.h"

using namespace Engine;

COMPONENT(InteriorGachaResultCanvas)
FIELDS_IN(InteriorGachaResultCanvas, Component, _interiorGachaDrawEffectSequence, _controls,
          _rootGachaResultOnce, _rootGachaResultTenTimes, _btnOutSideCanvas, _btnClose)

static constexpr float MAIL_NOTICE_SECONDS = 1;

void InteriorGachaResultCanvas::Init(const InteriorGachaPrices& prices,
                                     Action<HotelConst::InteriorGacha> drawGacha, Action<> onClose) {
  _controls->Init(prices, std::move(drawGacha));
  for (auto& button : {_btnOutSideCanvas, _btnClose}) button->OnlyOnClick(this, onClose);
}
Task<> InteriorGachaResultCanvas::UpdateView(GiftData::AddAndSend result) {
  std::vector<int> ids;
  // Interiors sent by mail get a box too, after those that were added.
  for (auto* gifts : {&result.added, &result.sent})
    for (auto& gift : *gifts) ids.push_back(gift.ID);
  // Held until the task ends, so it covers the boxes and also the wait before the mail notice.
  const TouchGuardScope guard;
  co_await _interiorGachaDrawEffectSequence->PlayAsync(
      ids.size() > 1 ? _rootGachaResultTenTimes : _rootGachaResultOnce, ids);
  if (result.sent.empty()) co_return;
  // PlayAsync returns while the last boxes are still opening, and this gives them time before the
  // notice covers them.
  co_await Seconds(MAIL_NOTICE_SECONDS, token());
  ShowRewards({.sent = result.sent});
}
