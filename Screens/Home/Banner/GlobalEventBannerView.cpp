/*
 * Shows one of two canvas groups, open or folded, and neither while the manager holds no banners.
 * New replies and both buttons end in ShowGroups, which works out both groups afresh from the
 * manager's list and _isFolded.
 */
#include "Screens/Home/Banner/GlobalEventBannerView.h"

#include "Screens/Home/Banner/HomeBannerManager.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

FIELDS_IN(GlobalEventBannerView, Component, _rootEventBanner, _openEventMenuButton, _closeEventMenuButton,
          _onEventBannerCanvasView, _offEventBannerCanvasView, _homeBannerManager)

static void ShowEventCanvasGroup(CanvasGroup& group, bool isShow) {
  group.alpha = isShow ? 1 : 0;
  group.interactable = group.blocksTouches = isShow;
}

void GlobalEventBannerView::OnCreate() {
  _openEventMenuButton->OnlyOnClick(this, [this] { Fold(false); });
  _closeEventMenuButton->OnlyOnClick(this, [this] { Fold(true); });
  ShowGroups();
}
Task<> GlobalEventBannerView::SetBannerUI(APIResult reply) {
  // SetResult has to come first: it decides whether there is a change, and SetupBannerUI returns
  // early without one.
  _homeBannerManager->SetResult(reply);
  co_await _homeBannerManager->SetupBannerUI();
  ShowGroups();
}
void GlobalEventBannerView::Fold(bool isFolded) {
  SoundManager::Inst()->PlayCommonSE("se_sys_button_go_light");
  _isFolded = isFolded;
  ShowGroups();
}
void GlobalEventBannerView::ShowGroups() {
  const bool hasBanners = !_homeBannerManager->IsEmpty();
  ShowEventCanvasGroup(*_onEventBannerCanvasView, hasBanners && !_isFolded);
  ShowEventCanvasGroup(*_offEventBannerCanvasView, hasBanners && _isFolded);
}
