/*
 * Computes extra damage ratio for a hit from the state of the units in it. Some rules return
 * BaseRatio whole or 0, while others scale it by lost SP, missing HP or the gap between hit and
 * evade. Create turns a class name into an object, GetFields exposes its settings, Validate
 * rejects values that the calculation could not use, and GetCurrent then reads the units anew on
 * each call. The rules keep no battle state, so one object can be asked for different units.
 */
#include "Engine/Data/Format.h"
#include "Engine/Data/Value.h"
#include "Screens/Battle/Damage/BattleDamageStatus.h"
#include "Screens/Battle/StateEffect/CustomBoost/BaseCustomBoost.h"
#include "Screens/Battle/StateEffect/StateEffectManager.h"
#include "Screens/Battle/StateEffect/StateEffectText.h"
#include "Screens/Battle/StateEffect/StateEffectUtil.h"
#include "Screens/Battle/Unit/BattleUnit.h"

using namespace StateEffectConst;
using Engine::Format;
using Engine::FormatError;
using Units = ChildStateEffectSettings::Units;

// The table is static and built once, from the first object that asks. Later objects share it and
// differ only in the `this` returned beside it. A class with further settings needs its own
// override that starts from this table.
Engine::Fields BaseCustomBoost::GetFields() const {
  static const Engine::FieldTable table(this, "BaseRatio", {BaseRatio});
  return {&table, (void*)this};
}
std::string BaseCustomBoost::Detail() const { return Format("{0}（{1:0.###%}）", Name(), BaseRatio); }

namespace {

// GetCurrent is private here and in the other rules, and is reached through the public base class.
// Fire and Self are used unchecked, so both must be set.
class CustomBoostAdvantageousCamp final : public BaseCustomBoost {
  std::string Name() const override { return "陣営有利時ブースト"; }
  double GetCurrent(const Units& u, const BattleDamageStatus*) const override {
    // Strictly above 1: a neutral affinity of exactly 1 earns nothing. The size of the advantage
    // does not matter, only that there is one.
    return u.Fire->Status.CampAffinityDmgRatio(u.Self->Status.Camp) > 1 ? BaseRatio : 0;
  }
};
class CustomBoostAntiShield final : public BaseCustomBoost {
  std::string Name() const override { return "対シールド持ちブースト"; }
  double GetCurrent(const Units& u, const BattleDamageStatus*) const override {
    return u.Self->StateEffect.Shield.HasShield() ? BaseRatio : 0;
  }
};
class CustomBoostAntiStun final : public BaseCustomBoost {
  std::string Name() const override { return "対スタン持ちブースト"; }
  double GetCurrent(const Units& u, const BattleDamageStatus*) const override {
    return u.Self->StateEffect.IsStun() ? BaseRatio : 0;
  }
};
class CustomBoostDamageSpValue final : public BaseCustomBoost {
  std::string Name() const override { return "バフ直前のSP減少量カスタムブースト"; }
  double GetCurrent(const Units&, const BattleDamageStatus* damage) const override {
    // Grows with the SP lost and has no cap: a BaseRatio of 0.001 and 50 lost SP give 0.05.
    // Without a damage record there is nothing to scale, so the boost is 0.
    return damage ? BaseRatio * double(damage->UnderLostSp) : 0;
  }
};
class CustomBoostHPRatioLowerTarget final : public BaseCustomBoost {
  std::string Name() const override { return "目標のHP割合が発動者より低いときブースト"; }
  double GetCurrent(const Units& u, const BattleDamageStatus*) const override {
    // Compares shares of HP, not points, so units with different maximum HP can be compared. Equal
    // shares give no boost.
    return u.Fire->Status.HPRatio() > u.Self->Status.HPRatio() ? BaseRatio : 0;
  }
};

class CustomBoostDeficitHPRatio final : public BaseCustomBoost {
 public:
  SingleTargetType TargetType = SingleTargetType::SELF_UNIT;
  // Caps the result. Left at 0 it holds the boost at 0, so it has to be set for the rule to have
  // an effect.
  double MaxRatio = 0;
  Engine::Fields GetFields() const override {
    static const Engine::FieldTable table(BaseCustomBoost::GetFields(), this, "TargetType, MaxRatio",
                                          {TargetType, MaxRatio});
    return {&table, (void*)this};
  }

