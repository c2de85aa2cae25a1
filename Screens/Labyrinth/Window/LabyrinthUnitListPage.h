// A list of labyrinth idols with their gauges. A tap tells of one.
#pragma once
#include "Engine/Engine.h"

class CachedVerticalList;
class UnitListIconAddHpAndSpBar;
class UserLabyrinthUserUnit;

class LabyrinthUnitListPage : public Engine::Component {
 public:
  HAS_FIELDS
  using Units = std::vector<std::shared_ptr<UserLabyrinthUserUnit>>;
  void Show(Units units);
  static void ShowUnit(UnitListIconAddHpAndSpBar& icon, const UserLabyrinthUserUnit& unit);

 private:
  Engine::Ptr<CachedVerticalList> _list;
  Engine::Ptr<UnitListIconAddHpAndSpBar> _itemTemplate;
  Engine::Ptr<Engine::SceneObject> _emptyPage;
};
