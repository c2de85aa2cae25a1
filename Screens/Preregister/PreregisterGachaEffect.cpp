#include "Screens/Preregister/PreregisterGachaEffect.h"

#include "Engine/Ui/Templates.h"
#include "Screens/Gacha/GachaPresentationScope.h"
#include "Screens/Gacha/GachaResult.h"
#include "Screens/Gacha/GachaSequence.h"
#include "Screens/Unit/NewUnitSequence.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;
using enum FadeController::FadeImageType;

COMPONENT(PreregisterGachaEffect)
FIELDS_IN(PreregisterGachaEffect, Component, _rootGachaSequence, _rootNewUnitSequence, _imageScreenShot,
          _rootTransitionResultEffect)

Task<> PreregisterGachaEffect::Play(UserPreregisterGachaUnit result, Action<bool> updateMainViewEvent) {
  GachaPresentationScope undisturbed;
  co_await PlayGachaSequence(result, updateMainViewEvent);
  co_await PlayNewUnitSequence(result);
  _imageScreenShot->sprite = co_await Common::Inst()->Capture(1).With(token());
  _imageScreenShot->object()->SetActive(true);
  co_await NextFrame(token());
  _rootGachaSequence->SetActive(false);
  _rootNewUnitSequence->SetActive(false);
  updateMainViewEvent(true);
  co_await GachaResult::Wipe(_imageScreenShot, _rootTransitionResultEffect);
}

Task<> PreregisterGachaEffect::PlayGachaSequence(UserPreregisterGachaUnit result,
                                                 Action<bool> updateMainViewEvent) {
  constexpr float FADE_IN_SECONDS = .1f, SETTLE_SECONDS = .15f;
  auto fade = Common::Inst()->Fade;
  co_await fade->SetupFadeImageType(SCREEN_SHOT, token());
  fade->Out(0, true, false).Forget();
  updateMainViewEvent(false);
  auto sequence = GachaSequence::Create(_rootGachaSequence);
  co_await sequence->Initialize(
      {{.gift_type = int(GiftData::GiftType::UNIT), .gift_id = result.unit_id, .detail_id_1 = result.rank}});
  fade->In(FADE_IN_SECONDS).Forget();
  co_await Seconds(SETTLE_SECONDS, token());
  co_await fade->SetupFadeImageType(COLOR, token());
  co_await Until([] { return !SoundManager::Inst()->IsPlayingBGM(); }, token());
  co_await sequence->AwaitPlaying();
  sequence->Close();
  fade->SetColor(Palette::WHITE);
  fade->Out(0, true, false).Forget();
}

// She shows her real rarity, but always comes the plain way.
Task<> PreregisterGachaEffect::PlayNewUnitSequence(UserPreregisterGachaUnit result) {
  const SceneParameters parameters{{"unitID", result.unit_id},
                                   {"rank", result.rank},
                                   {"is_preregister", true},
                                   {"override_rank", int(AppConstData::Unit::Rank::RARE)}};
  auto sequence = Templates::Create<NewUnitSequence>("NewUnitSequence", _rootNewUnitSequence);
  sequence->Get<Element>()->Fill();
  sequence->Construct({}, std::make_shared<SceneParameters>(parameters));
  co_await Until([sequence] { return sequence->IsFinishLoaded(); }, token());
  Common::Inst()->Fade->In(0).Forget();
  co_await Until([sequence] { return sequence->IsEnd(); }, token());
}
