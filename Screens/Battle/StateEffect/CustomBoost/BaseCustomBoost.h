// A rule that raises the damage ratio of single hits by the situation of the units involved.
#pragma once
#include "Engine/Core/Fields.h"
#include "Screens/Battle/StateEffect/ChildStateEffectSettings.h"

class BaseCustomBoost {
 public:
  virtual ~BaseCustomBoost() = default;
  virtual std::string Name() const = 0;
  virtual std::string Detail() const;  // name and ratio
  // `damage` is that of the latest buff that brought this boost to a unit.
  virtual double GetCurrent(const ChildStateEffectSettings::Units& units,
                            const BattleDamageStatus* damage) const = 0;
  virtual void Validate() const {}  // throws a FormatError that names the field
  double BaseRatio = 0;
  virtual Engine::Fields GetFields() const;
  using FieldsDeclared = void;
  static std::shared_ptr<BaseCustomBoost> Create(const std::string& kind);  // null for an unknown name
};
