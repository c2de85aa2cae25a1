#include "Screens/Labyrinth/LabyrinthSceneManager.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Adv/AdvManager.h"
#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Global/GlobalFooter.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Global/UICanvasSettings.h"
#include "Screens/Help/InfoWindow.h"
#include "Screens/Labyrinth/AutoProgress/LabyrinthAutoProgressConfirmWindow.h"
#include "Screens/Labyrinth/AutoProgress/LabyrinthAutoProgressController.h"
#include "Screens/Labyrinth/LabyrinthAPI.h"
#include "Screens/Labyrinth/LabyrinthMapManager.h"
#include "Screens/Labyrinth/LabyrinthObjectEventHandler.h"
#include "Screens/Labyrinth/LabyrinthProgressView.h"
#include "Screens/Labyrinth/LabyrinthTimeLeftView.h"
#include "Screens/Labyrinth/Shop/LabyrinthResaleShopWindow.h"
#include "Screens/Labyrinth/Window/LabyrinthCatalystWindow.h"
#include "Screens/Labyrinth/Window/LabyrinthClearWindow.h"
#include "Screens/Labyrinth/Window/LabyrinthLifeFruitWindow.h"
#include "Screens/Labyrinth/Window/LabyrinthStatusWindow.h"
#include "Screens/Market/MarketCategories.h"
#include "Screens/Market/MarketSceneManager.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Common/Window/WindowConstData.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;
using namespace LabyrinthConst;

using namespace AppConstData::ContentRelease::ContentID;

FIELDS_IN(LabyrinthSceneManager, BaseLoadWaitScreen, _labyrinthMapManager, _progressView, _timeLeftView,
          _autoProgressController, _mainCanvas, _lastClearFloorCanvas, _objRewardUp, _imgLockAutoProgress,
          _badgeHeal, _badgeResaleShop, _badgeShop, _lastClearFloorHideList, _autoProgressUI, _btnReturn,
          _btnHeal, _btnStatus, _btnCatalyst, _btnResaleShop, _btnMarket, _btnShop, _btnClearLastFloor,
          _btnAutoProgress, _btnAutoProgressOn, _presentBoxShowTime)

REGISTER ScreenTemplate<LabyrinthSceneManager>(ScreenName::Labyrinth);

static constexpr auto HEADER_COLOR = HeaderColorMode::FIELD;
// While automatic progress opens window after window, the footer and the stop button lie above them.
static constexpr int FRONT_SORTING_LAYER = SortingLayerID::MAIN,
                     FRONT_SORTING_ORDER = WindowConstData::CanvasLayer::WINDOW + 6;
static constexpr float BEFORE_FLOOR_CHANGE_TIME = 1, AFTER_FLOOR_CHANGE_TIME = .5f;

