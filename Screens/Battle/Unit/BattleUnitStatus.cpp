/*
 * Holds one unit's state in battle. The constructor turns the unit's data into limited values,
 * skill states and skill levels, and the setters for HP, SP and target priority report to
 * callbacks. Counts that depend on the team and the chanting times of the skills are filled in by
 * separate calls after construction. Callbacks hear only of changes made after SetChangeEvent, not
 * of the starting values.
 */
#include "Screens/Battle/Unit/BattleUnitStatus.h"

#include <algorithm>

#include "Screens/Battle/Config/BattleConfig.h"
#include "Screens/Battle/Data/BattleUnitBuffStatus.h"
#include "Screens/Battle/Simulation/BattleLog.h"
#include "Screens/Battle/StateEffect/Rounding.h"

using namespace BattleUnitBuffStatus;
using StateEffectConst::StateEffectGroup;
using UnitConst::SkillIndex;
using UnitConst::TeamType;
// A double, so that whole numbers divided by it keep their fraction.
constexpr double RATE = UnitConst::RATE_PER_TEN_THOUSAND;
constexpr double MAX_VALUE_D = double(MAX_BUFF_VALUE);

// Some members are computed from others, and members are initialised in the order of their
// declaration. So UnitCategory has to be declared before UnitType, EquipType before AttackType,
// and TargetRange before TargetPrioritySpeed. A range below 1000 counts as 1000, which keeps
// TargetPrioritySpeed at 0.1 or less. Speed, ActionSpRatio and GrantSpRatio are given as offsets
// from 1, so 0 in the data means the normal factor.
BattleUnitStatus::BattleUnitStatus(const BattleUnitConfig& unitConfig, TeamType team,
                                   UnitConst::UnitCategory cate, int slotId, int battleUnitId,
                                   const UnitParams::Record& data,
                                   const std::vector<ItemSkillConfigParams::Record>& itemSkillConfigList)
    : Data(data),
      BattleUnitId(battleUnitId),
      Team(team),
      SlotId(slotId),
      UserUnitId(data.UserUnitId),
      FollowSlotId(data.FollowSlotId),
      UnitId(data.UnitId),
      SdUnitId(data.SdUnitId ? data.SdUnitId : data.UnitId),
      UnitName(data.Name + "【" + data.DressName + "】"),
      UnitCategory(data.IsBoss ? cate | UnitConst::UnitCategory::BOSS : cate),
      UnitType(UnitConst::GetUnitTypeByUnitCategory(UnitCategory)),
      Camp(data.Camp),
      Job(data.Job),
      EquipType(data.EquipType),
      AttackType(EquipType == UnitConst::EquipType::MAGICAL ? UnitConst::AttackType::MAGIC
                                                            : UnitConst::AttackType::PHYSICS),
      TargetRange(std::max(data.TargetRange, 1000)),
      FormationLine(slotId % 2 ? UnitConst::FormationLine::BACK : UnitConst::FormationLine::FRONT),
      TargetPrioritySpeed(100.0 / TargetRange),
      Rank(data.Rank),
      Level(data.Level),
      MaxHp(data.MaxHp, 1),
      IsScore(data.IsScore),
      AtkPhs(data.Atk, 0, MAX_BUFF_VALUE, true, true, false),
      AtkPhsRatio(0, -1, MAX_BUFF_RATIO, true, true, false),
      AtkPhsDmgRatio(0, MIN_BUFF_RATIO, MAX_BUFF_RATIO, true, true, true),
      AtkPhsDmg(0, 0, MAX_BUFF_VALUE, true, true, false),
      AtkMag(data.Atk, 0, MAX_BUFF_VALUE, true, true, false),
      AtkMagRatio(0, -1, MAX_BUFF_RATIO, true, true, false),
      AtkMagDmgRatio(0, MIN_BUFF_RATIO, MAX_BUFF_RATIO, true, true, true),
      AtkMagDmg(0, 0, MAX_BUFF_VALUE, true, true, false),
      DefPhs(data.Def, 0, MAX_BUFF_VALUE, true, true, false),
      DefPhsRatio(0, -1, MAX_BUFF_RATIO, true, true, false),
      DefPhsDmgRatio(0, MIN_BUFF_RATIO, MAX_BUFF_RATIO, true, true, true),
      DefPhsDmg(0, 0, MAX_BUFF_VALUE, true, true, false),
      DefMag(data.Def, 0, MAX_BUFF_VALUE, true, true, false),
      DefMagRatio(0, -1, MAX_VALUE_D, true, true, false),
      DefMagDmgRatio(0, MIN_BUFF_RATIO, MAX_BUFF_RATIO, true, true, true),
      DefMagDmg(0, 0, MAX_BUFF_VALUE, true, true, false),
      RegPhsRatio(data.RegPhsRatio / RATE, MIN_BUFF_RATIO, 1, true, true, false),
      RegMagRatio(data.RegMagRatio / RATE, MIN_BUFF_RATIO, 1, true, true, false),
      CrtRatio(data.CrtRatio / RATE, 0, 1, true, true, false),
      CrtDmgRatio(data.CrtDmgRatio / RATE, 1, MAX_BUFF_RATIO, true, true, false),
      CrtDmgAmpRatio(data.CrtDmgAmpRatio / RATE, MIN_BUFF_RATIO, MAX_BUFF_RATIO, true, true, false),
      CrtDmgRegRatio(data.CrtDmgGrdRatio / RATE, MIN_BUFF_RATIO, MAX_BUFF_RATIO, true, true, false),
      HitRatio(data.HitRatio / RATE, MIN_BUFF_RATIO, MAX_BUFF_RATIO, false, false, false),
      EvadeRatio(data.EvadeRatio / RATE, MIN_BUFF_RATIO, MAX_BUFF_RATIO, false, false, false),
      HitMagRatio(data.HitMagRatio / RATE, MIN_BUFF_RATIO, MAX_BUFF_RATIO, false, false, false),
      EvadeMagRatio(data.EvadeMagRatio / RATE, MIN_BUFF_RATIO, MAX_BUFF_RATIO, false, false, false),
      CCHitRatio(data.CcHitRatio / RATE, 0, MAX_VALUE_D, false, false, false),
      CCEvadeRatio(data.CcEvadeRatio / RATE, 0, MAX_VALUE_D, false, false, false),
      AtkIgnoreDefense(0, 0, MAX_BUFF_COUNT, true, false, false),
      AtkIgnoreCutDamage(0, 0, MAX_BUFF_COUNT, true, false, false),
      AtkFixedCritical(0, 0, MAX_BUFF_COUNT, true, false, false),
      AtkIgnoreCritical(0, 0, MAX_BUFF_COUNT, true, false, false),
      AtkIgnoreShield(0, 0, MAX_BUFF_COUNT, true, false, false),
      AtkFixedHit(0, 0, MAX_BUFF_COUNT, true, false, false),
      AtkIgnoreNoDamage(0, 0, MAX_BUFF_COUNT, true, false, false),
      AtkFixedDead(0, 0, MAX_BUFF_COUNT, true, false, false),
      DrnHpRatio(data.DrnHpRatio / RATE, MIN_BUFF_RATIO, MAX_BUFF_RATIO, false, false, false),
      DefIgnoreDefense(0, 0, MAX_BUFF_COUNT, false, false, false),
      DefIgnoreCutDamage(0, 0, MAX_BUFF_COUNT, false, false, false),
      DefFixedCritical(0, 0, MAX_BUFF_COUNT, false, false, false),
      DefIgnoreCritical(0, 0, MAX_BUFF_COUNT, false, false, false),
      DefFixedHit(0, 0, MAX_BUFF_COUNT, false, false, false),
      DefPhsDamageCut(0, 0, 1, false, false, true),
      DefMagDamageCut(0, 0, 1, false, false, true),
      HealRatio(data.HealRatio / RATE, MIN_BUFF_RATIO),
      TargetHealRatio(data.TargetHealRatio / RATE, MIN_BUFF_RATIO),
      HealSpRatio(data.HealSpRatio / RATE, MIN_BUFF_RATIO),
      TargetHealSpRatio(data.TargetHealSpRatio / RATE, MIN_BUFF_RATIO),
      ActionSpRatio(data.ActionSpRatio / RATE + 1, 0),
      GrantSpRatio(data.GrantSpRatio / RATE + 1, 0),
      Speed(data.Speed / RATE + 1, unitConfig.Status.Speed),
      FirePercentDelta1(0, MIN_BUFF_DELTA_PERCENT, MAX_BUFF_DELTA_PERCENT, false, false, false),
      FirePercentDelta2(0, MIN_BUFF_DELTA_PERCENT, MAX_BUFF_DELTA_PERCENT, false, false, false),
      PartyBonusAtkDmgUpRatio(data.PartyBonusAtkDmgUpRatio / RATE),
      PartyBonusDefDmgDownRatio(data.PartyBonusDefDmgDownRatio / RATE),
      UseUnitStateEffectMaster(data.IsSkillValid) {
  // Even slots, the front line, begin at 1 and odd slots at 0.
  TargetPriority(slotId % 2 ? 0.0 : 1.0);
  Hp(data.Hp);  // an immortal unit, too, begins with its HP
  Sp(data.Sp);
  // Has to come after the call of Hp, which returns at once when this flag is set.
  IsImmortal = data.IsImmortal;
  // The ratio is an offset from 1, so 0 leaves the damage as it is.
  for (auto& camp : data.CampDamageRatioList)
    _campAffinityDmgRatioDic.emplace_back(camp.Camp, camp.Ratio / RATE + 1);

  LevelStatus.ExSkill = data.ExSkillLevel;
  LevelStatus.Skill2 = data.Skill2Level;
  LevelStatus.Skill3 = data.Skill3Level;
  LevelStatus.Skill4 = data.Skill4Level;
  LevelStatus.SkillEquip = data.SkillEquipLevel;
  LevelStatus.SkillInterior = data.SkillInteriorLevel;
  // ValidSkillStatusList keeps pointers into this vector, so it must not grow once they are taken.
  // A sixth skill belongs before that loop, with the reserve raised to match.
  SkillStatusDic.reserve(5);
  // The normal attack has no level in the data; the 1 makes it valid whenever its SkillId is not
  // 0.
  SkillStatusDic.emplace_back(SkillIndex::NORMAL_ATTACK, data.NormalAttack, 1);
  SkillStatusDic.emplace_back(SkillIndex::EX_SKILL, data.ExSkill, data.ExSkillLevel);
  SkillStatusDic.emplace_back(SkillIndex::SKILL_2, data.Skill2, data.Skill2Level);
  SkillStatusDic.emplace_back(SkillIndex::SKILL_3, data.Skill3, data.Skill3Level);
  SkillStatusDic.emplace_back(SkillIndex::SKILL_4, data.Skill4, data.Skill4Level);
  for (auto& skill : SkillStatusDic)
    if (skill.IsValid) ValidSkillStatusList.push_back(&skill);
  // Higher priority comes first. Being stable, the sort leaves equal priorities in the order of
  // the lines above, so the normal attack stays ahead of the ex-skill.
  std::ranges::stable_sort(ValidSkillStatusList,
                           [](auto* a, auto* b) { return a->Data.Priority > b->Data.Priority; });
  LevelStatus.JobBuff1 = data.JobBuff1SkillLevel;
  LevelStatus.JobBuff2 = data.JobBuff2SkillLevel;
  LevelStatus.JobBuff3 = data.JobBuff3SkillLevel;
  LevelStatus.Artifact = data.ArtifactSkillLevel;

  // Keeps one entry for each group, since Find returns the first match and would never reach a
  // second.
  auto put = [](std::vector<std::pair<int, int>>& dic, int group, int level) {
    for (auto& [key, value] : dic)
      if (key == group) {
        BattleLog::Error("item skill " + std::to_string(group) + " is given twice: the later level counts");
        value = level;
        return;
      }
    dic.emplace_back(group, level);
  };
  constexpr int OWN_CATALYST = 4;
  for (auto& item : itemSkillConfigList) {
    // For stage gimmicks and general catalysts, the key is the group's number plus the id, so id 7
    // is stored under that number plus 7. Ids outside 1 to 999 are left out there.
    bool inRange = item.Id >= 1 && item.Id <= 999;
    if (item.Group == StateEffectGroup::JOB_BUFF_EXTRA) {
      // For this group Type is compared with the team and TypeId with the slot. Teams other than
      // PLAYER and ENEMY get nothing.
      bool forTeam = (team == TeamType::PLAYER || team == TeamType::ENEMY) && item.Type == int(team);
      // A level of 0 does not count, and of several matching items the last one stays.
      if (forTeam && item.TypeId && item.Level && item.TypeId == slotId) {
        LevelStatus.JobBuffExtraSkillId = item.Id;
        LevelStatus.JobBuffExtra = item.Level;
      }
    } else if (item.Group == StateEffectGroup::CATALYST && item.Type == OWN_CATALYST) {
      // A catalyst of this type that belongs to another unit ends here and does not reach the
      // general branch below.
      if (team == TeamType::PLAYER && item.TypeId == UnitId) {
        LevelStatus.SkillCatalyst = item.Level;
        // Raises the interior skill to at least level 2: 0 becomes 2, while 3 stays 3.
        LevelStatus.SkillInterior = std::max(LevelStatus.SkillInterior, 2);
      }
    } else if (item.Group == StateEffectGroup::CATALYST && inRange) {
      put(LevelStatus.CatalystDic, item.Id + int(StateEffectGroup::CATALYST), item.Level);
    } else if (item.Group == StateEffectGroup::STAGE_GIMMICK && inRange) {
      put(LevelStatus.StageGimmickDic, item.Id + int(StateEffectGroup::STAGE_GIMMICK), item.Level);
    }
  }
  // Opens the first periods of the record, without which events would not be counted by period.
  Record.Init(UnitId, Team, SlotId);
}

