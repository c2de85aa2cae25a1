// The power and the statuses of a piece of gear before and after a step.
#pragma once
#include "Engine/Engine.h"

class PanelValueView;
struct Status;
class StatusParamView;

class StatusComparisonView : public Engine::Component {
 public:
  HAS_FIELDS
  void Show(const Status& before, const Status& after, bool isRaised);
  void ShowFromNothing(const Status& after);

 private:
  void ShowAfter(const Status& after, bool isRaised);

  Engine::Ptr<PanelValueView> _beforeTotalPowerView, _afterTotalPowerView;
  Engine::Ptr<StatusParamView> _beforeStatusParamView, _afterStatusParamView;
};

// Lists the statuses that `status` has, each with the value 0: for gear that gives nothing yet.
void ShowAsZeros(StatusParamView& view, const Status& status);
