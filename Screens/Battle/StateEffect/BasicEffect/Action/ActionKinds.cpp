// Kinds that change how a unit acts or how much attention it draws.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"
#include "Screens/Battle/StateEffect/BasicEffect/SkillTargets.h"

using namespace StateEffectConst;
using Engine::Format;

namespace {

class BasicEffectStopMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
  void OnEnd(BattleUnit&, BattleUnit& self) override { Change(self, -1); }
  void Change(BattleUnit& self, int value);
};
class BasicEffectStop : public BasicEffectSettings<BasicEffectStop, BasicEffectStopMain> {
 public:
  static constexpr BasicEffectInfo kInfo{120001, "行動停止", Category::ACTION, Style::DURATION};
  bool IsLockExSkill = true;
  FIELDS_OF(BaseBasicSettings, IsLockExSkill)
};
void BasicEffectStopMain::Change(BattleUnit& self, int value) {
  self.StateEffect.StopCount += value;
  if (static_cast<const BasicEffectStop&>(*Settings).IsLockExSkill)
    self.StateEffect.LockedExSkillCount += value;
}
bool BasicEffectStopMain::OnStart(BattleUnit&, BattleUnit& self) {
  if (!self.Status.IsAlive()) return false;
  if (self.StateEffect.StopCount == 0) self.Status.StopChargedDamage = 0;
  Change(self, 1);
  return true;
}

class BasicEffectSkillCycleMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
};
class BasicEffectSkillCycle : public BasicEffectSettings<BasicEffectSkillCycle, BasicEffectSkillCycleMain> {
 public:
  static constexpr BasicEffectInfo kInfo{120002, "サイクル", Category::ACTION, Style::ONE_SHOT};
  SkillTargetType SkillTarget = SkillTargetType::SKILL_ALL;
  SkillCycleType SkillCycle = SkillCycleType::SPEED;
  double Value = 0;
  FIELDS_OF(BaseBasicSettings, SkillTarget, SkillCycle, Value)
  std::string Name() const override { return GetSkillTargetTypeShortText(SkillTarget) + kInfo.Name; }
  std::string Detail() const override {
    return Format(SkillCycle == SkillCycleType::SPEED ? "{0}(-{1:0.###%}/{2})" : "{0}({1:0.###}/{2})", Name(),
                  Value, GetSkillCycleText(SkillCycle));
  }
};
bool BasicEffectSkillCycleMain::OnStart(BattleUnit&, BattleUnit& self) {
  auto& s = static_cast<const BasicEffectSkillCycle&>(*Settings);
  if (s.Value == 0) return false;
  if (s.SkillCycle != SkillCycleType::SPEED) return true;
  ForEachSkill(self.Status, s.SkillTarget, [&](BattleUnitSkillStatus& skill) {
    if (s.Value > 0)
      skill.Speed.Buff(skill.Speed.Buff() + float(s.Value));
    else
      skill.Speed.Debuff(skill.Speed.Debuff() - float(s.Value));
  });
  return true;
}

class BasicEffectTargetPriorityMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
};
class BasicEffectTargetPriority
    : public BasicEffectSettings<BasicEffectTargetPriority, BasicEffectTargetPriorityMain> {
 public:
  static constexpr BasicEffectInfo kInfo{120003, "注目度変更", Category::ACTION, Style::ONE_SHOT};
  PositionValueType Type = PositionValueType::DIFF;
  double Value = 0;
  FIELDS_OF(BaseBasicSettings, Type, Value)
  std::string Detail() const override { return Format("{0}:{1}", Name(), Value); }
};
bool BasicEffectTargetPriorityMain::OnStart(BattleUnit&, BattleUnit& self) {
  auto& s = static_cast<const BasicEffectTargetPriority&>(*Settings);
  if (self.StateEffect.IsLockTargetPriority()) return false;
  auto& status = self.Status;
  switch (s.Type) {
    case PositionValueType::DIFF:
      status.TargetPriority(status.TargetPriority() + s.Value);
      break;
    case PositionValueType::ABSOLUTE:
      status.TargetPriority(s.Value);
      break;
    case PositionValueType::ALLY_WITHOUT_SELF_TOP_DIFF: {
      double top = 0;
      for (auto* unit : self.AllyBattleUnitList())
        if (unit != &self) top = std::max(top, unit->Status.TargetPriority());
      status.TargetPriority(top + s.Value);
      break;
    }
    default:
      break;
  }
  return true;
}

