#include "Libraries/Orrel/EventTimeline/AnimationGraph.h"

using namespace Engine;

void AnimationBlendBehaviour::PlayClip(ClipRef clip, float position, float weight) {
  if (_currentClipIndex < 0 || _clips[_currentClipIndex].clip != clip) {
    _currentClipIndex = _currentClipIndex == 0 ? 1 : 0;
    _clips[_currentClipIndex] = {clip, position, 0};
  }
  SetClipWeight(weight);
}
void AnimationBlendBehaviour::SetClipWeight(float weight) {
  if (_currentClipIndex < 0) return;
  const bool controlled = _animCtrl && _animatorWeight > 0;
  if (controlled) _animatorWeight = 1 - weight;
  Slot &now = _clips[_currentClipIndex], &other = _clips[1 - _currentClipIndex];
  now.weight = controlled || other.clip ? weight : 1;
  if (other.clip) other.weight = controlled ? 0 : 1 - weight;
}
void AnimationBlendBehaviour::PlayAnimator(int state, int layer, float position, float weight,
                                           float transitionDuration) {
  if (!_animCtrl || !_animator || !_animator->HasState(state, layer)) return;
  const bool rewind = position < _prevAnimatorPosition;
  if (state != _lastPlayState || rewind) {
    _animator->Play(state, layer);
    if (_animatorWeight <= 0) SetAnimatorWeight(weight);
    _animator->Step(position);
    (void)transitionDuration;  // the animator fades by itself
    _lastPlayState = state;
  }
  _prevAnimatorPosition = position;
}
void AnimationBlendBehaviour::SetAnimatorWeight(float weight) {
  if (_animatorWeight >= 1) return;
  _animatorWeight = weight;
  for (auto& s : _clips)
    if (s.weight > 0) s.weight = 1 - weight;
}
void AnimationBlendBehaviour::PlayAdditiveClip(ClipRef clip, float position, float weight) {
  if (!clip) {
    _additive.weight = 0;
    return;
  }
  _additive = {clip, position, weight};
}
void AnimationBlendBehaviour::Evaluate(float dt) {
  if (!_animator) return;
  SceneObject& root = *_animator->object();
  if (_animCtrl && _animatorWeight > 0) _animator->Step(dt);
  float shown = _animCtrl ? _animatorWeight : 0;
  for (int i : {1 - std::max(0, _currentClipIndex), std::max(0, _currentClipIndex)}) {
    Slot& s = _clips[i];
    if (!s.clip) continue;
    s.time += dt;
    if (s.weight <= 0) continue;
    shown += s.weight;
    _pose.Apply(root, *s.clip, s.time, s.weight / shown);
  }
  if (_additive.clip && _additive.weight > 0)
    _pose.Apply(root, *_additive.clip, _additive.time, _additive.weight);
}

int AnimationGraph::ConnectOutput(Ptr<Animator> animator) {
  if (!animator) return 0;
  for (size_t i = 0; i < _outputList.size(); ++i)
    if (_outputList[i].animator == animator) {
      _outputList[i].connected = true;
      return int(i) + 1;
    }
  animator->manual = true;
  _outputList.push_back({animator, true, std::make_unique<AnimationBlendBehaviour>(animator)});
  return int(_outputList.size());
}
void AnimationGraph::DisconnectOutput(Ptr<Animator> animator) {
  for (auto& o : _outputList)
    if (o.animator == animator) o.connected = false;
}
bool AnimationGraph::IsConnectOutput(Ptr<Animator> animator) const {
  return std::ranges::any_of(_outputList,
                             [&](auto& o) { return o.animator && o.animator == animator && o.connected; });
}
AnimationBlendBehaviour* AnimationGraph::GetBehaviour(int id) {
  return id > 0 && id <= int(_outputList.size()) ? _outputList[id - 1].behaviour.get() : nullptr;
}
void AnimationGraph::Evaluate(float dt) {
  for (auto& o : _outputList)
    if (o.connected) o.behaviour->Evaluate(dt);
}
void AnimationGraph::PlayClip(int id, AnimationBlendBehaviour::ClipRef clip, float position, float weight) {
  if (auto* b = GetBehaviour(id)) b->PlayClip(std::move(clip), position, weight);
}
void AnimationGraph::PlayAnimator(int id, const std::string& state, int layer, float position, float weight,
                                  float transitionDuration) {
  if (auto* b = GetBehaviour(id))
    b->PlayAnimator(AnimatorHash(state), layer, position, weight, transitionDuration);
}
