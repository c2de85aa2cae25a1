#include "Screens/KeepGacha/KeepGachaResultManager.h"

#include "Screens/Gacha/Effect/GachaResultLookUpSky.h"
#include "Screens/Gacha/GachaPresentationScope.h"
#include "Screens/Gacha/PrepareMovie.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

COMPONENT(KeepGachaResultManager)
FIELDS_IN(KeepGachaResultManager, Component, _templateGachaResultLookUpSky, _videoPlayerGacha, _rawImageVideo,
          _fadeTime)

static constexpr double SILENCE_FROM_SECONDS = 3.5;

Task<> KeepGachaResultManager::PlayResultAnimation() {
  GachaPresentationScope presentation;
  auto fade = Common::Inst()->Fade;
  fade->Out(FadeController::DefaultFadeTime, true, true).Forget();
  co_await Seconds(_fadeTime, token());
  auto stones = _templateGachaResultLookUpSky->object()->Clone(object())->Get<GachaResultLookUpSky>();
  stones->Init(GachaResultLookUpSky::GACHA_TYPE_KEEP, true);
  stones->object()->SetActive(true);  // covered yet: so its pictures are there when the movie ends
  _videoPlayerGacha->screen = _rawImageVideo;
  if (!_isIntroductionMovieErrored)
    _isIntroductionMovieErrored = !co_await PrepareMovie(_videoPlayerGacha, "", "CharaGacha1.mp4", token());
  stones->object()->SetActive(false);
  fade->In().Forget();
  SoundManager::Inst()->PauseBGM();
  if (!_isIntroductionMovieErrored) co_await PlayMovie();
  co_await PlayStones(stones);
  SoundManager::Inst()->StopSE(SoundData::SE::Type::COMMON);
  SoundManager::Inst()->UnPauseBGM();
}
Task<> KeepGachaResultManager::PlayMovie() {
  _rawImageVideo->object()->SetActive(true);
  _videoPlayerGacha->SetVolume(float(SoundManager::Inst()->VolumeVoice()) / 100);
  _videoPlayerGacha->Play();
  do {
    if (_videoPlayerGacha->time() > SILENCE_FROM_SECONDS)
      SoundManager::Inst()->StopSE(SoundData::SE::Type::COMMON);
    co_await NextFrame(token());
  } while (_videoPlayerGacha->IsPlaying() && !Input::Down());
  _videoPlayerGacha->Stop();
  _rawImageVideo->object()->SetActive(false);
}
Task<> KeepGachaResultManager::PlayStones(Ptr<GachaResultLookUpSky> stones) {
  stones->object()->SetActive(true);
  co_await NextFrame(token());  // the tap that has ended the movie does not end this, too
  co_await Until([stones] { return stones->HasPlayed() || Input::Down(); }, token());
  stones->object()->Destroy();
}
