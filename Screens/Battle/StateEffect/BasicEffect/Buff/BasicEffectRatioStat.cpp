// Buffs and debuffs of the rates of hitting, evading and draining.
#include "Screens/Battle/StateEffect/BasicEffect/Buff/BuffAmounts.h"

using namespace StateEffectConst;
using BattleValue::BuffDouble;
using Engine::Format;
using Status = BattleUnitStatus;

namespace {

// Changes one rate of a unit, such as hitting, evading or draining, for the life of the effect.
// Each RATIO_STAT line names the status member and its flags in a RatioStat, which RatioStatMain
// reads at compile time. OnStart turns the setting into an amount with RatioAmount and keeps it;
// OnEnd hands back that same amount under the same attach type.
struct RatioStat {
  BuffDouble BattleUnitStatus::* stat;
  bool isDebuff, isUnitOnly = false, hasMarker = false;
  StateEffectManager::ObjectType Marker() const {
    return isDebuff ? StateEffectManager::ObjectType::DEBUFF : StateEffectManager::ObjectType::BUFF;
  }
};

template <class S>
class RatioStatMain final : public BaseBasicEffect {
  static constexpr RatioStat k = S::STAT;
  // A unit-only stat ignores the attach type in the settings. Start and end both ask here, so the
  // amount comes off where it went on.
  BuffAttachType Attach() const {
    return k.isUnitOnly ? BuffAttachType::UNIT : SettingsAs<S>().BuffAttachType;
  }
  bool OnStart(BattleUnit& fire, BattleUnit& self) override {
    auto& s = SettingsAs<S>();
    // A share is taken of the base of the very stat being changed: a value of 0.5 on a base of 0.2
    // gives 0.1. If the previous unit is missing, the amount is 0 and the effect still starts.
    _val = RatioAmount(s.Type, s.Value, fire, self, *DamageStatus,
                       [](const BattleUnitStatus& u) { return (u.*k.stat).Org; });
    Delta(self.Status.*k.stat, k.isDebuff, _val, Attach());
    if (k.hasMarker) self.StateEffect.UpStack(k.Marker());
    return true;
  }
  void OnEnd(BattleUnit&, BattleUnit& self) override {
    Delta(self.Status.*k.stat, k.isDebuff, -_val, Attach());
    if (k.hasMarker) self.StateEffect.DownStack(k.Marker());
  }
  // Kept from the start, since the units whose base it came from are not read again at the end.
  double _val = 0;
};

template <class Self, class Base = BaseBasicSettings>
class RatioStatSettings : public BasicEffectSettings<Self, RatioStatMain<Self>, Base> {
 public:
  StateEffectConst::BuffAttachType BuffAttachType = StateEffectConst::BuffAttachType::UNIT;
  RatioValueType Type = RatioValueType::DELTA_RATIO;
  double Value = 0;
  FIELDS_OF(BaseBasicSettings, BuffAttachType, Type, Value)
  std::string Detail() const override {
    return Format(Self::STAT.isDebuff ? "{0}(-{1:0.###%}/{2})" : "{0}(+{1:0.###%}/{2})", this->Name(), Value,
                  GetRatioValueText(Type));
  }
};

#define RATIO_STAT(Class, Base, Id, Name, Cate, ...)                                  \
  class Class : public RatioStatSettings<Class, Base> {                               \
   public:                                                                            \
    static constexpr BasicEffectInfo INFO{Id, Name, Category::Cate, Style::DURATION}; \
    static constexpr RatioStat STAT{__VA_ARGS__};                                     \
  };                                                                                  \
  BASIC_EFFECT(Class)

// Flags follow the member in the order isDebuff, isUnitOnly, hasMarker. In this list only the two
// drain effects count a marker.
RATIO_STAT(BasicEffectDebuffEvade, BaseBasicSettings, 70005, "回避率デバフ", DEBUFF, &Status::EvadeRatio,
           true)
RATIO_STAT(BasicEffectBuffHitRatio, BaseBasicSettings, 40011, "命中率バフ", BUFF, &Status::HitRatio, false)
RATIO_STAT(BasicEffectDebuffHitRatio, BaseBasicSettings, 70011, "命中率デバフ", DEBUFF, &Status::HitRatio,
           true)
RATIO_STAT(BasicEffectBuffCCHitRatio, BaseBasicSettings, 40022, "行動阻害(CC) 命中率バフ", BUFF,
           &Status::CCHitRatio, false)
RATIO_STAT(BasicEffectBuffCCEvadeRatio, BaseBasicSettings, 40023, "行動阻害(CC) 回避率バフ", BUFF,
           &Status::CCEvadeRatio, false)
RATIO_STAT(BasicEffectDebuffCCEvadeRatio, BaseBasicSettings, 70023, "行動阻害(CC) 回避率デバフ", DEBUFF,
           &Status::CCEvadeRatio, true, true)
RATIO_STAT(BasicEffectBuffDrain, SingleHitSettings, 40007, "吸収力バフ", BUFF, &Status::DrnHpRatio, false,
           true, true)
RATIO_STAT(BasicEffectDebuffDrain, BaseBasicSettings, 70007, "吸血デバフ", DEBUFF, &Status::DrnHpRatio, true,
           true, true)

}  // namespace
