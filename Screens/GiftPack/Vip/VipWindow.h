// The player's VIP level and points, the perks and gifts of each level, and the claim of those gifts.
#pragma once
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/Window/VantorWindow.h"

class TabMenuButton;
class VipDetailItem;
class VipIcon;

class VipWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr int MIN_LEVEL = 1, MAX_MARGIN_LEVEL = 20;

  void InitVipWindow(Engine::Action<> onReceiveReward) { _onReceiveReward = std::move(onReceiveReward); }

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  void SetBaseInfo();
  void SetNavigationTabs();
  void SetScreen(int displayLevel);
  void ShowGifts();
  void ShowPerks(const std::string& detailText);
  Engine::Task<> AddVipReward(int vipLevel);
  Engine::Task<> OnClickShop();

  Engine::Ptr<VipIcon> _vipIcon;
  Engine::Ptr<Engine::Image> _gauge;
  Engine::Ptr<Engine::Label> _textLevelPoint, _textNextPoint, _textNowPoint, _textDetailTitle;
  Engine::Ptr<Engine::ScrollView> _tabScroll, _detailScroll, _rewardScroll;
  Engine::Ptr<TabMenuButton> _tabTemplate;
  Engine::Ptr<VipDetailItem> _detailTemplate;
  Engine::Ptr<Engine::SceneObject> _rewardRoot, _shopGrayOut;
  Engine::Ptr<Engine::Button> _buttonInfo, _buttonReceive, _buttonShop;

  int _nowDisplayLevel = MIN_LEVEL;
  Engine::Action<> _onReceiveReward;
  Engine::Map<int, Engine::Ptr<TabMenuButton>> _tabMenuButtonDic;
  ViewPool<VipDetailItem> _details;
};
