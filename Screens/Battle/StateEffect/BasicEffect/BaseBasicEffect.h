// One running effect kind within a state effect: what it does at its start, on its intervals and at its end.
#pragma once
#include "Screens/Battle/Simulation/BattleArena.h"
#include "Screens/Battle/StateEffect/BasicEffect/BaseBasicSettings.h"
#include "Screens/Battle/StateEffect/GlobalSefID.h"
#include "Screens/Battle/Unit/BattleValue.h"

class BattleSimulation;
class BattleUnitRecord;

class BaseBasicEffect {
 public:
  using BaseBasicSettings = ::BaseBasicSettings;
  static constexpr double INTERVAL_NONE = 0, INTERVAL_ALWAYS = -1;

  virtual ~BaseBasicEffect() = default;

  // True when the effect took hold.
  bool Invoke(int invokeIndex, StateEffect& parent, const BaseBasicSettings& settings, float timeLeft,
              const PrepareOptions* options, BattleDamageStatus& damage);
  void OnFixedUpdate(double deltaTime);
  void Kill(bool isNaturalEnd, bool isSkipEnd = false);
  void ChangeDuration(StateEffectConst::DeltaTimeValueType type, double value);
  void Extend(float timeLeft);

  struct ChildInvoke {  // one target of a child that is to be started
    const BaseBasicEffect* Route;
    BattleUnit* Target;
    const ChildStateEffectSettings* Child;
    int RepeatCount;
    BattleDamageStatus* DamageStatus;
  };
  void ReserveChildren(std::vector<ChildInvoke>& queue);  // the start children that find targets now
  // Fires the start children now; returns the call numbers by state effect.
  using CallNumbers = std::vector<std::pair<GlobalSefID, std::vector<int>>>;
  CallNumbers InvokeChildrenForInterval();

  BattleUnit& OwnerUnit() const;  // whose skill defines the effect
  BattleUnit& FireUnit() const;   // who fired it
  BattleUnit& SelfUnit() const;   // who carries it
  // Whom the battle records credit; none for the admin unit.
  static BattleUnitRecord* GetFireUnitOfRecord(const StateEffect& parent);  // fire unit, else owner
  static BattleUnitRecord* GetFireUnitOfRecord(BattleUnit& fireUnit);
  static BattleUnitRecord* GetSelfUnitOfRecord(const StateEffect& parent);
  static BattleUnitRecord* GetSelfUnitOfRecord(BattleUnit& selfUnit);
  BattleUnitRecord* FireUnitOfRecord() const;  // none for a stage trap, too
  BattleUnitRecord* SelfUnitOfRecord() const { return GetSelfUnitOfRecord(*Parent); }
  bool IsShowingIcon() const;  // whether the buff strip lists it

  bool IsActive = false;
  int InvokeIndex = 0;
  double TimeLeft = 0;  // seconds; DURATION_ETERNAL: endless
  double Interval = 0, IntervalProg = 0;
  const BattleValue::CachedValueDouble* TimeScale = nullptr;  // how fast its time runs; none: as it is
  const BaseBasicSettings* Settings = nullptr;
  StateEffect* Parent = nullptr;
  BattleDamageStatus* DamageStatus = nullptr;
  PrepareOptions Options;
  StateEffectConst::Attribute ActiveAttr = StateEffectConst::Attribute::NORMAL;
  bool IsInvokeChildren = true, IsInvokeChildrenOnEnd = true;
  int InvokeIntervalCount = 0;
  bool IsDisplayIcon = true, IsDisplayEffect = true, IsRecord = true;

 protected:
  virtual bool OnStart(BattleUnit& fireUnit, BattleUnit& selfUnit) = 0;  // false refuses the effect
  virtual void OnEnd(BattleUnit&, BattleUnit&) {}
  virtual void OnInterval(BattleUnit&, BattleUnit&) {}

  template <class S>
  const S& SettingsAs() const {
    return static_cast<const S&>(*Settings);
  }
  BattleSimulation& Battle() const;
  // A status for what derives from this effect: with its marks, without its results.
  BattleDamageStatus& SubStatus() const;
  GlobalSefID SiblingID(StateEffectConst::StateEffectID id) const;  // another definition of the same owner
  // Raises an event once in a chain of effects: what derives from it carries the mark.
  void RaiseOnce(BattleUnit& on, StateEffectConst::TriggerEvent event, BattleUnit& reference,
                 bool BattleDamageStatus::* mark) const;
  // Invokes a common state effect on a unit, on behalf of this effect.
  void InvokeCommon(BattleUnit& on, BattleUnit& ownerUnit, BattleUnit& fireUnit,
                    StateEffectConst::StateEffectID id, BattleDamageStatus& damage) const;

  // The amount that a value type names, times `value`.
  static double GetDetailDamageValue(StateEffectConst::DamageValueType type, double value,
                                     BattleUnit& fireUnit, BattleUnit& selfUnit,
                                     const BattleDamageStatus& damage);

 private:
  void UpStackTemplate();
  template <class F>
  void ApplyChildren(const BaseBasicSettings::Children& children, F&& onSetChild);
};

// Writes the settings' half of a kind. Info: its id, name, category, style and interval.
struct BasicEffectInfo {
  int ID;
  const char* Name;
  StateEffectConst::Category Cate;
  StateEffectConst::Style Style;
  double Interval = 0;
};
template <class Self, class Main, class Base = BaseBasicSettings>
class BasicEffectSettings : public Base {
 public:
  int BefID() const override { return Self::INFO.ID; }
  std::string Name() const override { return Self::INFO.Name; }
  StateEffectConst::Category Cate() const override { return Self::INFO.Cate; }
  StateEffectConst::Style Style() const override { return Self::INFO.Style; }
  double Interval() const override { return Self::INFO.Interval; }
  BaseBasicEffect* Create(BattleArena& arena) const override { return arena.New<Main>(); }
  std::shared_ptr<BaseBasicSettings> Clone() const override {
    return std::make_shared<Self>(static_cast<const Self&>(*this));
  }
};

// Kinds that an effect of single hits may apply while the hit is worked out.
class SingleHitSettings : public BaseBasicSettings {};
