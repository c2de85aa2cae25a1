// What a running battle tells those who watch it. Nothing here may change the battle: it runs the same
// without a view, and a view that comes late reads everything from the units.
#pragma once
#include <functional>
#include <string>

#include "Screens/Battle/StateEffect/BasicEffect/HitEffectObjectType.h"
#include "Screens/Battle/StateEffect/StateEffectConst.h"
#include "Scripts/Const/UnitSerifConst.h"

class BaseBasicEffect;
class BattleDamageStatus;
class BattleUnit;
class ExSkillUnitAction;
struct BattleHit;
struct StateEffectTemplateSettings;

class BattleView {
 public:
  virtual ~BattleView() = default;

  // An ordered ex-skill: the battle stands still until onEnd is called, which must happen once.
  virtual void PlayExSkill(ExSkillUnitAction&, std::function<void()> onEnd) { onEnd(); }

  virtual void OnChanting(const BattleUnit&, StateEffectConst::TriggerEvent /*route*/, bool /*isChanting*/) {}
  virtual void OnSkillAbort(const BattleUnit&) {}
  virtual void OnSkill(const BattleUnit&, StateEffectConst::TriggerEvent) {}  // skills 2 to 4: hop and voice
  virtual void OnAttackMotion(const BattleUnit&, StateEffectConst::TriggerEvent) {
  }  // its triggers found targets
  virtual void OnDead(const BattleUnit&) {}
  virtual void OnRevive(const BattleUnit&) {}
  virtual void OnClean(const BattleUnit&) {}
  virtual void OnUpdateStageEffect() {}  // the number of fallen units has changed
  virtual void OnFever(bool /*isFever*/) {}

  virtual void PlaySE(int /*soundLabel*/) {}  // a SoundLabel
  virtual void PlayVoice(const BattleUnit&, UnitSerifConst::SerifType) {}
  // A projectile that flies for some seconds; its number is handed back when its firing is called off.
  virtual int FireBullet(const BattleUnit& /*from*/, const BattleUnit& /*to*/, const std::string& /*path*/,
                         float /*duration*/) {
    return 0;
  }
  virtual void AbortBullet(int /*bullet*/) {}
  virtual void OnDamage(const BattleUnit& /*from*/, const BattleUnit& /*to*/, const BattleHit&) {}
  virtual void OnHeal(const BattleUnit& /*from*/, const BattleUnit& /*to*/, const BattleDamageStatus&) {}

  // Running effects. Those that show an icon, the controls and the stacks can be read from the unit at any
  // time.
  virtual void OnEffectIcon(const BattleUnit&, const BaseBasicEffect&, bool /*isOn*/) {}
  virtual void OnEffectSound(const BattleUnit&, const BaseBasicEffect&) {}  // by category: it has taken hold
  virtual void OnStateEffect(const BattleUnit& /*from*/, const BattleUnit& /*to*/,
                             const StateEffectTemplateSettings&) {}
  virtual void OnEffectFlash(const BattleUnit&, HitEffectObjectType) {}
  virtual void OnCc(const BattleUnit&, int /*befId*/, bool /*isOn*/) {}
};
