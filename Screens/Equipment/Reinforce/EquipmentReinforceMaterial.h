// One entry of the list of what an accessory can be fed: an experience item, or a stack of spare accessories
// that are alike.
#pragma once
#include "Engine/Engine.h"

struct MstEquipmentExpMaterial;
struct UserUnitEquipment;

class EquipmentReinforceMaterial {
 public:
  enum class MaterialType { EQUIPMENT, EXPERIENCE_ITEM };

  EquipmentReinforceMaterial(const MstEquipmentExpMaterial& item, int groupId);
  EquipmentReinforceMaterial(const UserUnitEquipment& accessory, int groupId);

  void Add(const UserUnitEquipment& accessory);
  bool IsSameGroup(const UserUnitEquipment& accessory) const;
  std::vector<int64_t> GetUseUserEquipmentIdListByReinforcement() const;

  bool IsEquipment() const { return materialType == MaterialType::EQUIPMENT; }
  bool IsLegendary() const;
  int64_t UnitExp() const { return baseExp + extraExp; }
  int64_t PossessAmount() const { return _possessAmount; }
  int64_t UseAmount() const { return _useAmount; }
  void SetUseAmount(int64_t amount) { _useAmount = std::clamp<int64_t>(amount, 0, _possessAmount); }
  // Items come first, the smallest first; then accessories from the lowest rank up.
  auto SortKey() const {
    return std::tuple(IsEquipment(), IsEquipment() ? rank : baseExp, positionIndex, equipType, campBonus,
                      extraExp);
  }

  int groupId = 0;
  int itemId = 0;  // of the item or of the accessory's kind
  MaterialType materialType{};
  int64_t baseExp = 0, extraExp = 0;  // what its kind is worth, and what it has been fed
  int rank = 0, positionIndex = 0, equipType = 0, campBonus = 0, level = 0;  // of accessories

 private:
  std::vector<int64_t> _belongUserEquipmentIdList;
  int64_t _possessAmount = 0, _useAmount = 0;
};
