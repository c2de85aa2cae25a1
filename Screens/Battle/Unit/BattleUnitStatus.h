// The stat block of one combatant: who it is, its HP and SP, every number it fights with, and its skills.
#pragma once
#include <functional>
#include <span>
#include <string>
#include <vector>

#include "Screens/Battle/Data/UnitParams.h"
#include "Screens/Battle/Data/UserBattleParams.h"
#include "Screens/Battle/Unit/BattleUnitRecord.h"
#include "Screens/Battle/Unit/BattleUnitSkillStatus.h"
#include "Screens/Battle/Unit/BattleValue.h"
#include "Screens/Battle/Unit/UnitStackStatus.h"

class StateEffectMaster;
struct BattleUnitConfig;

struct BattleUnitFormationStatus {  // spacing of the unit's formation, in stage units
  float ForwardOffset = 0, ForwardSpace = 3, SideOffset = 0, SideShift = 0, SideSpace = 3;
};

class BattleUnitStatus {
 public:
  static constexpr int SD_UNIT_ID_AWAY = -1;  // no figure on the stage
  struct BattleUnitLevelStatus {
    int ExSkill = 0, Skill2 = 0, Skill3 = 0, Skill4 = 0, SkillEquip = 0, SkillInterior = 0, SkillCatalyst = 0,
        JobBuff1 = 0, JobBuff2 = 0, JobBuff3 = 0, JobBuffExtraSkillId = 0, JobBuffExtra = 0, Artifact = -1,
        ArtifactCount = 0;
    std::vector<std::pair<int, int>> CatalystDic, StageGimmickDic;  // group of the masters → level
    static const int* Find(const std::vector<std::pair<int, int>>& dic, int group);
  };

  BattleUnitStatus(const BattleUnitConfig& unitConfig, UnitConst::TeamType team, UnitConst::UnitCategory cate,
                   int slotId, int battleUnitId, const UnitParams::Record& data,
                   const std::vector<ItemSkillConfigParams::Record>& itemSkillConfigList);
  BattleUnitStatus(const BattleUnitStatus&) = delete;

  static std::string ForceTrim(const std::string& str);  // six characters and more lose their last
  static void MergeStatusByTeamUnit(std::span<BattleUnitStatus* const> statusList);  // counts equal artifacts
  void ApplyStateEffectUnitMaster(const StateEffectMaster& unitMaster);
  void SetChangeEvent(std::function<void(int64_t hp, int64_t maxHp)> onChangeHp,
                      std::function<void(int sp)> onChangeSp,
                      std::function<void(double priority)> onChangeTargetPriority);
  void SaveFinishBattleRecord();

  int64_t Hp() const { return _hp; }
  void Hp(int64_t value);
  int Sp() const { return _sp; }
  void Sp(int value);
  double TargetPriority() const { return _targetPriority; }
  void TargetPriority(double value);
  double TargetPriorityForFormation() const;
  float HPRatio() const { return float(HPRatioD()); }
  double HPRatioD() const { return double(_hp) / double(MaxHp.Value()); }
  float SPRatio() const { return float(_sp) / float(MaxSp); }
  double SPRatioD() const { return double(_sp) / double(MaxSp); }
  int64_t AtkOrg() const { return AtkPhs.Org; }
  int64_t DefOrg() const { return DefPhs.Org; }
  bool IsExist() const { return AliveState == UnitConst::AliveStateType::STANDBY || IsAlive(); }
  bool IsAlive() const { return AliveState == UnitConst::AliveStateType::ALIVE; }
  bool IsDead() const { return AliveState == UnitConst::AliveStateType::DEAD; }
  UnitConst::TeamType EnemyTeam() const;
  bool HasSdUnit() const { return SdUnitId != SD_UNIT_ID_AWAY; }
  BattleUnitSkillStatus& NormalAttack() { return SkillStatusDic[0]; }
  BattleUnitSkillStatus& ExSkill() { return SkillStatusDic[1]; }
  BattleUnitSkillStatus& Skill2() { return SkillStatusDic[2]; }
  BattleUnitSkillStatus& Skill3() { return SkillStatusDic[3]; }
  BattleUnitSkillStatus& Skill4() { return SkillStatusDic[4]; }
  BattleUnitSkillStatus* GetSkillStatus(UnitConst::ActionCode actionCode);  // none for another code
  const UnitParams::UnitSkill* GetSkillData(UnitConst::SkillIndex index) const;

