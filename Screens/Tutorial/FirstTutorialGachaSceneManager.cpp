#include "Screens/Tutorial/FirstTutorialGachaSceneManager.h"

#include "Engine/Ui/Make.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Gacha/GachaResult.h"
#include "Screens/Gacha/GachaSequence.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Screens/Tutorial/TutorialAPI.h"
#include "Screens/Unit/NewUnitSequence.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserGacha.h"

using namespace Engine;

FIELDS_IN(FirstTutorialGachaSceneManager, Component, _canvasGroup, _btnDraw)
static const ScreenTemplate<FirstTutorialGachaSceneManager> screen(ScreenName::FirstTutorialGacha);

static void SlideOutFrame() {
  if (auto footer = Common::Inst()->GlobalFooter()) footer->SlideOutUI();
  if (auto menu = Common::Inst()->GlobalMenu()) menu->SlideOutUI();
}

void FirstTutorialGachaSceneManager::Construct(Ptr<ScreenInstance> host, SceneParametersPtr) {
  Common::Inst()->RefreshCameraList();
  _host = host;
  SlideOutFrame();
  Common::Inst()->Fade->In(0.1f).Forget();
  _canvasGroup->alpha = 1;
  _btnDraw->clicked.Add(this, &FirstTutorialGachaSceneManager::DrawGacha);
}
// White, as the light of the draw.
Task<> FirstTutorialGachaSceneManager::Cover(float time) {
  auto fade = Common::Inst()->Fade;
  co_await fade->SetupFadeImageType(FadeController::FadeImageType::COLOR, token());
  fade->SetColor(Palette::WHITE);
  co_await fade->Out(time, true, false, token());
}

Task<> FirstTutorialGachaSceneManager::DrawGacha() {
  _btnDraw->clicked.Clear();
  TouchGuardScope guard;
  co_await Cover(0.1f);
  SlideOutFrame();
  SoundManager::Inst()->PauseBGM();
  Common::Inst()->ClearMissionInfo.CanDisplay = false;
  auto reply = co_await TutorialAPI::TryLoad(
      "drawGacha", {{"next", int(AppConstData::Tutorial::Progress::Download)}}, token());
  if (reply.IsEmpty()) {  // given up: the player may draw again
    Common::Inst()->ClearMissionInfo.CanDisplay = true;
    SoundManager::Inst()->UnPauseBGM();
    _btnDraw->clicked.Add(this, &FirstTutorialGachaSceneManager::DrawGacha);
    co_return co_await Common::Inst()->Fade->In(0.1f, {}, token());
  }
  TutorialAPI::Merge(reply);
  _canvasGroup->alpha = 0;
  _canvasGroup->blocksTouches = false;
  guard.Release();
  co_await PlayGachaSequene(reply);
}
Task<> FirstTutorialGachaSceneManager::PlayGachaSequene(APIResult result) {
  std::vector<UserGachaResult> results;
  for (auto& row : UserData::GetObjList<UserGachaResult>(result["UserData"], "UserGachaResult")) {
    results.push_back(*row);
    results.back().SetIsNew(row->gift_type == int(GiftData::GiftType::UNIT));
  }
  auto fade = Common::Inst()->Fade;
  co_await Seconds(0.5f, Clock::GAME, token());
  auto sequence = GachaSequence::Create(object());
  co_await sequence->Initialize(results);
  fade->In(0.1f).Forget();
  co_await Seconds(0.15f, Clock::GAME, token());
  co_await sequence->AwaitPlaying();
  co_await Cover(0);
  sequence->Close();

  Picture picture = co_await PresentUnits(results);
  auto page = GachaResult::Create(object());
  page->SetTexture(picture);
  co_await NextFrame(token());
  _host->SceneChanger->Remove(int(ScreenName::NewUnitSequence));
  fade->In(0).Forget();
  co_await page->Play(results, {}, {}, {});
  Common::Inst()->ClearMissionInfo.CanDisplay = true;
  _finishPlayGacha = true;
}
// Each idol comes in person. The last one's picture stays behind the results.
Task<Picture> FirstTutorialGachaSceneManager::PresentUnits(std::vector<UserGachaResult> results) {
  auto changer = _host->SceneChanger;
  auto fade = Common::Inst()->Fade;
  std::erase_if(results, [](auto& result) { return !result.is_new; });
  for (size_t i = 0; i < results.size(); ++i) {
    auto& unit = results[i];
    SceneParameters parameters{{"unitID", unit.gift_id},
                               {"rank", unit.detail_id_1},
                               {"level", unit.detail_id_2},
                               {"serif", unit.serif},
                               {"voice_path", unit.voice_path}};
    auto operation = changer->Add(int(ScreenName::NewUnitSequence), std::move(parameters));
    co_await operation->AwaitInstantiateFinished(token());
    auto sequence = operation->SceneInstance()->object()->GetInChildren<NewUnitSequence>();
    co_await Until([sequence] { return !sequence || sequence->IsEnd(); }, token());
    if (i + 1 == results.size()) break;
    co_await fade->SetupFadeImageType(FadeController::FadeImageType::SCREEN_SHOT, token());
    fade->Out(0.3f, true, false).Forget();
    co_await Seconds(0.3f, Clock::UNSCALED, token());
    changer->Remove(int(ScreenName::NewUnitSequence));
    co_await NextFrame(token());
  }
  co_return co_await Common::Inst()->Capture(1);
}

void FirstTutorialGachaSceneManager::Build(Ptr<FirstTutorialGachaSceneManager> screen) {
  auto root = screen->object();
  auto background = Make::Node("Background", root);
  background->Fill();
  background->object()->Add<Image>()->address = "Bg/common/bg_900001.png";
  auto container = Make::Node("Container", root);
  container->Fill();
  screen->_canvasGroup = container->object()->Add<CanvasGroup>();
  auto banner = Make::Node("Banner", container->object(), {1280, 720});
  banner->position = {0, 60};
  auto picture = banner->object()->Add<Image>();
  picture->address = "event_top_img/event_top_img_0001";
  picture->radius = 40;
  auto title = Make::Text("Title", container->object(), "はじめてのスカウト",
                          {.size = 76,
                           .weight = Weight::EXTRA,
                           .color = Palette::WHITE,
                           .align = Align::CENTRE,
                           .outline = 9,
                           .outlineColor = {214, 60, 130}});
  title->element()->SetAnchors(0, 1, 1, 1);
  title->element()->SetOffsets({0, -160}, {0, -30});
  screen->_btnDraw =
      Make::Button("ButtonDraw", container->object(), "5人スカウト", Make::Face::PINK, "auto_awesome");
  screen->_btnDraw->Get<Element>()->SetAnchors(.5f, 0, .5f, 0);
  screen->_btnDraw->Get<Element>()->SetOffsets({-260, 50}, {260, 160});
}
