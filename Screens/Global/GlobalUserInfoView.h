// The player in the header: favourite idol, name, level with its gauge, VIP mark.
#pragma once
#include "Screens/Global/GlobalPanelAnimation.h"

// The icons are held by pointer, so their full headers are needed only in the .cpp.
class FavoriteIcon;
class VipIcon;

class GlobalUserInfoView : public Engine::Component {
 public:
  HAS_FIELDS
  void Initialize();
  void Show(bool playAnim, bool canHandleTouchGuard);
  // Completes when the object is switched off, or at once if it was off already.
  Engine::Task<> Hide(bool playAnim, bool canHandleTouchGuard);
  // Sets the image in any case; SetVipIcon does so only when the value differs.
  void UpdateVipLevel();
  void SetVipIcon();
  void UpdateUserProfile();
  void UpdateFavoriteIcon();
  void SwitchActivateAttentionVip();  // gifts of a VIP level wait
  void SetAchievementAttentionActive(bool on) { _rootAchievementAttention->SetActive(on); }
  Engine::Ptr<FavoriteIcon> FavoriteUnitIcon() const { return _favoriteUnitIcon; }
  // Flights of party experience end here.
  Engine::Vector2 GaugePosition() const { return _imgGauge->element()->worldPosition(); }

 private:
  static int VipLevelToShow();
  Engine::Ptr<FavoriteIcon> _favoriteUnitIcon;
  Engine::Ptr<Engine::Label> _txtUserName, _txtUserLevel;
  Engine::Ptr<Engine::Image> _imgGauge;
  Engine::Ptr<Engine::CanvasGroup> _rootCanvasGroup;
  Engine::Ptr<Engine::SceneObject> _rootVipAttention, _rootAchievementAttention;
  Engine::Ptr<VipIcon> _vipIcon;
  std::unique_ptr<GlobalPanelAnimation> _panelAnimation;
  // Renewed by both Show and Hide, so each motion gets a fresh token.
  Engine::CancelSource _animTokenSource;
  // What the mark shows now, which may be a chosen icon instead of the level.
  int _vipLevel = 0;
};
