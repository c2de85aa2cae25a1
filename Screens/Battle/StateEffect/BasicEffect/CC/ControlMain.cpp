#include "Screens/Battle/StateEffect/BasicEffect/CC/ControlMain.h"

bool ControlMain::OnStart(BattleUnit&, BattleUnit& self) {
  if (!self.StateEffect.TryPrepareCc(*Parent, Settings->BefID())) return false;
  Show(self, true);
  Change(self, 1);
  return true;
}

void ControlMain::OnEnd(BattleUnit&, BattleUnit& self) {
  Change(self, -1);
  Show(self, false);
}

void ControlMain::Change(BattleUnit& self, int value) {
  if (_isChoosingAnew) {
    self.Target(nullptr);
    self.HealTarget(nullptr);
  }
  for (auto counter : _counters) self.StateEffect.*counter += value;
}

void ControlMain::Show(BattleUnit& self, bool isOn) {
  Battle().Show([&](BattleView& view) { view.OnCc(self, Settings->BefID(), isOn); });
}
