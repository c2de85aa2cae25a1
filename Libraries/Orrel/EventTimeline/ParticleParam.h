// The settings of every particle system of an effect, by their paths: an event can bring others along.
#pragma once
#include "Engine/Draw/Particles.h"
#include "Libraries/Orrel/EventTimeline/EventParameters.h"

class EffectBehaviour;

class ParticleParam {
 public:
  // Colours and alphas have separate keys, each value list running parallel to its list of times.
  // The two pairs may differ in length and in times.
  struct ParamGradient {
    std::vector<ColorValueParam> _colorKeys;
    std::vector<float> _colorTimes, _alphaKeys, _alphaTimes;
    int _mode = 0;
    FIELDS(_colorKeys, _colorTimes, _alphaKeys, _alphaTimes, _mode)
    ParamGradient() = default;
    explicit ParamGradient(const Engine::Gradient& g);
    // The result has one key for each distinct time, so it can hold more keys than either list.
    Engine::Gradient ToGradient() const;
  };
  // Mode tells which values count: 0 ConstantMax, 1 the max curve, 2 both curves, 3 both
  // constants. CurveMultiplier goes with the curves only. In a fresh record the values that don't
  // count stay at their defaults.
  struct MinMaxCurve {
    int Mode = 0;
    float ConstantMin = 0, ConstantMax = 0, CurveMultiplier = 0;
    CurveParam _paramCurveMin, _paramCurveMax;
    FIELDS(Mode, ConstantMin, ConstantMax, CurveMultiplier, _paramCurveMin, _paramCurveMax)
  };
  // Mode tells which values count: 0 ColorMax, 1 the max gradient, 2 both colours, 3 both
  // gradients, 4 the max gradient.
  struct MinMaxGradient {
    int Mode = 0;
    ColorValueParam ColorMax, ColorMin;
    ParamGradient _paramGradientMin, _paramGradientMax;
    FIELDS(Mode, ColorMax, ColorMin, _paramGradientMin, _paramGradientMax)
  };
  struct SizeOverLifetimeModule {
    bool Enabled = false, SeparateAxes = false;
    // All four are carried whether or not SeparateAxes is set; the flag is merely passed along
    // with them.
    MinMaxCurve Size, X, Y, Z;
    FIELDS(Enabled, SeparateAxes, Size, X, Y, Z)
  };
  struct ColorOverLifetimeModule {
    bool Enabled = false;
    MinMaxGradient Color;
    FIELDS(Enabled, Color)
  };
  struct LimitVelocityOverLifetimeModule {
    bool Enabled = false;
    float Dampen = 0;
    // Carried even while the module is disabled, so switching Enabled alone in a record keeps
    // usable limits.
    MinMaxCurve Limit, LimitX, LimitY, LimitZ;
    bool SeparateAxes = false;
    int Space = 0;
    FIELDS(Enabled, Dampen, Limit, LimitX, LimitY, LimitZ, SeparateAxes, Space)
  };
  struct VelocityOverLifetimeModule {
    bool Enabled = false;
    int Space = 0;  // carried, never applied
    MinMaxCurve X, Y, Z;
    FIELDS(Enabled, Space, X, Y, Z)
  };
  struct RotationOverLifetimeModule {
    bool Enabled = false, SeparateAxes = false;
    MinMaxCurve X, Y, Z;
    FIELDS(Enabled, SeparateAxes, X, Y, Z)
  };
  // A copy of one system's settings, without any tie to the system it came from.
  struct ParticleData {
    // The path below the root, with "." between names. It is the key for Find, so renaming or
    // moving an object in the effect breaks the match.
    std::string Name;
    bool Looping = false;
    float Duration = 0;
    MinMaxCurve StartLifetime;
    int MaxParticles = 0;
    MinMaxCurve RateOverTime;
    // When false, StartSizeY and StartSizeZ are still recorded but are not written back.
    bool StartSize3D = false;
    MinMaxCurve StartSizeX, StartSizeY, StartSizeZ;
    SizeOverLifetimeModule SizeOverLifetime;
    MinMaxGradient StartColor;
    ColorOverLifetimeModule ColorOverLifetime;
    MinMaxGradient ColorOverTrail;
    MinMaxCurve StartSpeed;
    LimitVelocityOverLifetimeModule LimitVelocityOverLifetime;
    float SimulationSpeed = 0;
    MinMaxCurve GravityModifier;
    VelocityOverLifetimeModule VelocityOverLifetime;
    RotationOverLifetimeModule RotationOverLifetime;
    // Mirrors the system's visibility, which is kept apart from its other settings.
    bool RendererEnable = false;
    FIELDS(Name, Looping, Duration, StartLifetime, MaxParticles, RateOverTime, StartSize3D, StartSizeX,
           StartSizeY, StartSizeZ, SizeOverLifetime, StartColor, ColorOverLifetime, ColorOverTrail,
           StartSpeed, LimitVelocityOverLifetime, SimulationSpeed, GravityModifier, VelocityOverLifetime,
           RotationOverLifetime, RendererEnable)
    void FromParticleSystem(const Engine::ParticleSystem& system, std::string name);
    // Overwrites the settings in place. Values that a record's modes don't use stay as the system
    // had them.
    void ToParticleSystem(Engine::ParticleSystem& system) const;
  };
  // In the order in which the systems were found below the root.
  std::vector<ParticleData> _dataList;
  FIELDS(_dataList)

  ParticleParam() = default;
  explicit ParticleParam(Engine::Ptr<Engine::SceneObject> root);  // of all below it, inactive ones included
  // The root must not be null. Records that match no system are passed over.
  void Apply(Engine::Ptr<Engine::SceneObject> root) const;
  // Null when no record has that name. The pointer leads into _dataList and is lost when that list
  // changes.
  const ParticleData* Find(const std::string& name) const;
  static std::string GetHierarchyPath(Engine::Ptr<Engine::SceneObject> object,
                                      Engine::Ptr<Engine::SceneObject> root, bool includeRootName,
                                      const std::string& separator);
};
