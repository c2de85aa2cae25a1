/*
 * Takes a new name through a chain of checks and requests, in which a refusal ends the attempt and
 * leaves the window open. It closes itself only after the last request has replied and onExecute
 * has run.
 */
#include "Screens/Legion/LegionNameWindow.h"

#include "Screens/Legion/LegionAPI.h"
#include "Scripts/Common/NGWordCheckAPI.h"
#include "Scripts/Common/UI/AwaitedClick.h"

using namespace Engine;

COMPONENT(LegionNameWindow)
FIELDS_IN(LegionNameWindow, VantorWindow, _inputName, _buttonYes)

void LegionNameWindow::Init(std::string currentName, int minLength, int maxLength,
                            Action<APIResult> onExecute) {
  _inputName->Set(currentName);
  // Limits and callback are copied, because Init has long returned when the button is clicked.
  OnAwaitedClick(_buttonYes, this, [=, this] { return UpdateLegionName(minLength, maxLength, onExecute); });
}
Task<> LegionNameWindow::UpdateLegionName(int minLength, int maxLength, Action<APIResult> onExecute) {
  const std::string name = WithoutWideCharacters(_inputName->text());
  if (!NGWordCheckAPI::AdmitLength(name, minLength, maxLength)) co_return;
  auto store = LegionAPI::Inst();
  if (!co_await store->CheckLegionNameAsync(name).With(token())) co_return;
  const std::string textId = co_await store->UpdateVuvirUserText(name).With(token());
  // If closing was asked for while the text was being registered, the name is not set and
  // onExecute does not run.
  if (IsCloseCalled()) co_return;
  onExecute(co_await store->SetLegionName(textId).With(token()));
  Close();
}
