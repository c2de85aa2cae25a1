#include "Screens/TheaterRoom/TheaterRoomEntryPoint.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/TheaterRoom/Request/RequestFromTheaterRoomViaServer.h"
#include "Screens/TheaterRoom/Tabs/TheaterTabEntryPointBase.h"
#include "Screens/TheaterRoom/TheaterRoomSharedSceneComponents.h"
#include "Screens/Unit/TabMenuSwitcher.h"
#include "Screens/Unit/UnitNavigation.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/SceneTemplates/FramedScreens.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/AppearWhole.h"

using namespace Engine;

FIELDS_IN(TheaterRoomEntryPoint, BaseLoadWaitScreen, _sceneComponents)

REGISTER ScreenTemplate<TheaterRoomEntryPoint>(ScreenName::TheaterRoom);

static constexpr ScreenName TAB_SCREENS[] = {
    ScreenName::TheaterRoom_Story,  ScreenName::TheaterRoom_Event, ScreenName::TheaterRoom_Character,
    ScreenName::TheaterRoom_Memory, ScreenName::TheaterRoom_Extra, ScreenName::Invalid,
    ScreenName::TheaterRoom_Galge};

REGISTER FramedScreens(
    ScreenName::TheaterRoom, "Page", {1, 2, 3, 4, 5, 7}, +[](int page) { return TAB_SCREENS[page - 1]; });

static constexpr double LONGEST_COVER = 2, LONGEST_WAIT = .15;

static bool IsTab(int index) {
  return index >= 0 && index < std::ssize(TAB_SCREENS) && TAB_SCREENS[index] != ScreenName::Invalid;
}

void TheaterRoomEntryPoint::Construct(Ptr<ScreenInstance> hostScene, SceneParametersPtr parameters) {
  _screenChanger = hostScene->SceneChanger;
  _sceneParameters = parameters;
  BaseLoadWaitScreen::Construct(hostScene, parameters);
}
Task<> TheaterRoomEntryPoint::Init(SceneParametersPtr parameters) {
  SoundManager::Inst()->PlaySE(SoundData::SE::SE_COMMON_TRANSITION);
  SoundManager::Inst()->PlayHomeBGM();
  if (!parameters->ContainsKey(IRequestsFromTheaterRoom::PARAM_KEY))
    parameters->SetValue<std::shared_ptr<IRequestsFromTheaterRoom>>(
        IRequestsFromTheaterRoom::PARAM_KEY, std::make_shared<RequestFromTheaterRoomViaServer>());
  _sceneComponents->BackButton->OnlyOnClick(this, &TheaterRoomEntryPoint::GoBack);

  auto tabs = _sceneComponents->TabMenuSwitcher;
  tabs->OnActiveTabChanged.Add(this,
                               [this](int index) { return ChangeScene(index, _tabChange.Renew(token())); });
  const int first = parameters->GetValue("Page", int(TheaterRoomConst::EpisodePage::Story)) - 1;
  tabs->SwitchView(IsTab(first) ? first : 0);

  UnitNavigation::ClearFrame(TheaterTabEntryPointBase::HELP_PAGE);
  SetPanelTitleView(TheaterTabEntryPointBase::TITLE, HeaderColorMode::TERRITORY);
  // Covered until there is something to see; a tab that fails must not keep the way back from the player.
  auto now = [] { return World::current->now[int(Clock::UNSCALED)]; };
  const double end = now() + LONGEST_COVER;
  co_await Until([=, this] { return (_nowTab && _nowTab->IsFilled()) || now() >= end; }, token());
}

// The tab on show stays until the new one has its list and pictures. One that a later choice overtakes is
// removed.
Task<> TheaterRoomEntryPoint::ChangeScene(int tabIndex, Token latest) {
  const ScreenName screen = TAB_SCREENS[tabIndex];
  _sceneParameters->SetValue("Page", tabIndex + 1);
  if (screen == _nowTabSceneName) {
    if (_nowTab->IsStopped()) co_await _nowTab->SetUp(_sceneComponents, _sceneParameters).With(latest);
    co_return;
  }

  auto operation = _screenChanger->Add(screen, *_sceneParameters, true, false);
  co_await operation->AwaitInstantiateFinished(token());
  auto tab = operation->SceneInstance()->Get<TheaterTabEntryPointBase>();
  Finally removeUnlessShown([&] {
    if (!destroyed() && tab != _nowTab) _screenChanger->Remove(screen, true);
  });
  latest.Check();
  auto page = tab->object()->GetOrAdd<CanvasGroup>();
  page->alpha = UNSEEN_ALPHA;
  co_await tab->SetUp(_sceneComponents, _sceneParameters).With(latest);
  if (_nowTab) {
    co_await Until([tab] { return tab->IsFilled(); }, latest);
    const TouchGuardScope guard;  // nobody means a button that is not seen yet
    co_await PicturesCome(latest, LONGEST_WAIT);
  }
  page->alpha = 1;

  _screenChanger->Remove(std::exchange(_nowTabSceneName, screen));
  _nowTab = tab;
  TakeLiftBack(screen);
}
// A third screen is lifted over the others. In time the tabs would rise over the title bar.
void TheaterRoomEntryPoint::TakeLiftBack(ScreenName tab) {
  for (auto& info : _screenChanger->AliveSceneInstances())
    if (info.SceneID == int(tab)) info.Scene->Get<Canvas>()->sortingOrder -= info.ShiftOrderInLayer;
}
void TheaterRoomEntryPoint::GoBack() {
  if (_nowTab)
    _nowTab->OnBackButton();
  else
    TheaterTabEntryPointBase::LeaveRoom().Forget();
}
