/*
 * Starts the parts of the frame, joins them to each other and to the player's data, and shows or
 * hides them together. InitAsync prepares the views and ends with Subscribe; from then on data
 * changes, title bar and time sale reach the right views through events. Screens call the slide
 * methods, which all rest on SetActiveUI. The menu also owns the lock images by content and the
 * dimming cover over the frame.
 */
#include "Screens/Global/GlobalMenu.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Help/InfoWindow.h"
#include "Screens/Home/ContentReleaseLockImageSet.h"
#include "Screens/Home/HomeGlobalMenu.h"
#include "Screens/Home/Notice/GlobalClearMissionMessageFactory.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;

COMPONENT(GlobalMenu)
FIELDS_IN(GlobalMenu, Component, globalFooter, ResourcesView, UserInfoView, panelTitleView, KeepGachaView,
          ButtonGroupView, TimeSaleView, HomeGlobalMenu, _btnHelp, _slideTargetRect, _objUnlockStaging,
          _clearMissionMessageFactory, _userInfoPlace, _titleRoom)

static constexpr int64_t FIRST_REAL_USER_ID = 2;
static constexpr int UNLOCK_DIM_ALPHA = 153;
static constexpr float UNLOCK_DIM_SECONDS = 0.3f;

// Defined here and not in the header, where ContentReleaseLockImageSet is only declared: the
// unique_ptr map needs the full type to destroy its sets.
GlobalMenu::GlobalMenu() = default;
GlobalMenu::~GlobalMenu() = default;

Task<> GlobalMenu::InitAsync() {
  SetActiveUI(false);
  ButtonGroupView->Construct();
  TimeSaleView->Construct();
  HomeGlobalMenu->ShowHomeGlobalMenu(false);
  panelTitleView->Construct();
  RegisterContentReleaseLockImageSet();
  co_await WhenAll(globalFooter->InitAsync(), ResourcesView->InitAsync());
  UserInfoView->Initialize();
  KeepGachaView->Initialize();
  // For a lower id the first refresh is left to SlideInUI. Subscribing comes last, so no event of
  // these reaches a view before it is set up.
  if (UserData::Inst().USER_STATUS->user_id >= FIRST_REAL_USER_ID) UpdateView();
  Subscribe();
}
void GlobalMenu::Subscribe() {
  // However a screen is left, what it has borrowed is free for the next one. A screen on top of another keeps
  // what that one has.
  ScreenChanger::OnChangeGlobalSceneBegun.Add(this, [this](int, SceneChangeType type) {
    if (type == SceneChangeType::Add) return;
    HideHelpButton();
    panelTitleView->Hide().Forget();
    ResourcesView->ResetResourceView();
  });
  TimeSaleView->OnShowTimeSale.Add(ButtonGroupView, &GlobalButtonGroupView::ShowTimeSaleIcon);
  // The player's block moves down while the title is shown: with a room of 60 its y is -60, and 0
  // again afterwards.
  panelTitleView->shown.Add(this,
                            [this](bool isShown) { _userInfoPlace->position.y = isShown ? -_titleRoom : 0; });
  // The flags are tested one by one, as one change may carry both.
  UserData::Inst().Updated.Add(this, [this](UserDataChange changes) {
    if (HasFlag(changes, UserDataChange::STATUS)) {
      UserInfoView->SetVipIcon();
      UserInfoView->UpdateUserProfile();
    }
    if (HasFlag(changes, UserDataChange::ITEMS)) ResourcesView->UpdateGlobalResourceView();
  });
}
void GlobalMenu::OnReply(const APIResult& result) {
  _clearMissionMessageFactory->OnReply(result);
  HomeGlobalMenu->UpdateEventBeginnerInfo(result);
}

void GlobalMenu::UpdateView() {
  ResourcesView->UpdateGlobalResourceView();
  UserInfoView->UpdateVipLevel();
  UserInfoView->UpdateUserProfile();
  UserInfoView->UpdateFavoriteIcon();
  ButtonGroupView->CloseLockedContent();
  HomeGlobalMenu->StartSubscribe();
}
void GlobalMenu::SlideInUI() {
  SetActiveUI(true);
  UpdateView();
  ButtonGroupView->SetControlMenuBadge();
}
void GlobalMenu::SlideOutWithFooter() {
  SlideOutUI();
  globalFooter->SlideOutUI();
}
// The left buttons must be hidden after SlideInUI, which shows them. The name is copied into the
// handler because the click comes after this call has ended.
void GlobalMenu::SlideInOverHub(ScreenName hub, std::string infoName) {
  SlideInUI();
  globalFooter->SlideInUI(hub);
  ButtonGroupView->HideGlobalLeftUIButton();
  SetHelpButton([infoName] { ShowWindow<InfoWindow>(infoName); });
}
void GlobalMenu::SetActiveUI(bool isActive) {
  if (isActive) {
    ButtonGroupView->ShowGlobalLeftUIButton();
    ButtonGroupView->ShowGlobalRightUIButton();
    UserInfoView->Show(true, false);
  } else {
    ButtonGroupView->HideGlobalLeftUIButton();
    ButtonGroupView->HideGlobalRightUIButton();
    UserInfoView->Hide(false, false).Forget();
    // Activating does not bring the help button back; a screen that wants it has to call
    // SetHelpButton again.
    HideHelpButton();
  }
  ResourcesView->object()->SetActive(isActive);
  _slideTargetRect->SetActive(isActive);
}
void GlobalMenu::SetHelpButton(std::function<void()> onClickAction) {
  // Clearing first keeps one handler at most. An empty action leaves the button without a handler
  // and its visibility as it was.
  _btnHelp->clicked.Clear();
  if (!onClickAction) return;
  _btnHelp->clicked.Add(this, std::move(onClickAction));
  _btnHelp->object()->SetActive(true);
}
void GlobalMenu::HideHelpButton() {
  _btnHelp->clicked.Clear();
  _btnHelp->object()->SetActive(false);
}

// Starts from the present alpha, so a fade that interrupts another at 100 goes on from 100. The
// old tween is stopped so that the two don't both write the colour.
Tween GlobalMenu::Dim(int alpha) {
  _dim.Kill();
  return _dim = Animate(this, int(_objUnlockStaging->color.a), alpha, UNLOCK_DIM_SECONDS,
                        [this](int a) { _objUnlockStaging->color.a = uint8_t(a); });
}
void GlobalMenu::UnlockFadeOut() {
  RootUnlockStaging()->SetActive(true);
  // The cover may be left at another alpha, so it is reset before it darkens to 153 of 255, which
  // is 60 percent.
  _objUnlockStaging->color.a = 0;
  Dim(UNLOCK_DIM_ALPHA);
}
void GlobalMenu::UnlockFadeIn() {
  // The cover is switched off only when the fade is complete; before that it still lies over the
  // frame.
  Dim(0).OnComplete([this] { RootUnlockStaging()->SetActive(false); });
}
void GlobalMenu::RegisterContentReleaseLockImageSet() {
  globalFooter->RegisterContentReleaseLockImageSet();
  ButtonGroupView->RegisterContentReleaseLockImageSet();
}
void GlobalMenu::RegisterContentReleaseLockImageSet(int contentID, Ptr<Image> grayout, Ptr<Image> lock) {
  // The map owns the set and the dictionary has only a bare pointer. Registering an id again
  // destroys the old set, so both must be updated together.
  auto& set = _lockImageSets[contentID] =
      std::make_unique<ContentReleaseLockImageSet>(grayout, lock, nullptr);
  DictionaryContentReleaseLockImageSet.Set(contentID, set.get());
}
