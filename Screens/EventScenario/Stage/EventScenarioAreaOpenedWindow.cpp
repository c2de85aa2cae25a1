/*
 * Shows the picture of an area and runs the caller's callbacks as the window goes away.
 */
#include "Screens/EventScenario/Stage/EventScenarioAreaOpenedWindow.h"


using namespace Engine;

COMPONENT(EventScenarioAreaOpenedWindow)
FIELDS_IN(EventScenarioAreaOpenedWindow, VantorWindow, _imageArea, _buttonOK)

void EventScenarioAreaOpenedWindow::Init(Picture sprite, Action<> onResult, Action<> onOK) {
  _imageArea->sprite = std::move(sprite);
  _onResult = std::move(onResult);
  _buttonOK->OnlyOnClick(this, [this, onOK] {
    onOK();
    Close();
  });
}
void EventScenarioAreaOpenedWindow::Close() {
  // Emptied before the call, so a second Close does not run the caller's callback again.
  std::exchange(_onResult, {})();
  VantorWindow::Close();
}
