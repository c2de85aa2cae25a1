/*
 * Keeps the first manager created in a static slot, which Init empties at a reset for the next
 * one.
 */
#include "Libraries/Orrel/Utils/DialogManager.h"

using namespace Engine;

COMPONENT(DialogManager)
REGISTER OnReset([] { DialogManager::Init(); });

void DialogManager::Init() {
  _inst = {};
  _lastDialogID = 0;
}
void DialogManager::OnCreate() {
  if (_inst) {
    Log::Write(LogType::ERROR, "DialogManagerが重複起動されたため新しいインスタンスを無効化します。");
    object()->SetActive(false);
  } else
    _inst = this;
}
