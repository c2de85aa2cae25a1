// The order of the teams before a series of battles, with the opponent's teams facing them.
#pragma once
#include "Screens/PartyEdit/Exchange/PartyExchangeWindowS.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"
#include "Scripts/Const/BattleConst.h"

// Takes both sides in one parameter; the base class keeps the player's order.
class PartyExchangeWindow : public PartyExchangeWindowS {
 public:
  HAS_FIELDS
  struct Side {
    std::string Name;
    Teams UnitList;
    // Decides whether the favourite icon is shown; without it the two ids below are not read.
    bool IsUser = false;
    int FavoriteUnitId = 0, FavoriteFrameId = 0;
  };
  struct WindowParam {
    Side Player, Enemy;
    // Has an effect in PREPARE_BATTLE alone, where teams before this index cannot be moved.
    int CurrentBattleIndex = 0;
    BattleConst::PartyEditMode PartyEditMode{};
  };
  void Init(const WindowParam& param, OnExchange onExchangeParty);

 private:
  struct SideView {
    FIELDS(Icon, Name)
    Engine::Ptr<FavoriteIcon> Icon;
    Engine::Ptr<Engine::Label> Name;
    void Show(const Side& side);
  };
  SideView _player, _enemy;
  Engine::Ptr<Engine::SceneObject> _rootEnemyList;
  // May outnumber the player's teams; the surplus is hidden.
  std::vector<Engine::Ptr<Engine::SceneObject>> _vsIcons;
};
