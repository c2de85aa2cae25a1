#include "Screens/Global/GlobalUserInfoView.h"

#include "Engine/Ui/Make.h"
#include "Engine/Ui/TemplateBuilder.h"
#include "Screens/Home/PlayerInfo/FavoriteIcon.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/VipIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUserLevel.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/UserData/UserVipGiftReceive.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

void GlobalUserInfoView::Initialize() {
  rootVipAttention->SetActive(false);
  rootAchievementAttention->SetActive(false);
  vipIcon->SetVipWindowAction();
  panelAnimation = std::make_unique<GlobalPanelAnimation>(Get<Element>(), rootCanvasGroup);
}
void GlobalUserInfoView::Show(bool playAnim, bool canHandleTouchGuard) {
  if (object()->active()) return;
  Token run = animTokenSource.Renew(token());
  object()->SetActive(true);
  panelAnimation->SlideIn(playAnim, run, canHandleTouchGuard).Forget();
}
Task<> GlobalUserInfoView::Hide(bool playAnim, bool canHandleTouchGuard) {
  if (!object()->active()) co_return;
  Token run = animTokenSource.Renew(token());
  co_await panelAnimation->SlideOut(playAnim, run, canHandleTouchGuard);
  if (destroyed()) co_return;
  object()->SetActive(false);
}
int GlobalUserInfoView::VipLevelToShow() {
  auto& status = *UserData::Inst().USER_STATUS;
  return status.vip_icon ? status.vip_icon : status.vip_level;
}
void GlobalUserInfoView::UpdateVipLevel() { vipIcon->SetVipImage(VipLevelToShow()); }
void GlobalUserInfoView::SetVipIcon() {
  if (std::exchange(vipLevel, VipLevelToShow()) != vipLevel) vipIcon->SetVipImage(vipLevel);
}
void GlobalUserInfoView::UpdateUserProfile() {
  auto& status = *UserData::Inst().USER_STATUS;
  int64_t before = 0, need = 0;
  for (auto& row : MasterData::Inst().MASTER_USER_LEVEL_LIST) {
    if (row.level < status.level) before += row.exp;
    if (row.level == status.level) need = row.exp;
  }
  txtUserName->text = status.name;
  txtUserLevel->text = std::to_string(status.level);
  if (need > 0) imgGauge->fillAmount = float(status.exp - before) / float(need);
}
void GlobalUserInfoView::UpdateFavoriteIcon() {
  auto& status = *UserData::Inst().USER_STATUS;
  favoriteUnitIcon->Init(status.favorite_unit_id, status.favorite_frame_id, status.extra_frame_id,
                         status.favorite_skin_id);
  favoriteUnitIcon->SetClickEvent(
      [] { Common::Inst()->WindowManager->Open<VantorWindow>(LayerName::MAIN, WindowName::PLAYER_INFO); });
}
void GlobalUserInfoView::SwitchActivateAttentionVip() {
  rootVipAttention->SetActive(UserVipGiftReceive::IsNotify());
}

Ptr<GlobalUserInfoView> GlobalUserInfoView::Build(Ptr<SceneObject> parent) {
  auto block = Make::Node("UserInfo", parent, {452, 116});
  block->SetAnchors(0, 1, 0, 1);
  block->pivot = {0, 1};
  block->position = {0, -14};
  auto view = block->object()->Add<GlobalUserInfoView>();
  view->rootCanvasGroup = block->object()->Add<CanvasGroup>();

  auto ground = Make::Box("Ground", block->object(), Make::ChipLook());
  ground->look.radius = 24;
  ground->Get<Element>()->Fill(56, 10, 0, 10);
  ground->raycastTarget = false;
  auto icon = Make::Node("FavoriteIcon", block->object(), {108, 108});
  icon->SetAnchors(0, .5f, 0, .5f);
  icon->position = {70, 0};
  view->favoriteUnitIcon = icon->object()->Add<FavoriteIcon>();
  BuildOwnLook(view->favoriteUnitIcon, "");
  if (icon->width() > 0) icon->scale = Vector2{1, 1} * (108 / std::max(icon->width(), icon->height()));

  auto level = Make::Text("LevelCaption", block->object(), "Lv.",
                          {.size = 22, .weight = Weight::BOLD, .color = Palette::PINK});
  level->Get<Element>()->SetAnchors(0, .5f, 0, .5f);
  level->Get<Element>()->SetOffsets({140, -36}, {176, 2});
  view->txtUserLevel = Make::Text("UserLevel", block->object(), "",
                                  {.size = 28, .weight = Weight::EXTRA, .color = Palette::DEEP});
  view->txtUserLevel->Get<Element>()->SetAnchors(0, .5f, 0, .5f);
  view->txtUserLevel->Get<Element>()->SetOffsets({176, -36}, {236, 2});
  view->txtUserName = Make::Text("UserName", block->object(), "",
                                 {.size = 27, .weight = Weight::BOLD, .color = Palette::DEEP});
  view->txtUserName->Get<Element>()->SetAnchors(0, .5f, 0, .5f);
  view->txtUserName->Get<Element>()->SetOffsets({140, 2}, {440, 42});
  view->imgGauge = Make::Gauge("ExpGauge", block->object(), Palette::PINK, 14);
  auto gauge = view->imgGauge->object()->parent() == block->object()
                   ? view->imgGauge->Get<Element>()
                   : view->imgGauge->object()->parent()->Get<Element>();
  gauge->SetAnchors(0, .5f, 0, .5f);
  gauge->SetOffsets({240, -24}, {356, -10});

  auto vip = Make::Node("VipIcon", block->object(), {72, 72});
  vip->SetAnchors(1, .5f, 1, .5f);
  vip->position = {-46, -12};
  view->vipIcon = vip->object()->Add<VipIcon>();
  BuildOwnLook(view->vipIcon, "");
  view->rootVipAttention = Make::Dot(vip->object());
  view->rootAchievementAttention = Make::Dot(icon->object());
  block->object()->SetActive(false);
  return view;
}
