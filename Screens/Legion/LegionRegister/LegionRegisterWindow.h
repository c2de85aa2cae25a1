// Applies for the season with one kind of entry, once the player has agreed to its terms.
#pragma once
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Window/VantorWindow.h"
#include "Scripts/Const/ConstLegion.h"

class CheckBoxButton;

class LegionRegisterWindow : public VantorWindow {
 public:
  HAS_FIELDS
  // Asks for the entry's rewards and opens. Whether the player has registered.
  static Engine::Task<bool> Ask(ConstLegion::EntryType entryType, Engine::Token token);

 private:
  using VantorWindow::Init;
  void Init(const APIResult& rewardInfo, ConstLegion::EntryType entryType);
  Engine::Task<> RegisterActionAsync(ConstLegion::EntryType entryType);

  Engine::Ptr<Engine::SceneObject> _easyUI, _hardUI;
  Engine::Ptr<Engine::Label> _txtCost;
  Engine::Ptr<CheckBoxButton> _agreement;
  Engine::Ptr<Engine::Button> _btnRegister, _btnReward;
  bool _isRegistered = false;
};
