// Kinds that do nothing themselves: they carry children, an icon or a duration, and count for their category.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;
using Engine::Format;

namespace {

// Serves all six kinds below: the start succeeds without touching either unit, so the kinds differ
// only in their INFO and, for one of them, in a number to show.
class EmptyMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit&) override { return true; }
};
// One-shot and in the system category, so it counts neither as a buff nor as damage.
class BasicEffectEmpty : public BasicEffectSettings<BasicEffectEmpty, EmptyMain> {
 public:
  static constexpr BasicEffectInfo INFO{110011, "空効果", Category::SYSTEM, Style::ONE_SHOT};
  double Value = 0;  // only shown
  FIELDS_OF(BaseBasicSettings, Value)
  std::string Detail() const override { return Format("{0}({1})", Name(), Value); }
};
// Unlike the kind above it has a duration, so it can stay on a unit.
class BasicEffectStackEmpty : public BasicEffectSettings<BasicEffectStackEmpty, EmptyMain> {
 public:
  static constexpr BasicEffectInfo INFO{110000, "空スタック", Category::SYSTEM, Style::DURATION};
};

// Counts as a buff while it lasts, though it changes no stat.
class BasicEffectBuffEmpty : public BasicEffectSettings<BasicEffectBuffEmpty, EmptyMain> {
 public:
  static constexpr BasicEffectInfo INFO{40000, "空バフ", Category::BUFF, Style::DURATION};
};
// The counterpart that counts as a debuff.
class BasicEffectDebuffEmpty : public BasicEffectSettings<BasicEffectDebuffEmpty, EmptyMain> {
 public:
  static constexpr BasicEffectInfo INFO{70000, "空デバフ", Category::DEBUFF, Style::DURATION};
};

// Belongs to the damage category without dealing any damage.
class BasicEffectDamageEmpty : public BasicEffectSettings<BasicEffectDamageEmpty, EmptyMain> {
 public:
  static constexpr BasicEffectInfo INFO{20000, "空ダメージ", Category::DAMAGE, Style::ONE_SHOT};
};

// Belongs to the heal category without restoring HP.
class BasicEffectHealEmpty : public BasicEffectSettings<BasicEffectHealEmpty, EmptyMain> {
 public:
  static constexpr BasicEffectInfo INFO{30000, "空回復", Category::HEAL, Style::ONE_SHOT};
};

BASIC_EFFECT(BasicEffectBuffEmpty)
BASIC_EFFECT(BasicEffectDebuffEmpty)
BASIC_EFFECT(BasicEffectDamageEmpty)
BASIC_EFFECT(BasicEffectHealEmpty)
BASIC_EFFECT(BasicEffectEmpty)
BASIC_EFFECT(BasicEffectStackEmpty)

}  // namespace
