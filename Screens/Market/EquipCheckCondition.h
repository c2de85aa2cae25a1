// Finds the player's idols for whom an accessory on offer would be a new or a better piece.
#pragma once
#include "Engine/Engine.h"

struct MstEquipment;
struct UserUnit;

class EquipCheckCondition {
 public:
  explicit EquipCheckCondition(const MstEquipment& mstEquipment);
  std::vector<std::shared_ptr<UserUnit>> GetUnitList() const;
  void OpenUnitListWindow() const;

 private:
  bool WouldGain(const UserUnit& unit) const;

  int _equipType, _positionIndex, _rank;
};
