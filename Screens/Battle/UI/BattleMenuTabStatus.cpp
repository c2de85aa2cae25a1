/*
 * Builds the list of status lines for a unit's detail page: a name, the current value and, where
 * it differs from the base, the change. ListOf goes through the unit's status in the order of
 * display. The helper Lines appends one line at a time and formats its numbers, so a value must be
 * set before the next line is added.
 */
#include <cmath>

#include "Engine/Data/Format.h"
#include "Screens/Battle/StateEffect/StateEffectManager.h"
#include "Screens/Battle/UI/BattleMenuUnitDetailUI.h"
#include "Screens/Battle/Unit/BattleUnit.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"

using namespace Engine;
using UnitConst::AttackType;

namespace {
constexpr double TEN_THOUSAND = UnitConst::RATE_PER_TEN_THOUSAND;

// Add starts a line, and the setters then work on the last one. `isPercent` belongs to that line
// too and is set anew by each Add.
struct Lines {
  std::vector<BattleMenuTabStatusItem> list;
  bool isPercent = false;

  // The master's words and its way of writing the number, where it knows the status.
  BattleMenuTabStatusItem& Add(const char* name, int statusId = -1, bool isLongWidth = false) {
    isPercent = false;
    auto& line = list.emplace_back();
    line.Name = name;
    line.IsLongWidth = isLongWidth;
    // A negative id means that there is nothing to look up, and the given name stays. The
    // reference returned is good only until the next Add, which may move the list.
    if (auto* row = statusId < 0 ? nullptr : MasterData::Inst().UnitStatusDescriptionDict.Find(statusId)) {
      line.Name = row->status;
      isPercent = row->IsShowPercent();
    }
    return line;
  }
  std::string Text(double value) const { return Format(isPercent ? "{0:0.00%}" : "{0:0.##}", value); }
  // Whole numbers ignore `isPercent`.
  static std::string Text(int64_t value) { return std::to_string(value); }
  template <class T>
  void Set(T current, T base) {
    auto& line = list.back();
    line.Value = Text(current);
    SetDelta(current, base);
  }
  template <class T>
  void SetDelta(T current, T base) {
    // Without a change the line keeps no difference. Otherwise the amount is written without a
    // sign and IsUp tells the direction: 80 against a base of 100 gives 20 and false.
    if (current == base) return;
    list.back().IsUp = current > base;
    list.back().Delta = Text(current > base ? current - base : base - current);
  }
  void Percent(const char* name, double current, double base, int statusId = -1, bool isLongWidth = false) {
    Add(name, statusId, isLongWidth);
    // After Add, which has just set it from the master's row.
    isPercent = true;
    Set(current, base);
  }
  // Rounds to tenths before cutting off, so that a tiny error does not cost a whole point: 12.96
  // becomes 13, while 12.94 becomes 12.
  static int64_t Whole(double value) { return int64_t(std::round(value * 10) / 10); }
  // Shown in ten-thousandths: a rate of 0.0525 reads 525.
  void Rate(const char* name, const BattleValue::BuffDouble& buff, int statusId) {
    Add(name, statusId);
    Set(Whole(buff.GetCurrent() * TEN_THOUSAND), Whole(buff.Org * TEN_THOUSAND));
  }
  // The current value includes the ratio and the base does not: 1000 with a ratio of 0.2 shows
  // 1200, and 200 as the change if the base is 1000.
  void Power(const char* name, int statusId, const BattleValue::BuffLong& value,
             const BattleValue::BuffDouble& ratio) {
    Add(name, statusId);
    Set(Whole((1 + ratio.GetCurrent()) * double(value.GetCurrent())), value.Org);
  }
};
}  // namespace

