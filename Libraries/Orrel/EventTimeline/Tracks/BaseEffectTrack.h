// What the tracks of effects share: they start effects, and later events act on the latest one.
#pragma once
#include "Libraries/Orrel/EventTimeline/EventTimeline.h"

class BaseEffectTrack : public TrackCommander {
 public:
  void Start(EventTimeline& timeline) override;
  void End(EventTimeline& timeline) override;
  void Reset() override {}
  const Operations& GetOperations() const override;
  void ChangeAnimation(std::string stateName);
  void StopParticle(bool isAnimatorStop);

 protected:
  bool Take(const EffectParam& eff, float lifeTime);  // false when there is none
  void Begin();                                       // as if it had started on time
  Engine::Ptr<EffectBehaviour> _effect;               // of the latest invocation

 private:
  std::vector<Engine::Ptr<EffectBehaviour>> _nonLifeTimeEffects;
};
