// One entry of the bag, and the lists of its tabs as the player's data gives them.
#pragma once
#include "Engine/Engine.h"

struct MstItem;
struct UserUnitEquipment;

struct BagDataInfo {
  enum class BagDataType { ITEM, EQUIP, RANK_UP_ITEM, ARTIFACT };
  enum class Tab { ALL, RANK_UP_ITEM, EQUIPMENT, ITEM };

  BagDataType Type{};
  int Id = 0;  // of its kind
  int64_t Amount = 1;
  const MstItem* Mst = nullptr;                  // of items and crystals
  std::shared_ptr<UserUnitEquipment> Accessory;  // the first of those that are alike

  static std::vector<BagDataInfo> ListOf(Tab tab);
};
