// The hub of a running season: the player's class, cores and idols, and the ways to all that they lead to.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class LegionMainMenuRankView;
class LegionMainMenuUnitSlotView;
class LegionMainMenuWeaponView;

class LegionMainMenuWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static Engine::Task<Engine::Ptr<LegionMainMenuWindow>> CreateAsync(Engine::Token token);

  Engine::Event<> OnUpdateMap;  // a venue has been given up, or has got an idol

 private:
  using VantorWindow::Init;
  void Init();
  void BindButtons();
  void BindBadges();
  void SetClassViews();
  void SetWeaponView();
  Engine::Task<> OpenClassWindow();
  Engine::Task<> OpenMemberWindow();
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
};
