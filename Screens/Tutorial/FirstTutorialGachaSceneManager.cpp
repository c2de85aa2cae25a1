#include "Screens/Tutorial/FirstTutorialGachaSceneManager.h"

#include "Screens/Gacha/GachaResult.h"
#include "Screens/Gacha/GachaSequence.h"
#include "Screens/Tutorial/TutorialAPI.h"
#include "Screens/Tutorial/TutorialScreens.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserGacha.h"

using namespace Engine;
using FadeImageType = FadeController::FadeImageType;

FIELDS_IN(FirstTutorialGachaSceneManager, Component, _canvasGroup, _btnDraw)
REGISTER ScreenTemplate<FirstTutorialGachaSceneManager>(ScreenName::FirstTutorialGacha);

// Every idol is introduced, whatever the server says of her.
static std::vector<UserGachaResult> ResultsIn(const APIResult& reply) {
  std::vector<UserGachaResult> results;
  for (auto& row : reply["UserData"]["UserGachaResult"].As<RecordList<UserGachaResult>>())
    results.emplace_back(*row).SetIsNew(row->gift_type == int(GiftData::GiftType::UNIT));
  return results;
}

void FirstTutorialGachaSceneManager::Construct(Ptr<ScreenInstance>, SceneParametersPtr) {
  Common::Inst()->RefreshCameraList();
  TutorialScreens::SlideOutFrame();
  Common::Inst()->Fade->In().Forget();
  _canvasGroup->alpha = 1;
  _btnDraw->clicked.Add(this, &FirstTutorialGachaSceneManager::DrawGacha);
}

Task<> FirstTutorialGachaSceneManager::DrawGacha() {
  _btnDraw->clicked.Clear();
  auto hub = Common::Inst();
  hub->ClearMissionInfo.CanDisplay = false;
  Finally allowMessages([hub] {
    if (hub) hub->ClearMissionInfo.CanDisplay = true;
  });
  TouchGuardScope guard;
  co_await CoverInWhite(FadeController::DefaultFadeTime);
  SoundManager::Inst()->PauseBGM();
  const auto reply = co_await TutorialAPI::TryLoad(
      "drawGacha", {{"next", int(AppConstData::Tutorial::Progress::Download)}}, token());
  if (reply.IsEmpty()) {  // given up: the player may draw again
    SoundManager::Inst()->UnPauseBGM();
    _btnDraw->clicked.Add(this, &FirstTutorialGachaSceneManager::DrawGacha);
    co_return hub->Fade->In().Forget();
  }
  MasterData::Inst().UpdateData(reply);
  _canvasGroup->alpha = 0;
  _canvasGroup->blocksTouches = false;
  guard.Release();  // the white cover takes the touches until the draw shows

  const Results results = ResultsIn(reply);
  co_await PlayGachaSequene(results);
  co_await ShowResults(results, co_await PresentUnits(results));
  _finishPlayGacha = true;
}
Task<> FirstTutorialGachaSceneManager::CoverInWhite(float seconds) {
  auto fade = Common::Inst()->Fade;
  co_await fade->SetupFadeImageType(FadeImageType::COLOR, token());
  fade->SetColor(Palette::WHITE);
  co_await fade->Out(seconds, true, false, token());
}

Task<> FirstTutorialGachaSceneManager::PlayGachaSequene(Results results) {
  constexpr float WHITE_SECONDS = .5f, UNCOVER_SECONDS = .15f;
  co_await Seconds(WHITE_SECONDS, token());
  auto sequence = GachaSequence::Create(object());
  co_await sequence->Initialize(results);
  Common::Inst()->Fade->In().Forget();
  co_await Seconds(UNCOVER_SECONDS, token());
  co_await sequence->AwaitPlaying();
  co_await CoverInWhite(0);
  sequence->Close();
}

// Each idol comes in person. Gives the picture of the last one, who stays.
Task<Picture> FirstTutorialGachaSceneManager::PresentUnits(Results results) {
  constexpr float CHANGE_SECONDS = .3f;
  auto fade = Common::Inst()->Fade;
  std::erase_if(results, [](auto& result) { return !result.is_new; });
  for (auto& unit : results) {
    co_await TutorialScreens::OpenNewUnit(
        {unit.gift_id, unit.detail_id_1, unit.detail_id_2, unit.serif, unit.voice_path}, token());
    co_await TutorialScreens::UntilNewUnitWasSeen(token());
    if (&unit == &results.back()) break;
    co_await fade->SetupFadeImageType(FadeImageType::SCREEN_SHOT, token());
    fade->Out(CHANGE_SECONDS, true, false).Forget();
    co_await Seconds(CHANGE_SECONDS, Clock::UNSCALED, token());
    TutorialScreens::RemoveNewUnit();
    co_await NextFrame(token());
  }
  co_return co_await Common::Inst()->Capture(1).With(token());
}

Task<> FirstTutorialGachaSceneManager::ShowResults(Results results, Picture background) {
  auto page = GachaResult::Create(object());
  page->SetTexture(background);
  co_await NextFrame(token());
  TutorialScreens::RemoveNewUnit();
  Common::Inst()->Fade->In(0).Forget();
  co_await page->Play(results, {}, {}, {});
}
