// A boost that adds to the damage ratio by a rule of its own.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"
#include "Screens/Battle/StateEffect/StateEffectGlobalManager.h"

using namespace StateEffectConst;

namespace {

class BasicEffectBuffCustomBoostMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
  void OnEnd(BattleUnit&, BattleUnit& self) override;
};
class BasicEffectBuffCustomBoost
    : public BasicEffectSettings<BasicEffectBuffCustomBoost, BasicEffectBuffCustomBoostMain> {
 public:
  static constexpr BasicEffectInfo INFO{40019, "カスタムブーストバフ", Category::BUFF, Style::DURATION};
  std::shared_ptr<BaseCustomBoost> customBoost;  // shared by all copies of these settings
  StateEffectConst::BuffAttachType BuffAttachType = StateEffectConst::BuffAttachType::UNIT;
  FIELDS_OF(BaseBasicSettings, BuffAttachType)
  std::string Detail() const override {
    return Name() + "(" + (customBoost ? customBoost->Detail() : "") + ")";
  }
  void Validate() const override {
    if (customBoost) customBoost->Validate();
  }
  std::optional<Engine::Fields> AddPart(const std::string& kind) override {
    if (customBoost) throw Engine::FormatError("a second boost needs a BuffCustomBoost of its own");
    customBoost = BaseCustomBoost::Create(kind);
    return customBoost ? std::optional(customBoost->GetFields()) : std::nullopt;
  }
};
bool BasicEffectBuffCustomBoostMain::OnStart(BattleUnit&, BattleUnit& self) {
  auto& s = SettingsAs<BasicEffectBuffCustomBoost>();
  if (!s.customBoost) return true;
  Battle().StateEffectGlobal->CustomBoostDamage[s.customBoost.get()] = DamageStatus;
  self.StateEffect.CustomBoostDic.push_back({s.BuffAttachType, s.customBoost.get()});
  return true;
}
void BasicEffectBuffCustomBoostMain::OnEnd(BattleUnit&, BattleUnit& self) {
  auto& s = SettingsAs<BasicEffectBuffCustomBoost>();
  auto& dic = self.StateEffect.CustomBoostDic;
  auto it = std::ranges::find_if(
      dic, [&](auto& b) { return b.AttachType == s.BuffAttachType && b.Boost == s.customBoost.get(); });
  if (it != dic.end()) dic.erase(it);
}

BASIC_EFFECT(BasicEffectBuffCustomBoost)

}  // namespace
