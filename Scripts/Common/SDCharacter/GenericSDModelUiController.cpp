/*
 * Picks the model type, makes the model from the preloaded template and initializes it before it
 * is connected.
 */
#include "Scripts/Common/SDCharacter/GenericSDModelUiController.h"

#include "Scripts/AssetCatalog/PreloadedTemplateCaches.h"

using namespace Engine;

COMPONENT(GenericSDModelUiController)

Ptr<SDModelUi> GenericSDModelUiController::NewModel(const std::type_info& type) {
  // The type must match exactly: any other type, even one derived from SDModelFadeUi, gets a plain
  // SDModelUi.
  if (type == typeid(SDModelFadeUi)) return PreloadedSDTemplateCache::New<SDModelFadeUi>(ModelParent());
  return PreloadedSDTemplateCache::New<SDModelUi>(ModelParent());
}
Task<> GenericSDModelUiController::SetUp(Ptr<SDModelUi> model, SkeletonDataAsset asset, int danceType) {
  _sdModel = model;
  _sdModel->Initialize(asset, danceType);
  co_await Connect(_sdModel);
}
