// A combatant's numbers as they are now, each with its change against what it was without effects.
#pragma once
#include "Engine/Engine.h"

class BattleMenuTabStatusItemUI;
class BattleUnit;
class BattleUnitStatus;
class UnitRarityView;

class BattleMenuTabStatusUI : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(const BattleUnit& unit);

 private:
  using Item = BattleMenuTabStatusItemUI;
  static constexpr int NO_STATUS_ID = -1;
  void ShowProfile(const BattleUnit& unit);
  void AddBasicLines(const BattleUnit& unit);
  void AddHitLines(const BattleUnitStatus& status);
  void AddRateLines(const BattleUnitStatus& status);
  void AddPositionLines(const BattleUnitStatus& status);
  void SetContent(Engine::Ptr<Engine::SceneObject> grid);  // empties it; new lines go there
  // The master's words stand in place of the label where it knows the status.
  Item& CreateItem(const char* label, int statusId = NO_STATUS_ID, bool isLongWidth = false);
  Item& CreateLongItem(const char* label) { return CreateItem(label, NO_STATUS_ID, true); }
  void AddSpacer();

  Engine::Ptr<Item> _orgStatusItem;
  Engine::Ptr<Engine::SceneObject> _rtfBasicContent, _rtfDetailContent, _rtfCurrentContent;
  Engine::Ptr<Engine::Label> _txtLv;
  Engine::Ptr<UnitRarityView> _rarity;
  Engine::Ptr<Engine::Image> _imgCamp, _imgPositionIcon, _imgEquipTypeIcon, _imgRoleIcon;
};
