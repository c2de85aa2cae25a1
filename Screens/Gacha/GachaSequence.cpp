#include "Screens/Gacha/GachaSequence.h"

#include "Screens/Gacha/Effect/GachaEffectEventManager.h"
#include "Scripts/AssetCatalog/Loader/OrWithout.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Unit/UtilRankUp.h"

using namespace Engine;

COMPONENT(GachaSequence)
FIELDS_IN(GachaSequence, Component, _effectEventManager, _btnSkip, _invokeChanceEffRate)

static constexpr int MUSIC = SoundData::BGM::BGM_0090, HIGH_RANK = int(AppConstData::Unit::Rank::ELITE);
static constexpr float WAIT_SECONDS_ON_PLAIN_OPENING = .3f;

Ptr<GachaSequence> GachaSequence::Create(Ptr<SceneObject> parent) {
  return Templates::Create<GachaSequence>("GachaSequence", parent);
}
bool GachaSequence::IsGetHighRare(const std::vector<UserGachaResult>& results) {
  return std::ranges::any_of(results, [](auto& result) {
    return result.detail_id_1 >= HIGH_RANK ||
           (result.rank_up_item_id && UtilRankUp::ItemUnitRank(result.rank_up_item_id) >= HIGH_RANK);
  });
}

Task<> GachaSequence::Initialize(std::vector<UserGachaResult> results) {
  co_await OrWithout(SoundManager::Inst()->PreloadBGM(MUSIC)).With(token());
  _voiceCts.Renew(token());
  SoundManager::Inst()->StopBGM();
  _btnSkip->OnlyOnClick(this, [this] {
    _isSkipByBtn = true;
    _btnSkip->interactable = false;
  });
  _isGetHighRareOnResult = IsGetHighRare(results);
  co_await _effectEventManager->AsyncAwake(std::move(results));
}
Task<> GachaSequence::AwaitPlaying() {
  SoundManager::Inst()->PlayBGM(MUSIC);
  const bool isChance = StartMainEffect();
  if (isChance) DelayPlaySEAsync("se_gacha_raising", 4.15f).Forget();
  DelayPlaySEAsync(_isGetHighRareOnResult ? "se_gacha_kirakira_rare" : "se_gacha_kirakira_normal", 0.2f)
      .Forget();
  DelayPlaySEAsync("se_gacha_trackup", 3.6f).Forget();
  co_await WaitAsync(WAIT_SECONDS_ON_INIT_EFFECT);
  co_await WaitForEffectOrTap(true);
  co_await NextFrame(token());

  _effectEventManager->OnProcessMainAnimator();
  _effectEventManager->HidePuppet();
  DelayPlaySEAsync(_isGetHighRareOnResult ? "se_gacha_open_rare" : "se_gacha_open_normal", 0.05f).Forget();
  co_await WaitAsync(isChance ? WAIT_SECONDS_ON_AFTER_EFFECT : WAIT_SECONDS_ON_PLAIN_OPENING);
  co_await WaitForEffectOrTap(false);
}
bool GachaSequence::StartMainEffect() {
  const bool isChance = _isGetHighRareOnResult && Random::Shared().Unit() <= _invokeChanceEffRate;
  if (isChance)
    _effectEventManager->PlayMainEffectChance();
  else if (_isGetHighRareOnResult)
    _effectEventManager->PlayMainEffectHigh();
  else
    _effectEventManager->PlayMainEffectNormal();
  return isChance;
}
// The shortest time of a half: taps do not count yet.
Task<> GachaSequence::WaitAsync(float seconds) {
  Seconds least(seconds);
  co_await Until([&] { return _isSkipByBtn || least.Ready(); }, token());
}
Task<> GachaSequence::WaitForEffectOrTap(bool isSkippedByButton) {
  co_await Until(
      [this, isSkippedByButton] {
        return !_effectEventManager->IsPlayingMainEffect() || Input::Up() ||
               (isSkippedByButton && _isSkipByBtn);
      },
      token());
}
Task<> GachaSequence::DelayPlaySEAsync(std::string seName, float delaySecond) {
  if (_isSkipByBtn) co_return;
  co_await Seconds(delaySecond, _voiceCts.token());
  SoundManager::Inst()->PlaySE(seName);
}
void GachaSequence::Close() {
  if (std::exchange(_isClosed, true)) return;
  object()->SetActive(false);
  SoundManager::Inst()->StopSE();
  _voiceCts.Cancel();
}
