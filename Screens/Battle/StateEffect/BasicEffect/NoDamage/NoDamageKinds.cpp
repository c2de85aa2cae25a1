// Protections: from all damage, from one kind of it, from a number of hits, from falling below some HP; and
// being out of reach or out of sight.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;
using Engine::Format;
using ObjectType = StateEffectManager::ObjectType;

namespace {

// Each kind is a pair: a settings class with the data and its text, and a Main class that changes
// the unit's state on start and takes the change back on end. The changes are counts, an HP floor
// or entries in a hit manager, so several effects can overlap on one unit. Four kinds also raise
// the NO_DAMAGE stack and must lower it again; one damage, evading, being away and stealth leave
// it alone. The two hit-counting kinds kill their parent on end, and the last two first clear the
// targets set on the unit.
class BasicEffectNoDamageMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override {
    ++self.StateEffect.NoDamageCount;
    self.StateEffect.UpStack(ObjectType::NO_DAMAGE);
    return true;
  }
  void OnEnd(BattleUnit&, BattleUnit& self) override {
    --self.StateEffect.NoDamageCount;
    self.StateEffect.DownStack(ObjectType::NO_DAMAGE);
  }
};
class BasicEffectNoDamage : public BasicEffectSettings<BasicEffectNoDamage, BasicEffectNoDamageMain> {
 public:
  static constexpr BasicEffectInfo kInfo{60001, "無敵", Category::NO_DAMAGE, Style::DURATION};
};

// Adds the floor as a ratio or a fixed value, by type, and OnEnd removes it by reading the same
// settings again.
class BasicEffectKeepHPMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
  void OnEnd(BattleUnit&, BattleUnit& self) override;
};
class BasicEffectKeepHP : public BasicEffectSettings<BasicEffectKeepHP, BasicEffectKeepHPMain> {
 public:
  static constexpr BasicEffectInfo kInfo{60002, "HP維持", Category::NO_DAMAGE, Style::DURATION};
  KeepHPValueType Type = KeepHPValueType::TOTAL_VALUE;
  double Value = 0;
  FIELDS_OF(BaseBasicSettings, Type, Value)
  std::string Detail() const override {
    return Type == KeepHPValueType::MAX_RATIO ? Format("{0}{1:0.###}%", Name(), Value * 100)
                                              : Format("{0}{1:0.###}", Name(), Value);
  }
};
bool BasicEffectKeepHPMain::OnStart(BattleUnit&, BattleUnit& self) {
  auto& s = static_cast<const BasicEffectKeepHP&>(*Settings);
  if (s.Type == KeepHPValueType::MAX_RATIO) self.Status.KeepHP.AddRatio(s.Value);
  if (s.Type == KeepHPValueType::TOTAL_VALUE) self.Status.KeepHP.AddValue(CeilLong(s.Value));
  self.StateEffect.UpStack(ObjectType::NO_DAMAGE);
  return true;
}
void BasicEffectKeepHPMain::OnEnd(BattleUnit&, BattleUnit& self) {
  auto& s = static_cast<const BasicEffectKeepHP&>(*Settings);
  if (s.Type == KeepHPValueType::MAX_RATIO) self.Status.KeepHP.RemoveRatio(s.Value);
  // Has to round up like AddValue's argument: a Value of 50.5 went in as 51.
  if (s.Type == KeepHPValueType::TOTAL_VALUE) self.Status.KeepHP.RemoveValue(CeilLong(s.Value));
  self.StateEffect.DownStack(ObjectType::NO_DAMAGE);
}

