// The client of the requests that reset an idol. The roster and the detail screen share one.
#pragma once

class UnitResetAPI {
 public:
  bool IsUpdatedUnitStatus = false;  // what a reset would give back has to be asked for again
};