// The pointer leads into the list itself, so it holds only until the list is changed. Null means
// that the group has no entry, which differs from an entry with level 0.
const int* BattleUnitStatus::BattleUnitLevelStatus::Find(const std::vector<std::pair<int, int>>& dic,
                                                         int group) {
  for (auto& [key, level] : dic)
    if (key == group) return &level;
  return nullptr;
}

// Needs the units of one team together, as it counts how many in the list share an artifact, the
// unit itself included. Ids 7, 7, 9, 0 give counts of 2, 2 and 1, and the unit without an artifact
// keeps its count.
void BattleUnitStatus::MergeStatusByTeamUnit(std::span<BattleUnitStatus* const> statusList) {
  for (auto* status : statusList)
    if (int id = status->Data.ArtifactId)
      status->LevelStatus.ArtifactCount = int(std::count_if(
          statusList.begin(), statusList.end(), [&](auto* s) { return s->Data.ArtifactId == id; }));
}
void BattleUnitStatus::ApplyStateEffectUnitMaster(const StateEffectMaster& unitMaster) {
  for (auto& skill : SkillStatusDic) skill.ApplyStateEffectUnitMaster(unitMaster);
}
// Replaces all three callbacks at once; an empty one turns its report off.
void BattleUnitStatus::SetChangeEvent(std::function<void(int64_t, int64_t)> onChangeHp,
                                      std::function<void(int)> onChangeSp,
                                      std::function<void(double)> onChangeTargetPriority) {
  _onChangeHp = std::move(onChangeHp);
  _onChangeSp = std::move(onChangeSp);
  _onChangeTargetPriority = std::move(onChangeTargetPriority);
}
void BattleUnitStatus::SaveFinishBattleRecord() {
  // Scaled to ten thousandths, so a ratio of 0.5 is kept as 5000.
  Record.KeepHpRatio = CeilInt(HPRatio() * 10000.f);
  Record.KeepSp = _sp;
}

