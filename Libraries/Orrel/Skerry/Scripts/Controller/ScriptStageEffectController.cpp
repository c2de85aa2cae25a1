#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptStageEffectController.h"

using namespace Engine;

REGISTER OnReset([] { ScriptStageEffectController::IsPause = false; });

void ScriptStageEffectController::OnLateUpdate() {
  if (Mode == UpdateMode::LATE_UPDATE && !IsPause) UpdateProgress(World::current->delta);
}
void ScriptStageEffectController::OnFixedUpdate() {
  if (Mode == UpdateMode::FIXED_UPDATE && !IsPause) UpdateProgress(World::current->fixedStep);
}

// ---------------------------------------------------------------- stepping
void ScriptStageEffectController::UpdateProgress(float dt) {
  constexpr int VISIT_LIMIT = 500;
  _uptime += dt;
  ApplyOneTimeParams();
  int visits = 0;
  for (size_t slot = 0; slot < _stageEffectList.size();) {
    if (++visits >= VISIT_LIMIT) throw std::runtime_error("infinity loop!!!");
    const Effect effect = _stageEffectList[slot];
    if (!Step(*effect)) {
      ++slot;
      continue;
    }
    DetachStageEffectTypeNames(effect);
    NextEffectByTypeName();
    if (effect->ChainNext && Place(effect->ChainNext))
      _stageEffectList[slot] = effect->ChainNext;
    else
      _stageEffectList.erase(_stageEffectList.begin() + slot);
  }
  ApplyOneTimeParams();
}

bool ScriptStageEffectController::Step(BaseScriptStageEffect& effect) {
  if (effect.IsEnded) return true;
  const float progress = effect.Duration > 0 ? (_uptime - effect.StartUptime) / effect.Duration : 1;
  if (progress < 0) return false;
  if (!std::exchange(effect.IsRunning, true)) effect.Start(*this);
  if (progress < 1) {
    effect.Update(*this, effect.GetLoopProgress(progress));
    return false;
  }
  effect.AddLoopCount();
  if (effect.IsLoopEnd())
    Finish(effect);
  else
    effect.ResetTime(_uptime);
  return effect.IsEnded;
}

void ScriptStageEffectController::Finish(BaseScriptStageEffect& effect) {
  if (std::exchange(effect.IsEnded, true)) return;
  if (!std::exchange(effect.IsRunning, true)) effect.Start(*this);
  effect.End(*this);
}

void ScriptStageEffectController::ClearStageEffectAll() {
  for (Effect effect : std::vector(_stageEffectList))
    for (; effect; effect = effect->ChainNext) Finish(*effect);
  _stageEffectList.clear();
  _effectByTypeName.clear();
}
void ScriptStageEffectController::EndOtherRunningEffects(const BaseScriptStageEffect& effect) {
  for (auto& other : _stageEffectList)
    if (other.get() != &effect && other->IsRunning) Finish(*other);
}
void ScriptStageEffectController::Clear() {
  _uptime = 0;
  _stageEffectList.clear();
  _effectByTypeName.clear();
}

// ---------------------------------------------------------------- queueing
void ScriptStageEffectController::AddStageEffect(Effect effect) {
  if (Place(effect)) _stageEffectList.push_back(std::move(effect));
}
bool ScriptStageEffectController::Place(const Effect& effect) {
  effect->Init(_uptime);
  return !QueuesEffects() || AttachStageEffectTypeNames(effect);
}

bool ScriptStageEffectController::AttachStageEffectTypeNames(const Effect& effect) {
  const auto typeNames = effect->TypeNamesInChildren();
  Effect before;
  for (auto name : typeNames) {
    auto holder = _effectByTypeName.find(name);
    if (holder == _effectByTypeName.end() || holder->second->GetChainRoot().HasChain(*effect)) continue;
    before = holder->second;
    break;
  }
  if (before) BaseScriptStageEffect::AddChainNext(*before, effect);
  for (auto name : typeNames) _effectByTypeName[name] = before ? before : effect;
  return !before;
}
void ScriptStageEffectController::DetachStageEffectTypeNames(const Effect& effect) {
  effect->CutFromPrevious();
  std::erase_if(_effectByTypeName, [&](auto& entry) { return entry.second == effect; });
}
// Also past effects that still run: what comes later runs beside them, and stored scripts count on it.
void ScriptStageEffectController::NextEffectByTypeName() {
  for (auto& [name, effect] : _effectByTypeName) effect = Effect(effect->ChainNext);
  std::erase_if(_effectByTypeName, [](auto& entry) { return !entry.second; });
}
