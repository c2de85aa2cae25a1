// One unit's attention follows another's, once or for as long as the effect lasts.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;
using Engine::Format;

namespace {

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
  static constexpr BasicEffectInfo INFO{120004, "注目度同期", Category::ACTION, Style::ONE_SHOT};
};
class BasicEffectKeepSyncTargetPriority
    : public SyncTargetPrioritySettings<BasicEffectKeepSyncTargetPriority> {
 public:
  static constexpr BasicEffectInfo INFO{120005, "注目度同化", Category::ACTION, Style::DURATION, -1};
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
  if (Settings->BefID() == BasicEffectSyncTargetPriority::INFO.ID)
    start(SettingsAs<BasicEffectSyncTargetPriority>());
  else
    start(SettingsAs<BasicEffectKeepSyncTargetPriority>());
  if (!_source || !_target || _source == _target || _source->Status.IsDead() || _target->Status.IsDead())
    return false;
  _target->Status.TargetPriority(_source->Status.TargetPriority() + _offset);
  return true;
}

BASIC_EFFECT(BasicEffectSyncTargetPriority)
BASIC_EFFECT(BasicEffectKeepSyncTargetPriority)

}  // namespace
