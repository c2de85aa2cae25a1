// The bonus of a level of trust; what it raises over the level before stands out.
#pragma once
#include "Scripts/Common/Unit/StatusParamView.h"

class UnitTrustStatusParamView : public StatusParamView {
 public:
  void SetStatusParamItems(const Status& prevStatus, const Status& currentStatus);
};
