// Every level of an idol's potential, and how far she has come.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class UnitPotentialDetailParts;
struct UserUnit;

class UnitPotentialDetailWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static void Create(std::shared_ptr<UserUnit> userUnit);
  void Init(const UserUnit& userUnit);

 private:
  Engine::Ptr<UnitPotentialDetailParts> _partsTemplate;
};
