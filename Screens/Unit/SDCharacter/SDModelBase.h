// A unit's small figure in the scene (SDModel3D) or on a canvas (SDModelUi, SDModelFadeUi).
#pragma once
#include "Screens/Unit/SDCharacter/SDEventReceivers.h"
#include "Screens/Unit/SDCharacter/SDFacialControl.h"
#include "Screens/Unit/SDCharacter/SDLook.h"

using SkeletonDataAsset = Engine::FigureRef;

// Joins a drawn skeleton with the controls for its motions, face, shadow and direction. Subclasses
// supply the drawing component through Skeleton(), and the shared calls for time, timing and flip
// work on whatever it returns. Initialize() has to come first, since it finds or adds that
// component and then lets SetSDModel() build the controls. After that OnUpdate() passes each
// update on to AnimationControl.
class SDModelBase : public Engine::Component {
 public:
  FIELDS(_shadow)
  std::unique_ptr<SDAnimationControl> AnimationControl;  // all none until she is initialised
  std::unique_ptr<SDFacialControl> FacialControl;
  // Looked up on _shadow by SetSDModel(), so it stays empty for a figure without a shadow object.
  Engine::Ptr<SDShadowControl> ShadowControl;
  SDFlipFlagResolver FlipFlagResolver;

  virtual void Initialize(const SkeletonDataAsset& skeletonDataAsset, int danceType) = 0;
  virtual Engine::FigureView& Skeleton() = 0;
  // Advances the skeleton alone; AnimationControl gets its own call from OnUpdate().
  virtual void ManualUpdate(float deltaTime) { Skeleton().Advance(deltaTime); }
  virtual void SetUpdateTiming(Engine::UpdateTiming updateTiming) { Skeleton().timing = updateTiming; }
  virtual void SetTimeScale(float timeScale) { Skeleton().timeScale = timeScale; }
  // Goes through the resolver, whose callback from SetSDModel() sets scaleX, so the direction is
  // not written here.
  void SetFlip(bool isFlip) { FlipFlagResolver.SetFlipFromProcess(isFlip); }

 protected:
  void SetSDModel(const SkeletonDataAsset& skeletonDataAsset, int danceType);
  void OnUpdate() override;
  Engine::Ptr<Engine::SceneObject> _shadow;
};

class SDModel3D : public SDModelBase {
 public:
  FIELDS_OF(SDModelBase, _skeletonAnimation)
  static constexpr const char* Address = "Screen/CommonSkeleton/SDModel3D.template";
  // Made at the end of Initialize(), so it is none before that. Figures on a canvas have no such
  // control and are tinted through SetModelColor().
  std::unique_ptr<SD3DColorControl> ColorControl;
  Engine::Ptr<Engine::FigureRenderer> SkeletonAnimation() const { return _skeletonAnimation; }
  Engine::FigureView& Skeleton() override { return *_skeletonAnimation; }
  void Initialize(const SkeletonDataAsset& skeletonDataAsset, int danceType) override;

 private:
  Engine::Ptr<Engine::FigureRenderer> _skeletonAnimation;
};

class SDModelUi : public SDModelBase {
 public:
  FIELDS_OF(SDModelBase, _skeletonGraphics)
  static constexpr const char* Address = "Screen/CommonSkeleton/SDModelUi.template";
  Engine::Ptr<Engine::FigureGraphic> SkeletonAnimation() const { return _skeletonGraphics; }
  Engine::FigureView& Skeleton() override { return *_skeletonGraphics; }
  void Initialize(const SkeletonDataAsset& skeletonDataAsset, int danceType) override;
  // Writes straight to the graphic, which must have been set by then.
  virtual void SetModelColor(Engine::Color color) { _skeletonGraphics->color = color; }

 protected:
  Engine::Ptr<Engine::FigureGraphic> _skeletonGraphics;
};

// Fades and is tinted as one picture. Every figure on a canvas is painted so here; this one has a colour for
// it.
class SDModelFadeUi : public SDModelUi {
 public:
  static constexpr const char* Address = "Screen/CommonSkeleton/SDModelFadeUi.template";
  void SetRenderTextureSize(int renderSize) { _renderTextureSize = renderSize; }
  void SetCustomRenderRectScale(float x, float y, float z);
  int RenderTextureSize() const { return _renderTextureSize; }

 private:
  int _renderTextureSize = 1024;
};