// Start and end share Change, with 1 and -1, so both pick the same counters.
class BasicEffectZeroDamageMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override {
    Change(self, 1);
    self.StateEffect.UpStack(ObjectType::NO_DAMAGE);
    return true;
  }
  void OnEnd(BattleUnit&, BattleUnit& self) override {
    Change(self, -1);
    self.StateEffect.DownStack(ObjectType::NO_DAMAGE);
  }
  void Change(BattleUnit& self, int value);
};
class BasicEffectZeroDamage : public BasicEffectSettings<BasicEffectZeroDamage, BasicEffectZeroDamageMain> {
 public:
  static constexpr BasicEffectInfo kInfo{60003, "ダメージ無効", Category::NO_DAMAGE, Style::DURATION};
  BuffAttackType AttackType = BuffAttackType::BOTH;
  FIELDS_OF(BaseBasicSettings, AttackType)
  std::string Name() const override {
    // The two single types have names of their own; BOTH falls back to the name in kInfo.
    return AttackType == BuffAttackType::PHYSICS ? "ボーカル属性ダメージ無効"
           : AttackType == BuffAttackType::MAGIC ? "ダンス属性ダメージ無効"
                                                 : kInfo.Name;
  }
  std::string Detail() const override { return Format("{0}({1})", Name(), GetBuffAttackText(AttackType)); }
  int DefaultUISettingsIndex() const override {
    return AttackType == BuffAttackType::PHYSICS ? 1 : AttackType == BuffAttackType::MAGIC ? 2 : 0;
  }
};
void BasicEffectZeroDamageMain::Change(BattleUnit& self, int value) {
  auto type = static_cast<const BasicEffectZeroDamage&>(*Settings).AttackType;
  // Outside 1 to 3 neither counter moves, the same on start and on end.
  if (int(type) < 1 || int(type) > 3) return;
  // Not exclusive: a type with both parts raises both counters, while the stack rises by one.
  if (Has(type, BuffAttackType::PHYSICS)) self.StateEffect.ZeroDamagePCount += value;
  if (Has(type, BuffAttackType::MAGIC)) self.StateEffect.ZeroDamageMCount += value;
}

class BasicEffectOneDamageMain final : public BaseBasicEffect {
  // The comma operator drops the new count and returns true.
  bool OnStart(BattleUnit&, BattleUnit& self) override { return ++self.StateEffect.OneDamageCount, true; }
  void OnEnd(BattleUnit&, BattleUnit& self) override { --self.StateEffect.OneDamageCount; }
};
class BasicEffectOneDamage : public BasicEffectSettings<BasicEffectOneDamage, BasicEffectOneDamageMain> {
 public:
  static constexpr BasicEffectInfo kInfo{60006, "ダメージ1", Category::NO_DAMAGE, Style::DURATION};
};

// --- A number of hits. Used up, they end their whole state effect.

class BasicEffectCancelDamageMain final : public BaseBasicEffect {
  // Registers the effect for Value hits under the id that Prepare drew, and reports failure
  // without one.
  bool OnStart(BattleUnit&, BattleUnit& self) override;
  void OnEnd(BattleUnit&, BattleUnit& self) override {
    self.StateEffect.DownStack(ObjectType::NO_DAMAGE);
    self.StateEffect.CancelDamage.Remove(*Options.Id);
    Parent->Kill();
  }
};
class BasicEffectCancelDamage
    : public BasicEffectSettings<BasicEffectCancelDamage, BasicEffectCancelDamageMain> {
 public:
  static constexpr BasicEffectInfo kInfo{60005, "回数ダメージ無効", Category::NO_DAMAGE, Style::DURATION};
  int Value = 1;
  FIELDS_OF(BaseBasicSettings, Value)
  std::string Detail() const override { return Format("{0}{1:0.###}", Name(), Value); }
  // Draws the id before the start and hands it over in the options, where OnStart and OnEnd read
  // it.
  void Prepare(PrepareOptions& options, const ChildStateEffectSettings::Units& units,
               const BattleDamageStatus&) const override {
    options.Id = units.Self->StateEffect.CancelDamage.GetNumber();
  }
};
bool BasicEffectCancelDamageMain::OnStart(BattleUnit&, BattleUnit& self) {
  // OnEnd reads the id without a test, so a start without one must not succeed.
  if (!Options.Id) return false;
  self.StateEffect.CancelDamage.Add(*Options.Id, *this,
                                    static_cast<const BasicEffectCancelDamage&>(*Settings).Value);
  self.StateEffect.UpStack(ObjectType::NO_DAMAGE);
  return true;
}

