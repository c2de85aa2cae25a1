/*
 * Builds the light rig and steers it in three layers. The manager clones the groups, files them by
 * ID and passes each call to all groups of that ID. A group matches the params to its lights by
 * position, and a light turns them into fades on its particle systems, or switches its first child
 * if it has none. Fades are started without waiting for them, so several may run on one light and
 * share its NowColor. The manager's Init comes first: until then no ID has a group.
 */
#include "Screens/Battle/Stage/StageLights.h"

using namespace Engine;
COMPONENT(StageLight)
COMPONENT(StageLightGroup)
COMPONENT(StageLightManager)

void StageLight::Init() {
  // Emptied first, so that a repeated Init does not list a particle system twice.
  _psDatas.clear();
  for (auto& ps : _pss)
    if (ps) _psDatas.push_back(std::make_shared<ParticleData>(ParticleData{ps}));
  Hide(0).Forget();
}
// Newer fades don't end older ones: the one that was started last has the last word in each frame.
Task<> StageLight::Fade(Data data, std::optional<Tint> color, std::optional<float> alpha, float fadeTime) {
  // Taken once, when the fade begins; every later ratio is measured from here.
  const Tint start = data->NowColor;
  auto apply = [&](float ratio) {
    // Read again at each step, and only the requested channels are changed. That way a colour fade
    // and an alpha fade can run side by side without undoing each other.
    Tint now = data->NowColor;
    if (color) {
      const Tint mixed = Mix(start, *color, ratio);
      now.r = mixed.r, now.g = mixed.g, now.b = mixed.b;
    }
    if (alpha) now.a = start.a + ratio * (*alpha - start.a);
    data->NowColor = now;
    // The particle system may disappear during the fade; NowColor is still kept up to date.
    if (!data->Ps) return;
    auto& over = data->Ps->settings.colorOverLifetime;
    over.enabled = true;
    over.color = ParticleGradient(now);
  };
  // A fadeTime of 0 skips the loop and so is never divided by. With a fadeTime of 2, half a second
  // gives a ratio of .25.
  for (float elapsed = 0; elapsed < fadeTime; elapsed += World::current->delta) {
    apply(elapsed / fadeTime);
    co_await NextFrame(token());
  }
  // The loop ends with a ratio below 1, so the exact target is set here.
  apply(1);
}
Task<> StageLight::SwitchChild(bool isOn, float fadeTime) {
  if (!object()->childCount()) co_return;
  // A fadeTime of 2.7 waits 2 seconds, one of .7 does not wait. The child is then switched at
  // once, without a fade.
  if (fadeTime >= 1) co_await Seconds(std::floor(fadeTime), Clock::GAME, token());  // whole seconds only
  object()->child(0)->SetActive(isOn);
}
Task<> StageLight::Show(float fadeTime) {
  // Set before the fade, while Hide clears it after its own. A light that is fading out therefore
  // still counts as active.
  IsActive = true;
  for (auto& data : _psDatas) {
    if (data->Ps) data->Ps->object()->SetActive(true);
    // No colour is given, so only the alpha rises and a colour set earlier is kept.
    Fade(data, {}, 1, fadeTime).Forget();
  }
  if (_psDatas.empty()) co_await SwitchChild(true, fadeTime);
}
Task<> StageLight::Hide(float fadeTime) {
  if (_psDatas.empty()) {
    co_await SwitchChild(false, fadeTime);
  } else {
    std::vector<Task<>> fades;
    // All fades are started before any is awaited, so the particle systems go dark together.
    for (auto& data : _psDatas) fades.push_back(Fade(data, {}, 0, fadeTime));
    co_await WhenAll(std::move(fades));
    // Only after the last fade; switching the objects off sooner would cut it short.
    for (auto& data : _psDatas)
      if (data->Ps) data->Ps->object()->SetActive(false);
  }
  IsActive = false;
}
Task<> StageLight::Flash(float fadeTime) {
  // Remembered, because Show and Hide change IsActive on the way.
  const bool wasActive = IsActive;
  co_await (wasActive ? Hide(fadeTime) : Show(fadeTime));
  co_await (wasActive ? Show(fadeTime) : Hide(fadeTime));
}
void StageLight::SetColor(Tint color, float fadeTime) {
  // A light that has only a child object has no particle data, so its colour does not change here.
  for (auto& data : _psDatas) Fade(data, color, {}, fadeTime).Forget();
}
void StageLight::SetAnimationSpeed(float speed) {
  if (_animator) _animator->SetFloat("SyncSpeed", speed);
}
void StageLight::PlayAnimation(const AnimationClip& overrideClip, float startTime, float playSpeed) {
  if (!_animator) return;
  // Copied into a string of its own, as it is needed again after the clips have been replaced.
  const std::string current(_animator->Current().name);
  std::vector<std::string> states;
  // The names are gathered first, so that the loop below does not walk the clip list while
  // replacing its entries.
  for (auto* clip : _animator->Clips()) states.push_back(clip->name);
  AnimationClip clip = overrideClip;
  // Every state gets the same clip under its own name, so whichever state the animator enters
  // plays the override.
  for (auto& state : states) {
    clip.name = state;  // by which the next one finds it
    _animator->ReplaceClip(state, clip);
  }
  _animator->speed = playSpeed;
  // Starts the state that was current again, now with the new clip, at startTime.
  _animator->Play(current, 0, startTime);
}

