// The surface of the frame that lies over every screen. It lives from one title to the next.
#pragma once
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Global/GlobalReceiveAnimationCanvas.h"

class GlobalCanvasView : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Ptr<GlobalMenu> Menu() const { return _menu; }
  Engine::Ptr<Engine::Canvas> Canvas() const { return _canvas; }
  Engine::Task<> InitAsync() { return _menu->InitAsync(); }
  void ShowGlobalView(bool isShow) { _menu->object()->SetActive(isShow); }
  void ShowGlobalTapAreaButton(bool isShow) { _globalTapAreaButton->object()->SetActive(isShow); }
  Engine::Event<> OnClickGlobalTapArea;

 protected:
  void OnCreate() override;

 private:
  Engine::Ptr<Engine::Canvas> _canvas;
  Engine::Ptr<GlobalMenu> _menu;
  Engine::Ptr<Engine::Button> _globalTapAreaButton;  // over the whole screen, while the frame is hidden
};
