/*
 * Plays the boxes of one draw in two passes, first dropping them in and then opening them, each
 * with its own sound. PlayAsync clears the earlier boxes, creates and fills all the new ones, and
 * only then starts the first pass.
 */
#include "Screens/InteriorGacha/InteriorGachaDrawEffectSequence.h"

#include "Screens/InteriorGacha/InteriorGachaIcon.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/ViewPool.h"

using namespace Engine;

FIELDS_IN(InteriorGachaDrawEffectSequence, Component, _boxTemplate, _delayArrangeBoxFrame, _delayOpenBoxFrame,
          _openTime)

static constexpr float DEVELOP_FRAME_RATE = 30, PAUSE_SECONDS = .2f;

void InteriorGachaDrawEffectSequence::ResetMono() {
  // The old token is replaced before the boxes go, so that an earlier run does not go on with
  // boxes that are destroyed.
  _presentation.Renew(token());
  for (auto& box : _effects) box->object()->Destroy();
  _effects.Clear();
}
Task<> InteriorGachaDrawEffectSequence::PlayAsync(Ptr<SceneObject> root, std::vector<int> interiorIds) {
  ResetMono();
  auto wait = [cancel = _presentation.token()](float seconds) {
    return Seconds(seconds, Clock::UNSCALED, cancel);
  };
  for (int id : interiorIds) {
    auto box = CopyView(_boxTemplate, root);
    box->Init(id);
    _effects.Add(box);
  }
  for (auto& box : _effects) {
    box->PlayScaleBox();
    // Delays are set in frames at 30 a second: the default 2 frames give about 0.07 seconds
    // between boxes, and the 5 for opening about 0.17.
    co_await wait(_delayArrangeBoxFrame / DEVELOP_FRAME_RATE);
    SoundManager::Inst()->PlaySE("se_interiorgacha_appear");
  }
  co_await wait(PAUSE_SECONDS);
  for (auto& box : _effects) {
    box->PlayOpenBox(_openTime);
    co_await wait(_delayOpenBoxFrame / DEVELOP_FRAME_RATE);
    SoundManager::Inst()->PlaySE("se_interiorgacha_open");
  }
}