// One unit's attention follows another's, once or for as long as the effect lasts.
class BasicEffectSyncTargetPriorityMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit& fire, BattleUnit& self) override;
  void OnInterval(BattleUnit&, BattleUnit&) override {
    if (_source->Status.IsDead() || _target->Status.IsDead()) return Kill(false);
    _target->Status.TargetPriority(_source->Status.TargetPriority() + _offset);
  }
  BattleUnit *_source = nullptr, *_target = nullptr;
  double _offset = 0;
};
template <class Self>
class SyncTargetPrioritySettings : public BasicEffectSettings<Self, BasicEffectSyncTargetPriorityMain> {
 public:
  SyncTargetPriorityUnitType TargetUnitType = SyncTargetPriorityUnitType::FIRE;
  SyncTargetPriorityUnitType SourceUnitType = SyncTargetPriorityUnitType::SELF;
  double Offset = 0;
  FIELDS_OF(BaseBasicSettings, TargetUnitType, SourceUnitType, Offset)
  std::string Detail() const override {
    return Format("{0}({1}の注目度を {2}の注目度{3:+0.###;-0.###;+0}に)", this->Name(),
                  GetSyncTargetPriorityUnitTypeText(TargetUnitType),
                  GetSyncTargetPriorityUnitTypeText(SourceUnitType), Offset);
  }
};
class BasicEffectSyncTargetPriority : public SyncTargetPrioritySettings<BasicEffectSyncTargetPriority> {
 public:
  static constexpr BasicEffectInfo kInfo{120004, "注目度同期", Category::ACTION, Style::ONE_SHOT};
};
class BasicEffectKeepSyncTargetPriority
    : public SyncTargetPrioritySettings<BasicEffectKeepSyncTargetPriority> {
 public:
  static constexpr BasicEffectInfo kInfo{120005, "注目度同化", Category::ACTION, Style::DURATION, -1};
};
bool BasicEffectSyncTargetPriorityMain::OnStart(BattleUnit& fire, BattleUnit& self) {
  auto start = [&](const auto& s) {
    auto unit = [&](SyncTargetPriorityUnitType type) {
      return type == SyncTargetPriorityUnitType::SELF        ? &self
             : type == SyncTargetPriorityUnitType::FIRE      ? &fire
             : type == SyncTargetPriorityUnitType::PREV_SELF ? DamageStatus->LastSelfUnit
                                                             : nullptr;
    };
    _source = unit(s.SourceUnitType);
    _target = unit(s.TargetUnitType);
    _offset = s.Offset;
  };
  if (Settings->BefID() == BasicEffectSyncTargetPriority::kInfo.ID)
    start(static_cast<const BasicEffectSyncTargetPriority&>(*Settings));
  else
    start(static_cast<const BasicEffectKeepSyncTargetPriority&>(*Settings));
  if (!_source || !_target || _source == _target || _source->Status.IsDead() || _target->Status.IsDead())
    return false;
  _target->Status.TargetPriority(_source->Status.TargetPriority() + _offset);
  return true;
}

BASIC_EFFECT(BasicEffectStop)
BASIC_EFFECT(BasicEffectSkillCycle)
BASIC_EFFECT(BasicEffectTargetPriority)
BASIC_EFFECT(BasicEffectSyncTargetPriority)
BASIC_EFFECT(BasicEffectKeepSyncTargetPriority)

}  // namespace
