// Crowd control: effects that freeze a unit, lock its actions, or turn its targets around.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;
using Manager = StateEffectManager;

namespace {

struct ControlKind {
  std::initializer_list<int Manager::*> counters;  // raised while the control holds
  bool isChoosingAnew = false;                     // the unit drops its targets at both ends
};

// Controls have a priority: a stronger one keeps others off, a new one ends what is weaker.
class ControlMain : public BaseBasicEffect {
 protected:
  explicit ControlMain(const ControlKind& kind) : _kind(kind) {}
  bool OnStart(BattleUnit&, BattleUnit& self) override {
    if (!self.StateEffect.TryPrepareCc(*Parent, Settings->BefID())) return false;
    Show(self, true);
    Change(self, 1);
    return true;
  }
  void OnEnd(BattleUnit&, BattleUnit& self) override {
    Change(self, -1);
    Show(self, false);
  }
  void Change(BattleUnit& self, int value) {
    if (_kind.isChoosingAnew) {
      self.Target(nullptr);
      self.HealTarget(nullptr);
    }
    for (auto counter : _kind.counters) self.StateEffect.*counter += value;
  }
  void Show(BattleUnit& self, bool isOn) {
    if (auto* view = Battle().Shown()) view->OnCc(self, Settings->BefID(), isOn);
  }

 private:
  const ControlKind& _kind;
};

template <class S>
class PlainControlMain final : public ControlMain {
 public:
  PlainControlMain() : ControlMain(Kind()) {}

 private:
  static const ControlKind& Kind() {
    static const ControlKind kind = S::Kind();
    return kind;
  }
};

#define CONTROL(Class, Id, Name, ...)                                                \
  class Class : public BasicEffectSettings<Class, PlainControlMain<Class>> {         \
   public:                                                                           \
    static constexpr BasicEffectInfo kInfo{Id, Name, Category::CC, Style::DURATION}; \
    static ControlKind Kind() {                                                      \
      static constexpr std::initializer_list<int Manager::*> counters __VA_ARGS__;   \
      return {counters, Id == 80011 || Id == 80012};                                 \
    }                                                                                \
  };                                                                                 \
  BASIC_EFFECT(Class)

CONTROL(BasicEffectFear, 80004, "憂鬱#恐怖", {&Manager::FearCount, &Manager::LockedExSkillCount})
CONTROL(BasicEffectIce, 80006, "硬直#凍結",
        {&Manager::IceCount, &Manager::LockedExSkillCount, &Manager::LockTargetPriorityCount})
CONTROL(BasicEffectBind, 80015, "めまい#拘束", {&Manager::BindCount, &Manager::LockedExSkillCount})
CONTROL(BasicEffectTemptation, 80011, "無我夢中#誘惑",
        {&Manager::ReverseTargetCount, &Manager::TemptationCount, &Manager::LockedExSkillCount})
CONTROL(BasicEffectFascination, 80012, "焦り#魅了",
        {&Manager::ReverseTargetCount, &Manager::FascinationCount, &Manager::LockedExSkillCount,
         &Manager::LockedSkill2Count, &Manager::LockedSkill3Count, &Manager::LockedSkill4Count})

const std::initializer_list<int Manager::*> kFlinch{&Manager::FlinchCount, &Manager::LockedExSkillCount};
const std::initializer_list<int Manager::*> kStun{&Manager::StunCount, &Manager::LockedExSkillCount};
const std::initializer_list<int Manager::*> kStone{&Manager::StoneCount, &Manager::LockedExSkillCount};
const std::initializer_list<int Manager::*> kForceTarget{&Manager::ForceTargetCount};
const std::initializer_list<int Manager::*> kNoSkill{&Manager::NoSkillCount};
const ControlKind kFlinchKind{kFlinch}, kStunKind{kStun}, kStoneKind{kStone}, kForceTargetKind{kForceTarget},
    kNoSkillKind{kNoSkill};

class BasicEffectFlinchMain final : public ControlMain {
 public:
  BasicEffectFlinchMain() : ControlMain(kFlinchKind) {}

 private:
  bool OnStart(BattleUnit& fire, BattleUnit& self) override {
    if (self.StateEffect.FlinchCoolTime > 0 || !ControlMain::OnStart(fire, self)) return false;
    self.StateEffect.FlinchCoolTime = Battle().Config.FlinchCoolTime;
    return true;
  }
};
class BasicEffectFlinch : public BasicEffectSettings<BasicEffectFlinch, BasicEffectFlinchMain> {
 public:
  static constexpr BasicEffectInfo kInfo{80001, "びっくり#怯み", Category::CC, Style::DURATION};
};

class BasicEffectStunMain final : public ControlMain {
 public:
  BasicEffectStunMain() : ControlMain(kStunKind) {}

