// A small animated popup of the battle screens. Its buttons answer by their names.
// Offered: nothing here uses it.
#pragma once
#include "Libraries/Orrel/Framework/BaseUIBehaviour.h"

class BaseBattlePopup : public BaseUIBehaviour {
 public:
  HAS_FIELDS
  bool IsOpen() const { return object()->active(); }
  void Open(Engine::Action<> onClose = {});  // both do nothing while it closes
  void Close();

 protected:
  void OnButton(std::string) override {}

 private:
  Engine::Task<> CloseAsync();
  Engine::Ptr<Engine::Animator> _animator;
  Engine::Action<> _onClose;
  bool _isClosing = false;
};
