// The hub of a running season: the player's class, cores and idols, and the ways to all that they lead to.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class LegionMainMenuRankView;
class LegionMainMenuWeaponView;

class LegionMainMenuWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static Engine::Task<Engine::Ptr<LegionMainMenuWindow>> CreateAsync(Engine::Token token);

 private:
  using VantorWindow::Init;
  void Init();
  void BindButtons();
  void BindBadges();
  void SetClassViews();
  void SetWeaponView();
  Engine::Task<> OpenClassWindow();
  Engine::Task<> OpenMemberWindow();
  static void OnMissionChallenge();

  Engine::Ptr<Engine::Image> _imageBg, _imageFavoriteUnit;
  Engine::Ptr<Engine::Label> _textHeaderTitle;
  Engine::Ptr<LegionMainMenuRankView> _rankView;
  Engine::Ptr<LegionMainMenuWeaponView> _weaponView;
  Engine::Ptr<Engine::Button> _btnLegionMember, _btnRanking, _btnLegionMission, _btnShopTrade, _btnReward;
  Engine::Ptr<Engine::SceneObject> _objLegionMissionBadge, _objShopTradeBadge, _objRewardBadge;
};
