// A pair that moves attack or defense from one unit to another: the parent sits on the unit that is robbed
// and brings the child, linked, to the unit that gains.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;
using Engine::Format;

namespace {

// Changes no stat itself; the child recognises it by its ID and does the moving.
class BasicEffectTransferStatusParentMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit&) override { return true; }
};
class BasicEffectTransferStatusParent
    : public BasicEffectSettings<BasicEffectTransferStatusParent, BasicEffectTransferStatusParentMain> {
 public:
  static constexpr BasicEffectInfo INFO{110013, "被ステータス吸収", Category::SYSTEM, Style::DURATION};
};

// Works out the amount once in OnStart, keeps it, and takes back exactly that in OnEnd.
class BasicEffectTransferStatusChildMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
  void OnEnd(BattleUnit&, BattleUnit&) override {
    if (_val > 0) Move(-_val);
  }
  // A positive value robs, and the same value negated gives it back.
  void Move(int64_t value);
  // Stays zero when nothing was moved, and OnEnd then leaves both units alone.
  int64_t _val = 0;
  // Set from the parent's invocation and kept because Move needs both units again at the end.
  BattleUnit *_parentSelfUnit = nullptr, *_parentFireUnit = nullptr;
};
class BasicEffectTransferStatusChild
    : public BasicEffectSettings<BasicEffectTransferStatusChild, BasicEffectTransferStatusChildMain> {
 public:
  static constexpr BasicEffectInfo INFO{110012, "ステータス吸収", Category::SYSTEM, Style::DURATION};
  TransferStatusType Type = TransferStatusType::ATK;
  double Value = 0;
  StateEffectConst::LimitTransferStatusType LimitTransferStatusType{};
  double LimitValue = 0;
  FIELDS_OF(BaseBasicSettings, Type, Value, LimitTransferStatusType, LimitValue)
  std::string Detail() const override {
    std::string limit = GetLimitTransferStatusText(LimitTransferStatusType, LimitValue);
    return Format("{0}({1}の{2:0.###%}{3})", Name(), GetTransferStatusText(Type), Value,
                  limit.empty() ? limit : "/" + limit);
  }
  // The comparison serves as the index: 1 for defense, 0 for everything else.
  int DefaultUISettingsIndex() const override { return Type == TransferStatusType::DEF; }
};
void BasicEffectTransferStatusChildMain::Move(int64_t value) {
  // Anything but ATK means defense here; OnStart lets only ATK and DEF get this far.
  bool isAtk = SettingsAs<BasicEffectTransferStatusChild>().Type == TransferStatusType::ATK;
  // The physical and the magical side of the stat each move by the full value, not by half of it.
  auto &from = _parentSelfUnit->Status, &to = _parentFireUnit->Status;
  (isAtk ? from.AtkPhs : from.DefPhs).DebuffDelta(value, BuffAttachType::UNIT);
  (isAtk ? from.AtkMag : from.DefMag).DebuffDelta(value, BuffAttachType::UNIT);
  (isAtk ? to.AtkPhs : to.DefPhs).BuffDelta(value, BuffAttachType::UNIT);
  (isAtk ? to.AtkMag : to.DefMag).BuffDelta(value, BuffAttachType::UNIT);
}
bool BasicEffectTransferStatusChildMain::OnStart(BattleUnit&, BattleUnit& self) {
  auto& s = SettingsAs<BasicEffectTransferStatusChild>();
  auto& info = Parent->InvokeInfo;
  // Starts only when the parent kind brought it and the two are linked. Without that link there
  // would be no pair of units to move between.
  if (!info.Route || info.Route->Settings->BefID() != BasicEffectTransferStatusParent::INFO.ID ||
      !info.IsLinkedParent)
    return false;
  _parentSelfUnit = &info.Parent->SelfUnit;
  _parentFireUnit = &info.Parent->FireUnit;
  // The child has to sit on the unit that fired the parent, since that is the one to gain.
  if (&self != _parentFireUnit) return false;
  // Another type starts without moving anything, as the stored amount is still zero.
  if (s.Type != TransferStatusType::ATK && s.Type != TransferStatusType::DEF) return true;
  // The cap comes from the attack of the unit that gains, even when defense is moved.
  int64_t limit = s.LimitTransferStatusType == LimitTransferStatusType::ATK_RATIO
                      ? Truncate<int64_t>(std::floor(s.LimitValue * double(_parentFireUnit->Status.AtkOrg())))
                      : 0;
  auto& robbed = _parentSelfUnit->Status;
  // With Value 0.25 and 1002 attack on the robbed unit, 250.5 is floored to 250. A LimitValue of
  // 0.5 on a gainer with 400 attack then cuts it to 200.
  _val = Truncate<int64_t>(
      std::floor(s.Value * double(s.Type == TransferStatusType::ATK ? robbed.AtkOrg() : robbed.DefOrg())));
  // Zero stands for no cap, so a cap that floors to zero does not hold the amount back either.
  if (limit > 0) _val = std::min(_val, limit);
  if (_val > 0) Move(_val);
  return true;
}

BASIC_EFFECT(BasicEffectTransferStatusParent)
BASIC_EFFECT(BasicEffectTransferStatusChild)

}  // namespace
