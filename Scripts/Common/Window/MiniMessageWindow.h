// A short notice without a title.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class MiniMessageWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static void Create(std::string message, std::function<void()> onResult = {},
                     LayerName layerName = LayerName::MAIN);
  static void CreateDevelopMessage(std::string contentName) { Create(contentName + "は未実装です"); }
  void Init(std::string detail);

 private:
  using VantorWindow::Init;
  Engine::Ptr<Engine::Label> _textDetail;
  Engine::Ptr<Engine::Button> _btnClose;
};
