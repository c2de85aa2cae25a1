// What players and editors read of targets, conditions and timing.
#include "Engine/Data/Format.h"
#include "Screens/Battle/StateEffect/StateEffectText.h"
#include "Screens/Battle/StateEffect/StateEffectTrigger/TriggerSettings.h"

using namespace StateEffectConst;
using Engine::Format;

namespace {

// Names the layers first, then the sort orders that differ from the default, each after a "・". The
// two orders are tested separately, so a second order is shown even when the first is the default.
std::string TargetText(const BattleTargetSettings& target) {
  std::string text = GetTargetLayerWithAddnlListText("&", target);
  for (auto order : {target.Order, target.SecondOrder})
    if (order != TargetOrder::DEFAULT) text += "・" + GetTargetOrderText(order);
  return text;
}

// Puts every filter of one unit on a single line. With two filters A and B the result is "who :
// A、B".
std::string UnitText(const char* who, const ChildStateEffectSettings::UnitOptionsSettings& o) {
  std::string text;
  // The separator goes in front of a part and only when text already holds something, so neither
  // the first nor the last part leaves a stray "、".
  auto add = [&](const std::string& part) { text += (text.empty() ? "" : "、") + part; };
  if (int(o.UnitType)) add(UnitConst::GetUnitTypeText(o.UnitType));
  if (int(o.CampMask)) add(UnitConst::GetCampMaskText(int(o.CampMask)));
  if (int(o.AttackType)) add(UnitConst::GetAttackTypeText(o.AttackType));
  if (int(o.FormationLine)) add(UnitConst::GetFormationLineText(o.FormationLine));
  for (auto& s : o.StatusConditionList)
    add(GetValueConditionStatusText("", s.StatusType, s.Condition, s.Value));
  if (o.DiffStatusRepeat.Enabled)
    add(Format("{0}の差{1}ごとに1回", GetUnitDiffStatusText(o.DiffStatusRepeat.Status),
               o.DiffStatusRepeat.RepeatDiff));
  return std::string(who) + " : " + text;
}

}  // namespace

