/*
 * Fills, scales and locates a speech balloon. Its place on the stage is the local position of its
 * panel, with z always 0.
 */
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptFukidashiController.h"

using namespace Engine;

FIELDS_IN(ScriptFukidashiController, Component, _panelFukidashi, _textMessage)

void ScriptFukidashiController::Show(const std::string& message) {
  _panelFukidashi->object()->SetActive(true);
  _textMessage->text = message;
}
void ScriptFukidashiController::SetSize(float width, float height) {
  // Remembered at the first call, so factors don't pile up: 2 given twice is double the size, not
  // four times.
  if (!_size) _size = _panelFukidashi->RectSize();
  _panelFukidashi->SetSize({_size->x * width, _size->y * height});
}
Vector3 ScriptFukidashiController::StagePosition() const {
  const Vector2 place = _panelFukidashi->localPosition();
  return {place.x, place.y, 0};
}
