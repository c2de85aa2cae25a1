// State-effect definitions as data: every skill, passive, equipment bonus and stage rule is such a master.
// Masters and everything in them are shared by all battles and never changed by them.
#pragma once
#include <array>

#include "Engine/Data/Vector.h"
#include "Screens/Battle/StateEffect/BasicEffect/BaseBasicSettings.h"
#include "Screens/Battle/StateEffect/StateEffectTrigger/TriggerSettings.h"

class BattleUnitStatus;

struct StateEffectVector : Engine::Vector3 {
  FIELDS(x, y, z)
};

struct StateEffectTemplateSettings {  // how an applied state looks and sounds
  bool Enabled = false;
  std::string TemplatePath;
  float LifeTime = 0;
  StateEffectConst::HitEffectPositionType PositionType{};
  StateEffectVector Offset{}, Scale{{1, 1, 1}};
  bool UseBuffScale = false;
  std::string SoundPath;
  StateEffectConst::SimpleTargetType VoiceUnit = StateEffectConst::SimpleTargetType::FIRE_UNIT;
  std::string VoicePath, Message;
  FIELDS(Enabled, TemplatePath, LifeTime, PositionType, Offset, Scale, UseBuffScale, SoundPath, VoiceUnit,
         VoicePath, Message)
};

struct StateEffectFireEffectSettings {  // the projectile of a delayed invocation
  bool Enabled = false;
  std::string FireTemplatePath, FireSoundPath;
  StateEffectVector FireTemplateScale{{1, 1, 1}};
  FIELDS(Enabled, FireTemplatePath, FireSoundPath, FireTemplateScale)
};

struct TargetAndSefID {
  StateEffectConst::SimpleTargetType TargetType = StateEffectConst::SimpleTargetType::SELF_UNIT;
  StateEffectConst::StateEffectID StateEffectID{};
  FIELDS(TargetType, StateEffectID)
};

struct LevelStatus {  // one level of a definition
  int Level = 0;
  float Delay = 0;     // seconds between invocation and application
  float Duration = 0;  // seconds; -1 without end
  int MaxStack = 1;
  StateEffectConst::StackOverControlType StackOverControl{};
  int RepeatStack = 1;
  double FirePercent = 100;
  StateEffectConst::FirePercentSlotType FirePercentSlot{};
  StateEffectFireEffectSettings FireEffectSettings;
  StateEffectTemplateSettings TemplateSettings;
  std::vector<BasicSettingsPtr> BasicSettingsList;
  std::vector<TargetAndSefID> MustStateEffectList;  // present for this one to apply and to stay
  // Ended everywhere with this one.
  std::vector<StateEffectConst::StateEffectID> InterLockEndStateEffectIDList;
  FIELDS(Level, Delay, Duration, MaxStack, StackOverControl, RepeatStack, FirePercent, FirePercentSlot,
         FireEffectSettings, TemplateSettings, MustStateEffectList, InterLockEndStateEffectIDList)
};

struct ExtraLevelStatus {  // what a second kind of level adds
  int Level = 0;
  float DiffDuration = 0, DiffDurationRatio = 0;
  int DiffMaxStack = 0;
  std::vector<BasicSettingsPtr> BasicSettingsList;
  FIELDS(Level, DiffDuration, DiffDurationRatio, DiffMaxStack)
};
struct ExtraLevelStatusSettings {
  StateEffectConst::LevelType LevelType{};
  std::vector<ExtraLevelStatus> LevelStatusList;
  FIELDS(LevelType)
};

struct StateSettings {  // one definition
  StateEffectConst::StateEffectID StateEffectID{};
  std::string Name;
  StateEffectConst::InvalidTriggerEvent InvalidTriggerEvent{};  // events that it does not raise
  double FeverValueRatio = 1;
  bool IsIgnoreIsDead = false;  // applies to dead units, too
  bool IsKeepOnDead = false;
  StateEffectConst::LevelType LevelType{};
  std::vector<LevelStatus> LevelStatusList;
  ExtraLevelStatusSettings Extra1LevelStatus, Extra2LevelStatus;
  StateEffectConst::StateEffectGroup BuildGroup{};
  FIELDS(StateEffectID, Name, InvalidTriggerEvent, FeverValueRatio, IsIgnoreIsDead, IsKeepOnDead, LevelType)
  int SefID() const { return int(StateEffectID); }
};

class StateEffectMaster {
 public:
  static constexpr int SEFID_GROUP_SHIFT = 10000;

  struct MasterConditionSettings {  // which units may receive the master; 0 matches any
    UnitConst::TeamType Team{};
    UnitConst::Camp Camp{};
    UnitConst::Job Job{};
    int UnitId = 0;
    FIELDS(Team, Camp, Job, UnitId)
    bool IsMatch(const BattleUnitStatus& unit) const;
  };
  struct ActionTime {  // seconds
    float BaseFireTime = 0, ChantingTime = 0;
    FIELDS(BaseFireTime, ChantingTime)
  };
  struct ActiveEventSettings {
    ActionTime NormalAttack, ExSkill, Skill2, Skill3, Skill4;
    FIELDS(NormalAttack, ExSkill, Skill2, Skill3, Skill4)
  };

  // The events in the order in which a unit registers its triggers: its own actions first.
  static constexpr std::array EVENTS = [] {
    using enum StateEffectConst::TriggerEvent;
    return std::array{NORMAL_ATTACK,
                      EX_SKILL,
                      SKILL_2,
                      SKILL_3,
                      SKILL_4,
                      SETUP,
                      STAGE_START,
                      STAGE_FINISH,
                      ATTACK,
                      ATTACK_ABORT,
                      ATTACK_DAMAGE,
                      DEFENSE_DAMAGE,
                      DEFENSE_EVADE,
                      INTERVAL,
                      LAST_HIT,
                      JUST_BEFORE_DEFENSE_DAMAGE,
                      JUST_BEFORE_ATTACK,
                      ATTACK_HEAL,
                      DEFENSE_HEAL,
                      DEFENSE_HEAL_SP,
                      DEFENSE_BUFF,
                      DEFENSE_DEBUFF,
                      DEAD,
                      DEFENSE_CC,
                      END_STUN,
                      CHANGE_HP,
                      CHANGE_SP,
                      CHANGE_TARGET,
                      STOCK_EVENT_1,
                      STOCK_EVENT_2};
  }();
  static int EventIndex(StateEffectConst::TriggerEvent event);  // -1 for an event without triggers

  std::string Label;
  std::vector<std::shared_ptr<const StateEffectMaster>> SubMasterList;
  MasterConditionSettings MasterCondition;
  std::vector<StateSettings> StateSettingsList;
  ActiveEventSettings ActiveEvent;
  std::array<std::vector<TriggerSettings>, EVENTS.size()> TriggerLists;  // by EVENTS
  FIELDS(Label, MasterCondition, ActiveEvent)

  // The master with its sub-masters merged in and every local id (1 to 9999) moved into the group's range.
  // Built once for each group; it lives as long as the source.
  static const StateEffectMaster& Build(const StateEffectMaster& master, int group);
  static void MergeSubMasterForClone(StateEffectMaster& masterClone);
  static void GroupShift(StateEffectConst::StateEffectID& stateEffectID, int group);
  static void GroupShift(std::vector<StateEffectConst::StateEffectID>& stateEffectIDList, int group);

 private:
  struct Built {  // not copied along
    std::vector<std::pair<int, std::unique_ptr<StateEffectMaster>>> list;
    Built() = default;
    Built(const Built&) {}
    Built& operator=(const Built&) { return *this; }
  };
  mutable Built _built;
};