// Writes the targets first, then the conditions. Each non-empty result ends with a line break,
// which TriggerSettings relies on when it appends its own heading.
std::string ChildStateEffectSettings::CreateConditionText() const {
  if (!int(StateEffectID)) return "";
  std::string text = "《対象》\n　" + (Target.Layer == TargetLayer::NONE ? "受けた相手" : TargetText(Target));
  if (TargetCount > 0) text += Format("（{0}体）", TargetCount);
  if (Failover.Layer != TargetLayer::NONE) text += " / いなければ" + TargetText(Failover);
  if (AroundOptions.Enabled) text += " とそのまわり";
  text += "\n";
  if (ChildRepeatCount != 1) text += Format("　繰り返し : {0}回\n", ChildRepeatCount);

  std::string conditions;
  // Conditions are gathered in a string of their own so that the heading can wait until it is
  // known whether there is anything to put under it.
  auto line = [&](const std::string& part) { conditions += "　" + part + "\n"; };
  auto& c = ConditionOptions;
  // The target part is complete at this point, so a child without conditions still gets its 《対象》
  // section.
  if (!c.Enabled) return text;
  if (c.IsPercent) line(Format("確率 : {0}%", c.Percent));
  if (c.IsLottery) line("どれかひとつ");
  // Both flags give 終了時, IsWin alone gives 勝利時, and the rest falls to 敗北時.
  if (c.StageOptions.Enabled)
    line(c.StageOptions.IsWin ? c.StageOptions.IsLose ? "終了時" : "勝利時" : "敗北時");
  if (c.TargetOptions.Enabled && c.TargetOptions.IsTargetSelfByOwner) line("攻撃目標のとき");
  if (c.UnitUpgradeOptions.Enabled)
    for (auto& o : c.UnitUpgradeOptions.UnitSkillLevelOptionsList)
      line(Format("{0} : {1}～{2}", UnitConst::GetSkillLevelText(o.Index), GetSkillLevelText(o.MinLevel),
                  GetSkillLevelText(o.MaxLevel)));
  // May add several lines or none: an enabled block with every member left at "no demand" prints
  // nothing.
  if (c.DamageOptions.Enabled) {
    auto& o = c.DamageOptions;
    if (o.ActionCode != UnitConst::ActionCode::NONE)
      line(std::string(UnitConst::GetActionCodeText(o.ActionCode)) + "のとき");
    if (o.BuffAttachType != BuffAttachType::UNIT) line(GetBuffAttachText(o.BuffAttachType) + "の効果のとき");
    if (o.IsCritical) line("クリティカルのとき");
    if (o.IsTimesEva) line("回数回避のとき");
  }
  if (c.SkillStatusOptions.Enabled)
    line(GetSkillStatusValueText(c.SkillStatusOptions.Type) + " : " +
         GetValueConditionText(c.SkillStatusOptions.Condition, c.SkillStatusOptions.Value, 0));
  if (c.StackStatusOptions.Enabled)
    line(UnitStackStatus::GetStackTypeText(c.StackStatusOptions.StackType) + " : " +
         GetValueConditionText(c.StackStatusOptions.Condition, c.StackStatusOptions.Value, 0));
  if (c.StackOptions.Enabled)
    line("親のスタック : " + GetValueConditionText(c.StackOptions.Condition, c.StackOptions.Value, 0));
  if (c.ScanStackOptions.Enabled)
    line(GetSingleTargetText(c.ScanStackOptions.Target) + "の" + ToText(c.ScanStackOptions.StateEffectID) +
         " : " + GetValueConditionText(c.ScanStackOptions.Condition, c.ScanStackOptions.Value, 0));
  if (c.MultiScanStackOptions.Enabled)
    line(GetMultiTargetText(c.MultiScanStackOptions.Target) + "の" +
         ToText(c.MultiScanStackOptions.StateEffectID) + " : " +
         GetValueConditionText(c.MultiScanStackOptions.Condition, c.MultiScanStackOptions.Value, 0));
  if (c.TriggerCountOptions.Enabled)
    line(GetTriggerEventText(c.TriggerCountOptions.TriggerEvent) +
         GetTriggerStackText(c.TriggerCountOptions.StackType) + " : " +
         GetValueConditionText(c.TriggerCountOptions.Condition, c.TriggerCountOptions.Value, 0));
  if (c.SelfOptions.Enabled) line(UnitText("受ける相手", c.SelfOptions));
  if (c.FireOptions.Enabled) line(UnitText("発動した側", c.FireOptions));
  if (c.OwnerOptions.Enabled) line(UnitText("持ち主", c.OwnerOptions));
  // Enabled conditions can still leave this empty, for example when the only active block had
  // nothing to say. The heading is then dropped instead of standing alone.
  return conditions.empty() ? text : text + "《条件》\n" + conditions;
}

// Appends the timing to the child's own text. The check for a missing effect is repeated here
// because the child would return an empty string, yet the 《設定》 section would still be printed
// after it.
std::string TriggerSettings::CreateConditionText() const {
  if (!int(ChildSettings.StateEffectID)) return "";
  std::string text;
  // A CycleMax of 1 would make each start the same, so no cycle is shown. -1 means there is no
  // upper end and has to be let through separately, as it fails the first test.
  if (CycleMax > 1 || CycleMax == -1) {
    // Chooses how CycleIndex is read. Index 2 of 3 with FOLLOWING becomes "2以下 / 3", with EQUAL
    // just "2 / 3".
    const char* pattern = CycleControl == TriggerCycleControlType::EQUAL       ? "{0}"
                          : CycleControl == TriggerCycleControlType::FOLLOWING ? "{0}以下"
                          : CycleControl == TriggerCycleControlType::ABOVE     ? "{0}以上"
                                                                               : "";
    text += "　切替サイクル : " + Format(pattern, CycleIndex) +
            (CycleMax == -1 ? " / 最大なし\n" : Format(" / {0}\n", CycleMax));
  }
  if (Delay > 0) text += Format("　発動遅延 : {0}秒\n", Delay);
  if (FirstCoolTime > 0) text += Format("　初期クールタイム : {0}秒\n", FirstCoolTime);
  if (CoolTime > 0) text += Format("　クールタイム : {0}秒\n", CoolTime);
  // The delay and cool times are left out at zero, but this line is always written, because a
  // quantity below 1 has a meaning of its own: no limit. It also keeps 《設定》 from being empty.
  text += PullQuantity < 1 ? "　発動回数 : 無制限\n" : Format("　発動回数 : {0}回\n", PullQuantity);
  if (IsIgnoreIsDead) text += "　発動対象から戦闘不能ユニットを除外しない\n";
  return ChildSettings.CreateConditionText() + "《設定》\n" + text;
}
