// Offers to put a facility in order again that a visitor has upset.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CurrencyCostView;

class SugorokuRepairSpaceWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static Engine::Task<bool> Create(std::string name, Engine::Token flow);  // whether to repair it
  void Init(std::string name);

 private:
  Engine::Ptr<Engine::Label> _textName, _textConfirm;
  Engine::Ptr<CurrencyCostView> _currencyCostView;
  Engine::Ptr<Engine::Button> _buttonRepair;
  bool _isRepair = false;
};
