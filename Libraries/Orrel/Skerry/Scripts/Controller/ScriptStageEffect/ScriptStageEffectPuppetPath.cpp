#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptStageEffect/ScriptStageEffectPuppetPath.h"

#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptStageEffect/ScriptStageEffectMove.h"
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptStageEffectController.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourcePuppetChara.h"
#include "Libraries/Orrel/Utils/Bezier.h"

using namespace Engine;

ScriptStageEffectPuppetPath::ScriptStageEffectPuppetPath(const Timing& timing, Path path)
    : BaseScriptStageEffect(timing, {TypeName::pos, TypeName::rotate}), _path(std::move(path)) {
  if (!_path.Align.empty()) Then<ScriptStageEffectAlign>(_path.Align, false);
}

void ScriptStageEffectPuppetPath::Start(Controller& controller) {
  auto& puppet = controller.Target<ScriptResourcePuppetChara>();
  for (auto& point : _path.Points) point = point + puppet.AlignPoint(_path.Align);
  _path.Points.insert(_path.Points.begin(), puppet.StagePosition());
  _path.Angles.insert(_path.Angles.begin(), puppet.StageEulerAngle());
  _path.Scales.insert(_path.Scales.begin(), puppet.Scale());
  for (float angle : _path.Angles) _rotations.push_back(FromEuler({0, 0, angle}));
}
void ScriptStageEffectPuppetPath::Update(Controller& controller, float progress) {
  auto& puppet = controller.Target<ScriptResourcePuppetChara>();
  if (_path.Points.size() > 1) puppet.SetStagePosition(At(_path.Points, progress));
  if (_rotations.size() > 1) puppet.SetStageEulerAngle(ToEuler(At(_rotations, progress)).z);
  if (_path.Scales.size() > 1) puppet.SetScale(At(_path.Scales, progress));
}
void ScriptStageEffectPuppetPath::End(Controller& controller) {
  const bool isBack = Loop == LoopType::yoyo && LoopEndCount % 2 != 1;
  auto last = [isBack](auto& values) { return isBack ? values.front() : values.back(); };
  auto& puppet = controller.Target<ScriptResourcePuppetChara>();
  puppet.SetStagePosition(last(_path.Points));
  puppet.SetStageEulerAngle(last(_path.Angles));
  if (_path.Scales.size() > 1) puppet.SetScale(last(_path.Scales));
}

template <class T>
T ScriptStageEffectPuppetSequentialMove::OnSegment(const std::vector<T>& values, float progress) const {
  const int segments = int(values.size()) - 1;
  const float way = progress * float(segments);
  const int segment = std::min(int(way), segments - 1);
  return Lerp(values[segment], values[segment + 1], Eased(way - float(segment)));
}
Vector3 ScriptStageEffectPuppetSequentialMove::At(const std::vector<Vector3>& values, float progress) const {
  return OnSegment(values, progress);
}
Quaternion ScriptStageEffectPuppetSequentialMove::At(const std::vector<Quaternion>& values,
                                                     float progress) const {
  return OnSegment(values, progress);
}

Vector3 ScriptStageEffectPuppetTweening::At(const std::vector<Vector3>& values, float progress) const {
  return Vector3Bezier(values).Evaluate(Eased(progress));
}
Quaternion ScriptStageEffectPuppetTweening::At(const std::vector<Quaternion>& values, float progress) const {
  return QuaternionBezier(values).Evaluate(Eased(progress));
}
