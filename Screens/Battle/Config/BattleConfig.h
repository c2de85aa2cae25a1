// Tuning of the battle as a whole. The values here are those of a new asset.
#pragma once
#include <string>
#include <vector>

#include "Engine/Core/Fields.h"
#include "Screens/Battle/Config/BattleUnitParamBuffSettings.h"
#include "Screens/Battle/Config/StateEffectObjectSettings.h"
#include "Screens/Battle/Data/StageConst.h"
#include "Screens/Battle/Data/UnitParams.h"
#include "Screens/Battle/StateEffect/BasicEffect/BasicUISettings.h"
#include "Screens/Battle/StateEffect/StateEffectConst.h"

struct BattleConfig {
  struct BasicEffectCcPriority {  // the order of the list counts: strongest control first
    std::string Tag;
    StateEffectConst::BasicEffectCcTag BasicEffectCcTag{};
    int Priority = 0;
    FIELDS(Tag, BasicEffectCcTag, Priority)
  };
  struct BasicEffectDefaultUISettings {  // by the kind's variant
    StateEffectConst::BasicEffectIconTag BasicEffectTag{};
    std::vector<BasicUISettings> UISettingsList;
    FIELDS(BasicEffectTag, UISettingsList)
  };
  StateEffectObjectSettings StateEffectObject;
  StateEffectOneShotObjectSettings StateEffectOneShotObject;
  double FlinchMaxHpRatio = 0.12;  // a hit of this share of the maximum HP makes a unit flinch
  float FlinchCoolTime = 3;
  double FeverValueRatio = 100;
  float BulletEffectDelay = 0.25f;
  double FeverDownValue = 1000;  // per second
  float FeverDownDelay = 1;
  float ExSkillInterval = 0.5f;  // between one ex-skill and the choice of the next
  float ExSkillActionDelayBefore = 0.2f, ExSkillBulletDelayBefore = 0.5f, ExSkillBulletDelayAfter = 0.5f,
        ExSkillCloseFadeDuration = 0.5f, ExSkillTimeScaleX2 = 2;
  std::vector<BasicEffectCcPriority> BasicEffectCcPriorityList;
  std::vector<BasicEffectDefaultUISettings> BasicEffectDefaultUISettingsList;
  FIELDS(StateEffectObject, StateEffectOneShotObject, FlinchMaxHpRatio, FlinchCoolTime, FeverValueRatio,
         BulletEffectDelay, FeverDownValue, FeverDownDelay, ExSkillInterval, ExSkillActionDelayBefore,
         ExSkillBulletDelayBefore, ExSkillBulletDelayAfter, ExSkillCloseFadeDuration, ExSkillTimeScaleX2,
         BasicEffectCcPriorityList, BasicEffectDefaultUISettingsList)
};

// Which activity tags a stage hands out.
struct BattleStageConfig {
  struct UnitActivitySettings {
    StageConst::StageFieldType FieldType = StageConst::StageFieldType::IDOL_VS_IDOL;
    std::vector<UnitConst::ActivityTagType> ShowActivityTagList;
    bool IsOnlyPlayer = false;
    FIELDS(FieldType, ShowActivityTagList, IsOnlyPlayer)
  };
  std::vector<UnitActivitySettings> UnitActivitySettingsList;
  FIELDS(UnitActivitySettingsList)
};

// The stage's own unit, the SP for a kill and the bounds of the unit speed.
struct BattleUnitConfig {
  struct StatusSettings {
    ParamBuffFloatSettings Speed{.Min = 0.1f, .Max = 4.0f};
    FIELDS(Speed)
  };
  Engine::Value AdminUnitData;  // as the server describes units
  int KillSP = 200;
  StatusSettings Status;
  FIELDS(AdminUnitData, KillSP, Status)
};
