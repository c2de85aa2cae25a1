/*
 * Drives the wheel by graying out all sectors but one and turning the pin to it. SetCandidates
 * must come before a result is shown, since the back colour of the result is taken from the
 * candidates. PlayLotteryAnimation ends in the same state that SetAfterLotteryView sets directly.
 */
#include "Screens/Equipment/RankUp/LotteryRouletteView.h"

using namespace Engine;

COMPONENT(LotteryRouletteView)
FIELDS_IN(LotteryRouletteView, Component, _sectors, _candidateImages, _candidateGrayoutImages, _backEffect,
          _pin, _defaultBackColor, spinTime, minSpinCount)

static constexpr float REST_TIME = 1;  // of the spin time, on the result

void LotteryRouletteView::SetCandidates(std::vector<Candidate> candidates) {
  _candidates = std::move(candidates);
  for (size_t i = 0; i < _candidates.size(); ++i) {
    _candidateImages.at(i)->sprite = _candidates[i].Sprite;
    _candidateImages[i]->element()->rotation = -_sectors[i]->rotation;  // stays upright
  }
}

void LotteryRouletteView::Initialize() {
  _backEffect->color = _defaultBackColor;
  for (auto& grayout : _candidateGrayoutImages) grayout->object()->SetActive(false);
  _pin->rotation = 0;
}

void LotteryRouletteView::RefreshCandidatesHighlight(int index) {
  for (int i = 0; auto& grayout : _candidateGrayoutImages) grayout->object()->SetActive(i++ != index);
  _pin->rotation = _sectors.at(index)->rotation;
}

void LotteryRouletteView::SetAfterLotteryView(int resultIndex) {
  RefreshCandidatesHighlight(resultIndex);
  _backEffect->color = _candidates.at(resultIndex).BackEffectColor;
}

Task<> LotteryRouletteView::PlayLotteryAnimation(int resultIndex, Token cancel) {
  // Stops the turning one step before the result, which SetAfterLotteryView then lights. With 5
  // sectors, 20 turns and result 2, last is 101, and 101 % 5 = 1; max keeps it from going below 0.
  const int sectors = int(_sectors.size()), last = std::max(0, minSpinCount * sectors + resultIndex - 1);
  auto light = [this, sectors](int step) { RefreshCandidatesHighlight(step % sectors); };
  co_await Animate(this, 0, last, spinTime - REST_TIME, light)
      .SetEase(Ease::OUT_CUBIC)
      .With(cancel, OnCancel::KILL);
  SetAfterLotteryView(resultIndex);
  co_await Seconds(REST_TIME, cancel);
}
