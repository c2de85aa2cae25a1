// The one way to a large figure: motions, expressions, blinking, lips, colours, hit areas. It sits on the
// root of every puppet's template.
#pragma once
#include "Engine/Figure/FigureView.h"

namespace Engine {
class SoundSource;
}
class AudioSourcePuppetMouthInput;

class PuppetController : public Engine::Component {
 public:
  FIELDS(address, motion, expression)
  static constexpr int ANIM_LAYER_EXPRESSION = 1;
  // Whatever other area a figure names counts as her body.
  static constexpr const char *HITNAME_HEAD = "HitArea_Head", *HITNAME_BODY = "HitArea_Body";
  enum class BlendMode { OVERRIDE, ADDITIVE, MULTIPLY };
  std::string address;                        // of the figure
  std::string motion = "loop01", expression;  // with which she begins
  bool UseExpressionByAnimator = false;
  int UnitId = 0;  // whom an image shows by it

  Engine::Ptr<Engine::FigureRenderer> Renderer();  // made with the figure when it is first needed
  int SortingOrder() { return Renderer()->sortingOrder; }
  void SetSortingOrder(int order) { Renderer()->sortingOrder = order; }
  void SetSortingLayer(int layer, int order);
  Engine::Color MultiplyColor(), ScreenColor();
  void SetMultiplyColor(Engine::Color color), SetScreenColor(Engine::Color color);
  float Opacity() { return float(Renderer()->color.a) / 255; }
  void SetOpacity(float opacity);

  // Motions play on layer 0.
  void ChangeAnimation(const std::string& animName, float crossFadeDuration, float startFixedTime = 0,
                       int layerIndex = 0);
  void SetExpressionByAnimator(const std::string& animName, float crossFadeDuration);
  // In the order of their names; by text the first one that contains it. Others show the usual face.
  int ExpressionCount() { return int(Expressions().size()); }
  void SetExpression(int index, float crossFadeDuration);
  void SetExpression(const std::string& expression, float crossFadeDuration);

  float EyeOpening() const { return _eyeOpening; }
  void SetEyeOpening(float v) { _eyeOpening = std::clamp(v, 0.f, 1.f); }
  float MouthOpening() const { return _mouthOpening; }
  void SetMouthOpening(float v) { _mouthOpening = std::clamp(v, 0.f, 1.f); }
  void SetEyeBlinkBlendMode(BlendMode mode) { _eyeMode = mode; }
  void SetMouthBlendMode(BlendMode mode) { _mouthMode = mode; }
  void StartAutoEyeBlink(float mean = 2.5f, float maximumDeviation = 2, float timeScale = 10);
  void StopAutoEyeBlink(float eyeOpeningValue = -1);
  bool IsEnableAutoEyeBlink() const { return _isBlinking; }

  // Lips that follow a voice, or move for a while without one.
  void StartKuchipaku(std::shared_ptr<Engine::SoundSource> source, float gain = 5, float smoothing = .5f);
  void SetKuchipakuDuration(float duration, float smoothing = .5f);
  void StopKuchipaku(float mouthOpeningValue = 0);
  bool IsEnableAutoKuchipaku() const;

  // Numbers of the figure, over what its motions say.
  void BlendParameter(const std::string& parameterName, BlendMode blendMode, float value, float weight);
  void SetParameter(const std::string& name, float value, float weight = 1) {
    BlendParameter(name, BlendMode::OVERRIDE, value, weight);
  }
  void AddParameter(const std::string& name, float value, float weight = 1) {
    BlendParameter(name, BlendMode::ADDITIVE, value, weight);
  }
  void MultiplyParameter(const std::string& name, float value, float weight = 1) {
    BlendParameter(name, BlendMode::MULTIPLY, value, weight);
  }
  void SetWeightBlendParameter(const std::string& name, float weight);
  std::vector<std::string> GetAllParameterNames() const;
  void UnsetParameter(const std::string& name) { _blendParameters.Remove(name); }
  void ClearParameters() { _blendParameters.clear(); }

  void RestoreParams();  // hair and clothes hang at rest again

  // Her hit areas are the places that a figure has tagged.
  void GetAllUserDataTag(std::vector<std::string>& tagList);
  Engine::Vector3 GetMeshPositionFromUserDataTag(const std::string& tag) { return GetAreaPosition(tag); }
  void EnableRaycaster() { _hasRaycaster = true; }
  std::vector<std::string> TryGetRaycaster(const Engine::Ray& ray);  // the areas that it crosses, at most 4
  // The middle of a hit area in the world; of anything else, the figure's own place.
  Engine::Vector3 GetAreaPosition(const std::string& area);

 protected:
  void OnCreate() override { Renderer(); }
  void OnUpdate() override;

 private:
  static constexpr int MOTION_TRACK = 0, FACE_UP_TRACK = 1, FACE_LOW_TRACK = 2;
  struct BlendParameterData {
    std::vector<int> Param;
    BlendMode Mode;
    float Value, Weight;
  };
  const std::vector<std::string>& Expressions();
  void Apply(std::vector<float>& pose) const;
  void Blink();
  Engine::Ptr<AudioSourcePuppetMouthInput> MouthInput();
  Engine::Ptr<Engine::FigureRenderer> _renderer;
  Engine::Ptr<AudioSourcePuppetMouthInput> _audioMouth;
  std::vector<std::string> _expressions;
  Engine::Map<std::string, BlendParameterData> _blendParameters;
  BlendMode _eyeMode = BlendMode::MULTIPLY, _mouthMode = BlendMode::MULTIPLY;
  float _eyeOpening = 1, _mouthOpening = 1;
  bool _isBlinking = false, _hasRaycaster = false;
  float _blinkMean = 0, _blinkDeviation = 0, _blinkSpeed = 1, _blinkTime = 0, _nextBlink = 0;
};
