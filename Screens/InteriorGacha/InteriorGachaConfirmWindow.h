// Says why no interior can be drawn, and offers the ways out.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class InteriorGachaConfirmWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static void CreateNeedCostMode();
  static void CreateLimitMode(Engine::Action<> eventUpdateView);  // after the storage has grown

 private:
  void InitNeedCostMode();
  void InitLimitMode(Engine::Action<> eventUpdateView);

  Engine::Ptr<Engine::Label> _textDescription;
  Engine::Ptr<Engine::Button> _btnRoute, _btnShop, _btnSell, _btnAdd;
};
