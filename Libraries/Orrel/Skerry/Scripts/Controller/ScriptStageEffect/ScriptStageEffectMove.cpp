#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptStageEffect/ScriptStageEffectMove.h"

#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptStageEffectController.h"
#include "Libraries/Orrel/Skerry/Scripts/Exception/ScriptExceptions.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/BaseScriptResourcePlaced.h"
#include "Libraries/Orrel/Skerry/Scripts/ScriptAlign.h"

using namespace Engine;

namespace {
constexpr const char* WRONG_DIRECTION = "dirパラメータが正しくありません。";
const Map<std::string, std::string> OPPOSITES = {
    {"left", "right"}, {"right", "left"}, {"top", "bottom"}, {"bottom", "top"}};

// The position, pushed out of sight over one edge.
Vector3 Beyond(const std::string& edge, Vector3 position, const BaseScriptResourcePlaced& target) {
  const Vector3 out = target.AlignPoint(edge + "Out");
  if (edge == "left" || edge == "right")
    position.x = out.x;
  else
    position.y = out.y;
  return position;
}
}  // namespace

ScriptStageEffectAlign::ScriptStageEffectAlign(std::string align, bool isMove)
    : BaseScriptStageEffect(
          {}, isMove ? std::vector{TypeName::align, TypeName::pos} : std::vector{TypeName::align}),
      _align(std::move(align)),
      _isMove(isMove) {}
void ScriptStageEffectAlign::End(Controller& controller) {
  auto& target = controller.Target<BaseScriptResourcePlaced>();
  target.Align = _align;
  if (_isMove) target.SetAlignPosition({});
}

ScriptStageEffectStageMove::ScriptStageEffectStageMove(const Timing& timing, std::optional<Vector3> toScale)
    : BaseScriptStageEffect(timing, {TypeName::pos}), _toScale(toScale) {}
void ScriptStageEffectStageMove::Start(Controller& controller) {
  auto& target = controller.Target<BaseScriptResourcePlaced>();
  _from = target.StagePosition();
  _fromScale = target.Scale();
  _to = Destination(target);
}
void ScriptStageEffectStageMove::Update(Controller& controller, float progress) {
  auto& target = controller.Target<BaseScriptResourcePlaced>();
  target.SetStagePosition(Between(_from, _to, Eased(progress)));
  if (_toScale) target.SetScale(Between(_fromScale, *_toScale, Eased(progress)));
}
void ScriptStageEffectStageMove::End(Controller& controller) {
  auto& target = controller.Target<BaseScriptResourcePlaced>();
  target.SetStagePosition(_to);
  if (_toScale) target.SetScale(*_toScale);
}

ScriptStageEffectMove::ScriptStageEffectMove(const Timing& timing, ScriptDestination destination)
    : ScriptStageEffectStageMove(timing, destination.Scale), _destination(std::move(destination)) {
  if (!_destination.Align.empty()) Then<ScriptStageEffectAlign>(_destination.Align, false);
}
Vector3 ScriptStageEffectMove::Destination(const BaseScriptResourcePlaced& target) const {
  return target.AlignPoint(_destination.Align) + _destination.To;
}

ScriptStageEffectSlideIn::ScriptStageEffectSlideIn(const Timing& timing, const std::string& dir,
                                                   const ScriptDestination& destination)
    : ScriptStageEffectStageMove({}, std::nullopt), _comesFrom(OPPOSITES.Get(dir)), _offset(destination.To) {
  if (_comesFrom.empty()) throw ScriptEngineException(WRONG_DIRECTION);
  Then<ScriptStageEffectMove>(timing, destination);
  Then<ScriptStageEffectAlign>(destination.Align, false);
}
Vector3 ScriptStageEffectSlideIn::Destination(const BaseScriptResourcePlaced& target) const {
  return Beyond(_comesFrom, _offset, target);
}

ScriptStageEffectSlideOut::ScriptStageEffectSlideOut(const Timing& timing, std::string dir,
                                                     std::optional<Vector3> toScale)
    : ScriptStageEffectStageMove(timing, toScale), _dir(std::move(dir)) {
  Then<ScriptStageEffectAlign>(ScriptAlign::STANDBY, true);
}
Vector3 ScriptStageEffectSlideOut::Destination(const BaseScriptResourcePlaced& target) const {
  if (OPPOSITES.Contains(_dir)) return Beyond(_dir, target.StagePosition(), target);
  Errors::Report(WRONG_DIRECTION);
  return target.AlignPoint(ScriptAlign::STANDBY);
}
