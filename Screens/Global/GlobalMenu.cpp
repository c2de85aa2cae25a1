#include "Screens/Global/GlobalMenu.h"

#include "Engine/Ui/Make.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Home/ContentReleaseLockImageSet.h"
#include "Screens/Home/HomeGlobalMenu.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;

GlobalMenu::~GlobalMenu() = default;

Task<> GlobalMenu::InitAsync() {
  panelTitleView->Construct();
  UserInfoView->Initialize();
  SetActiveUI(false);
  HomeGlobalMenu->ShowHomeGlobalMenu(false);
  ButtonGroupView->Construct();
  TimeSaleView->Construct();
  globalFooter->RegisterContentReleaseLockImageSet();
  ButtonGroupView->RegisterContentReleaseLockImageSet();
  co_await WhenAll(globalFooter->InitAsync(), ResourcesView->InitAsync());
  KeepGachaView->Initialize();
  if (auto& status = UserData::Inst().USER_STATUS; status && status->user_id >= 2) UpdateView();
  panelTitleView->shown.Add(this, &GlobalMenu::PlaceUnderTitle);
  // A screen on top of another keeps the title and the help of the one below.
  ScreenChanger::OnChangeGlobalSceneBegun.Add(this, [this](int, SceneChangeType type) {
    if (type == SceneChangeType::Add) return;
    HideHelpButton();
    panelTitleView->Hide().Forget();
  });
  TimeSaleView->OnShowTimeSale.Add(this, [this](bool isShow) { ButtonGroupView->ShowTimeSaleIcon(isShow); });
}
void GlobalMenu::PlaceUnderTitle(bool isTitleShown) {
  UserInfoView->Get<Element>()->position.y = isTitleShown ? -98 : -14;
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
void GlobalMenu::SetActiveUI(bool isActive) {
  if (isActive) {
    ButtonGroupView->ShowGlobalLeftUIButton();
    ButtonGroupView->ShowGlobalRightUIButton();
    UserInfoView->Show(true, false);
  } else {
    ButtonGroupView->HideGlobalLeftUIButton();
    ButtonGroupView->HideGlobalRightUIButton();
    UserInfoView->Hide(false, false).Forget();
    HideHelpButton();
  }
  ResourcesView->object()->SetActive(isActive);
}
void GlobalMenu::SetHelpButton(std::function<void()> onClickAction) {
  _btnHelp->clicked.Clear();
  if (!onClickAction) return;
  _btnHelp->clicked.Add(this, std::move(onClickAction));
  _btnHelp->object()->SetActive(true);
}
void GlobalMenu::HideHelpButton() {
  _btnHelp->clicked.Clear();
  _btnHelp->object()->SetActive(false);
}
void GlobalMenu::OnReply(const APIResult&) {}

Tween GlobalMenu::Dim(int alpha) {
  _dim.Kill();
  RootUnlockStaging()->SetActive(true);
  return _dim = Animate(this, int(_objUnlockStaging->color.a), alpha, 0.3f,
                        [stage = _objUnlockStaging](int a) { stage->color.a = uint8_t(a); });
}
void GlobalMenu::UnlockFadeOut() {
  _objUnlockStaging->color.a = 0;
  Dim(153);
}
void GlobalMenu::UnlockFadeIn() {
  Dim(0).OnComplete([this] { RootUnlockStaging()->SetActive(false); });
}
void GlobalMenu::RegisterContentReleaseLockImageSet(int contentID, Ptr<Image> grayout, Ptr<Image> lock) {
  _lockImageSets.push_back(std::make_unique<ContentReleaseLockImageSet>(grayout, lock, nullptr));
  DictionaryContentReleaseLockImageSet.Set(contentID, _lockImageSets.back().get());
}

Ptr<GlobalMenu> GlobalMenu::Build(Ptr<SceneObject> parent) {
  auto root = Make::Node("GlobalMenu", parent);
  root->Fill();
  auto menu = root->object()->Add<GlobalMenu>();
  menu->ButtonGroupView = GlobalButtonGroupView::Build(root->object());
  menu->TimeSaleView = GlobalTimeSaleView::Build(root->object());
  menu->KeepGachaView = GlobalKeepGachaView::Build(root->object());
  menu->ResourcesView = GlobalResourcesView::Build(root->object());
  menu->HomeGlobalMenu = ::HomeGlobalMenu::Build(root->object());
  menu->UserInfoView = GlobalUserInfoView::Build(root->object());
  menu->panelTitleView = GlobalPanelTitleView::Build(root->object());
  menu->_btnHelp = Make::Round("ButtonHelp", root->object(), "help", 72);
  auto help = menu->_btnHelp->Get<Element>();
  help->SetAnchors(0, 1, 0, 1);
  help->position = {690, -52};
  menu->globalFooter = GlobalFooter::Build(root->object());
  auto stage = Make::Node("UnlockStaging", root->object());
  stage->Fill();
  menu->_objUnlockStaging = stage->object()->Add<Image>();
  menu->_objUnlockStaging->color = {0, 0, 0, 0};
  stage->object()->SetActive(false);
  return menu;
}