// The order in which the lights are found becomes their place in the list, which is what the
// params are matched against.
void StageLightGroup::Init(StageLightType groupMainLightType) {
  for (auto& light : object()->GetAll<StageLight>()) {
    if (light->MyLightType != groupMainLightType) continue;
    _stageLights.push_back(light);
    light->Init();
  }
}
// Stops at the end of the shorter list and passes over missing lights and invalid params: with
// five lights and three params the last two lights stay as they are.
template <class Light, class Param, class F>
static void EachPair(const std::vector<Light>& lights, const std::vector<Param>& params, F f) {
  for (size_t i = 0; i < std::min(lights.size(), params.size()); ++i)
    if (lights[i] && params[i].IsValid) f(*lights[i], params[i]);
}
void StageLightGroup::SetLightActive(const std::vector<StageLightsActivate::Params>& params, float fadeTime,
                                     bool isFixActivate) {
  if (_isFixActivate) return;
  // Set after the check, so the fixing call itself still takes effect. DisableAll and FlashLights
  // do not look at this flag.
  _isFixActivate = isFixActivate;
  EachPair(_stageLights, params, [&](StageLight& light, auto& p) {
    // Lights already in the wanted state are left alone, so their fade does not start anew.
    if (p.IsActivate != light.IsActive) (p.IsActivate ? light.Show(fadeTime) : light.Hide(fadeTime)).Forget();
  });
}
void StageLightGroup::SetColor(const std::vector<StageLightsColor::Params>& params, float fadeTime,
                               bool isFixColors) {
  if (_isFixColors) return;
  _isFixColors = isFixColors;
  EachPair(_stageLights, params, [&](StageLight& light, auto& p) { light.SetColor(p.Color, fadeTime); });
}
void StageLightGroup::SetAnimationSpeed(const std::vector<float>& speeds) {
  // Speeds are plain numbers without an IsValid, so EachPair cannot be used; the shorter list sets
  // the limit here too.
  for (size_t i = 0; i < std::min(_stageLights.size(), speeds.size()); ++i)
    if (_stageLights[i]) _stageLights[i]->SetAnimationSpeed(speeds[i]);
}
void StageLightGroup::PlayAnimation(const AnimationClip& overrideClip,
                                    const std::vector<StageLightsAnimationParam::Params>& params) {
  EachPair(_stageLights, params,
           [&](StageLight& light, auto& p) { light.PlayAnimation(overrideClip, p.StartTime, p.PlaySpeed); });
}
void StageLightGroup::ResetAnimationOverride(const AnimationClip& initialClip) {
  // Start and speed are both 0: the initial clip is held at its beginning.
  for (auto& light : _stageLights)
    if (light) light->PlayAnimation(initialClip, 0, 0);
}
void StageLightGroup::DisableAll() {
  for (auto& light : _stageLights)
    if (light) light->Hide(0).Forget();
}
void StageLightGroup::FlashLights(float, float fadeTime) {
  for (auto& light : _stageLights)
    if (light) light->Flash(fadeTime).Forget();
}

void StageLightManager::Init(const std::vector<BgEffectData::StageLightDataSet>& stageLightDataSetList) {
  for (auto& set : stageLightDataSetList) {
    // A set skipped here files no group, and if no other set has its ID, calls for that ID do
    // nothing.
    if (!set.Enabled || !set.GroupTemplate) continue;
    auto group = set.GroupTemplate->Clone(object())->Get<StageLightGroup>();
    if (!group) continue;
    // Added to the list of the ID, so sets with the same GroupID do not replace each other.
    _stageLightGroupDic[set.GroupID].push_back(group);
    group->Init(set.MainStageLightType);
  }
}
void StageLightManager::SetLightActive(int groupID, const std::vector<StageLightsActivate::Params>& params,
                                       float fadeTime, bool isFixActivate) {
  Each(groupID, [&](auto& g) { g.SetLightActive(params, fadeTime, isFixActivate); });
}
void StageLightManager::SetLightColor(int groupID, const std::vector<StageLightsColor::Params>& params,
                                      float fadeTime, bool isFixColors) {
  Each(groupID, [&](auto& g) { g.SetColor(params, fadeTime, isFixColors); });
}
void StageLightManager::SetLightAnimationSpeed(int groupID, const std::vector<float>& speeds) {
  Each(groupID, [&](auto& g) { g.SetAnimationSpeed(speeds); });
}
void StageLightManager::PlayLightAnimation(int groupID, const AnimationClip& clip,
                                           const std::vector<StageLightsAnimationParam::Params>& params) {
  Each(groupID, [&](auto& g) { g.PlayAnimation(clip, params); });
}
void StageLightManager::ResetAnimationOverride(int groupID) {
  // The groups get an empty clip as their initial one.
  Each(groupID, [](auto& g) { g.ResetAnimationOverride({}); });
}
void StageLightManager::DisableAllStageLights(int groupID) {
  Each(groupID, [](auto& g) { g.DisableAll(); });
}
void StageLightManager::FlashStageLights(int groupID, float flashTime, float fadeTime) {
  Each(groupID, [&](auto& g) { g.FlashLights(flashTime, fadeTime); });
}
