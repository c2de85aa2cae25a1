#include "Screens/Tutorial/FirstTutorialGachaSceneManager.h"

#include "Engine/Motion/Tween.h"
#include "Engine/Ui/Make.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Screens/Tutorial/TutorialAPI.h"
#include "Screens/Unit/NewUnitSequence.h"
#include "Screens/Unit/UnitListIcon.h"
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
  Results results;
  for (auto& row : UserData::GetObjList<UserGachaResult>(result["UserData"], "UserGachaResult")) {
    results.push_back(std::make_shared<UserGachaResult>(*row));
    results.back()->SetIsNew(row->gift_type == int(GiftData::GiftType::UNIT));
  }
  co_await Seconds(0.5f, Clock::GAME, token());
  co_await PresentUnits(results);
  co_await ShowResults(results);
  Common::Inst()->ClearMissionInfo.CanDisplay = true;
  _finishPlayGacha = true;
}
Task<> FirstTutorialGachaSceneManager::PresentUnits(Results results) {
  auto changer = _host->SceneChanger;
  for (auto& unit : results) {
    if (!unit->is_new) continue;
    SceneParameters parameters{{"unitID", unit->gift_id},
                               {"rank", unit->detail_id_1},
                               {"level", unit->detail_id_2},
                               {"serif", unit->serif},
                               {"voice_path", unit->voice_path}};
    auto operation = changer->Add(int(ScreenName::NewUnitSequence), std::move(parameters));
    co_await operation->AwaitInstantiateFinished(token());
    auto sequence = operation->SceneInstance()->object()->GetInChildren<NewUnitSequence>();
    co_await Until([sequence] { return !sequence || sequence->IsEnd(); }, token());
    co_await Cover(0.2f);
    changer->Remove(int(ScreenName::NewUnitSequence));
    co_await NextFrame(token());
  }
}
// All of them on one page, one after the other.
Task<> FirstTutorialGachaSceneManager::ShowResults(Results results) {
  auto page = Make::Node("GachaResult", object());
  page->Fill();
  auto title = Make::Text("Title", page->object(), "スカウト結果",
                          {.size = 64, .weight = Weight::EXTRA, .color = Palette::WHITE, .align = Align::CENTRE, .outline = 8,
                           .outlineColor = {214, 60, 130}});
  title->element()->SetAnchors(0, 1, 1, 1);
  title->element()->SetOffsets({0, -190}, {0, -70});
  auto grid = Make::Line("Results", page->object(), Direction::GRID, 34);
  grid->columns = 5;
  grid->cellSize = {280, 280};
  grid->Get<Element>()->fitWidth = grid->Get<Element>()->fitHeight = true;
  grid->Get<Element>()->position = {0, 10};
  std::vector<Ptr<CanvasGroup>> icons;
  for (auto& unit : results) {
    auto icon = UnitListIcon::Create(grid->object(), 1.4f);
    icon->Set(unit->gift_id, unit->detail_id_1, unit->detail_id_2);
    icons.push_back(icon->object()->GetOrAdd<CanvasGroup>());
    icons.back()->alpha = 0;
  }
  Common::Inst()->Fade->In(0.3f).Forget();
  for (auto& icon : icons) {
    Animate(this, 0.f, 1.f, 0.2f, [icon](float a) {
      if (icon) icon->alpha = a;
    });
    co_await Seconds(0.08f, Clock::GAME, token());
  }
  auto next = Make::Button("ButtonNext", page->object(), "次へ");
  next->Get<Element>()->SetAnchors(.5f, 0, .5f, 0);
  next->Get<Element>()->SetOffsets({-190, 80}, {190, 172});
  Completion<> done{this};
  next->clicked.Add(this, [done] { done.Set(); });
  co_await done;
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
                          {.size = 76, .weight = Weight::EXTRA, .color = Palette::WHITE, .align = Align::CENTRE, .outline = 9,
                           .outlineColor = {214, 60, 130}});
  title->element()->SetAnchors(0, 1, 1, 1);
  title->element()->SetOffsets({0, -160}, {0, -30});
  screen->_btnDraw = Make::Button("ButtonDraw", container->object(), "5人スカウト", Make::Face::PINK, "auto_awesome");
  screen->_btnDraw->Get<Element>()->SetAnchors(.5f, 0, .5f, 0);
  screen->_btnDraw->Get<Element>()->SetOffsets({-260, 50}, {260, 160});
}