 private:
  std::string Name() const override { return "欠損HP割合"; }
  std::string Detail() const override {
    return Format("{0}（{1}の{2:0.###%}、最大{3:0.###%}）", Name(), GetSingleTargetText(TargetType),
                  BaseRatio, MaxRatio);
  }
  // Limits TargetType to the values listed here. A negative MaxRatio is refused because std::min
  // in GetCurrent would return it as the result.
  void Validate() const override {
    using enum SingleTargetType;
    const auto known = {SELF_UNIT,        FIRE_UNIT,        OWNER_UNIT,
                        SELF_UNIT_TARGET, FIRE_UNIT_TARGET, OWNER_UNIT_TARGET};
    if (!std::ranges::count(known, TargetType))
      throw FormatError("TargetType: this boost cannot read that unit");
    if (MaxRatio < 0) throw FormatError("MaxRatio: it is below 0");
  }
  double GetCurrent(const Units& u, const BattleDamageStatus*) const override {
    auto* of = StateEffectUtil::GetSingleTargetUnit(TargetType, u);
    if (!of) return 0;
    // BaseRatio counts per percentage point of missing HP. With 0.005 and 60% HP left, 40 points
    // are missing and x is 0.2; a MaxRatio of 0.15 cuts that to 0.15.
    double x = BaseRatio * ((1 - of->Status.HPRatioD()) * 100);
    return x < 0 ? 0 : std::min(x, MaxRatio);
  }
};

class CustomBoostHitEvadeDiff final : public BaseCustomBoost {
 public:
  double StepRatio = 0.01, MinRatio = 0, MaxRatio = 0;
  Engine::Fields GetFields() const override {
    static const Engine::FieldTable table(BaseCustomBoost::GetFields(), this, "StepRatio, MinRatio, MaxRatio",
                                          {StepRatio, MinRatio, MaxRatio});
    return {&table, (void*)this};
  }

 private:
  std::string Name() const override { return "(攻撃命中 - 防御回避)差分ブースト"; }
  std::string Detail() const override { return Name(); }
  void Validate() const override {
    if (MinRatio > MaxRatio) throw FormatError("MinRatio: it is above MaxRatio");
  }
  double GetCurrent(const Units& u, const BattleDamageStatus*) const override {
    double hit = u.Fire->Status.HitRatio.GetCurrent(), evade = u.Self->Status.EvadeRatio.GetCurrent();
    // Counts steps and rounds up, so a begun step counts in full: hit 0.8, evade 0.5 and a step of
    // 0.2 make 1.5, hence 2 steps, and a BaseRatio of 0.05 gives 0.1. Below zero, rounding up
    // moves towards zero: -1.5 becomes -1.
    double x = std::ceil((hit - evade) / StepRatio) * BaseRatio;
    // Keeps the result between MinRatio and MaxRatio, which works because Validate refuses a
    // minimum above the maximum. A negative MinRatio lets the rule lower the damage.
    return x > MinRatio ? std::min(x, MaxRatio) : MinRatio;
  }
};

}  // namespace

std::shared_ptr<BaseCustomBoost> BaseCustomBoost::Create(const std::string& kind) {
// The class name itself is the key, so renaming a class changes the name that settings must use. A
// rule without a line here cannot be created, as the classes are visible only in this source file.
#define KIND(Class) \
  if (kind == #Class) return std::make_shared<Class>();
  KIND(CustomBoostAdvantageousCamp)
  KIND(CustomBoostAntiShield)
  KIND(CustomBoostAntiStun)
  KIND(CustomBoostDamageSpValue)
  KIND(CustomBoostDeficitHPRatio)
  KIND(CustomBoostHitEvadeDiff)
  KIND(CustomBoostHPRatioLowerTarget)
#undef KIND
  return nullptr;
}
