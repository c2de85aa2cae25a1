// Immunities against controls, debuffs or buffs: they end what runs (if asked) and keep it off while they
// last.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;
using ObjectType = StateEffectManager::ObjectType;
using Manager = StateEffectManager;

namespace {

struct AntiKind {
  int StateEffectManager::* count;
  CategorySet cates;
  bool isRecorded = false;
};

template <class S>
class AntiMain final : public BaseBasicEffect {
  static constexpr ObjectType MARKER = S::INFO.Cate == Category::BUFF ? ObjectType::BUFF : ObjectType::DEBUFF;
  bool OnStart(BattleUnit&, BattleUnit& self) override {
    int n = SettingsAs<S>().IsCancel() ? self.StateEffect.Cancel(S::ANTI.cates) : 0;
    if (n > 0 && S::ANTI.isRecorded) {
      if (auto* record = FireUnitOfRecord()) record->FireData.SetCcCancel(n);
      if (auto* record = SelfUnitOfRecord()) record->TargetData.SetCcCancel(n);
    }
    self.StateEffect.*S::ANTI.count += 1;
    self.StateEffect.UpStack(MARKER);
    return true;
  }
  void OnEnd(BattleUnit&, BattleUnit& self) override {
    self.StateEffect.*S::ANTI.count -= 1;
    self.StateEffect.DownStack(MARKER);
  }
};

#define ANTI(Class, Id, Name, Cate, IsCancelField, ...)                               \
  class Class : public BasicEffectSettings<Class, AntiMain<Class>> {                  \
   public:                                                                            \
    static constexpr BasicEffectInfo INFO{Id, Name, Category::Cate, Style::DURATION}; \
    static constexpr AntiKind ANTI{__VA_ARGS__};                                      \
    bool IsCancelField = true; /* ends what is already running */                     \
    bool IsCancel() const { return IsCancelField; }                                   \
    FIELDS_OF(BaseBasicSettings, IsCancelField)                                       \
  };                                                                                  \
  BASIC_EFFECT(Class)

ANTI(BasicEffectBuffAntiCC, 40501, "行動阻害無効", BUFF, IsCancelCC, &Manager::AntiCCCount,
     CANCEL_CC_CATE_LIST, true)
ANTI(BasicEffectBuffAntiDebuff, 40502, "デバフ無効", BUFF, IsCancelDebuff, &Manager::AntiDebuffCount,
     CANCEL_DEBUFF_CATE_LIST)
ANTI(BasicEffectDebuffAntiBuff, 70503, "バフ無効", DEBUFF, IsCancelBuff, &Manager::AntiBuffCount,
     CANCEL_BUFF_CATE_LIST)

}  // namespace
