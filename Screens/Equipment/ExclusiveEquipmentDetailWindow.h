// Opens the window of an idol's costume, or says that she cannot wear one.
#pragma once
#include "Engine/Engine.h"

struct UserUnit;

class ExclusiveEquipmentDetailWindow {
 public:
  static void Create(std::shared_ptr<UserUnit> userUnit, std::function<void()> updateAction,
                     bool canReinforce);
  static void Create(int grade, int unitId, int level);  // to look at only
};
