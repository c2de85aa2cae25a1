// A row of the status window. A tap explains the status.
#pragma once
#include "Engine/Engine.h"

struct MstUnitStatusDescription;

class UnitStatusDetailContent : public Engine::Component {
 public:
  HAS_FIELDS
  enum class UnitStatusDetailTextMode { DEFAULT, ADD_GREATER_THAN };  // the second for a share of the total
  void Set(const MstUnitStatusDescription& description, double value, UnitStatusDetailTextMode mode);

 private:
  Engine::Ptr<Engine::Button> _button;
  Engine::Ptr<Engine::Label> _txtStatusName, _txtValueStatus;
};
