// Units as the server describes them, in battles and outside: ratios in ten-thousandths.
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "Screens/Battle/Data/VoiceParams.h"
#include "Scripts/Const/UnitConst.h"

class APIResult;

struct UnitParams {
  // SkillId stays 0 when the reply has no such skill, which tells an empty slot from a filled one.
  struct UnitSkill {
    int SkillId = 0;
    std::string Name;
    UnitConst::SkillMode SkillMode = UnitConst::SkillMode::PASSIVE;
    // Ten seconds are stored as 100000, so times must be divided by 10000 to get seconds.
    int64_t InitialCoolTime = 0;  // times in ten-thousandths of a second
    int CoolTime = 0, WaitTime = 0, Priority = 0, NeedSp = 0, CostSp = 0, ActionSp = 0;
    int IconType = 0, IconId = 0;  // MstSkill::IconType
    void Apply(const APIResult& map);
  };
  // The initializers describe a record built in code. Apply replaces most of them, with 0 for
  // missing numbers, so Rank 1 or Speed 1000 cannot be relied on after it.
  struct Record {
    struct CampDamageRatioData {
      UnitConst::Camp Camp{};
      int Ratio = 0;
    };
    UnitConst::TeamType Team{};
    int SlotId = 0;
    int64_t UserUnitId = 0, FollowSlotId = 0, TotalPower = 0;
    int UnitId = 0, CharacterId = 0, SdUnitId = 0;
    std::string Name, DressName;
    UnitConst::Camp Camp{};
    UnitConst::Job Job{};
    int Role = 0;  // AppConstData::Unit::Role
    UnitConst::EquipType EquipType{};
    int TargetRange = 0, FanIconId = 0, Rank = 1, Level = 1;
    int64_t MaxHp = 1000, Hp = 1000;
    int Sp = 0;
    // A ratio of 10000 means 1.0. Apply sets neither CrtDmgRatio nor HitMagRatio and
    // EvadeMagRatio: "critical_damage" goes to CrtDmgAmpRatio, and CrtDmgRatio keeps its 10000.
    int64_t Atk = 10, Def = 5, RegPhsRatio = 5, RegMagRatio = 5, CrtRatio = 0, CrtDmgRatio = 10000,
            CrtDmgAmpRatio = 0, CrtDmgGrdRatio = 0, HitRatio = 0, EvadeRatio = 0, HitMagRatio = 0,
            EvadeMagRatio = 0, CcHitRatio = 0, CcEvadeRatio = 0, DrnHpRatio = 0, HealRatio = 0,
            TargetHealRatio = 0, HealSpRatio = 0, TargetHealSpRatio = 0, ActionSpRatio = 0, GrantSpRatio = 0,
            Speed = 1000;
    bool IsEnemy = false, IsBoss = false, IsImmortal = false, IsScore = false;
    int64_t MaxScore = 0, LimitScore = 0, BerserkScore = 0, MaxBerserk = 0;
    // Empty when the reply names no camp ratios, so look a camp up by its Camp field and expect
    // that it may be absent.
    std::vector<CampDamageRatioData> CampDamageRatioList;
    int64_t PartyBonusAtkDmgUpRatio = 0, PartyBonusDefDmgDownRatio = 0;
    UnitSkill NormalAttack, ExSkill, Skill2, Skill3, Skill4, SkillEquip, SkillInterior;
    bool IsSkillValid = false;
    int ExSkillLevel = 0, Skill2Level = 0, Skill3Level = 0, Skill4Level = 0, SkillEquipLevel = 0,
        SkillInteriorLevel = 0, JobBuff1SkillLevel = 0, JobBuff2SkillLevel = 0, JobBuff3SkillLevel = 0,
        ArtifactId = 0, ArtifactSkillLevel = 0;
    VoiceParams Voice;
    // Can be called again on the same record; lists and skills are replaced, not extended.
    void Apply(const APIResult& map);
  };
  std::vector<Record> RecordList;
};
