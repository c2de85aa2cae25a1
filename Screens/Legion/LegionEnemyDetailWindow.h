// What waits on a venue of the tour: its enemy parties, what it yields, its curse, and who may be stationed.
#pragma once
#include "Screens/Legion/LegionEnemyUnitListIcon.h"
#include "Scripts/Common/Window/VantorWindow.h"
#include "Scripts/Const/ConstLegion.h"

class LegionCell;
class LegionCurseIcon;
class LegionTileIcon;
class PanelValueView;
class SaleCountdown;
struct MstLegionObject;

// One enemy party of the venue: its number, difficulty, power, units and healing time.
class LegionEnemyDetailItemView : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(int enemyIndex, const LegionCell& cell, ConstLegion::CellDifficulty difficulty);

 private:
  // Depends on the cell and not on the party, so the views of one venue show the same time.
  void SetHealTime(const LegionCell& cell);

  Engine::Ptr<Engine::Label> _textNumber, _textOrdinal, _textDifficulty;
  Engine::Ptr<PanelValueView> _totalPower;
  Engine::Ptr<Engine::SceneObject> _rootNoEnemy, _rootEnemy, _rootCleared;
  // Its length is the most units that can be seen; spare icons are hidden.
  LegionEnemyUnitListIcon::Row _unitIcons;
  Engine::Ptr<SaleCountdown> _healTime;
  // Indexed by the difficulty's value, so it needs a colour for each one that can occur.
  std::vector<Engine::Color> _difficultyColors;
};

class LegionEnemyDetailWindow : public VantorWindow {
 public:
  HAS_FIELDS
  // Both show the enemies that the store has last been told of.
  static Showing<bool> AskForBattle(const LegionCell* cell);
  // Returns nothing to wait on, so the caller does not learn when the window closes.
  static void CreateWithNoBattle(const LegionCell* cell);
  Engine::Ptr<Engine::Button> ButtonBattle() const { return _buttonBattle; }
  // `isOnlyCheck` hides both the cancel and the battle button.
  void Init(const LegionCell& cell, bool isOnlyCheck);

 private:
  void SetObjInfo(const LegionCell& cell, const MstLegionObject& venue);

  // The order matters: the first view shows party 1.
  std::vector<Engine::Ptr<LegionEnemyDetailItemView>> _itemViews;
  Engine::Ptr<Engine::Label> _textName, _textLevel, _textEnergy, _textCurse, _textCondition;
  Engine::Ptr<LegionCurseIcon> _curseIcon;
  Engine::Ptr<LegionTileIcon> _tileIcon;
  Engine::Ptr<Engine::Image> _imageYieldItemLevel;
  Engine::Ptr<Engine::SceneObject> _rootCondition, _anyIdol, _buttonCancel;
  Engine::Ptr<UnitListIcon> _conditionIcon;
  Engine::Ptr<Engine::Button> _buttonBattle;
  // Starts as a no; the battle button sets it before closing.
  bool _wantsBattle = false;
};
