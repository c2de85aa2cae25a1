// Lists the powder that the idols have earned for the overall lesson. Leaving it receives them.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;
class CurrencyFluctuationView;

class JobBuffAllItemWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(Engine::Action<> closeEvent);
  void Close() override;

 protected:
  void OnOpenCompleted() override { _buttonBackground->interactable = false; }

 private:
  Engine::Task<> Receive();

  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<Engine::Flow> _gridLayout;
  Engine::Ptr<CurrencyFluctuationView> _fluctuationView;
  Engine::Action<> _closeEvent;
  bool _isReceiving = false;
};
