#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptStageEffect/BaseScriptStageEffect.h"

#include "Libraries/Orrel/Utils/EasingValue.h"

BaseScriptStageEffect::BaseScriptStageEffect(const Timing& timing, std::vector<TypeName> typeNames)
    : StartTime(timing.StartTime),
      Duration(timing.Duration),
      Easing(timing.Easing),
      Loop(timing.Loop),
      LoopEndCount(timing.LoopEndCount),
      _typeName(std::move(typeNames)) {}

BaseScriptStageEffect::~BaseScriptStageEffect() {
  if (ChainNext && ChainNext->_chainPrev == this) ChainNext->_chainPrev = nullptr;
}

float BaseScriptStageEffect::GetEasingRatio(float progress, EasingType easingType) {
  switch (easingType) {
    case EasingType::quadIn:
      return EasingValue::QuadIn(progress);
    case EasingType::quadOut:
      return EasingValue::QuadOut(progress);
    case EasingType::quadInOut:
      return EasingValue::QuadInOut(progress);
    default:
      return progress;
  }
}
float BaseScriptStageEffect::GetLoopProgress(float progress) const {
  return Loop == LoopType::yoyo && _loopCount % 2 == 1 ? 1 - progress : progress;
}

// ---------------------------------------------------------------- chains
void BaseScriptStageEffect::AddChainNext(BaseScriptStageEffect& effect, Ref next) {
  if (next.get() == &effect) return;
  if (effect.GetChainRoot().HasChain(*next) || next->GetChainRoot().HasChain(effect))
    return Engine::Errors::Report("AddChainNext Error!");
  BaseScriptStageEffect* last = &effect;
  while (last->ChainNext) last = last->ChainNext.get();
  next->CutFromPrevious();
  next->_chainPrev = last;
  last->ChainNext = std::move(next);
}
void BaseScriptStageEffect::CutFromPrevious() {
  if (auto* previous = std::exchange(_chainPrev, nullptr)) previous->ChainNext = nullptr;
}
const BaseScriptStageEffect& BaseScriptStageEffect::GetChainRoot() const {
  return _chainPrev ? _chainPrev->GetChainRoot() : *this;
}
bool BaseScriptStageEffect::HasChain(const BaseScriptStageEffect& needle) const {
  return this == &needle || (ChainNext && ChainNext->HasChain(needle));
}
std::vector<BaseScriptStageEffect::TypeName> BaseScriptStageEffect::TypeNamesInChildren() const {
  std::vector<TypeName> all;
  for (auto* effect = this; effect; effect = effect->ChainNext.get())
    for (TypeName name : effect->_typeName)
      if (!std::ranges::count(all, name)) all.push_back(name);
  return all;
}