  const UnitParams::Record Data;
  int64_t UserId = 0;
  const int BattleUnitId;
  const UnitConst::TeamType Team;
  const int SlotId;
  int64_t UserUnitId, FollowSlotId;
  int UnitId, SdUnitId;
  std::string UnitName;
  UnitConst::UnitCategory UnitCategory;
  UnitConst::UnitType UnitType;
  UnitConst::Camp Camp;
  UnitConst::Job Job;
  UnitConst::EquipType EquipType;
  UnitConst::AttackType AttackType;
  UnitConst::AttackDistType AttackDistType = UnitConst::AttackDistType::VANGUARD;
  int TargetRange;
  UnitConst::FormationLine FormationLine;
  int TargetPriorityRank = 0, TargetPriorityRankR = 0;  // 1: highest priority; from the back
  double TargetPrioritySpeed;                           // growth per second
  int Rank, Level;

  int64_t LastOverHeal = 0;  // what the last write held above the maximum
  BattleValue::CachedValueLong MaxHp;
  int64_t MinHP = 0;
  BattleValue::BuffKeepLowLong KeepHP{0};
  bool IsImmortal = false;  // HP never changes
  int MaxSp = UnitConst::MAX_SP;
  bool IsScore;

  BattleValue::BuffLong AtkPhs;
  BattleValue::BuffDouble AtkPhsRatio, AtkPhsDmgRatio;
  BattleValue::BuffLong AtkPhsDmg, AtkMag;
  BattleValue::BuffDouble AtkMagRatio, AtkMagDmgRatio;
  BattleValue::BuffLong AtkMagDmg, DefPhs;
  BattleValue::BuffDouble DefPhsRatio, DefPhsDmgRatio;
  BattleValue::BuffLong DefPhsDmg, DefMag;
  BattleValue::BuffDouble DefMagRatio, DefMagDmgRatio;
  BattleValue::BuffLong DefMagDmg;
  BattleValue::BuffDouble RegPhsRatio, RegMagRatio, CrtRatio, CrtDmgRatio, CrtDmgAmpRatio, CrtDmgRegRatio,
      HitRatio, EvadeRatio, HitMagRatio, EvadeMagRatio, CCHitRatio, CCEvadeRatio;
  // Switches: on while the current value is above 0.
  BattleValue::BuffInt AtkIgnoreDefense, AtkIgnoreCutDamage, AtkFixedCritical, AtkIgnoreCritical,
      AtkIgnoreShield, AtkFixedHit, AtkIgnoreNoDamage, AtkFixedDead;
  BattleValue::BuffDouble DrnHpRatio;
  BattleValue::BuffInt DefIgnoreDefense, DefIgnoreCutDamage, DefFixedCritical, DefIgnoreCritical, DefFixedHit;
  BattleValue::BuffDouble DefPhsDamageCut, DefMagDamageCut;
  BattleValue::CachedValueDouble HealRatio, TargetHealRatio, HealSpRatio, TargetHealSpRatio, ActionSpRatio,
      GrantSpRatio, TargetShieldRatio{1, 0}, DebuffTimeScale{1, 0.5}, CCTimeScale{1, 0.5};
  BattleValue::BuffSpeed Speed;
  float WaitTime = 0;  // seconds until the unit may start its next action
  int64_t StunChargedDamage = 0, StopChargedDamage = 0;
  BattleValue::BuffDouble FirePercentDelta1, FirePercentDelta2;
  double CampAffinityDmgRatio(UnitConst::Camp camp) const;  // 1 for a group that is not listed
  double PartyBonusAtkDmgUpRatio, PartyBonusDefDmgDownRatio;
  bool UseUnitStateEffectMaster;
  float EffectScale = 1;
  BattleUnitFormationStatus FormationStatus;
  BattleUnitLevelStatus LevelStatus;
  double TargetOrderValue = 0;  // scratch value of the default attack rule
  UnitConst::ReserveExSkillStatusType ReservedExSkillStatus{};
  bool HasGauge = false, IsSPFull = false;  // whether the unit has a panel, and whether that shows full SP
  std::vector<BattleUnitSkillStatus> SkillStatusDic;         // normal attack, ex-skill, skills 2 to 4
  std::vector<BattleUnitSkillStatus*> ValidSkillStatusList;  // highest priority first
  BattleUnitSkillStatus* StepInSkillStatus = nullptr;        // to be started at once on the next tick
  UnitConst::AliveStateType AliveState{};

  UnitStackStatus UnitStack;
  BattleUnitRecord Record;

 private:
  std::vector<std::pair<UnitConst::Camp, double>> _campAffinityDmgRatioDic;
  double _targetPriority = 0;
  int64_t _hp = 0;
  int _sp = 0;
  std::function<void(int64_t, int64_t)> _onChangeHp;
  std::function<void(int)> _onChangeSp;
  std::function<void(double)> _onChangeTargetPriority;
};
