// What the player's records say about the slots of the level sync: their states, their order, who may enter.
#pragma once
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Unit/UnitFilter.h"

class DropDownUI;
struct UserUnit;

struct LevelSyncRules {
  enum class SlotState { LOCKED, OCCUPIED, COOL_TIME, OPEN };
  ENUM_IN_CLASS(LevelSyncSortType, RANK, TOTAL_POWER, GET_DATE)
  struct Order {
    LevelSyncSortType sortType = LevelSyncSortType::RANK;
    bool isAscending = false;
    AppConstData::LevelSync::SortType ForServer() const;
  };

  static SlotState StateOf(int slotId);
  static std::shared_ptr<UserUnit> UnitIn(int slotId);
  static Engine::TimeSpan RemainingCoolTime(int slotId);  // zero or less: there is none
  static int64_t CoolTimeSkipPrice(int slotId);           // in gems
  static int Capacity();
  static bool IsReinforceMode();

  static UnitFilter::List SlottedUnits();  // in the order of their slots
  static UnitFilter::List Candidates();
  static bool HasRoom();  // for one of them
  static void Sort(UnitFilter::List& units, Order order);
  // Occupied slots that pass the filter, then all empty ones, then a placeholder for each that is missing.
  static std::vector<int> SlotIds(const UnitFilter& filter, int capacity);
  // Lets a drop-down offer the three orders.
  static void SetupSortDropDown(DropDownUI& dropDown, std::function<void(Order)> onChange);
};
