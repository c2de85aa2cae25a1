#include "Libraries/Orrel/EventTimeline/ParticleParam.h"

using namespace Engine;

static CurveParam Stored(const Curve& c) {
  CurveParam p;
  p.keys.clear();
  for (auto& k : c.keys) p.keys.push_back({k.time, k.value, k.in, k.out});
  return p;
}
ParticleParam::ParamGradient::ParamGradient(const Gradient& g) {
  for (auto& k : g.keys) {
    _colorKeys.push_back({k.color.r, k.color.g, k.color.b, 1});
    _colorTimes.push_back(k.time);
    _alphaKeys.push_back(k.color.a);
    _alphaTimes.push_back(k.time);
  }
}
Gradient ParticleParam::ParamGradient::ToGradient() const {
  std::vector<float> times = _colorTimes;
  times.insert(times.end(), _alphaTimes.begin(), _alphaTimes.end());
  std::ranges::sort(times);
  times.erase(std::ranges::unique(times).begin(), times.end());
  auto keys = [](auto& values, auto& at, auto make) {
    Gradient g;
    for (size_t i = 0; i < values.size() && i < at.size(); ++i) g.keys.push_back({at[i], make(values[i])});
    return g;
  };
  Gradient colors = keys(_colorKeys, _colorTimes, [](auto& c) { return Tint{c.r, c.g, c.b, 1}; });
  Gradient alphas = keys(_alphaKeys, _alphaTimes, [](float a) { return Tint{1, 1, 1, a}; });
  Gradient g;
  for (float t : times) g.keys.push_back({t, colors.At(t) * alphas.At(t)});
  return g;
}

void ParticleParam::MinMaxCurve::FromParticleSystem(const ParticleCurve& c) {
  Mode = c.mode;
  if (Mode == 0 || Mode == 3) ConstantMax = c.max;
  if (Mode == 3) ConstantMin = c.min;
  if (Mode == 1 || Mode == 2) _paramCurveMax = Stored(c.curveMax), CurveMultiplier = c.multiplier;
  if (Mode == 2) _paramCurveMin = Stored(c.curveMin);
}
void ParticleParam::MinMaxCurve::ToParticleSystem(ParticleCurve& c) const {
  c.mode = Mode;
  if (Mode == 0 || Mode == 3) c.max = ConstantMax;
  if (Mode == 3) c.min = ConstantMin;
  if (Mode == 1 || Mode == 2) c.curveMax = _paramCurveMax.ToAnimationCurve(), c.multiplier = CurveMultiplier;
  if (Mode == 2) c.curveMin = _paramCurveMin.ToAnimationCurve();
}
void ParticleParam::MinMaxGradient::FromParticleSystem(const ParticleGradient& g) {
  auto color = [](Tint t) { return ColorValueParam{t.r, t.g, t.b, t.a}; };
  Mode = g.mode;
  if (Mode == 0 || Mode == 2) ColorMax = color(g.max);
  if (Mode == 2) ColorMin = color(g.min);
  if (Mode == 1 || Mode == 3 || Mode == 4) _paramGradientMax = ParamGradient(g.gradientMax);
  if (Mode == 3) _paramGradientMin = ParamGradient(g.gradientMin);
}
void ParticleParam::MinMaxGradient::ToParticleSystem(ParticleGradient& g) const {
  g.mode = Mode;
  if (Mode == 0 || Mode == 2) g.max = ColorMax;
  if (Mode == 2) g.min = ColorMin;
  if (Mode == 1 || Mode == 3 || Mode == 4) g.gradientMax = _paramGradientMax.ToGradient();
  if (Mode == 3) g.gradientMin = _paramGradientMin.ToGradient();
}

