// A unit's small figure: her body's motions, her face, her shadow and the way she looks.
#pragma once
#include "Scripts/Common/SDCharacter/SDFacialControl.h"
#include "Scripts/Common/SDCharacter/SDFlipFlagResolver.h"
#include "Scripts/Common/SDCharacter/SDShadowControl.h"

using SkeletonDataAsset = Engine::FigureRef;

// The flow that scene and canvas figures share: a subclass's Initialize makes its view and calls
// SetSDModel, and all further control goes through Skeleton().
class SDModelBase : public Engine::Component {
 public:
  FIELDS(_shadow)
  std::unique_ptr<SDAnimationControl> AnimationControl;  // all none until she is initialised
  std::unique_ptr<SDFacialControl> FacialControl;
  Engine::Ptr<SDShadowControl> ShadowControl;
  SDFlipFlagResolver FlipFlagResolver;

  virtual void Initialize(const SkeletonDataAsset& skeletonDataAsset, int danceType) = 0;
  virtual Engine::FigureView& Skeleton() = 0;
  // Skeleton() needs a view behind it, so this and the two setters below come after Initialize.
  virtual void ManualUpdate(float deltaTime) { Skeleton().Advance(deltaTime); }
  virtual void SetUpdateTiming(Engine::UpdateTiming updateTiming) { Skeleton().timing = updateTiming; }
  virtual void SetTimeScale(float timeScale) { Skeleton().timeScale = timeScale; }
  // Only tells the resolver; the listener that SetSDModel registers is what turns the view.
  void SetFlip(bool isFlip) { FlipFlagResolver.SetFlipFromProcess(isFlip); }

 protected:
  void SetSDModel(const SkeletonDataAsset& skeletonDataAsset, int danceType);
  void OnUpdate() override;
  // Optional: without it SetSDModel leaves ShadowControl as it is.
  Engine::Ptr<Engine::SceneObject> _shadow;
};