std::vector<BattleMenuTabStatusItem> BattleMenuTabStatusItem::ListOf(const BattleUnit& unit) {
  auto& s = unit.Status;
  const bool isVocal = s.AttackType == AttackType::PHYSICS, isDance = s.AttackType == AttackType::MAGIC;
  Lines lines;
  lines.Add("HP", 1, true);
  if (s.IsImmortal)
    lines.list.back().Value = "無限";
  else {
    // Set is called for the change in the maximum. The value it writes is then replaced by the
    // current and the maximum HP together.
    lines.Set(s.MaxHp.Value(), s.MaxHp.Org());
    lines.list.back().Value =
        std::to_string(s.Hp()) + "<size=20> /" + std::to_string(s.MaxHp.Value()) + "</size>";
  }
  lines.Add("SP", -1, true).Value =
      std::to_string(s.Sp()) + "<size=20> /" + std::to_string(s.MaxSp) + "</size>";
  lines.Add("元気", -1, true).Value = std::to_string(int64_t(unit.StateEffect.Shield.LastTotalShieldHp));
  // A unit of neither type gets no lines for power and guard.
  if (isVocal) {
    lines.Power("パワー", 2, s.AtkPhs, s.AtkPhsRatio);
    lines.Power("ガード", 3, s.DefPhs, s.DefPhsRatio);
  } else if (isDance) {
    lines.Power("パワー", 2, s.AtkMag, s.AtkMagRatio);
    lines.Power("ガード", 3, s.DefMag, s.DefMagRatio);
  }
  lines.Percent("クリティカル率", s.CrtRatio.GetCurrent(), s.CrtRatio.Org, 4);
  // The status holds only the part above 1. Adding 1 to both sides shows the full factor and
  // leaves the change as it is.
  lines.Percent("クリティカルダメ率", s.CrtDmgRatio.GetCurrent() + 1, s.CrtDmgRatio.Org + 1);
  // The number as it is stored, as a percentage only if the master's row asks for it.
  auto plain = [&](const char* name, int id, const BattleValue::BuffDouble& buff) {
    lines.Add(name, id);
    lines.Set(buff.GetCurrent(), buff.Org);
  };
  plain("クリティカル増幅", 11, s.CrtDmgAmpRatio);
  plain("クリティカル抵抗", 12, s.CrtDmgRegRatio);
  lines.Rate("命中", s.HitRatio, 5);
  lines.Rate("回避", s.EvadeRatio, 6);
  lines.Rate("トラブル付与", s.CCHitRatio, 13);
  lines.Rate("トラブル回避", s.CCEvadeRatio, 14);
  lines.Percent("ボーカル耐性", s.RegPhsRatio.GetCurrent(), s.RegPhsRatio.Org);
  lines.Percent("ダンス耐性", s.RegMagRatio.GetCurrent(), s.RegMagRatio.Org);
  lines.Rate("吸収力", s.DrnHpRatio, 8);
  if (isVocal || isDance) {
    auto& ratio = isDance ? s.AtkMagDmgRatio : s.AtkPhsDmgRatio;
    lines.Percent("与ダメージ率", ratio.GetCurrent() + 1, ratio.Org + 1);
  }
  lines.Percent("ボーカル被ダメ軽減", s.DefPhsDmgRatio.GetCurrent(), s.DefPhsDmgRatio.Org);
  lines.Percent("ダンス被ダメ軽減", s.DefMagDmgRatio.GetCurrent(), s.DefMagDmgRatio.Org);
  lines.Percent("HP回復率", s.HealRatio.Value() + 1, s.HealRatio.Org() + 1);
  lines.Percent("被HP回復率", s.TargetHealRatio.Value() + 1, s.TargetHealRatio.Org() + 1);
  lines.Percent("SP回復率", s.HealSpRatio.Value() + 1, s.HealSpRatio.Org() + 1);
  lines.Percent("被SP回復率", s.TargetHealSpRatio.Value() + 1, s.TargetHealSpRatio.Org() + 1);
  lines.Percent("被ダメSP回復率", s.GrantSpRatio.Value(), s.GrantSpRatio.Org(), -1, true);
  lines.Add("スピード", 7);
  // Rounds to the nearest ten-thousandth and shows the distance from normal speed: 1 gives 0 and
  // 1.05 gives 500.
  auto speed = [](double v) { return int64_t(v * TEN_THOUSAND + .5) - int64_t(TEN_THOUSAND); };
  lines.Set(speed(s.Speed.GetCurrent()), speed(s.Speed.Org()));
  if (s.FormationLine != UnitConst::FormationLine::NONE)
    lines.Add("初期位置").Value = s.FormationLine == UnitConst::FormationLine::FRONT ? "前列" : "後列";
  lines.Add("注目度").Value = lines.Text(s.TargetPriority());
  lines.Add("注目度順位").Value = std::to_string(s.TargetPriorityRank) + "位";
  lines.Add("注目度上昇値", -1, true).Value = lines.Text(s.TargetPrioritySpeed);
  // A member of a local is not moved by itself on return; without the move the list would be
  // copied.
  return std::move(lines.list);
}
