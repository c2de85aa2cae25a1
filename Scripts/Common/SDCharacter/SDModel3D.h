// A small figure in the scene.
#pragma once
#include "Scripts/Common/SDCharacter/SD3DColorControl.h"
#include "Scripts/Common/SDCharacter/SDModelBase.h"

class SDModel3D : public SDModelBase {
 public:
  FIELDS_OF(SDModelBase, _skeletonAnimation)
  static constexpr const char* Address = "Screen/CommonSkeleton/SDModel3D.template";
  // None until Initialize has run; made last there, because it takes the renderer.
  std::unique_ptr<SD3DColorControl> ColorControl;
  Engine::Ptr<Engine::FigureRenderer> SkeletonAnimation() const { return _skeletonAnimation; }
  // Dereferences the renderer, so it must be set, by Initialize or as a field, before base calls
  // such as ManualUpdate.
  Engine::FigureView& Skeleton() override { return *_skeletonAnimation; }
  void Initialize(const SkeletonDataAsset& skeletonDataAsset, int danceType) override;

 private:
  Engine::Ptr<Engine::FigureRenderer> _skeletonAnimation;
};