 private:
  void OnEnd(BattleUnit&, BattleUnit& self) override {
    Change(self, -1);
    if (self.StateEffect.StunCount == 0) self.StateEffect.OnEndStun();
    Show(self, false);
  }
};
class BasicEffectStun : public BasicEffectSettings<BasicEffectStun, BasicEffectStunMain> {
 public:
  static constexpr BasicEffectInfo kInfo{80002, "混乱#スタン", Category::CC, Style::DURATION};
};

// Breaks at a heavy hit.
class BasicEffectStoneMain final : public ControlMain, public DotEventListener {
 public:
  static constexpr double CANCEL_DAMAGE_RATIO = 0.25;
  BasicEffectStoneMain() : ControlMain(kStoneKind) {}
  void OnDamage(const StateEffect&, BattleUnit&, BattleUnit& self, BattleDamageStatus& damage) override {
    if (double(damage.ResultDmg) / double(self.Status.MaxHp.Value()) >= CANCEL_DAMAGE_RATIO) Kill(false);
  }

 private:
  bool OnStart(BattleUnit& fire, BattleUnit& self) override {
    if (!ControlMain::OnStart(fire, self)) return false;
    self.StateEffect.DotEventHook.OnDamageList.push_back(this);
    return true;
  }
  void OnEnd(BattleUnit& fire, BattleUnit& self) override {
    std::erase(self.StateEffect.DotEventHook.OnDamageList, this);
    ControlMain::OnEnd(fire, self);
  }
};
class BasicEffectStone : public BasicEffectSettings<BasicEffectStone, BasicEffectStoneMain> {
 public:
  static constexpr BasicEffectInfo kInfo{80005, "ど忘れ#石化", Category::CC, Style::DURATION};
};

class BasicEffectForceTargetMain final : public ControlMain {
 public:
  BasicEffectForceTargetMain() : ControlMain(kForceTargetKind) {}

 private:
  bool OnStart(BattleUnit& fire, BattleUnit& self) override {
    if (!ControlMain::OnStart(fire, self)) return false;
    self.ForceTarget = &fire;
    return true;
  }
  void OnEnd(BattleUnit& fire, BattleUnit& self) override {
    ControlMain::OnEnd(fire, self);
    if (self.StateEffect.ForceTargetCount == 0) self.ForceTarget = nullptr;
  }
};
class BasicEffectForceTarget
    : public BasicEffectSettings<BasicEffectForceTarget, BasicEffectForceTargetMain> {
 public:
  static constexpr BasicEffectInfo kInfo{80013, "魅了#挑発", Category::CC, Style::DURATION};
};

class BasicEffectNoSkillMain final : public ControlMain {
 public:
  BasicEffectNoSkillMain() : ControlMain(kNoSkillKind) {}

 private:
  bool OnStart(BattleUnit& fire, BattleUnit& self) override {
    if (!ControlMain::OnStart(fire, self)) return false;
    Lock(self, 1);
    return true;
  }
  void OnEnd(BattleUnit& fire, BattleUnit& self) override {
    Lock(self, -1);
    ControlMain::OnEnd(fire, self);
  }
  void Lock(BattleUnit& self, int value);
};
class BasicEffectNoSkill : public BasicEffectSettings<BasicEffectNoSkill, BasicEffectNoSkillMain> {
 public:
  static constexpr BasicEffectInfo kInfo{80003, "放心#沈黙", Category::CC, Style::DURATION};
  SkillTargetType Type = SkillTargetType::SKILL_ALL;
  FIELDS_OF(BaseBasicSettings, Type)
};
void BasicEffectNoSkillMain::Lock(BattleUnit& self, int value) {
  auto type = static_cast<const BasicEffectNoSkill&>(*Settings).Type;
  auto& m = self.StateEffect;
  if (Has(type, SkillTargetType::NORMAL_ATTACK)) m.LockedNormalAttackCount += value;
  if (Has(type, SkillTargetType::EX_SKILL)) m.LockedExSkillCount += value;
  if (Has(type, SkillTargetType::SKILL_2)) m.LockedSkill2Count += value;
  if (Has(type, SkillTargetType::SKILL_3)) m.LockedSkill3Count += value;
  if (Has(type, SkillTargetType::SKILL_4)) m.LockedSkill4Count += value;
}

BASIC_EFFECT(BasicEffectFlinch)
BASIC_EFFECT(BasicEffectStun)
BASIC_EFFECT(BasicEffectStone)
BASIC_EFFECT(BasicEffectForceTarget)
BASIC_EFFECT(BasicEffectNoSkill)

}  // namespace