// Both ways walk through the same pairs. `size` comes from the uniform size unless the axes are apart.
template <class Data, class Settings, class F>
static void Pair(Data& d, Settings& s, F curve) {
  curve(d.StartLifetime, s.startLifetime);
  curve(d.RateOverTime, s.rateOverTime);
  curve(d.StartSizeX, s.startSizeX);
  curve(d.StartSizeY, s.startSizeY);
  curve(d.StartSizeZ, s.startSizeZ);
  curve(d.SizeOverLifetime.Size, s.sizeOverLifetime.size);
  curve(d.SizeOverLifetime.X, s.sizeOverLifetime.x);
  curve(d.SizeOverLifetime.Y, s.sizeOverLifetime.y);
  curve(d.SizeOverLifetime.Z, s.sizeOverLifetime.z);
  curve(d.StartColor, s.startColor);
  curve(d.ColorOverLifetime.Color, s.colorOverLifetime.color);
  curve(d.ColorOverTrail, s.colorOverTrail);
  curve(d.StartSpeed, s.startSpeed);
  curve(d.LimitVelocityOverLifetime.Limit, s.limitVelocity.limit);
  curve(d.LimitVelocityOverLifetime.LimitX, s.limitVelocity.x);
  curve(d.LimitVelocityOverLifetime.LimitY, s.limitVelocity.y);
  curve(d.LimitVelocityOverLifetime.LimitZ, s.limitVelocity.z);
  curve(d.GravityModifier, s.gravityModifier);
  curve(d.VelocityOverLifetime.X, s.velocity.x);
  curve(d.VelocityOverLifetime.Y, s.velocity.y);
  curve(d.VelocityOverLifetime.Z, s.velocity.z);
  curve(d.RotationOverLifetime.X, s.rotation.x);
  curve(d.RotationOverLifetime.Y, s.rotation.y);
  curve(d.RotationOverLifetime.Z, s.rotation.z);
}
template <class Data, class Settings, class F>
static void PairPlain(Data& d, Settings& s, F value) {
  value(d.Looping, s.looping);
  value(d.Duration, s.duration);
  value(d.MaxParticles, s.maxParticles);
  value(d.StartSize3D, s.startSize3D);
  value(d.SizeOverLifetime.Enabled, s.sizeOverLifetime.enabled);
  value(d.SizeOverLifetime.SeparateAxes, s.sizeOverLifetime.separateAxes);
  value(d.ColorOverLifetime.Enabled, s.colorOverLifetime.enabled);
  value(d.LimitVelocityOverLifetime.Enabled, s.limitVelocity.enabled);
  value(d.LimitVelocityOverLifetime.Dampen, s.limitVelocity.dampen);
  value(d.LimitVelocityOverLifetime.SeparateAxes, s.limitVelocity.separateAxes);
  value(d.LimitVelocityOverLifetime.Space, s.limitVelocity.space);
  value(d.SimulationSpeed, s.simulationSpeed);
  value(d.VelocityOverLifetime.Enabled, s.velocity.enabled);
  value(d.RotationOverLifetime.Enabled, s.rotation.enabled);
  value(d.RotationOverLifetime.SeparateAxes, s.rotation.separateAxes);
}
void ParticleParam::ParticleData::FromParticleSystem(const ParticleSystem& system, std::string name) {
  Name = std::move(name);
  PairPlain(*this, system.settings, [](auto& d, auto& s) { d = s; });
  Pair(*this, system.settings, [](auto& d, auto& s) { d.FromParticleSystem(s); });
  RendererEnable = system.visible;
}
void ParticleParam::ParticleData::ToParticleSystem(ParticleSystem& system) const {
  PairPlain(*this, system.settings, [](auto& d, auto& s) { s = d; });
  auto y = system.settings.startSizeY, z = system.settings.startSizeZ;
  Pair(*this, system.settings, [](auto& d, auto& s) { d.ToParticleSystem(s); });
  if (!StartSize3D) system.settings.startSizeY = y, system.settings.startSizeZ = z;
  system.visible = RendererEnable;
}

ParticleParam::ParticleParam(Ptr<SceneObject> root) {
  for (auto& p : root->GetAll<ParticleSystem>(true))
    _dataList.emplace_back().FromParticleSystem(*p, GetHierarchyPath(p->object(), root, false, "."));
}
void ParticleParam::Apply(Ptr<SceneObject> root) const {
  for (auto& p : root->GetAll<ParticleSystem>(true))
    if (auto* data = Find(GetHierarchyPath(p->object(), root, false, "."))) data->ToParticleSystem(*p);
}
const ParticleParam::ParticleData* ParticleParam::Find(const std::string& name) const {
  auto found = std::ranges::find(_dataList, name, &ParticleData::Name);
  return found == _dataList.end() ? nullptr : &*found;
}
std::string ParticleParam::GetHierarchyPath(Ptr<SceneObject> object, Ptr<SceneObject> root,
                                            bool includeRootName, const std::string& separator) {
  std::string path = object->name;
  if (!(object == root)) {
    auto parent = object->parent();
    for (; parent && !(parent == root); parent = parent->parent()) path = parent->name + separator + path;
    if (root && includeRootName && parent == root) path = root->name + separator + path;
  }
  return path;
}
