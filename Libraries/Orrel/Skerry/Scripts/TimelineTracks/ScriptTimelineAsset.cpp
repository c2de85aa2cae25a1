#include "Libraries/Orrel/Skerry/Scripts/TimelineTracks/ScriptTimelineAsset.h"

#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptCurtainController.h"
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptStageEffect/ScriptStageEffectPuppetParam.h"
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptStageEffectController.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourcePuppetChara.h"

using namespace Engine;

void ScriptCurtainAsset::OnPlay(const ScriptClipTarget& target) const {
  if (!target.Curtain) return;
  const bool isFade = Method == CurtainMethod::Open || Method == CurtainMethod::Close;
  const float duration = isFade && Speed > 0 ? 1 / Speed : 0;
  if (Method == CurtainMethod::Open || Method == CurtainMethod::Opened)
    target.Curtain->Open(duration, IsWhite, false);
  else
    target.Curtain->Close(duration, IsWhite, false);
}

static BaseScriptStageEffect::Ref EffectOf(const ScriptPuppetControlAsset::ParameterSet& set,
                                           float duration) {
  using BlendMode = PuppetController::BlendMode;
  constexpr std::array MODES{BlendMode::OVERRIDE, BlendMode::ADDITIVE, BlendMode::MULTIPLY};
  const BaseScriptStageEffect::Timing timing{0, duration, set.Easing, set.Loop, set.LoopCount};
  if (set.Method == ScriptPuppetControlAsset::ParamMethod::Unset)
    return std::make_shared<ScriptStageEffectPuppetParamUnset>(timing, set.Name);
  return std::make_shared<ScriptStageEffectPuppetParamBlend>(timing, set.Name, MODES.at(size_t(set.Method)),
                                                             set.Value);
}
void ScriptPuppetControlAsset::OnPlay(const ScriptClipTarget& target) const {
  constexpr std::array MOTION_NAMES{"wait", "loop01", "loop02", "finish", "finish_loop"};
  constexpr int LAST_OF_FIRST_SET = 5;  // higher numbers count the same expressions again
  auto chara = target.Resource.As<ScriptResourcePuppetChara>();
  if (!chara) return;
  const float duration = float(Duration);
  if (IsSetMotion && size_t(MotionValue) < MOTION_NAMES.size())
    chara->StartMotion(MOTION_NAMES[size_t(MotionValue)], duration);
  if (IsSetExpression)
    chara->SetExpression(ExpressionValue - (ExpressionValue > LAST_OF_FIRST_SET ? LAST_OF_FIRST_SET : 0),
                         duration);
  for (auto& set : ParameterSets) chara->Controller()->AddStageEffect(EffectOf(set, duration));
}

void ScriptMotionPathAsset::ProcessFrame(const ScriptClipTarget& target, float progress) const {
  if (!target.Resource || PathPoints.empty()) return;
  const float way = BaseScriptStageEffect::GetEasingRatio(progress, EasingType);
  const Vector2 point = ScriptMotionPath::GetPoint(PathPoints, way, IsLoop);
  target.Resource->SetStagePosition({point.x, point.y});
}

void ScriptScaleCurveAsset::ProcessFrame(const ScriptClipTarget& target, float progress) const {
  if (!target.Resource) return;
  Curve curve;
  for (auto& key : EasingCurve) curve.keys.push_back({key.time, key.value, key.inTangent, key.outTangent});
  target.Resource->SetScale(Lerp(ScaleFrom.InSpace(), ScaleTo.InSpace(), curve.Evaluate(progress)));
}

void ScriptTransformControlAsset::ProcessFrame(const ScriptClipTarget& target, float) const {
  if (!target.Resource) return;
  target.Resource->SetStagePosition(StagePosition.InSpace());
  target.Resource->SetScale(Scale.InSpace());
  if (auto puppet = target.Resource.As<ScriptResourcePuppetChara>()) puppet->SetStageEulerAngle(EulerAngleZ);
}
