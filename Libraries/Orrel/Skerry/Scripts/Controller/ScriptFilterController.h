// Filters over the picture of the stage, whose values fade to what a script asks for.
#pragma once
#include "Engine/Draw/Passes.h"
#include "Engine/Engine.h"

// Is both the feature that offers passes and the pass itself: AddRenderPasses enqueues this same
// object, and Execute then reads the profile as it stands at that moment.
class ScriptFilterController : public Engine::RendererFeature, Engine::RenderPass {
 public:
  using Tint = Engine::Tint;
  struct Parameter {  // keeps what it is given within its range
    float Value, Least = 0, Most = std::numeric_limits<float>::max();
    // For example, Scatter lies within 0 and 1, so a 2 is kept as 1.
    void Set(float value) { Value = std::clamp(value, Least, Most); }
  };
  struct ColorParameter {
    Parameter r, g, b;
    // Starts all three channels at one grey. They have no upper bound below the largest float, so
    // a tint may go above 1.
    explicit ColorParameter(float grey) : r{grey}, g{grey}, b{grey} {}
    Tint Value() const { return {r.Value, g.Value, b.Value}; }
  };
  struct BloomEffect {
    bool Active = true, HighQuality = false;
    // The braces hold the value, then the least and the most. As the intensity starts at 0, the
    // bloom isn't drawn until it is raised.
    Parameter Threshold{.9f}, Intensity{0}, Scatter{.7f, 0, 1};
    ColorParameter TintColor{1};
  };
  struct ChromaticAberrationEffect {
    bool Active = true;
    Parameter Intensity{0, 0, 1};
  };
  struct SplitToningEffect {
    bool Active = true;
    ColorParameter Shadows{.5f}, Highlights{.5f};
    Parameter Balance{0, -100, 100};
  };
  // Holds the values of both kinds of blur side by side; IsBokeh picks the set that is used.
  struct DepthOfFieldEffect {
    bool Active = true, IsBokeh = true, HighQuality = false;
    Parameter GaussianStart{10}, GaussianEnd{30}, GaussianMaxRadius{1, .5f, 1.5f};
    Parameter FocusDistance{10, .1f}, FocalLength{1, 1, 300}, Aperture{5.6f, 1, 32};
    Parameter BladeCount{5, 3, 9}, BladeCurvature{1, 0, 1}, BladeRotation{0, -180, 180};
  };
  struct VolumeProfile {  // an effect is added when it is first switched on
    std::optional<BloomEffect> Bloom;
    std::optional<ChromaticAberrationEffect> ChromaticAberration;
    std::optional<SplitToningEffect> SplitToning;
    std::optional<DepthOfFieldEffect> DepthOfField;
  };

  // While this is null, nothing is drawn, though values still fade.
  Engine::Ptr<Engine::Camera> TargetCamera;
  bool IsPostProcessing = true;  // off: the effects keep their values and are not drawn
  const VolumeProfile& Profile() const { return _profile; }

  // An effect that is switched off keeps its values.
  void Bloom(bool active, float duration, float threshold, float intensity, float scatter, Tint tint,
             bool highQuality);
  void ChromaticAberration(bool active, float duration, float intensity);
  void SplitToning(bool active, float duration, Tint shadows, Tint highlights, float balance);
  void DepthOfFieldGaussian(bool active, float duration, float start, float end, float maxRadius,
                            bool highQuality);
  void DepthOfFieldBokeh(bool active, float duration, float focusDistance, float focalLength, float aperture,
                         int bladeCount, float bladeCurvature, float bladeRotation);
  // Stays true until the late update in which the last fade ends, and counts fades of effects that
  // are switched off too.
  bool CheckIsDoInterpolate() const { return !_interpolateList.empty(); }
  void Clear();

 protected:
  void OnLateUpdate() override;

 private:
  struct InterpolateParameter {
    // Not owned: it points into _profile. That holds because effects are never removed one by one,
    // only by Clear, which empties the list first. A copied or moved controller would leave its
    // fades pointing into the old one.
    Parameter* Target;
    // From is the value at the moment of queueing, so a new fade starts where an earlier one has
    // brought the value.
    float From, To, Duration, Elapsed = 0;
    bool IsDone() const { return Elapsed >= Duration; }
    void Next(float dt);
  };
  void Interpolation(Parameter& parameter, float to, float duration);
  // Queues up to three fades, one for each channel.
  void Interpolation(ColorParameter& parameter, Tint to, float duration);
  void AddRenderPasses(Engine::PassQueue& queue) override;
  void Execute(Engine::Camera& camera, Engine::Picture& target) override;

  VolumeProfile _profile;
  std::vector<InterpolateParameter> _interpolateList;
};