// Unlike the cancelling kind it needs no Prepare: OnStart draws the number itself and keeps it in
// a member for OnEnd. It doesn't touch the NO_DAMAGE stack.
class BasicEffectEvadeDamageMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
  void OnEnd(BattleUnit&, BattleUnit& self) override {
    self.StateEffect.EvadeDamage.Remove(_evadeDamageNumber);
    Parent->Kill();
  }
  int _evadeDamageNumber = 0;
};
class BasicEffectEvadeDamage
    : public BasicEffectSettings<BasicEffectEvadeDamage, BasicEffectEvadeDamageMain> {
 public:
  static constexpr BasicEffectInfo kInfo{0, "回数ダメージ回避", Category::NO_DAMAGE, Style::DURATION};
  int Value = 1;
  FIELDS_OF(BaseBasicSettings, Value)
  std::string Detail() const override { return Format("{0}{1:0.###}", Name(), Value); }
};
bool BasicEffectEvadeDamageMain::OnStart(BattleUnit&, BattleUnit& self) {
  auto& manager = self.StateEffect.EvadeDamage;
  _evadeDamageNumber = manager.GetNumber();
  manager.Add(_evadeDamageNumber, *this, static_cast<const BasicEffectEvadeDamage&>(*Settings).Value);
  return true;
}

// --- Out of reach, out of sight: those who aimed at the unit choose anew.

void DropTargets(BattleSimulation& battle, BattleUnit& hidden, bool isOthersOnly) {
  // Goes through the units on the field and clears both Target and HealTarget where they point at
  // the hidden unit.
  for (auto* unit : battle.FieldBattleUnitList) {
    // Skips the unit's own team, and with it the unit itself.
    if (isOthersOnly && unit->Status.Team == hidden.Status.Team) continue;
    if (unit->TargetRaw == &hidden) unit->Target(nullptr);
    if (unit->HealTargetRaw == &hidden) unit->HealTarget(nullptr);
  }
}

// Takes the unit out of reach, for friends as well: with isOthersOnly false, team-mates lose it as
// a target too. The count lets several run at once.
class BasicEffectAwayMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override {
    // A fallen unit refuses the effect before any target is cleared or count raised.
    if (!self.Status.IsAlive()) return false;
    DropTargets(Battle(), self, false);
    Show(self, true);
    ++self.StateEffect.AwayCount;
    return true;
  }
  void OnEnd(BattleUnit&, BattleUnit& self) override {
    --self.StateEffect.AwayCount;
    Show(self, false);
  }
  void Show(BattleUnit& self, bool isOn) {
    // The battle may run without a view; the count and the targets don't depend on it.
    if (auto* view = Battle().Shown()) view->OnCc(self, Settings->BefID(), isOn);
  }
};
class BasicEffectAway : public BasicEffectSettings<BasicEffectAway, BasicEffectAwayMain> {
 public:
  static constexpr BasicEffectInfo kInfo{60009, "離脱", Category::NO_DAMAGE, Style::DURATION};
};

// Hides the unit from other teams only: team-mates keep it as Target or HealTarget. Nothing is
// told to the view here.
class BasicEffectStealthMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override {
    if (!self.Status.IsAlive()) return false;
    DropTargets(Battle(), self, true);
    ++self.StateEffect.StealthCount;
    return true;
  }
  void OnEnd(BattleUnit&, BattleUnit& self) override { --self.StateEffect.StealthCount; }
};
class BasicEffectStealth : public BasicEffectSettings<BasicEffectStealth, BasicEffectStealthMain> {
 public:
  static constexpr BasicEffectInfo kInfo{60010, "隠密", Category::NO_DAMAGE, Style::DURATION};
};

// The settings classes go in here; each already names its Main class as a template argument.
BASIC_EFFECT(BasicEffectNoDamage)
BASIC_EFFECT(BasicEffectKeepHP)
BASIC_EFFECT(BasicEffectZeroDamage)
BASIC_EFFECT(BasicEffectOneDamage)
BASIC_EFFECT(BasicEffectCancelDamage)
BASIC_EFFECT(BasicEffectEvadeDamage)
BASIC_EFFECT(BasicEffectAway)
BASIC_EFFECT(BasicEffectStealth)

}  // namespace
