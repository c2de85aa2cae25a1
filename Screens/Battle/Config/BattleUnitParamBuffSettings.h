// Bounds and soft caps of a buffable value.
#pragma once
#include <string>

#include "Engine/Core/Fields.h"

// Bounds start at zero on both sides, so whoever declares a value gives Min and Max, as the unit
// speed does with 0.1 and 4.
template <class T>
struct BattleUnitParamBuffSettings {
  T Min{}, Max{};
  // Off by default and separate from its two values, which can therefore be filled in while the
  // flag is off.
  bool IsLowerCap = false;
  T LowerCap1{}, LowerCap2{};
  bool IsUpperCap = false;
  T UpperCap1{}, UpperCap2{};
  FIELDS(Min, Max, IsLowerCap, LowerCap1, LowerCap2, IsUpperCap, UpperCap1, UpperCap2)
  std::string ToString() const;
};
// The same members plus Org, but no shared base: a change to one template has to be repeated in
// the other.
template <class T>
struct BattleUnitParamOrgBuffSettings {
  T Org{}, Min{}, Max{};
  bool IsLowerCap = false;
  T LowerCap1{}, LowerCap2{};
  bool IsUpperCap = false;
  T UpperCap1{}, UpperCap2{};
  FIELDS(Org, Min, Max, IsLowerCap, LowerCap1, LowerCap2, IsUpperCap, UpperCap1, UpperCap2)
  std::string ToString() const;
};
using ParamBuffIntSettings = BattleUnitParamBuffSettings<int>;
using ParamBuffFloatSettings = BattleUnitParamBuffSettings<float>;
using ParamBuffDoubleSettings = BattleUnitParamBuffSettings<double>;
using ParamOrgBuffIntSettings = BattleUnitParamOrgBuffSettings<int>;
using ParamOrgBuffFloatSettings = BattleUnitParamOrgBuffSettings<float>;
using ParamOrgBuffDoubleSettings = BattleUnitParamOrgBuffSettings<double>;
