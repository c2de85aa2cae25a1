// Fires its children on intervals.
#include "Screens/Battle/StateEffect/BasicEffect/Dot/DotSettings.h"

using namespace StateEffectConst;
using Engine::Format;

namespace {

// Turns off the firing of children at the start and fires them from OnInterval instead, at the
// spacing that the settings class gives through Interval().
class BasicEffectDotMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit&) override {
    IsInvokeChildren = false;
    return true;
  }
  void OnInterval(BattleUnit&, BattleUnit&) override { InvokeChildrenForInterval(); }
};
class BasicEffectDot : public DotSettings<BasicEffectDot, BasicEffectDotMain> {
 public:
  static constexpr BasicEffectInfo INFO{90001, "ドット効果", Category::DOT, Style::DURATION};
  // Also shown in the text, with up to three decimals: 0.5 reads as 0.5秒ごと.
  double IntervalTime = 1;  // seconds
  FIELDS_OF(BaseDotSettings, IntervalTime)
  double Interval() const override { return IntervalTime; }
  std::string Detail() const override {
    return Format("{0}の{1}({2:0.###}秒ごと)", GetCategoryText(Cate()), Name(), IntervalTime);
  }
};

BASIC_EFFECT(BasicEffectDot)

}  // namespace
