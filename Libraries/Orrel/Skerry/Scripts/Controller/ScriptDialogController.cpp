/*
 * Opens and closes panels and pauses the story through one counter that all dialogs share. Open
 * and Close change the dialog's own state through SetOpen first and then close the dialogs on
 * their lists.
 */
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptDialogController.h"

#include "Libraries/Orrel/Skerry/Scripts/ScriptEngineCore.h"

using namespace Engine;

COMPONENT(ScriptDialogController)
FIELDS_IN(ScriptDialogController, Component, _engine, _buttonOpen, _buttonClose, _panelOpen, _panelClose,
          _justCloseDialogList, _syncCloseDialogList)

static int _dialogCounter = 0;
REGISTER OnReset([] { _dialogCounter = 0; });

void ScriptDialogController::OnStart() {
  if (_buttonOpen) _buttonOpen->clicked.Add(this, &ScriptDialogController::Open);
  if (_buttonClose) _buttonClose->clicked.Add(this, &ScriptDialogController::Close);
}
// A dialog destroyed while open still gives back its place in the counter; otherwise the story
// would stay paused.
void ScriptDialogController::OnDestroy() { Close(); }

void ScriptDialogController::Open() {
  if (_isOpen) return;
  // Opens before the others close: the counter goes 1, 2, 1 and the story doesn't resume in
  // between. As _isOpen is already set, dialogs that list each other don't call back and forth
  // without end.
  SetOpen(true);
  for (auto& other : _justCloseDialogList) other->Close();
}
void ScriptDialogController::Close() {
  if (!_isOpen) return;
  SetOpen(false);
  for (auto& other : _syncCloseDialogList) other->Close();
}
void ScriptDialogController::SetOpen(bool isOpen) {
  _isOpen = isOpen;
  // The first to open (0 to 1) pauses and the last to close (1 to 0) resumes; a second one (1 to
  // 2) changes nothing.
  const bool isOnlyOne = isOpen ? _dialogCounter++ == 0 : --_dialogCounter == 0;
  if (isOnlyOne && _engine) _engine->SetPause(isOpen);
  if (_buttonOpen) _buttonOpen->interactable = !isOpen;
  if (_buttonClose) _buttonClose->interactable = isOpen;
  if (_panelOpen) _panelOpen->SetActive(isOpen);
  if (_panelClose) _panelClose->SetActive(!isOpen);
}
