// Brings lists of idols into the order that the player has chosen. Equal ones stay as they were.
#pragma once
#include "Engine/Engine.h"

class UserDungeonUserUnit;
struct UserUnit;

class UnitListSorter {
 public:
  using List = std::vector<std::shared_ptr<UserUnit>>;
  // By the places of UnitSortConst's SortType and OrderType; anything else keeps the order.
  static List GetSortedList(List userUnitList, int sortTypeIndex, int orderTypeIndex);
  using DungeonList = std::vector<std::shared_ptr<UserDungeonUserUnit>>;
  static DungeonList GetSortedList(DungeonList userDungeonUserUnitList);  // the strongest first
};
