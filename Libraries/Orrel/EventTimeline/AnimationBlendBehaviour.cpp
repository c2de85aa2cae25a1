/*
 * Mixes two clip slots, the animator's states and an additive clip into one pose. The clip calls
 * only store clips, times and weights, while PlayAnimator also starts the state's fade on the
 * animator at once. Evaluate then moves time on and writes the pose, from the bottom layer to the
 * top.
 */
#include "Libraries/Orrel/EventTimeline/AnimationBlendBehaviour.h"

using namespace Engine;

// A new clip takes the slot that is not current, so the former clip stays in the other and can
// fade out. The same clip keeps its running time: position counts only when the clip changes.
void AnimationBlendBehaviour::PlayClip(ClipRef clip, float position, float weight) {
  if (_currentClipIndex < 0 || _clips[_currentClipIndex].clip != clip) {
    _currentClipIndex = _currentClipIndex == 0 ? 1 : 0;
    _clips[_currentClipIndex] = {clip, position, 0};
  }
  SetClipWeight(weight);
}
void AnimationBlendBehaviour::SetClipWeight(float weight) {
  if (_currentClipIndex < 0) return;
  // While the animator has weight, the clip fades against it and the other slot is silenced.
  // Otherwise it fades against the other clip: weight 0.25 leaves that one 0.75. With nothing to
  // fade from, the clip gets 1.
  const bool controlled = _animCtrl && _animatorWeight > 0;
  if (controlled) _animatorWeight = 1 - weight;
  Slot &now = _clips[_currentClipIndex], &other = _clips[1 - _currentClipIndex];
  now.weight = controlled || other.clip ? weight : 1;
  if (other.clip) other.weight = controlled ? 0 : 1 - weight;
}
void AnimationBlendBehaviour::PlayAnimator(const std::string& state, int layer, float position, float weight,
                                           float transitionDuration) {
  if (!_animCtrl || !_animator || !_animator->HasState(state, layer)) return;
  // A position smaller than in the last call means the timeline went back, so the same state is
  // started again, without a fade.
  const bool rewind = position < _prevAnimatorPosition;
  if (state != _lastPlayState || rewind) {
    const bool fades = _animatorWeight > 0 && state != _lastPlayState;
    _animator->CrossFadeInSeconds(state, fades ? transitionDuration : 0, layer, position);
    if (_animatorWeight <= 0) SetAnimatorWeight(weight);
    _lastPlayState = state;
  }
  _prevAnimatorPosition = position;
}
void AnimationBlendBehaviour::PlayAnimator(int stateHash, int layer, float position, float weight,
                                           float transitionDuration) {
  if (!_animator) return;
  for (auto* clip : _animator->Clips())  // a state's clip has its name
    if (AnimatorHash(clip->name) == stateHash)
      return PlayAnimator(clip->name, layer, position, weight, transitionDuration);
}
// Once the weight has reached 1, calls change nothing; only SetClipWeight lowers it again.
void AnimationBlendBehaviour::SetAnimatorWeight(float weight) {
  if (_animatorWeight >= 1) return;
  _animatorWeight = weight;
  for (auto& s : _clips)
    if (s.weight > 0) s.weight = 1 - weight;
}
// Evaluate does not advance this clip's time, so the caller has to pass a new position for it to
// move.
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
  // The older slot goes first and the current one over it. Each is applied with its share of the
  // weight so far: 0.75 and then 0.25 are applied at 0.75 / 0.75 = 1 and 0.25 / 1 = 0.25.
  for (int i : {1 - std::max(0, _currentClipIndex), std::max(0, _currentClipIndex)}) {
    Slot& s = _clips[i];
    if (!s.clip) continue;
    // Time runs on at weight 0 too, so a hidden clip is at the right place when it is shown again.
    s.time += dt;
    if (s.weight <= 0) continue;
    shown += s.weight;
    _pose.Apply(root, *s.clip, s.time, s.weight / shown);
  }
  if (_additive.clip && _additive.weight > 0)
    _pose.Apply(root, *_additive.clip, _additive.time, _additive.weight);
}
