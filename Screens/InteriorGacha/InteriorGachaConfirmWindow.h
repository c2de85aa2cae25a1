// Says why no interior can be drawn, and offers the ways out.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class InteriorGachaConfirmWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void InitNeedCostMode();
  void InitLimitMode(Engine::Action<> eventUpdateView);  // after the storage has grown

 private:
  Engine::Ptr<Engine::Label> _textDescription;
  Engine::Ptr<Engine::Button> _btnRoute, _btnShop, _btnSell, _btnAdd;
};