Task<> LabyrinthSceneManager::Init(SceneParametersPtr) {
  LabyrinthAPI::Create();
  _api = LabyrinthAPI::Inst();
  const bool wasInBackGround = _api->IsPlayBackGround;
  _api->SetMainCanvasTransform(_mainCanvas);
  _api->ResetData();
  InitButtons();
  co_await Common::Inst()->WindowManager->CloseAllWindow(nullptr, token());
  Common::Inst()->GlobalMenu()->SlideOutWithFooter();
  SetupGlobalButtons();

  co_await _api->GetStageAsync(wasInBackGround).With(token());
  ShowState();
  _labyrinthMapManager->OnChangedCameraRatio().Add(_progressView, &LabyrinthProgressView::SetSequenceBar);
  co_await _labyrinthMapManager->Initialize();
  TryLastClearFloorView();
  PlayStory().Forget();
  _autoProgressController->Initialize(_api, _labyrinthMapManager);
  StartSubscribe();
  SoundManager::Inst()->PlayHomeBGM();
  SetPanelTitleView(LabyrinthConst::Text::HEADER_TITLE_MAP_1, HEADER_COLOR);
}
void LabyrinthSceneManager::InitButtons() {
  _btnReturn->OnlyOnClick(this, &LabyrinthSceneManager::BackToSceneChange);
  _btnCatalyst->OnlyOnClick(this, [] { ShowWindow<LabyrinthCatalystWindow>(); });
  _btnStatus->OnlyOnClick(this, [] { ShowWindow<LabyrinthStatusWindow>(); });
  _btnResaleShop->OnlyOnClick(this, [] { LabyrinthResaleShopWindow::Create(); });
  _btnClearLastFloor->OnlyOnClick(this, [] { ShowWindow<LabyrinthClearWindow>(); });
  _btnHeal->OnlyOnClick(this, [this] {
    ShowWindow<LabyrinthLifeFruitWindow>().Then(this,
                                                &LabyrinthSceneManager::UpdateLifeFruitButtonBadgeActive);
  });
  _btnShop->OnlyOnClick(this, [this] {
    return ChangeTo(ScreenName::GiftPack, CONTENT_ID_GIFT_PACK,
                    {{GiftPackConst::SelectMenuKey, int(GiftPackConst::MenuEnum::INDEX_REWARD)},
                     {GiftPackConst::SelectSubMenuKey, int(GiftPackConst::RewardMenuEnum::INDEX_LABYLINTH)},
                     {"PrevScene", std::string("Labyrinth")}});
  });
  _btnMarket->OnlyOnClick(this, [this] {
    return ChangeTo(ScreenName::Market, CONTENT_ID_SHOP,
                    {{MarketSceneManager::CATEGORY_KEY, int(AppConstData::Market::Category::LABYRINTH)}});
  });
}
void LabyrinthSceneManager::SetupGlobalButtons() {
  auto menu = Common::Inst()->GlobalMenu();
  menu->SetHelpButton([] { ShowWindow<InfoWindow>("Labyrinth"); });
  auto counters = menu->ResourcesView;
  counters->EnableAllView(false);
  counters->UpdateGlobalResourceView();
  counters->EnableView(true, AppConstData::Item::ItemId::FREE_GEM);
  counters->EnableView(true, AppConstData::Item::ItemId::GOLD);
  counters->object()->SetActive(true);
}
void LabyrinthSceneManager::StartSubscribe() {
  _api->SelectAutoProgressMode.Watch(
      this, [this](AutoProgressMode mode) { OnChangeAutoProgressMode(mode).Forget(); });
  _api->OnShowShopBadge.Watch(this, [this](bool isShow) { _badgeResaleShop->SetActive(isShow); });
  // The result of a skipped battle lies over this screen and needs the corner of the counters.
  _api->OnChangedBattleScene.Add(this, [](bool isSilent) {
    if (isSilent) Common::Inst()->GlobalMenu()->ResourcesView->EnableAllView(false);
  });
  _api->OnUpdateProgressData.Add(this, [this] {
    _progressView->SetProgressView();
    UpdateLifeFruitButtonBadgeActive();
  });
  _api->EventHandler.OnUnitMove.OnEvent.Add(this, [this](bool isMoving) {
    SetUIButtonActive(!isMoving);
    if (!isMoving) _progressView->SetProgressView();
  });
  _labyrinthMapManager->EventDispatcher()->OnReceivedFloorCatalyst.Add(
      this, &LabyrinthSceneManager::PlayFloorChange);
}

// ---------------------------------------------------------------- looks
void LabyrinthSceneManager::ShowState() {
  _timeLeftView->InitTimeLeftView().Forget();
  SetUIButtonActive(true);
  UpdateLifeFruitButtonBadgeActive();
  SetupAutoProgressButton();
  _btnShop->object()->SetActive(_api->OpenRewardPack);
  _badgeShop->SetActive(_api->ReceivableRewardPack);
  _objRewardUp->SetActive(_api->RewardRate > 1);
  _progressView->SetProgressView();
}
void LabyrinthSceneManager::UpdateLifeFruitButtonBadgeActive() {
  if (!_api) return;
  const bool isAnyHurt =
      std::ranges::any_of(_api->USER_LABYRINTH_USER_UNIT_LIST, [](auto& unit) { return unit->hp < FULL_HP; });
  _badgeHeal->SetActive(isAnyHurt && _api->CanUseHealItem() &&
                        UserItemManager::GetAmount(AppConstData::Item::ItemId::LIFE_FRUIT, true) > 0);
}
void LabyrinthSceneManager::SetUIButtonActive(bool isActive) {
  _btnHeal->interactable = isActive && _api->CanUseHealItem();
  _btnStatus->interactable = _btnMarket->interactable = _btnShop->interactable = isActive;
}
void LabyrinthSceneManager::TryLastClearFloorView() {
  _lastClearFloorCanvas->SetActive(_api->IsClearStage());
  if (!_api->IsClearStage()) return;
  for (auto& object : _lastClearFloorHideList) object->SetActive(false);
}
Task<> LabyrinthSceneManager::PlayStory() {
  auto stories = Common::Inst()->AdvManager;
  _api->IsPlayADV = true;
  if (stories->IsAnyAdvRunning()) co_await Until([stories] { return !stories->IsAnyAdvRunning(); }, token());
  if (!_api) co_return;
  _api->IsPlayADV = _api->IsResetStage && !_api->PlayADVScript.empty();
  if (_api->IsPlayADV)
    stories->PlayAdvOverlay(_api->PlayADVScript, true,
                            Action<>(_api, [api = _api] { api->IsPlayADV = false; }));
}
Task<> LabyrinthSceneManager::PlayFloorChange() {
  const int floorId = _api->USER_LABYRINTH_PROGRESS.floor_id;
  co_await Seconds(BEFORE_FLOOR_CHANGE_TIME, token());
  co_await _progressView->StartProgressAnim(floorId);
  co_await Seconds(_presentBoxShowTime, token());
  _labyrinthMapManager->ShowBossEnemyTreasureBox();
  co_await Seconds(AFTER_FLOOR_CHANGE_TIME, token());
  if (_api) _api->EventHandler.IsAwaitFloorChangedAnimation = false;
}

