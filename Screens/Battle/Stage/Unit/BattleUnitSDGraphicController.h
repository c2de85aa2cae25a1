// An idol's small figure on the battle stage: who steps her, what covers her, and her face when she falls.
#pragma once
#include "Scripts/Common/SDCharacter/GenericSDModel3DController.h"
#include "Scripts/Common/SDCharacter/SDBodyEffectControl.h"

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
  void ApplyMask(bool isInsideMask);  // to figure, shadow and body effects
  void SetOrderInLayer(SDGraphicOrderInLayerMode mode);
  void SetOrderInLayer(int value, int shadowValue);  // -1: just below the figure
  void PlayPresetControl(PresetControlType preset);

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  Engine::Ptr<SDBodyEffectControl> _bodyEffectControl;
  Engine::Ptr<SDModel3D> _sdModel;
  SpriteMaskInteraction _maskInteraction = SpriteMaskInteraction::NONE;
};
