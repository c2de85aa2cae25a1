// The player in the header: favourite idol, name, level with its gauge, VIP mark.
#pragma once
#include "Screens/Global/GlobalPanelAnimation.h"

class FavoriteIcon;
class VipIcon;

class GlobalUserInfoView : public Engine::Component {
 public:
  void Initialize();
  void Show(bool playAnim, bool canHandleTouchGuard);
  Engine::Task<> Hide(bool playAnim, bool canHandleTouchGuard);
  void UpdateVipLevel();
  void SetVipIcon();
  void UpdateUserProfile();
  void UpdateFavoriteIcon();
  void SwitchActivateAttentionVip();  // gifts of a VIP level wait
  void SetAchievementAttentionActive(bool on) { rootAchievementAttention->SetActive(on); }
  Engine::Ptr<FavoriteIcon> FavoriteUnitIcon() const { return favoriteUnitIcon; }

  static Engine::Ptr<GlobalUserInfoView> Build(Engine::Ptr<Engine::SceneObject> parent);

 private:
  static int VipLevelToShow();
  Engine::Ptr<FavoriteIcon> favoriteUnitIcon;
  Engine::Ptr<Engine::Label> txtUserName, txtUserLevel;
  Engine::Ptr<Engine::Image> imgGauge;
  Engine::Ptr<Engine::CanvasGroup> rootCanvasGroup;
  Engine::Ptr<Engine::SceneObject> rootVipAttention, rootAchievementAttention;
  Engine::Ptr<VipIcon> vipIcon;
  std::unique_ptr<GlobalPanelAnimation> panelAnimation;
  Engine::CancelSource animTokenSource;
  int vipLevel = 0;
};
