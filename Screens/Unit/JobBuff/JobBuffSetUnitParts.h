// An idol with the powder that she has earned.
#pragma once
#include "Engine/Engine.h"

class CurrencyView;
class UnitListIcon;

class JobBuffSetUnitParts : public Engine::Component {
 public:
  HAS_FIELDS
  void SetView(int64_t userUnitId, int64_t getItemAmount);

 private:
  Engine::Ptr<UnitListIcon> _unitIcon;
  Engine::Ptr<CurrencyView> _currencyView;
};
