// A rig of lights in groups: switched, coloured, flashed and set in motion group by group.
#pragma once
#include "Engine/Draw/Particles.h"
#include "Engine/Motion/Animator.h"
#include "Screens/Battle/Stage/StageData.h"

// One light of the rig. It fades its particle systems or, without any, switches its first child on
// and off.
class StageLight : public Engine::Component {
 public:
  FIELDS(MyLightType, _animator, _pss)
  StageLightType MyLightType{};
  // True from the start of Show until Hide has finished. SetLightActive compares it with the
  // wanted state, and Flash uses it to choose its direction.
  bool IsActive = false;

  void Init();
  Engine::Task<> Show(float fadeTime);
  // Completes once the particle fades are over and their objects are switched off.
  Engine::Task<> Hide(float fadeTime);
  Engine::Task<> Flash(float fadeTime);  // to the other state and back
  void SetColor(Engine::Tint color, float fadeTime);
  void SetAnimationSpeed(float speed);
  void PlayAnimation(const Engine::AnimationClip& overrideClip, float startTime, float playSpeed);

 private:
  // The state of one particle system. Running fades share its ownership, so it outlives the
  // clearing of _psDatas in Init.
  struct ParticleData {
    Engine::Ptr<Engine::ParticleSystem> Ps;
    // White and fully transparent, so the first Show fades in from nothing.
    Engine::Tint NowColor{1, 1, 1, 0};
  };
  using Data = std::shared_ptr<ParticleData>;
  // A missing colour or alpha leaves that part of NowColor to other fades.
  Engine::Task<> Fade(Data data, std::optional<Engine::Tint> color, std::optional<float> alpha,
                      float fadeTime);
  Engine::Task<> SwitchChild(bool isOn, float fadeTime);
  // May be empty; animation and speed calls then do nothing.
  Engine::Ptr<Engine::Animator> _animator;
  // May hold empty entries. Init passes over them, so places here need not match those in
  // _psDatas.
  std::vector<Engine::Ptr<Engine::ParticleSystem>> _pss;
  std::vector<Data> _psDatas;
};

// The lights of one cloned template that have the group's main type. Params given to it apply by
// position.
class StageLightGroup : public Engine::Component {
 public:
  // To be called once for each group, as it adds to the list without emptying it.
  void Init(StageLightType groupMainLightType);
  // A fixing call is the last of its kind that counts.
  void SetLightActive(const std::vector<StageLightsActivate::Params>& params, float fadeTime,
                      bool isFixActivate);
  void SetColor(const std::vector<StageLightsColor::Params>& params, float fadeTime, bool isFixColors);
  void SetAnimationSpeed(const std::vector<float>& speeds);
  void PlayAnimation(const Engine::AnimationClip& overrideClip,
                     const std::vector<StageLightsAnimationParam::Params>& params);
  void ResetAnimationOverride(const Engine::AnimationClip& initialClip);
  void DisableAll();
  void FlashLights(float flashTime, float fadeTime);

 private:
  // Entries are checked before each use, since a light may be gone by then.
  std::vector<Engine::Ptr<StageLight>> _stageLights;
  // Activity and colour are fixed separately: fixed colours still allow switching. Neither flag is
  // cleared again here.
  bool _isFixActivate = false, _isFixColors = false;
};

// The entrance to the rig: callers name a group by its ID and need not know how many groups share
// it.
class StageLightManager : public Engine::Component {
 public:
  void Init(const std::vector<BgEffectData::StageLightDataSet>& stageLightDataSetList);
  void SetLightActive(int groupID, const std::vector<StageLightsActivate::Params>& params, float fadeTime,
                      bool isFixActivate = false);
  void SetLightColor(int groupID, const std::vector<StageLightsColor::Params>& params, float fadeTime,
                     bool isFixColors = false);
  void SetLightAnimationSpeed(int groupID, const std::vector<float>& speeds);
  void PlayLightAnimation(int groupID, const Engine::AnimationClip& clip,
                          const std::vector<StageLightsAnimationParam::Params>& params);
  void ResetAnimationOverride(int groupID);
  void DisableAllStageLights(int groupID);
  void FlashStageLights(int groupID, float flashTime, float fadeTime);

 private:
  template <class F>
  void Each(int groupID, F f) {
    // Negative and unknown IDs are ignored. A find, unlike the map's [], adds no empty entry for
    // them.
    if (auto groups = _stageLightGroupDic.find(groupID); groupID >= 0 && groups != _stageLightGroupDic.end())
      for (auto& group : groups->second)
        if (group) f(*group);
  }
  // Filled by Init; each ID holds its groups in the order of the data sets.
  std::map<int, std::vector<Engine::Ptr<StageLightGroup>>> _stageLightGroupDic;
};
