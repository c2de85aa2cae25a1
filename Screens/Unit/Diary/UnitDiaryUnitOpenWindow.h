// Shows an idol whose place on a poster has been released for good.
// Offered: nothing here uses it.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class UnitListIcon;

class UnitDiaryUnitOpenWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(int unitId, Engine::Action<> onClick);
  void Close() override;

 private:
  using VantorWindow::Init;
  Engine::Ptr<UnitListIcon> _unitIcon;
  Engine::Action<> _onClick;
};
