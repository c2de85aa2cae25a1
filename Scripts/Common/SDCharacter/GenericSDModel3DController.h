// Holds a small figure in the scene, made from the preloaded template.
#pragma once
#include "Scripts/Common/SDCharacter/GenericSDModelController.h"
#include "Scripts/Common/SDCharacter/SDModel3D.h"

class GenericSDModel3DController : public GenericSDModelController {
 public:
  static constexpr const char* GenericAddress = "Screen/CommonSkeleton/GenericUnitSD.template";
  Engine::Ptr<SDModel3D> SDModel() const { return _sdModel; }
  Engine::Task<> SetUp(SkeletonDataAsset skeletonDataAsset, int danceType);

 private:
  Engine::Ptr<SDModel3D> _sdModel;
};
