#include "Screens/Legion/LegionSceneManager.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Libraries/Orrel/Utils/Prefs.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Chat/Data/LegionSharedCellChat.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Help/InfoWindow.h"
#include "Screens/Legion/LegionAssetLoader.h"
#include "Screens/Legion/LegionMap/LegionCameraController.h"
#include "Screens/Legion/LegionMap/LegionCampArrowView.h"
#include "Screens/Legion/LegionMap/LegionCellMenuController.h"
#include "Screens/Legion/LegionMap/LegionMapMenuView.h"
#include "Screens/Legion/LegionMap/LegionTileMapManager.h"
#include "Screens/Legion/LegionRegister/LegionRegisterTopView.h"
#include "Screens/Legion/LegionStartArea/LegionSelectStartAreaWindow.h"
#include "Screens/Legion/LegionWeapon/LegionWeaponWindow.h"
#include "Scripts/Common/Network/UnlessDropped.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/ImageTutorialWindow.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;
using namespace ConstLegion;

FIELDS_IN(LegionSceneManager, BaseLoadWaitScreen, _btnReturn, _objLegionMapDetail, _mapDetailView,
          _mapManager, _cellMenuController, _campArrow, _registerTopView)
REGISTER ScreenTemplate<LegionSceneManager>(ScreenName::Legion);

static constexpr auto TITLE = "ドリームツアー\nvoverav", SHARED_CELL = "SharedCell";
static constexpr auto HEADER_COLOR = HeaderColorMode::FIELD;

// Nothing lies behind it then: else the back key would lead into the tour again, and so on for ever.
static Task<> LeaveForField() { return ScreenFlows::Open(ScreenName::Field, {}, ScreenFlows::How::Single); }

Task<> LegionSceneManager::Init(SceneParametersPtr parameters) {
  LegionAPI::Create();
  LegionAssetLoader::Create();
  _store = LegionAPI::Inst();
  Common::Inst()->GlobalMenu()->SlideOutWithFooter();
  _btnReturn->OnlyOnClick(this, &LeaveForField);
  const bool isReplayTutorial = parameters->GetValue(SCENE_PARAM_REPLAY_TUTORIAL, false);
  const bool opensWeapons = parameters->GetValue(SCENE_PARAM_OPEN_WEAPON_WINDOW, false);
  ReadParameters(*parameters);

  co_await _store->GetLegionStatus(isReplayTutorial).With(token());
  SetupFrame();
  co_await DispatchScheduleState();
  if (opensWeapons && _objLegionMapDetail->active())
    ShowWindow<LegionWeaponWindow>(LegionWeaponWindow::Job::WARRIOR);
  SetPanelTitleView(TITLE, HEADER_COLOR);
}
void LegionSceneManager::ReadParameters(SceneParameters& parameters) {
  if (LegionChatSharedCellData shared; parameters.TryGetValue(SHARED_CELL, shared)) {
    _store->IsShowFocusCell = _store->IsOpenCellMenu = true;
    _store->ShowFocusCell = {shared.x, shared.y};
  } else {
    _store->IsShowFocusCell = parameters.GetValue(SCENE_PARAM_IS_DEFAULT_CELL, false);
    _store->IsOpenCellMenu = parameters.GetValue(SCENE_PARAM_IS_DEFAULT_OPEN_CELL_MENU, false);
    parameters.TryGetValue(SCENE_PARAM_DEFAULT_CELL, _store->ShowFocusCell);
  }
  for (auto key : {SCENE_PARAM_REPLAY_TUTORIAL, SCENE_PARAM_IS_DEFAULT_CELL, SCENE_PARAM_DEFAULT_CELL,
                   SCENE_PARAM_IS_DEFAULT_OPEN_CELL_MENU, SCENE_PARAM_OPEN_WEAPON_WINDOW, SHARED_CELL})
    parameters.Remove(key);
}

