// Immunities against whole categories of effects or single ones, changes of fire rates, and the empty buffs.
#include "Screens/Battle/Simulation/BattleLog.h"
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;
using Engine::Format;
using ObjectType = StateEffectManager::ObjectType;

namespace {

// Ends what runs of the category (if asked) and keeps it off while it lasts.
struct AntiKind {
  int StateEffectManager::* count;
  CategorySet cates;
  bool isRecorded = false;
};

template <class S>
class AntiMain final : public BaseBasicEffect {
  static constexpr ObjectType kMarker =
      S::kInfo.Cate == Category::BUFF ? ObjectType::BUFF : ObjectType::DEBUFF;
  bool OnStart(BattleUnit&, BattleUnit& self) override {
    int n = static_cast<const S&>(*Settings).IsCancel() ? self.StateEffect.Cancel(S::kAnti.cates) : 0;
    if (n > 0 && S::kAnti.isRecorded) {
      if (auto* record = FireUnitOfRecord()) record->FireData.SetCcCancel(n);
      if (auto* record = SelfUnitOfRecord()) record->TargetData.SetCcCancel(n);
    }
    self.StateEffect.*S::kAnti.count += 1;
    self.StateEffect.UpStack(kMarker);
    return true;
  }
  void OnEnd(BattleUnit&, BattleUnit& self) override {
    self.StateEffect.*S::kAnti.count -= 1;
    self.StateEffect.DownStack(kMarker);
  }
};

#define ANTI(Class, Id, Name, Cate, IsCancelField, ...)                                \
  class Class : public BasicEffectSettings<Class, AntiMain<Class>> {                   \
   public:                                                                             \
    static constexpr BasicEffectInfo kInfo{Id, Name, Category::Cate, Style::DURATION}; \
    static constexpr AntiKind kAnti{__VA_ARGS__};                                      \
    bool IsCancelField = true; /* ends what is already running */                      \
    bool IsCancel() const { return IsCancelField; }                                    \
    FIELDS_OF(BaseBasicSettings, IsCancelField)                                        \
  };                                                                                   \
  BASIC_EFFECT(Class)

using Manager = StateEffectManager;
ANTI(BasicEffectBuffAntiCC, 40501, "行動阻害無効", BUFF, IsCancelCC, &Manager::AntiCCCount,
     CANCEL_CC_CATE_LIST, true)
ANTI(BasicEffectBuffAntiDebuff, 40502, "デバフ無効", BUFF, IsCancelDebuff, &Manager::AntiDebuffCount,
     CANCEL_DEBUFF_CATE_LIST)
ANTI(BasicEffectDebuffAntiBuff, 70503, "バフ無効", DEBUFF, IsCancelBuff, &Manager::AntiBuffCount,
     CANCEL_BUFF_CATE_LIST)

class BasicEffectDebuffAntiDrainMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override {
    ++self.StateEffect.AntiDrainCount;
    self.StateEffect.UpStack(ObjectType::DEBUFF);
    return true;
  }
  void OnEnd(BattleUnit&, BattleUnit& self) override {
    --self.StateEffect.AntiDrainCount;
    self.StateEffect.DownStack(ObjectType::DEBUFF);
  }
};
class BasicEffectDebuffAntiDrain
    : public BasicEffectSettings<BasicEffectDebuffAntiDrain, BasicEffectDebuffAntiDrainMain> {
 public:
  static constexpr BasicEffectInfo kInfo{70504, "吸血不能", Category::DEBUFF, Style::DURATION};
};

class BasicEffectDebuffAntiStateEffectMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
  void OnEnd(BattleUnit&, BattleUnit& self) override;
};
class BasicEffectDebuffAntiStateEffect
    : public BasicEffectSettings<BasicEffectDebuffAntiStateEffect, BasicEffectDebuffAntiStateEffectMain> {
 public:
  static constexpr BasicEffectInfo kInfo{70701, "状態効果不発デバフ", Category::DEBUFF, Style::DURATION};
  StateEffectID TargetStateEffectID{};
  bool IsKillStateEffect = false;
  FIELDS_OF(BaseBasicSettings, TargetStateEffectID, IsKillStateEffect)
};
bool BasicEffectDebuffAntiStateEffectMain::OnStart(BattleUnit&, BattleUnit& self) {
  auto& s = static_cast<const BasicEffectDebuffAntiStateEffect&>(*Settings);
  if (s.IsKillStateEffect) self.StateEffect.Kill(SiblingID(s.TargetStateEffectID), 0);
  self.StateEffect.SetAntiStateEffect(SiblingID(s.TargetStateEffectID));
  return true;
}
void BasicEffectDebuffAntiStateEffectMain::OnEnd(BattleUnit&, BattleUnit& self) {
  auto& s = static_cast<const BasicEffectDebuffAntiStateEffect&>(*Settings);
  self.StateEffect.UnsetAntiStateEffect(SiblingID(s.TargetStateEffectID));
}

// --- Fire rates: only on the firing unit itself

template <class S>
class FirePercentMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit& fire, BattleUnit& self) override {
    if (&fire != &self) {
      BattleLog::Error("使用できない対象が指定されています。");
      return false;
    }
    Change(self, static_cast<const S&>(*Settings).Value);
    return true;
  }
  void OnEnd(BattleUnit&, BattleUnit& self) override {
    Change(self, -static_cast<const S&>(*Settings).Value);
  }
  void Change(BattleUnit& self, double value) {
    auto type = static_cast<const S&>(*Settings).Type;
    auto* stat = type == FirePercentSlotType::SLOT_1   ? &self.Status.FirePercentDelta1
                 : type == FirePercentSlotType::SLOT_2 ? &self.Status.FirePercentDelta2
                                                       : nullptr;
    if (stat && S::kInfo.Cate == Category::BUFF) stat->BuffDelta(value, BuffAttachType::UNIT);
    if (stat && S::kInfo.Cate == Category::DEBUFF) stat->DebuffDelta(value, BuffAttachType::UNIT);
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
  static constexpr BasicEffectInfo kInfo{40017, "発動確率バフ", Category::BUFF, Style::DURATION};
  std::string Detail() const override { return Format("{0}{1:0.###}", Name(), Value); }
};
class BasicEffectDebuffFirePercent : public FirePercentSettings<BasicEffectDebuffFirePercent> {
 public:
  static constexpr BasicEffectInfo kInfo{70017, "発動確率デバフ", Category::DEBUFF, Style::DURATION};
};

// --- Only an icon, a duration and children

class EmptyMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit&) override { return true; }
};
class BasicEffectBuffEmpty : public BasicEffectSettings<BasicEffectBuffEmpty, EmptyMain> {
 public:
  static constexpr BasicEffectInfo kInfo{40000, "空バフ", Category::BUFF, Style::DURATION};
};
class BasicEffectDebuffEmpty : public BasicEffectSettings<BasicEffectDebuffEmpty, EmptyMain> {
 public:
  static constexpr BasicEffectInfo kInfo{70000, "空デバフ", Category::DEBUFF, Style::DURATION};
};

BASIC_EFFECT(BasicEffectDebuffAntiDrain)
BASIC_EFFECT(BasicEffectDebuffAntiStateEffect)
BASIC_EFFECT(BasicEffectBuffFirePercent)
BASIC_EFFECT(BasicEffectDebuffFirePercent)
BASIC_EFFECT(BasicEffectBuffEmpty)
BASIC_EFFECT(BasicEffectDebuffEmpty)

}  // namespace
