// The hub of a running season: the player's class, cores and idols, and the ways to all that they lead to.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class LegionMainMenuRankView;
class LegionMainMenuUnitSlotView;
class LegionMainMenuWeaponView;

class LegionMainMenuWindow : public VantorWindow {
 public:
  HAS_FIELDS
  // `onUpdateMap` hears when a venue has been given up, or has got an idol.
  void Init(Engine::Action<> onUpdateMap);

 private:
  void BindButtons();
  void BindBadges();
  void SetClassViews();
  void SetWeaponView();
  void OnVenueChanged();
  static void OnMissionChallenge();

  Engine::Ptr<Engine::Image> _imageBg, _imageFavoriteUnit;
  Engine::Ptr<Engine::Label> _textHeaderTitle;
  Engine::Ptr<LegionMainMenuRankView> _rankView;
  Engine::Ptr<LegionMainMenuWeaponView> _weaponView;
  Engine::Ptr<LegionMainMenuUnitSlotView> _unitListView;
  Engine::Ptr<Engine::Button> _btnLegionMember, _btnRanking, _btnLegionMission, _btnShopTrade,
      _btnOccupancyCellWindow, _btnReward;
  Engine::Ptr<Engine::SceneObject> _objLegionMissionBadge, _objShopTradeBadge, _objRewardBadge;
  Engine::Action<> _onUpdateMap;
};
