// An idol's small figure on the battle stage: who steps her, what covers her, and her face when she falls.
#pragma once
#include "Engine/Motion/Tween.h"
#include "Screens/Unit/SDCharacter/GenericSDModel3DController.h"
#include "Screens/Unit/SDCharacter/SDBodyEffectControl.h"

class BattleUnitSDGraphicController : public GenericSDModelController {
 public:
  FIELDS_OF(GenericSDModelController, _bodyEffectControl)
  ENUM_IN_CLASS(SDGraphicUpdateMode, PAUSE, AUTO, MANUAL)
  ENUM_IN_CLASS(SDGraphicOrderInLayerMode, DEFAULT, LIVE, LIVE_EX_SKILL)
  ENUM_IN_CLASS(PresetControlType, DEFAULT = 0, PLAYER_INIT = 10, PLAYER_DEAD, PLAYER_REVIVE, ENEMY_INIT = 20,
                ENEMY_DEAD, ENEMY_REVIVE)
  struct IConstructTarget {  // a component below the controller that it sets up
    virtual void Construct() = 0;

   protected:
    ~IConstructTarget() = default;
  };
  SDGraphicUpdateMode UpdateMode = SDGraphicUpdateMode::MANUAL;

  Engine::Task<> SetUp(SkeletonDataAsset skeletonDataAsset, int danceType,
                       Engine::Ptr<Engine::SceneObject> trModelRoot);
  Engine::Ptr<SDModel3D> SDModel() const { return _sdModel; }
  Engine::Ptr<Engine::FigureRenderer> SkeletonAnimation() const { return _sdModel->SkeletonAnimation(); }
  SD3DColorControl& ColorControl() const { return *_sdModel->ColorControl; }
  SDAnimationControl& AnimationControl() const { return *_sdModel->AnimationControl; }
  SDFacialControl& FacialControl() const { return *_sdModel->FacialControl; }
  Engine::Ptr<SDShadowControl> ShadowControl() const { return _sdModel->ShadowControl; }

  void SetTimeScale(float timeScale) { _sdModel->SetTimeScale(timeScale); }
  void ManualUpdate(float deltaTime, bool isForce);
  void SetReverse(bool isReverse);
  void SetFlip(bool flip) { _sdModel->SetFlip(flip); }
  void SetMaskInteraction(SpriteMaskInteraction maskInteraction);
  void SetOrderInLayer(SDGraphicOrderInLayerMode mode);
  void SetOrderInLayer(int value, int shadowValue);  // -1: just below the figure
  void PlayPresetControl(PresetControlType preset);

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  Engine::Ptr<SDBodyEffectControl> _bodyEffectControl;
  Engine::Ptr<SDModel3D> _sdModel;
};

// Keeps its object on a bone of the figure.
class BattleUnitSDBoneTracer : public Engine::Component {
 public:
  FIELDS(_boneName)
  void Init(Engine::Ptr<Engine::FigureRenderer> skeletonAnimation);

 protected:
  void OnLateUpdate() override;

 private:
  std::string _boneName = "hair_front_C";
  Engine::Ptr<Engine::FigureRenderer> _skeletonAnimation;
  bool _hasBone = false;
};

// The line round a figure.
class SDOutlineController : public Engine::Component {
 public:
  FIELDS(_meshRenderer)
  void SetActive(bool active);
  void SetWidth(float width);
  void SetColor(Engine::Color color);

 private:
  void Show();
  Engine::Ptr<Engine::FigureRenderer> _meshRenderer;
  bool _isActive = false;
  float _width = 1;
  Engine::Color _color{255, 255, 255};
};

class OutlineEffectPlayer : public Engine::Component, public BattleUnitSDGraphicController::IConstructTarget {
 public:
  FIELDS(_outlineController)
  enum class EffectType { None, NoDamage };
  void Construct() override;
  void Play(EffectType target);
  void Stop(EffectType target);

 private:
  Engine::Ptr<SDOutlineController> _outlineController;
  EffectType _nowPlayEffectType = EffectType::None;
  Engine::Tween _effectTween;
};

// Requests for a motion or a face, to be kept and played later.
struct SDAnimationRuntimeClip {
  std::string AnimationName;
  bool Loop;
  int Priority;
  bool HoldEndPose, UseDanceType;
};
struct SDFacialRuntimeClip {
  enum class Part { Up, Low };
  SDFacialRuntimeClip(Part part, std::string animationName, float mixDuration, int priority, bool force)
      : TargetPart(part),
        AnimationName(std::move(animationName)),
        MixDuration(mixDuration),
        Priority(priority),
        Force(force) {}
  SDFacialRuntimeClip(Part part, float mixDuration) : TargetPart(part), MixDuration(mixDuration) {}
  Part TargetPart;
  bool IsResetClip = false;
  std::string AnimationName;
  float MixDuration;
  int Priority = 0;
  bool Force = false;
};
