// Asks before a serious entry, which costs gems and cannot be taken back.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class LegionRegisterEntryConfirmWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(Engine::Action<> onSubmit);

 private:
  Engine::Ptr<Engine::Label> _txtMessage, _txtItemAmount, _txtCaution;
  Engine::Ptr<Engine::Button> _btnOk;
};
