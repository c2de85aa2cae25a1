#include "Screens/Tutorial/FirstTutorialGachaSceneManager.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Gacha/GachaNewUnits.h"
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

FIELDS_IN(FirstTutorialGachaSceneManager, Component, _canvasGroup, _btnDraw, _imageGuests, _substitute)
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
  Common::Inst()->Fade->Reveal(token()).Forget();
  _canvasGroup->alpha = 1;
  // Whom the player has chosen is no guest any more.
  for (auto& unit : UserData::Inst().USER_UNIT_LIST)
    for (auto& guest : _imageGuests)
      if (guest->address == Format("unit_full/unit_full_{0}.png", unit->unit_id))
        guest->address = _substitute;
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
  co_await ShowResults(results);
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

Task<> FirstTutorialGachaSceneManager::ShowResults(Results results) {
  const auto changer = ScreenChanger::Current();
  Picture lastNewUnit = co_await GachaNewUnits::Present(changer, results, token());
  auto page = GachaResult::Create(object());
  page->SetTexture(std::move(lastNewUnit));
  co_await NextFrame(token());
  GachaNewUnits::Remove(changer);
  Common::Inst()->Fade->In(0).Forget();
  co_await page->Play(results, {}, {}, {});
}
