// A unit's named stack counters, raised and tested by its own state effects.
#pragma once
#include <cstdint>
#include <string>
#include <utility>
#include <vector>

#include "Engine/Core/Enum.h"

class UnitStackStatus {
 public:
  ENUM_IN_CLASS(StackType, NONE = 0, UNIT_STACK = 100, UNIT_STACK2 = 101)
  static std::string GetStackTypeText(StackType type);

  void SetMax(StackType type, int16_t value) { At(MaxStackDic, type) = value; }
  int GetMax(StackType type);  // enters the highest number for a counter without a cap
  int Get(StackType type) const;
  void Set(StackType type, int value);
  void Delta(StackType type, int value);
  void Ratio(StackType type, float ratio);
  bool IsMax(StackType type) const;
  void Adjust(StackType type);
  std::string ToLog() const;

  std::vector<std::pair<StackType, int>> MaxStackDic, StackDic;  // in the order of their first writing

 private:
  using Dic = std::vector<std::pair<StackType, int>>;
  static int& At(Dic& dic, StackType type);
  static const int* Find(const Dic& dic, StackType type);
};