// Callers pass the new HP, not a difference. With a maximum of 1000, a value of 1200 stores 1000
// and sets LastOverHeal to 200; a value up to the maximum sets LastOverHeal back to 0.
void BattleUnitStatus::Hp(int64_t value) {
  // Leaves LastOverHeal alone as well, so it still shows the last change that was let through.
  if (IsImmortal) return;
  const int64_t before = _hp, max = MaxHp.Value();
  LastOverHeal = std::max<int64_t>(value - max, 0);
  if (value > max) {
    _hp = max;
  } else {
    // The keep effect lifts a value that would fall below its floor. MinHP is applied last, so it
    // holds even when that floor is lower.
    if (KeepHP.IsKeepLow()) value = std::max(value, KeepHP.GetValue(max));
    _hp = std::max(value, MinHP);
  }
  // The new value is stored before the report, so a callback that reads the unit sees it. An
  // unchanged value is not reported.
  if (_hp != before && _onChangeHp) _onChangeHp(_hp, max);
}
void BattleUnitStatus::Sp(int value) {
  const int before = _sp;
  // With 30 SP left, a cost of 50 would pass -20 and leave 0. Callers have to check beforehand
  // whether the SP suffice.
  _sp = std::clamp(value, 0, MaxSp);
  if (_sp != before && _onChangeSp) _onChangeSp(_sp);
}
// Reports on every call, even with the same value, unlike Hp and Sp.
void BattleUnitStatus::TargetPriority(double value) {
  _targetPriority = value;
  if (_onChangeTargetPriority) _onChangeTargetPriority(value);
}
// Death only hides the stored priority: it is not overwritten and counts again once the unit is no
// longer dead.
double BattleUnitStatus::TargetPriorityForFormation() const {
  return IsDead() ? UnitConst::TargetPriority::PRIORITY_DEAD : _targetPriority;
}
// ADMIN has the same opponents as PLAYER. Teams other than these and ENEMY have none, so callers
// must expect NONE.
TeamType BattleUnitStatus::EnemyTeam() const {
  if (Team == TeamType::PLAYER || Team == TeamType::ADMIN) return TeamType::ENEMY;
  return Team == TeamType::ENEMY ? TeamType::PLAYER : TeamType::NONE;
}
// Searches invalid skills too, so a result that is not null can still have IsValid false. Null
// means that none of the five has this action code.
BattleUnitSkillStatus* BattleUnitStatus::GetSkillStatus(UnitConst::ActionCode actionCode) {
  for (auto& skill : SkillStatusDic)
    if (skill.ActionCode() == actionCode) return &skill;
  return nullptr;
}
// Also covers the equip and interior skills, which have no entry in SkillStatusDic. The pointer
// leads into Data and lives as long as this status.
const UnitParams::UnitSkill* BattleUnitStatus::GetSkillData(SkillIndex index) const {
  switch (index) {
    using enum SkillIndex;
    case NORMAL_ATTACK:
      return &Data.NormalAttack;
    case EX_SKILL:
      return &Data.ExSkill;
    case SKILL_2:
      return &Data.Skill2;
    case SKILL_3:
      return &Data.Skill3;
    case SKILL_4:
      return &Data.Skill4;
    case SKILL_EQUIP:
      return &Data.SkillEquip;
    case SKILL_INTERIOR:
      return &Data.SkillInterior;
    default:
      return nullptr;
  }
}
double BattleUnitStatus::CampAffinityDmgRatio(UnitConst::Camp camp) const {
  for (auto& [key, ratio] : _campAffinityDmgRatioDic)
    if (key == camp) return ratio;
  // A camp without an entry is neither favoured nor hindered.
  return 1;
}

// Cuts the last character off a text of six or more and returns a shorter text whole.
std::string BattleUnitStatus::ForceTrim(const std::string& str) {
  constexpr int SHORTEST_TRIMMED = 6;
  // In UTF-8 the later bytes of a character have the form 10xxxxxx; any other byte begins one.
  // Counting those gives characters, not bytes, so a character is not cut in half.
  const auto isCharacterStart = [](char byte) { return (byte & 0xc0) != 0x80; };
  if (std::ranges::count_if(str, isCharacterStart) < SHORTEST_TRIMMED) return str;
  // The search from the back stops at the first byte of the last character. base() points one past
  // that byte, hence the - 1, and abcdef becomes abcde.
  return {str.begin(), std::find_if(str.rbegin(), str.rend(), isCharacterStart).base() - 1};
}
