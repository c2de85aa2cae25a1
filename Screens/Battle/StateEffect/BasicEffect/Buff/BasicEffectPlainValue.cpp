// One amount on one value of a unit: the size of its shields, how fast its controls and debuffs wear off.
#include "Screens/Battle/StateEffect/BasicEffect/Buff/BuffAmounts.h"

using namespace StateEffectConst;
using BattleValue::CachedValueDouble;
using Engine::Format;
using ObjectType = StateEffectManager::ObjectType;
using Status = BattleUnitStatus;

namespace {

// Adds one fixed amount to one cached value of a unit's status and takes it off again at the end.
// Each PLAIN_VALUE line fills a PlainValue with a pointer to the status member, the side and the
// marker switch, and PlainValueMain follows it without knowing which value it serves. The amount
// is read from the settings both times, so nothing is stored per effect.
struct PlainValue {
  CachedValueDouble BattleUnitStatus::* value;
  // Arguments left out in PLAIN_VALUE keep these defaults: a buff that counts no marker.
  bool isDebuff = false, hasMarker = false;
};
template <class S>
class PlainValueMain final : public BaseBasicEffect {
  static constexpr ObjectType MARKER = S::VALUE.isDebuff ? ObjectType::DEBUFF : ObjectType::BUFF;
  bool OnStart(BattleUnit&, BattleUnit& self) override {
    Delta(self.Status.*S::VALUE.value, S::VALUE.isDebuff, SettingsAs<S>().Value);
    if (S::VALUE.hasMarker) self.StateEffect.UpStack(MARKER);
    return true;
  }
  void OnEnd(BattleUnit&, BattleUnit& self) override {
    Delta(self.Status.*S::VALUE.value, S::VALUE.isDebuff, -SettingsAs<S>().Value);
    if (S::VALUE.hasMarker) self.StateEffect.DownStack(MARKER);
  }
};
template <class Self>
class PlainValueSettings : public BasicEffectSettings<Self, PlainValueMain<Self>> {
 public:
  double Value = 0;
  FIELDS_OF(BaseBasicSettings, Value)
  std::string Detail() const override {
    // The shield size is a plain ratio, so it leaves before the lines about durations.
    if (Self::INFO.ID == 40024) return Format("{0}({1:0.###%})", this->Name(), Value);
    // By how much a duration shortens or lengthens.
    if (Self::VALUE.isDebuff)
      return Format("{0}(-{1:0.###}/-{2:0.###%})", this->Name(), Value,
                    Value > 0 && Value < 1 ? 1 / (1 - Value) - 1 : 0.0);
    // At 0.25 time runs 1.25 times as fast, so a duration changes by 1 - 1 / 1.25 = 0.2. For the
    // debuff above, 0.2 gives 1 / 0.8 - 1 = 0.25, and from 1 up it shows 0, as the division would
    // fail or turn negative.
    return Format(Self::INFO.ID == 40018 ? "{0}(+{1:0.###}/+{2:0.###%})" : "{0}(+{1:0.###}/-{2:0.###%})",
                  this->Name(), Value, Value > 0 ? 1 - 1 / (Value + 1) : 0.0);
  }
};
// The category and isDebuff are given separately and must agree, because only isDebuff decides how
// the amount is added.
#define PLAIN_VALUE(Class, Id, Name, Cate, ...)                                       \
  class Class : public PlainValueSettings<Class> {                                    \
   public:                                                                            \
    static constexpr BasicEffectInfo INFO{Id, Name, Category::Cate, Style::DURATION}; \
    static constexpr PlainValue VALUE{__VA_ARGS__};                                   \
  };                                                                                  \
  BASIC_EFFECT(Class)

PLAIN_VALUE(BasicEffectBuffShieldRatio, 40024, "シールドバフ", BUFF, &Status::TargetShieldRatio)
PLAIN_VALUE(BasicEffectBuffCCTimeScale, 40018, "行動阻害回復速度バフ", BUFF, &Status::CCTimeScale, false,
            true)
PLAIN_VALUE(BasicEffectDebuffCCTimeScale, 70018, "行動阻害回復速度デバフ", DEBUFF, &Status::CCTimeScale, true,
            true)
PLAIN_VALUE(BasicEffectBuffDebuffTimeScale, 40021, "デバフ回復速度バフ", BUFF, &Status::DebuffTimeScale)
PLAIN_VALUE(BasicEffectDebuffDebuffTimeScale, 70021, "デバフ回復速度デバフ", DEBUFF, &Status::DebuffTimeScale,
            true)

}  // namespace
