/*
 * Makes the model from the preloaded template and initializes it before Connect, which needs its
 * skeleton and its animation controls.
 */
#include "Scripts/Common/SDCharacter/GenericSDModel3DController.h"

#include "Scripts/AssetCatalog/PreloadedTemplateCaches.h"

using namespace Engine;

COMPONENT(GenericSDModel3DController)

Task<> GenericSDModel3DController::SetUp(SkeletonDataAsset asset, int danceType) {
  _sdModel = PreloadedSDTemplateCache::New<SDModel3D>(ModelParent());
  _sdModel->Initialize(asset, danceType);
  co_await Connect(_sdModel);
}
