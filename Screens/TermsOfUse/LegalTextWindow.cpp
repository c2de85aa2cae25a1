#include "Screens/TermsOfUse/LegalTextWindow.h"

using namespace Engine;

FIELDS_IN(LegalTextWindow, VantorWindow, _scrollRect, _text)

void LegalTextWindow::ShowText(std::string text) {
  _text->text = std::move(text);
  _scrollRect->Get<Element>()->LayOut();
  _scrollRect->SetVerticalNormalizedPosition(1);
}
