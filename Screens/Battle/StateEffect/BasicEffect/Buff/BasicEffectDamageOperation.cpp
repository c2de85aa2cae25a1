// Rules of the damage calculation that are forced on a unit's hits, or on hits that it takes.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;
using BattleValue::BuffInt;
using ObjectType = StateEffectManager::ObjectType;
using Status = BattleUnitStatus;

namespace {

struct OperationSwitch {
  DamageOperationFlags flag;
  BuffInt BattleUnitStatus::*attack, BattleUnitStatus::*defense;
};
constexpr OperationSwitch SWITCHES[] = {
    {DamageOperationFlags::IGNORE_DEFENSE, &Status::AtkIgnoreDefense, &Status::DefIgnoreDefense},
    {DamageOperationFlags::IGNORE_CUT_DAMAGE, &Status::AtkIgnoreCutDamage, &Status::DefIgnoreCutDamage},
    {DamageOperationFlags::FIXED_CRITICAL, &Status::AtkFixedCritical, &Status::DefFixedCritical},
    {DamageOperationFlags::FIXED_HIT, &Status::AtkFixedHit, &Status::DefFixedHit},
    {DamageOperationFlags::IGNORE_NO_DAMAGE, &Status::AtkIgnoreNoDamage, nullptr},
    {DamageOperationFlags::IGNORE_CRITICAL, &Status::AtkIgnoreCritical, &Status::DefIgnoreCritical},
    {DamageOperationFlags::IGNORE_SHIELD, &Status::AtkIgnoreShield, nullptr},
    {DamageOperationFlags::FIXED_DEAD, &Status::AtkFixedDead, nullptr}};

class BasicEffectBuffDamageOperationMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
  void OnEnd(BattleUnit&, BattleUnit& self) override;
  void Change(BattleUnit& self, int value);
};
class BasicEffectBuffDamageOperation
    : public BasicEffectSettings<BasicEffectBuffDamageOperation, BasicEffectBuffDamageOperationMain,
                                 SingleHitSettings> {
 public:
  static constexpr BasicEffectInfo INFO{40014, "攻撃時ダメージ計算操作バフ", Category::BUFF, Style::DURATION};
  StateEffectConst::BuffAttachType BuffAttachType = StateEffectConst::BuffAttachType::UNIT;
  DamageOperationFlags DamageOperation{};
  FIELDS_OF(BaseBasicSettings, BuffAttachType, DamageOperation)
};
void BasicEffectBuffDamageOperationMain::Change(BattleUnit& self, int value) {
  auto& s = SettingsAs<BasicEffectBuffDamageOperation>();
  for (auto& o : SWITCHES)
    if (Has(s.DamageOperation, o.flag)) (self.Status.*o.attack).BuffDelta(value, s.BuffAttachType);
}
bool BasicEffectBuffDamageOperationMain::OnStart(BattleUnit&, BattleUnit& self) {
  Change(self, 1);
  self.StateEffect.UpStack(ObjectType::BUFF);
  return true;
}
void BasicEffectBuffDamageOperationMain::OnEnd(BattleUnit&, BattleUnit& self) {
  Change(self, -1);
  self.StateEffect.DownStack(ObjectType::BUFF);
}

class BasicEffectDebuffDamageOperationMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
  void OnEnd(BattleUnit&, BattleUnit& self) override;
  void Change(BattleUnit& self, int value);
};
class BasicEffectDebuffDamageOperation
    : public BasicEffectSettings<BasicEffectDebuffDamageOperation, BasicEffectDebuffDamageOperationMain> {
 public:
  static constexpr BasicEffectInfo INFO{70014, "防御時ダメージ計算操作デバフ", Category::DEBUFF,
                                        Style::DURATION};
  DamageOperationFlags DamageOperation{};
  FIELDS_OF(BaseBasicSettings, DamageOperation)
};
void BasicEffectDebuffDamageOperationMain::Change(BattleUnit& self, int value) {
  auto& s = SettingsAs<BasicEffectDebuffDamageOperation>();
  for (auto& o : SWITCHES)
    if (o.defense && Has(s.DamageOperation, o.flag))
      (self.Status.*o.defense).BuffDelta(value, BuffAttachType::UNIT);
}
bool BasicEffectDebuffDamageOperationMain::OnStart(BattleUnit&, BattleUnit& self) {
  Change(self, 1);
  self.StateEffect.UpStack(ObjectType::DEBUFF);
  return true;
}
void BasicEffectDebuffDamageOperationMain::OnEnd(BattleUnit&, BattleUnit& self) {
  Change(self, -1);
  self.StateEffect.DownStack(ObjectType::DEBUFF);
}

BASIC_EFFECT(BasicEffectBuffDamageOperation)
BASIC_EFFECT(BasicEffectDebuffDamageOperation)

}  // namespace
