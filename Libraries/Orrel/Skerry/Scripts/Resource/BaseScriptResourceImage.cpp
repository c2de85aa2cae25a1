#include "Libraries/Orrel/Skerry/Scripts/Resource/BaseScriptResourceImage.h"

#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptImageController.h"

using namespace Engine;

Ptr<ScriptStageEffectController> BaseScriptResourceImage::AddController() {
  return object()->Add<ScriptImageController>();
}
void BaseScriptResourceImage::Clear() {
  BaseScriptResourcePlaced::Clear();
  _color = {};
  _rendererList.Clear();
}

void BaseScriptResourceImage::SetStageSort(int order) {
  _stageSort = order;
  Refresh();
}
void BaseScriptResourceImage::SetColor(Tint color) {
  _color = color;
  Refresh();
}
void BaseScriptResourceImage::Refresh() {
  for (auto& renderer : _rendererList) {
    renderer->color = DrawnColor().Bytes();
    renderer->sortingOrder = _stageSort;
  }
}

Ptr<SpriteRenderer> BaseScriptResourceImage::AddSprite(Ptr<SceneObject> part, Picture picture) {
  auto renderer = part->Add<SpriteRenderer>();
  renderer->sprite = std::move(picture);
  renderer->pixelsPerUnit = 1;
  return renderer;
}
