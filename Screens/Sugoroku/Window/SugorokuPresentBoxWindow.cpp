#include "Screens/Sugoroku/Window/SugorokuPresentBoxWindow.h"

#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(SugorokuPresentBoxWindow)
FIELDS_IN(SugorokuPresentBoxWindow, VantorWindow, _boxes, _buttonOK)

Task<> SugorokuPresentBoxWindow::Create(Token flow) {
  co_await ShowWindow<SugorokuPresentBoxWindow>().With(flow);
}
Task<> SugorokuPresentBoxWindow::Prepare(Token) {
  for (auto& box : _boxes)
    box.button->OnlyOnClick(this, [this, picked = box.check] {
      for (auto& other : _boxes) other.check->SetActive(other.check == picked);
      _buttonOK->interactable = true;
    });
  _buttonOK->interactable = false;
  _buttonOK->OnlyOnClick(this, [this] { Close(); });
  co_return;
}
