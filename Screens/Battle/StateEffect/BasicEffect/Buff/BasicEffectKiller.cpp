// More or less damage against kinds of units, or from them.
#include "Screens/Battle/StateEffect/BasicEffect/Buff/BuffAmounts.h"

using namespace StateEffectConst;
using BattleValue::BuffDouble;
using Engine::Format;
using ObjectType = StateEffectManager::ObjectType;

namespace {

// Raises or lowers a unit's damage or critical stats against chosen kinds of opponents, or the
// damage it takes from them. A settings class made by KILLER carries the category and the side,
// and KillerMain reads both at compile time. OnStart and OnEnd share Change, once with the amount
// and once with its negative, so both touch the same stats with the same attach type and kinds.
// The marker count on the unit goes up and down along with them.
template <class S>
class KillerMain final : public BaseBasicEffect {
  static constexpr bool IS_DEBUFF = S::INFO.Cate == Category::DEBUFF;
  static constexpr ObjectType MARKER = IS_DEBUFF ? ObjectType::DEBUFF : ObjectType::BUFF;
  bool OnStart(BattleUnit&, BattleUnit& self) override {
    Change(self, SettingsAs<S>().Value);
    self.StateEffect.UpStack(MARKER);
    return true;
  }
  void OnEnd(BattleUnit&, BattleUnit& self) override {
    Change(self, -SettingsAs<S>().Value);
    self.StateEffect.DownStack(MARKER);
  }
  // Only the sign tells start from end here. An amount of 0.2 goes on as 0.2 and comes off as
  // -0.2, which needs Value, ValueType and UnitType to stay the same while the effect runs.
  void Change(BattleUnit& self, double value) {
    auto& s = SettingsAs<S>();
    auto& u = self.Status;
    auto change = [&](BuffDouble& stat) { Delta(stat, IS_DEBUFF, value, s.BuffAttachType, s.UnitType); };
    // The anti side changes both defense ratios and does not look at ValueType.
    if constexpr (S::IS_ANTI) {
      change(u.DefPhsDmgRatio);
      change(u.DefMagDmgRatio);
    } else {
      switch (s.ValueType) {
        case DeltaUnitTypeBuffValueType::DAMAGE_RATIO:
          change(u.AtkPhsDmgRatio);
          change(u.AtkMagDmgRatio);
          break;
        case DeltaUnitTypeBuffValueType::CRITICAL_RATIO:
          change(u.CrtRatio);
          break;
        case DeltaUnitTypeBuffValueType::CRITICLA_DAMAGE_RATIO:
          change(u.CrtDmgRatio);
          break;
        // An unlisted type changes no stat, yet OnStart still returns true and counts the marker.
        default:
          break;
      }
    }
  }
};

template <class Self>
class KillerSettings : public BasicEffectSettings<Self, KillerMain<Self>> {
 public:
  StateEffectConst::BuffAttachType BuffAttachType = StateEffectConst::BuffAttachType::UNIT;
  UnitConst::UnitType UnitType{};  // the opposing kinds; NONE: all
  DeltaUnitTypeBuffValueType ValueType = DeltaUnitTypeBuffValueType::DAMAGE_RATIO;
  double Value = 0;
  FIELDS_OF(BaseBasicSettings, BuffAttachType, UnitType, ValueType, Value)
  std::string Detail() const override { return Format("{0}{1:0.###}", this->Name(), Value); }
};

#define KILLER(Class, Id, Name, Cate, isAnti)                                         \
  class Class : public KillerSettings<Class> {                                        \
   public:                                                                            \
    static constexpr BasicEffectInfo INFO{Id, Name, Category::Cate, Style::DURATION}; \
    static constexpr bool IS_ANTI = isAnti;                                           \
  };                                                                                  \
  BASIC_EFFECT(Class)

KILLER(BasicEffectBuffKiller, 40201, "種族キラーバフ", BUFF, false)
KILLER(BasicEffectDebuffKiller, 70201, "種族キラーデバフ", DEBUFF, false)
KILLER(BasicEffectBuffAntiKiller, 40202, "対種族耐性バフ", BUFF, true)
KILLER(BasicEffectDebuffAntiKiller, 70202, "対種族耐性デバフ", DEBUFF, true)

}  // namespace
