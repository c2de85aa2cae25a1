/*
 * Keeps one blend behaviour for each animator and passes play calls on to it by id. ConnectOutput
 * comes first, as it hands out the id; the play calls then set what is shown, and Evaluate moves
 * the connected outputs on by the given time.
 */
#include "Libraries/Orrel/EventTimeline/AnimationGraph.h"

using namespace Engine;

int AnimationGraph::ConnectOutput(Ptr<Animator> animator) {
  if (!animator) return 0;
  // An animator that was connected before gets its old id back, along with the clips and weights
  // its behaviour still holds.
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
  // The output is only marked, not erased: ids are places in the list, and erasing would shift
  // those behind it.
  for (auto& o : _outputList)
    if (o.animator == animator) o.connected = false;
}
bool AnimationGraph::IsConnectOutput(Ptr<Animator> animator) const {
  // The first test keeps an empty pointer from matching an output whose animator is gone.
  return std::ranges::any_of(_outputList,
                             [&](auto& o) { return o.animator && o.animator == animator && o.connected; });
}
AnimationBlendBehaviour* AnimationGraph::GetBehaviour(int id) {
  // Id 1 is place 0. The 0 that ConnectOutput gives for no animator ends in null here, so play
  // calls with it do nothing.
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
  if (auto* b = GetBehaviour(id)) b->PlayAnimator(state, layer, position, weight, transitionDuration);
}
void AnimationGraph::PlayAnimator(int id, int stateHash, int layer, float position, float weight,
                                  float transitionDuration) {
  if (auto* b = GetBehaviour(id)) b->PlayAnimator(stateHash, layer, position, weight, transitionDuration);
}
