// Applies for the season with one kind of entry, once the player has agreed to its terms.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"
#include "Scripts/Const/ConstLegion.h"

class CheckBoxButton;

class LegionRegisterWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static Showing<bool> Ask(ConstLegion::EntryType entryType);  // whether the player has registered
  void Init(ConstLegion::EntryType entryType);

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  Engine::Task<> RegisterActionAsync();

  Engine::Ptr<Engine::SceneObject> _easyUI, _hardUI, _canCancel;
  Engine::Ptr<Engine::Label> _txtCost;
  Engine::Ptr<CheckBoxButton> _agreement;
  Engine::Ptr<Engine::Button> _btnRegister, _btnReward;
  ConstLegion::EntryType _entryType{};
  bool _isRegistered = false;
};
