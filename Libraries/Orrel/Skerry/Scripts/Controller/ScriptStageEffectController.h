// Steps the stage effects of one resource on a clock of its own. Effects that change the same aspect run one
// after the other, the others side by side.
#pragma once
#include "Engine/Engine.h"
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptStageEffect/BaseScriptStageEffect.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/BaseScriptResource.h"

class ScriptStageEffectController : public Engine::Component {
 public:
  using Effect = BaseScriptStageEffect::Ref;
  enum class UpdateMode { LATE_UPDATE, FIXED_UPDATE };
  static inline bool IsPause = false;  // of all stages

  void Setup(Engine::Ptr<BaseScriptResource> resource) { _resource = resource; }
  template <class T>
  T& Target() const {  // an error for a resource of another kind
    return dynamic_cast<T&>(*_resource);
  }
  UpdateMode Mode = UpdateMode::LATE_UPDATE;

  void AddStageEffect(Effect effect);
  bool HasStageEffect() const { return !_stageEffectList.empty(); }
  void ClearStageEffectAll();  // ends every effect at once, and all that are to follow
  void EndOtherRunningEffects(const BaseScriptStageEffect& effect);
  virtual void Clear();  // drops them where they are
  virtual void UpdateProgress(float dt);
  virtual void PassTime(float seconds) { UpdateProgress(seconds); }  // that a hurried player doesn't wait for

 protected:
  void OnLateUpdate() override;
  void OnFixedUpdate() override;
  virtual bool QueuesEffects() const { return true; }
  virtual void ApplyOneTimeParams() {}  // what the effects of a step have gathered

  Engine::Ptr<BaseScriptResource> _resource;

 private:
  bool Step(BaseScriptStageEffect& effect);  // true when it is over
  void Finish(BaseScriptStageEffect& effect);
  bool Place(const Effect& effect);  // false when it was queued behind another
  bool AttachStageEffectTypeNames(const Effect& effect);
  void DetachStageEffectTypeNames(const Effect& effect);
  void NextEffectByTypeName();

  std::map<BaseScriptStageEffect::TypeName, Effect> _effectByTypeName;  // behind which a new one queues
  std::vector<Effect> _stageEffectList;                                 // the heads of the chains
  float _uptime = 0;
};
