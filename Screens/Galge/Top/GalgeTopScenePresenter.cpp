#include "Screens/Galge/Top/GalgeTopScenePresenter.h"

#include "Screens/Adv/AdvManager.h"
#include "Screens/Galge/GalgeNavigation.h"
#include "Screens/Galge/Top/GalgeEntryWindow.h"
#include "Screens/Galge/Top/GalgeTopView.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/TheaterRoomConst.h"

using namespace Engine;

FIELDS_IN(GalgeTopScenePresenter, BaseLoadWaitScreen, _view)
REGISTER ScreenTemplate<GalgeTopScenePresenter>(ScreenName::Galge_Top);

static constexpr auto BG_PATH = "Bg/common/bg_900001.png";

Task<> GalgeTopScenePresenter::Init(SceneParametersPtr) {
  GalgeNavigation::ClearFrame();
  SoundManager::Inst()->PlayHomeBGM();
  _view->SetBg(co_await TryLoadSprite(BG_PATH, token()));
  co_await _model.LoadData();
  ShowCards();
  Subscribe();
}
void GalgeTopScenePresenter::OnLoaded() {
  GalgeNavigation::SetupGlobalButtons();
  if (auto& tutorial = _model.ContentTutorialArtifact())
    Common::Inst()->AdvManager->PlayTutorialAdvOverlay(tutorial->adv_script, false).Forget();
}
void GalgeTopScenePresenter::ShowCards() {
  _view->CreateGalgeSelectItems(_model.ViewDataList(), _model.CurrentIndex());
}
void GalgeTopScenePresenter::Subscribe() {
  _model.OnResetGalge.Add(this, [this] {
    ShowCards();
    Tell("プレイ状況をリセットしました");
  });
  _view->OnClickReturnButton().Add(this, [] { return ScreenFlows::GoBack(ScreenName::Field); });
  _view->OnClickToTheaterRoom().Add(this, [] {
    return ScreenFlows::Open(ScreenName::TheaterRoom, {{"Page", int(TheaterRoomConst::EpisodePage::Galge)}});
  });
  _view->OnClickItem.Add(this, &GalgeTopScenePresenter::OpenEntryWindow);
}
void GalgeTopScenePresenter::OpenEntryWindow(int galgeId) {
  auto param = _model.GetEntryWindowParam(galgeId);
  param.OnClickPlay = {this, [galgeId] { return PlayGalge(galgeId); }};
  param.OnClickReset = {this, [this, galgeId] { return _model.ResetGalge(galgeId); }};
  ShowWindow<GalgeEntryWindow>(param);
}
Task<> GalgeTopScenePresenter::PlayGalge(int galgeId) {
  return ScreenFlows::Open(ScreenName::Galge, {{"galge_id", galgeId}});
}
