/*
 * Copies settings between running particle systems and records that can be stored. Each setting is
 * paired once with its running counterpart in PairPlain or PairCurves, and Read or Write decides
 * which way it goes, so a pair added there works in both directions. Systems and records are
 * matched by their path below the root: the constructor makes one record for each system, and
 * Apply looks the record up again and leaves systems without one as they are.
 */
#include "Libraries/Orrel/EventTimeline/ParticleParam.h"

using namespace Engine;

// One running key becomes a colour key and an alpha key at the same time. The colour's own alpha
// is set to 1, since the real one goes into the separate list.
ParticleParam::ParamGradient::ParamGradient(const Gradient& g) {
  for (auto& k : g.keys) {
    _colorKeys.push_back({k.color.r, k.color.g, k.color.b, 1});
    _colorTimes.push_back(k.time);
    _alphaKeys.push_back(k.color.a);
    _alphaTimes.push_back(k.time);
  }
}
// Joins the two lists by sampling both at every time that occurs in either. Colours at 0 and 1
// with alphas at 0, 0.5 and 1 give three keys, and the one at 0.5 takes its colour from between
// the colour keys.
Gradient ParticleParam::ParamGradient::ToGradient() const {
  std::vector<float> times = _colorTimes;
  times.insert(times.end(), _alphaTimes.begin(), _alphaTimes.end());
  // Sorting has to come first, because unique only drops equal neighbours. Times count as the same
  // only when they are exactly equal.
  std::ranges::sort(times);
  times.erase(std::ranges::unique(times).begin(), times.end());
  auto keys = [](auto& values, auto& at, auto make) {
    Gradient g;
    // Stops at the shorter list, so a value without a time, or a time without a value, is dropped.
    for (size_t i = 0; i < values.size() && i < at.size(); ++i) g.keys.push_back({at[i], make(values[i])});
    return g;
  };
  // Colours get alpha 1 and alphas get white, so multiplying the two samples keeps the colour of
  // one and the alpha of the other.
  Gradient colors = keys(_colorKeys, _colorTimes, [](auto& c) { return Tint{c.r, c.g, c.b, 1}; });
  Gradient alphas = keys(_alphaKeys, _alphaTimes, [](float a) { return Tint{1, 1, 1, a}; });
  Gradient g;
  for (float t : times) g.keys.push_back({t, colors.At(t) * alphas.At(t)});
  return g;
}

// ---------------------------------------------------------------- pairs of a stored and a running value
// Reading and writing walk through the same pairs; `copy` goes one way or the other.
namespace {
struct Read {
  void operator()(auto& stored, const auto& running) const {
    // The explicit cast is what lets a running gradient become a ParamGradient, whose constructor
    // is explicit.
    stored = std::decay_t<decltype(stored)>(running);
  }
};
struct Write {
  void operator()(const auto& stored, auto& running) const { running = stored; }
  // Curves and gradients need a conversion on the way back; these overloads win over the plain
  // assignment above.
  void operator()(const CurveParam& stored, Curve& running) const { running = stored.ToAnimationCurve(); }
  void operator()(const ParticleParam::ParamGradient& stored, Gradient& running) const {
    running = stored.ToGradient();
  }
};
// Ignores const, because the record is const while writing and mutable while reading. Both must
// reach the same PairValue overload.
template <class T, class Plain>
concept Is = std::same_as<std::remove_const_t<T>, Plain>;
}  // namespace

