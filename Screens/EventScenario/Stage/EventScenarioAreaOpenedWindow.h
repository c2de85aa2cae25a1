// Tells that a further area of the chronicle event has opened.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class EventScenarioAreaOpenedWindow : public VantorWindow {
 public:
  HAS_FIELDS
  // `onResult` runs however it is closed, after `onOK`.
  void Init(Engine::Picture sprite, Engine::Action<> onResult = {}, Engine::Action<> onOK = {});
  void Close() override;

 private:
  Engine::Ptr<Engine::Image> _imageArea;
  Engine::Ptr<Engine::Button> _buttonOK;
  Engine::Action<> _onResult;
};
