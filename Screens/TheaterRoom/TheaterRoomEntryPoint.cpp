#include "Screens/TheaterRoom/TheaterRoomEntryPoint.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/TheaterRoom/Request/RequestFromTheaterRoomViaServer.h"
#include "Screens/TheaterRoom/Tabs/TheaterTabEntryPointBase.h"
#include "Screens/TheaterRoom/TheaterRoomSharedSceneComponents.h"
#include "Screens/Unit/TabMenuSwitcher.h"
#include "Screens/Unit/UnitNavigation.h"
#include "Scripts/Common/Network/UnlessDropped.h"
#include "Scripts/Common/SceneTemplates/FramedScreens.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

FIELDS_IN(TheaterRoomEntryPoint, BaseLoadWaitScreen, _sceneComponents)

REGISTER ScreenTemplate<TheaterRoomEntryPoint>(ScreenName::TheaterRoom);

static constexpr ScreenName TAB_SCREENS[] = {
    ScreenName::TheaterRoom_Story,  ScreenName::TheaterRoom_Event, ScreenName::TheaterRoom_Character,
    ScreenName::TheaterRoom_Memory, ScreenName::TheaterRoom_Extra, ScreenName::Invalid,
    ScreenName::TheaterRoom_Galge};

REGISTER FramedScreens(
    ScreenName::TheaterRoom, "Page", {1, 2, 3, 4, 5, 7}, +[](int page) { return TAB_SCREENS[page - 1]; });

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

  UnitNavigation::ClearFrame(TheaterTabEntryPointBase::HELP_PAGE);
  SetPanelTitleView(TheaterTabEntryPointBase::TITLE, HeaderColorMode::TERRITORY);

  auto tabs = _sceneComponents->TabMenuSwitcher;
  const auto change = [this](int index) { return ChangeScene(index, _tabChange.Renew(token())); };
  int first = parameters->GetValue("Page", int(TheaterRoomConst::EpisodePage::Story)) - 1;
  if (!IsTab(first)) first = 0;
  tabs->SwitchViewSilently(first);
  tabs->OnActiveTabChanged.Add(this, change);
  co_await UnlessDropped(change(first), token());  // covered until there is something to see
}

// The tab on show stays until the new one is complete. One that a later choice overtakes is removed.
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
  co_await tab->SetUp(_sceneComponents, _sceneParameters).With(latest);
  co_await FramedScreens::Replace(_nowTabSceneName, operation->SceneInstance(), latest);
  _nowTabSceneName = screen;
  _nowTab = tab;
}
void TheaterRoomEntryPoint::GoBack() {
  if (_nowTab)
    _nowTab->OnBackButton();
  else
    TheaterTabEntryPointBase::LeaveRoom().Forget();
}
