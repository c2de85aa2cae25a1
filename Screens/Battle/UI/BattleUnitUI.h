// The panel of one combatant: portrait, HP, SP and shield, its effects, and how it acts and falls. It reads
// the unit and never changes it; a tap on a ready idol orders the ex-skill.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Battle/StateEffect/StateEffectConst.h"

class BattleBuffUI;
class BattleCcUI;
class BattleGaugeUI;
class BattleUIManager;
class BattleUnit;
class StateEffectObjectPool;
class StateEffectOneShotObjectPool;

class BattleUnitUI : public Engine::Component {
 public:
  static constexpr float ATTACK_MOTION_COOLTIME = 0.3f;
  static Engine::Ptr<BattleUnitUI> Make(Engine::Ptr<Engine::SceneObject> slot, const BattleUnit& unit);
  void Init(Engine::Ptr<BattleUIManager> battleUi, const BattleUnit& unit);

  void PlayAttackMotion(StateEffectConst::TriggerEvent triggerEvent);
  void ShowText(const std::string& text);  // above the panel, for a moment
  void PlayDamageMotion();
  void Refresh();  // everything from the unit: after a return from the background, too
  const BattleUnit& Unit() const { return *_unit; }
  void IsDisplayBuffUi(bool isOn);
  Engine::Vector2 DamagePosition() const;  // where numbers appear and projectiles start

  Engine::Ptr<BattleBuffUI> BuffUI;
  Engine::Ptr<BattleCcUI> CcUI;
  Engine::Ptr<Engine::SceneObject> EffectRoot, EffectBackRoot;  // pictures of state effects
  Engine::Ptr<StateEffectObjectPool> ObjectPool;
  Engine::Ptr<StateEffectOneShotObjectPool> OneShotObjectPool;
  Engine::Event<> clicked;

 protected:
  void OnUpdate() override;

 private:
  bool IsPlayer() const;
  void ShowState();
  Engine::Ptr<BattleUIManager> _battleUi;
  const BattleUnit* _unit =
      nullptr;  // lives until the whole battle is freed, and this with the battle's screen
  Engine::Ptr<Engine::Element> _body;
  Engine::Ptr<Engine::Image> _portrait, _frame, _glow, _down;
  Engine::Ptr<Engine::Label> _name, _skillName, _downText;
  Engine::Ptr<BattleGaugeUI> _hp, _sp, _shield;
  float _attackMotionCoolTime = 0, _skillNameTime = 0, _hit = 0, _jump = 0;
  bool _isDead = false, _isSPFull = false, _isChanting = false;
};
