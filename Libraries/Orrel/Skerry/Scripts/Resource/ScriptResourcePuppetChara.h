// A character who moves: each pose has a puppet for each role. Motions, expressions, eyes and lips are those
// of the puppet that was loaded last. Her size on the screen does not depend on the camera.
#pragma once
#include "Libraries/Orrel/Skerry/Scripts/Resource/BaseScriptResourceChara.h"

class PuppetController;

class ScriptResourcePuppetChara : public BaseScriptResourceChara {
 public:
  static constexpr float BASE_ORTHOGRAPHIC_SIZE = 0.53f;  // of a camera that shows her at her own size
  void Clear() override;
  void AddPuppet(const std::string& pose, const std::string& role, Vector3 shift, Vector3 resize,
                 const std::string& uri);
  Engine::Ptr<PuppetController> Model() const { return _model; }

  void SetActive(bool isActive) override;
  void SetCameraOrthographicSize(float orthographicSize);
  Vector3 Scale() const override { return _setScale.value_or(_root->scale); }
  void SetScale(Vector3 scale) override;
  float StageEulerAngle() const { return Engine::ToEuler(object()->rotation).z; }
  void SetStageEulerAngle(float degrees) { object()->rotation = Engine::FromEuler({0, 0, degrees}); }

  void StartMotion(const std::string& animationName, float crossFade);
  void SetExpression(const std::string& expressionName, float fadeTime);
  void SetExpression(int expressionIndex, float fadeTime);
  bool IsEnableAutoEyeBlink() const;
  void SetEnableAutoEyeBlink(bool isEnabled);

  bool IsEnableAutoKuchipaku() const { return _enabledAutoKuchipaku; }  // her lips move when she speaks
  void SetEnableAutoKuchipaku(bool isEnabled);
  void StartKuchipaku(std::shared_ptr<Engine::SoundSource> audioSource, float gain, float smoothing);
  void SetKuchipakuDuration(float duration);
  void StopKuchipaku();

 protected:
  Engine::Ptr<ScriptStageEffectController> AddController() override;
  Vector3 HeadPosition() const override;

 private:
  Engine::Ptr<PuppetController> _model;
  bool _enabledAutoKuchipaku = true;
  float _renderSizeAdjuster = 1;
  std::optional<Vector3> _setScale;
};
