#include "Screens/Gacha/Page/GachaTransitionController.h"

using namespace Engine;

COMPONENT(GachaTransitionController)
FIELDS_IN(GachaTransitionController, Component, _currentView, _beforeView, _bgSpriteArray, _waitTime,
          _fadeTime)

void GachaTransitionController::Show(const TransitionViewData& view, int index) {
  view.Canvas->object()->SetActive(true);
  view.Canvas->object()->SetAsFirstSibling();
  view.Canvas->alpha = 1;
  view.BgImage->address = _bgSpriteArray[index];
  view.UnitInfoView->SetUnitInfo(_showUnitIdArray[index], GachaUnitInfoView::FEATURED_RANK);
  view.UnitInfoView->SetupSkeletonView(_showUnitIdArray[index]);
}
// The two views change places: the next idol gets ready behind the one on show.
Task<> GachaTransitionController::PlayTransition(Token token, int startIndex) {
  const int count = int(std::min(_showUnitIdArray.size(), _bgSpriteArray.size()));
  if (count == 0) co_return;
  const Token run = _cts.Renew(std::move(token), this->token());
  int index = std::min(count - 1, startIndex);
  Show(_currentView, index);
  while (count > 1) {
    co_await Seconds(_waitTime, Clock::UNSCALED, run);
    co_await Until([this] { return object()->activeInTree(); }, run);
    std::swap(_currentView, _beforeView);
    index = (index + 1) % count;
    Show(_currentView, index);
    auto fade =
        Animate(this, 1.f, 0.f, _fadeTime, [this](float alpha) { _beforeView.Canvas->alpha = alpha; });
    co_await fade.SetEase(Ease::IN_OUT_SINE).SetDelay(_fadeTime).SetClock(Clock::UNSCALED).With(run);
    _beforeView.Canvas->object()->SetActive(false);
  }
}
