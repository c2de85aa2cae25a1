// The way of an idol's potential: a stand for each level, joined by roads, to be dragged up and down. A tap
// on a stand explains it.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/MasterData/MstUnitPotential.h"
#include "Scripts/Common/MasterData/Table.h"

class UnitPotentialDetailPartsOnlyText;
class UnitPotentialStand;
struct UserUnit;

class UnitPotentialField : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr int ToolTipLeftParam = 30, ToolTipXGap = 354;  // from this x on it stands to the left

  void SetupField(const UserUnit& unit);
  Engine::Task<> MoveFieldToCurrentLevel(int targetLevel);
  void UpdateStandNext(int potentialLevel);
  void ShowToolChip(int potentialLevel);
  Engine::Task<> PlayLevelUpEffect(int potentialLevel);

 private:
  size_t IndexOf(int potentialLevel) const;  // of the nearest stand
  void AddRoad(Engine::Vector2 from, Engine::Vector2 to);
  void ToggleToolChip(int potentialLevel);

  Engine::Ptr<Engine::ScrollView> _scrollView;
  Engine::Ptr<Engine::Element> _way, _roadTemplate;  // the way is as long as from the first stand to the last
  Engine::Ptr<UnitPotentialStand> _standTemplate;
  Engine::Ptr<UnitPotentialDetailPartsOnlyText> _tooltip;

  Table<MstUnitPotential> _steps;
  std::vector<Engine::Ptr<UnitPotentialStand>> _standList;
  float _standYMax = 0;
  int _unitId = 0, _currentTooltipLevel = 0;
  Engine::Tween _move;
};