Task<> LegionSceneManager::DispatchScheduleState() {
  const auto state = _store->CurrentScheduleState;
  const bool isOpen = state == ScheduleState::OPEN || state == ScheduleState::REENTRY_CLOSE;
  if (auto& tutorial = _store->LegionTutorialData; isOpen && tutorial && !_store->IsTutorialCompleted)
    ShowWindow<ImageTutorialWindow>(*tutorial).Then([store = _store, id = tutorial->content_id] {
      if (store) store->CompleteTutorial(id).Forget();
    });
  const bool hasJoined = isOpen && _store->UserLegionStatus && _store->UserLegionStatus->legion_id > 0;
  if (hasJoined && _store->UserLegionStatus->order_id >= 0) co_return co_await StartMap();
  LegionMapStartUI(false);
  _registerTopView->Init();
  (hasJoined ? CreateSelectStartAreaWindow() : DispatchAfterRegistration()).Forget();
}
Task<> LegionSceneManager::DispatchAfterRegistration() {
  co_await _registerTopView->OnRegisterComplete();
  SetupFrame();
  co_await DispatchScheduleState();
}
// A choice that the server refuses, as when the area has filled up meanwhile, is made again.
Task<> LegionSceneManager::CreateSelectStartAreaWindow() {
  auto isReloading = [this] { return !_store || _store->CurrentScheduleState == ScheduleState::NONE; };
  auto isTutorialOver = [] { return !Common::Inst()->WindowManager->IsWindowControl(); };
  co_await Until(isTutorialOver, token());
  while (const auto startPoint = co_await LegionSelectStartAreaWindow::Ask().With(token())) {
    if (co_await UnlessDropped(_store->SelectStartArea(*startPoint), token()))
      co_return co_await ScreenFlows::Open(ScreenName::Legion);
    if (isReloading()) break;
  }
  if (isReloading()) co_return;
  co_await Tell(
      "ツアーを開始するには、エリアを選択する必要があります。\n"
      "選んだエリアは開催期間中変更することができません。")
      .With(token());
  co_await LeaveForField();
}

Task<> LegionSceneManager::StartMap() {
  const LegionCellPos home{_store->UserLegionStatus->x, _store->UserLegionStatus->y};
  co_await _store->LoadData().With(token());
  co_await _store->LoadMapData().With(token());
  _registerTopView->Hide();
  LegionMapStartUI(true);
  _cameraController = _mapManager->Camera();
  co_await _mapManager->Init(_store->IsShowFocusCell ? _store->ShowFocusCell : home, token());
  _mapDetailView->Init(_store->MstLegion.value_or(MstLegion{}), _store->LegionMapId);
  WireMap();
  WireVenueMenu();
  WireMenu();
  ScreenChanger::Current()->OnSceneDisposed.Add(this, &LegionSceneManager::OnSceneDisposed);
  if (_store->TutorialData.IsInTutorialProgress()) co_return GuideNewcomer().Forget();
  BeginVisit();
}
void LegionSceneManager::BeginVisit() {
  InitFocusCell();
  _store->UpdateAllAttention();
  NoteVisit();
}
void LegionSceneManager::LegionMapStartUI(bool isActive) { _objLegionMapDetail->SetActive(isActive); }
// The mark on the tour's entrance that only asks for a daily visit goes out until tomorrow.
void LegionSceneManager::NoteVisit() {
  auto& player = UserData::Inst();
  if (BadgeType(player.USER_LEGION_IS_BADGE) != BadgeType::ON_CONDITION) return;
  Prefs::Save(Format(LEGION_KEY_LAST_TIME_ON_MAP, player.USER_STATUS->user_id),
              ServerTimeKeeper::Inst().Now());
  player.USER_LEGION_IS_BADGE = int(BadgeType::OFF);
}

// ---------------------------------------------------------------- the frame
void LegionSceneManager::SetupFrame() {
  SoundManager::Inst()->PlayBGM(MAP_BGM_ID);
  Common::Inst()->GlobalMenu()->SetHelpButton([] { ShowWindow<InfoWindow>("Legion"); });
}
void LegionSceneManager::RestoreFrame(bool canHandleTouchGuard) {
  SetupFrame();
  Common::Inst()->GlobalMenu()->panelTitleView->Show({TITLE, HEADER_COLOR}, true, canHandleTouchGuard);
}
Task<> LegionSceneManager::OnSceneDisposed(int disposed) {
  if (ScreenName(disposed) != ScreenName::LegionBoss) co_return;
  co_await Until([changer = ScreenChanger::Current()] { return !changer || !changer->IsChangingScene(); },
                 token());
  RestoreFrame(true);
}