// Only what its mode uses.
static void PairValue(Is<ParticleParam::MinMaxCurve> auto& d, auto& s, auto copy) {
  // These numbers are the ones kept in Mode, so their order must not change.
  enum { CONSTANT, CURVE, TWO_CURVES, TWO_CONSTANTS };
  // The mode goes first, since the tests below look at d.Mode: when reading it has only now
  // arrived. With mode 3 both constants are copied and the curves are skipped; with mode 2 both
  // curves and the multiplier are. What a mode doesn't use keeps its former value on the receiving
  // side.
  copy(d.Mode, s.mode);
  if (d.Mode == CONSTANT || d.Mode == TWO_CONSTANTS) copy(d.ConstantMax, s.max);
  if (d.Mode == TWO_CONSTANTS) copy(d.ConstantMin, s.min);
  if (d.Mode == TWO_CURVES) copy(d._paramCurveMin, s.curveMin);
  if (d.Mode != CURVE && d.Mode != TWO_CURVES) return;
  copy(d._paramCurveMax, s.curveMax);
  copy(d.CurveMultiplier, s.multiplier);
}
// Works like the overload for curves, mode first. Mode 2 copies both colours, mode 3 both
// gradients, and modes 1 and 4 only the upper gradient. A mode above 4 copies nothing but itself.
static void PairValue(Is<ParticleParam::MinMaxGradient> auto& d, auto& s, auto copy) {
  enum { COLOR, GRADIENT, TWO_COLORS, TWO_GRADIENTS, RANDOM_COLOR };
  copy(d.Mode, s.mode);
  if (d.Mode == TWO_COLORS) copy(d.ColorMin, s.min);
  if (d.Mode == TWO_GRADIENTS) copy(d._paramGradientMin, s.gradientMin);
  if (d.Mode == COLOR || d.Mode == TWO_COLORS)
    copy(d.ColorMax, s.max);
  else if (d.Mode <= RANDOM_COLOR)
    copy(d._paramGradientMax, s.gradientMax);
}
static void PairCurves(auto& d, auto& s, auto copy) {
  // The type of the stored member picks the overload, so curves and gradients can stand in one
  // list.
  auto curve = [copy](auto& stored, auto& running) { PairValue(stored, running, copy); };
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
// Values that need no mode. The caller passes Read or Write as `value`, just as for the curves.
static void PairPlain(auto& d, auto& s, auto value) {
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
  PairPlain(*this, system.settings, Read());
  PairCurves(*this, system.settings, Read());
  RendererEnable = system.visible;
}
void ParticleParam::ParticleData::ToParticleSystem(ParticleSystem& system) const {
  PairPlain(*this, system.settings, Write());
  // Kept aside because PairCurves overwrites both. Without StartSize3D they are put back, so only
  // the X size of the record takes effect: a system whose Y size is 2 still has 2 afterwards.
  auto y = system.settings.startSizeY, z = system.settings.startSizeZ;
  PairCurves(*this, system.settings, Write());
  if (!StartSize3D) system.settings.startSizeY = y, system.settings.startSizeZ = z;
  system.visible = RendererEnable;
}

ParticleParam::ParticleParam(Ptr<SceneObject> root) {
  for (auto& p : root->GetAll<ParticleSystem>(true))
    _dataList.emplace_back().FromParticleSystem(*p, GetHierarchyPath(p->object(), root, false, "."));
}
// The path must be built with the same arguments as in the constructor, or no name would match.
void ParticleParam::Apply(Ptr<SceneObject> root) const {
  for (auto& p : root->GetAll<ParticleSystem>(true))
    if (auto* data = Find(GetHierarchyPath(p->object(), root, false, "."))) data->ToParticleSystem(*p);
}
// Returns the first match, so systems that share a path all receive the record of the first one.
const ParticleParam::ParticleData* ParticleParam::Find(const std::string& name) const {
  auto found = std::ranges::find(_dataList, name, &ParticleData::Name);
  return found == _dataList.end() ? nullptr : &*found;
}
// Puts the names of the parents in front until the root is reached. For B under A under root R,
// the separator "." gives "A.B", or "R.A.B" with the root's name. The root itself yields its own
// name whatever the flag says. When the root is null or not above the object, the path runs up to
// the topmost parent.
std::string ParticleParam::GetHierarchyPath(Ptr<SceneObject> object, Ptr<SceneObject> root,
                                            bool includeRootName, const std::string& separator) {
  std::string path = object->name;
  if (!(object == root)) {
    auto parent = object->parent();
    for (; parent && !(parent == root); parent = parent->parent()) path = parent->name + separator + path;
    // The test of root matters: with a null root the walk ends at a null parent, which would
    // compare equal to it.
    if (root && includeRootName && parent == root) path = root->name + separator + path;
  }
  return path;
}
