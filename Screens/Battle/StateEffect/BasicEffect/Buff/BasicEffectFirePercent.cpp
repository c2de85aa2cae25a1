// Raises or lowers the chances of the firing unit's own triggers and children.
#include "Screens/Battle/Simulation/BattleLog.h"
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;
using Engine::Format;

namespace {

template <class S>
class FirePercentMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit& fire, BattleUnit& self) override {
    if (&fire != &self) {
      BattleLog::Error("使用できない対象が指定されています。");
      return false;
    }
    Change(self, SettingsAs<S>().Value);
    return true;
  }
  void OnEnd(BattleUnit&, BattleUnit& self) override { Change(self, -SettingsAs<S>().Value); }
  void Change(BattleUnit& self, double value) {
    auto type = SettingsAs<S>().Type;
    auto* stat = type == FirePercentSlotType::SLOT_1   ? &self.Status.FirePercentDelta1
                 : type == FirePercentSlotType::SLOT_2 ? &self.Status.FirePercentDelta2
                                                       : nullptr;
    if (stat && S::INFO.Cate == Category::BUFF) stat->BuffDelta(value, BuffAttachType::UNIT);
    if (stat && S::INFO.Cate == Category::DEBUFF) stat->DebuffDelta(value, BuffAttachType::UNIT);
  }
};
template <class Self>
class FirePercentSettings : public BasicEffectSettings<Self, FirePercentMain<Self>> {
 public:
  FirePercentSlotType Type{};
  float Value = 0;  // percentage points
  FIELDS_OF(BaseBasicSettings, Type, Value)
};
class BasicEffectBuffFirePercent : public FirePercentSettings<BasicEffectBuffFirePercent> {
 public:
  static constexpr BasicEffectInfo INFO{40017, "発動確率バフ", Category::BUFF, Style::DURATION};
  std::string Detail() const override { return Format("{0}{1:0.###}", Name(), Value); }
};
class BasicEffectDebuffFirePercent : public FirePercentSettings<BasicEffectDebuffFirePercent> {
 public:
  static constexpr BasicEffectInfo INFO{70017, "発動確率デバフ", Category::DEBUFF, Style::DURATION};
};

BASIC_EFFECT(BasicEffectBuffFirePercent)
BASIC_EFFECT(BasicEffectDebuffFirePercent)

}  // namespace
