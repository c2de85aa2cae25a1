// The parties that guard a boss: those that are open first, then those that others fight, then the beaten
// ones.
#pragma once
#include "Screens/Legion/LegionEnemyUnitListIcon.h"
#include "Scripts/Common/UserData/LegionEnemy.h"

class CachedVerticalList;
class FavoriteIcon;
class PanelValueView;

class LegionGuardPartyItemView : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(const LegionEnemyStatus& guard, bool checkOnly, Engine::Action<> onBattle);

 private:
  LegionEnemyUnitListIcon::Row _unitIcons;  // by position
  Engine::Ptr<PanelValueView> _totalPower;
  Engine::Ptr<Engine::Button> _buttonBattle;
  Engine::Ptr<Engine::SceneObject> _objLocked, _imageCleared;
  Engine::Ptr<FavoriteIcon> _favoriteIcon;
};

class LegionGuardPartyListView : public Engine::Component {
 public:
  HAS_FIELDS
  static std::vector<LegionEnemyStatus> GuardsAmong(std::vector<LegionEnemyStatus> enemies, int64_t playerId);
  void Set(const std::vector<LegionEnemyStatus>& enemies, bool checkOnly,
           Engine::Action<LegionEnemyStatus> onBattle);

 private:
  Engine::Ptr<Engine::SceneObject> _itemTemplate;
  Engine::Ptr<CachedVerticalList> _list;
};
