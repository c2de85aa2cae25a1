// A short notice without a title. `Tell` shows it.
#pragma once
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Common/Window/VantorWindow.h"

class MiniMessageWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static void CreateDevelopMessage(std::string contentName) { Tell(contentName + "は未実装です"); }
  void Init(std::string detail);

 private:
  Engine::Ptr<Engine::Label> _textDetail;
  Engine::Ptr<Engine::Button> _btnClose;
};
