/*
 * Fills the player's plate from the user status and slides it in and out. Initialize has to come
 * first, as it makes the animation that Show and Hide use. Each update method copies its own part
 * of the status when it is called, so a change of the status shows only after the matching call.
 */
#include "Screens/Global/GlobalUserInfoView.h"

#include "Screens/Home/PlayerInfo/PlayerInfoWindow.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"
#include "Scripts/Common/Icon/VipIcon.h"
#include "Scripts/Common/MasterData/MstUserLevel.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/UserData/UserVipGiftReceive.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(GlobalUserInfoView)
FIELDS_IN(GlobalUserInfoView, Component, _favoriteUnitIcon, _txtUserName, _txtUserLevel, _imgGauge,
          _rootCanvasGroup, _rootVipAttention, _rootAchievementAttention, _vipIcon)

void GlobalUserInfoView::Initialize() {
  _rootVipAttention->SetActive(false);
  _rootAchievementAttention->SetActive(false);
  _vipIcon->SetVipWindowAction();
  _panelAnimation = std::make_unique<GlobalPanelAnimation>(Get<Element>(), _rootCanvasGroup);
}
void GlobalUserInfoView::Show(bool playAnim, bool canHandleTouchGuard) {
  if (object()->active()) return;
  Token run = _animTokenSource.Renew(token());
  object()->SetActive(true);
  _panelAnimation->SlideIn(playAnim, run, canHandleTouchGuard).Forget();
}
Task<> GlobalUserInfoView::Hide(bool playAnim, bool canHandleTouchGuard) {
  if (!object()->active()) co_return;
  Token run = _animTokenSource.Renew(token());
  co_await _panelAnimation->SlideOut(playAnim, run, canHandleTouchGuard);
  // Switched off only after the slide, which could not be seen on an inactive object.
  object()->SetActive(false);
}
int GlobalUserInfoView::VipLevelToShow() {
  auto& status = *UserData::Inst().USER_STATUS;
  // An icon other than 0 goes before the level: icon 3 at level 7 gives 3, icon 0 at level 7 gives
  // 7.
  return status.vip_icon ? status.vip_icon : status.vip_level;
}
void GlobalUserInfoView::UpdateVipLevel() {
  _vipLevel = VipLevelToShow();
  _vipIcon->SetVipImage(_vipLevel);
}
void GlobalUserInfoView::SetVipIcon() {
  // _vipLevel starts at 0, so a first image for 0 comes from UpdateVipLevel, not from here.
  if (_vipLevel != VipLevelToShow()) UpdateVipLevel();
}
void GlobalUserInfoView::UpdateUserProfile() {
  auto& status = *UserData::Inst().USER_STATUS;
  const auto [gained, needed] = MstUserLevel::ProgressOf(status);
  _txtUserName->text = status.name;
  _txtUserLevel->text = std::to_string(status.level);
  // 30 of 120 fill a quarter. When nothing is needed the gauge keeps its fill, which avoids a
  // division by zero.
  if (needed > 0) _imgGauge->fillAmount = float(gained) / float(needed);
}
void GlobalUserInfoView::UpdateFavoriteIcon() {
  auto& status = *UserData::Inst().USER_STATUS;
  _favoriteUnitIcon->Init(status.favorite_unit_id, status.favorite_frame_id, status.extra_frame_id,
                          status.favorite_skin_id);
  // The id is captured now, so the click opens the player whose icon was set here.
  _favoriteUnitIcon->SetClickEvent(
      [userId = status.user_id] { ShowWindow<PlayerInfoWindow>(userId, {}, {}, {}, true); });
}
void GlobalUserInfoView::SwitchActivateAttentionVip() {
  _rootVipAttention->SetActive(UserVipGiftReceive::IsNotify());
}