// ---------------------------------------------------------------- automatic progress
void LabyrinthSceneManager::SetupAutoProgressButton() {
  const bool isReleased = ContentLock::IsOpen(CONTENT_ID_LABYRINTH_AUTO_PROGRESS);
  _imgLockAutoProgress->SetActive(!isReleased);
  _btnAutoProgress->interactable = !isReleased || !_api->IsClearStage();
  _btnAutoProgress->OnlyOnClick(this, &LabyrinthSceneManager::OpenAutoProgressConfirmWindow);
  _btnAutoProgressOn->OnlyOnClick(this, &LabyrinthSceneManager::StopAutoProgress);
  UICanvasSettings(_autoProgressUI, 0, 0).SetCanvasSorting(FRONT_SORTING_LAYER, FRONT_SORTING_ORDER, false);
}
void LabyrinthSceneManager::OpenAutoProgressConfirmWindow() {
  if (!ContentLock::Admit(CONTENT_ID_LABYRINTH_AUTO_PROGRESS)) return;
  if (_api->IsClearStage()) return SetupAutoProgressButton();
  if (_api->IsActiveAutoProgress()) return _api->StopAutoProgress();
  const Action<LabyrinthAutoProgressConfigData> start(
      _api, [api = _api](const LabyrinthAutoProgressConfigData& config) {
        api->AnyPlayerDefeatedUnit = false;  // the player goes on without her
        api->AutoProgressByCheckConditionHealValue = config.StaminaHealValue;
        api->SelectAutoProgressMode.Set(config.AutoProgressMode);
      });
  ShowWindow<LabyrinthAutoProgressConfirmWindow>(start);
}
Task<> LabyrinthSceneManager::OnChangeAutoProgressMode(AutoProgressMode mode) {
  const bool isRunning = mode != AutoProgressMode::NONE;
  auto footer = Common::Inst()->GlobalFooter();
  if (isRunning && Common::Inst()->BattleLauncher->IsRunningAsBackground()) {
    if (co_await ShowAlertBackGroundPlayingConfirmWindow()) co_return _api->StopAutoProgress();
  }
  _autoProgressUI->object()->SetActive(isRunning);
  _btnAutoProgress->object()->SetActive(!isRunning);
  if (!isRunning) {
    _autoProgressController->Dispose();
    footer->CanvasSetting().SetCanvasSorting(0, 0, true);
    if (std::exchange(_isFooterShown, false)) footer->SlideOutUI();
    _progressView->Strip->alpha = 1;
    co_return;
  }
  if (!_api->IsClearStage() && _api->BackGroundLeftTime > 0 &&
      ContentLock::IsOpen(CONTENT_ID_LABYRINTH_AUTO_PROGRESS)) {
    footer->CanvasSetting().SetCanvasSorting(FRONT_SORTING_LAYER, FRONT_SORTING_ORDER, false);
    footer->SlideInUI();
    footer->DeactivateSelectIcon();
    _progressView->Strip->alpha = 0;  // it would show through the footer
    _api->CanPlayBackGround = _isFooterShown = true;
  }
  co_await _autoProgressController->StartAutoProgress();
  if (_api->IsClearStage()) _api->StopAutoProgress();  // the server has finished the run in the background
}
Task<bool> LabyrinthSceneManager::ShowAlertBackGroundPlayingConfirmWindow() {
  if (!co_await AskYesNo({.Title = "確認",
                          .Message = "別コンテンツで進行中のライブを中止します。\nよろしいですか？",
                          .YesButtonText = "撮影開始"})
           .With(token()))
    co_return true;
  co_await Common::Inst()->BattleLauncher->CloseAsync().With(token());
  co_return false;
}
void LabyrinthSceneManager::StopAutoProgress() {
  if (_api->IsPlayBattle || !_api->IsActiveAutoProgress()) return;
  _api->StopAutoProgress();
  _labyrinthMapManager->ResetMoveEvent();
  Tell("自動進行を終了します").Then(this, &LabyrinthSceneManager::ReloadAfterStop);
}
Task<> LabyrinthSceneManager::ReloadAfterStop() {
  co_await Common::Inst()->WindowManager->CloseAllWindow(nullptr, token());
  DisposeScene();
  co_await LabyrinthAPI::ReloadScene();
}

// ---------------------------------------------------------------- leaving
void LabyrinthSceneManager::DisposeScene() {
  if (!_api) return;
  _api->IsSceneChange = true;
  _api->StopAutoProgress();
}
Task<> LabyrinthSceneManager::BackToSceneChange() {
  DisposeScene();
  co_await ScreenFlows::GoBack(ScreenName::Field);
}
Task<> LabyrinthSceneManager::ChangeTo(ScreenName screen, int contentId, SceneParameters parameters) {
  if (!ContentLock::Admit(contentId)) co_return;
  DisposeScene();
  co_await ScreenFlows::Open(screen, std::move(parameters));
}
