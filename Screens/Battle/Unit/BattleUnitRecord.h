// What one unit did and suffered in a battle. It goes back with the finish request; a replay reads from it
// when the unit fired its ex-skill.
#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "Engine/Core/Fields.h"
#include "Screens/Battle/StateEffect/StateEffectConst.h"
#include "Scripts/Const/UnitConst.h"

class APIResult;

class BattleDamageStatus;
class BattleStageStatus;
class BattleUnit;
struct BattleStageConfig;

class BattleUnitRecord {
 public:
  class StateEffectData {
   public:
    enum class DataType { FULL_DATA, FIRE_DATA, TARGET_DATA };
    struct DurationData {  // the counters of one period
      static constexpr int LENGTH = 28;
      float StartTime = 0, Duration = 0;  // seconds of the stage's up time
      double MaxDamage = 0, MaxRecovery = 0, Damage = 0, LostHp = 0, Recovery = 0;
      float SpRecovery = 0, SpGrant = 0, Buff = 0, Debuff = 0, Cc = 0, CcPri = 0, CcEva = 0, CcCancel = 0,
            CcAnti = 0, DoDamage = 0, Hit = 0, Evade = 0, NoDamage = 0, Critical = 0, Dead = 0, Revive = 0,
            Normal = 0, ExSkill = 0, Skill2 = 0, Skill3 = 0, Skill4 = 0;
      double Dps() const { return Damage / Duration; }
      double Hps() const { return Recovery / Duration; }
      DurationData() {}  // named, as an optional of a nested type needs it
      void Merge(const DurationData& other);
      static std::string ToCsvHeader(const std::string& tag);
      std::string ToCsvValue(DataType type, bool asServerLog) const;
      void FromCsvValue(const std::string& csv);
    };
    int64_t MaxDamage = 0, MaxRecovery = 0, TotalDamage = 0, TotalRecovery = 0;
    int TotalDebuff = 0, TotalCc = 0;
    std::string TotalData;
    FIELDS(MaxDamage, MaxRecovery, TotalDamage, TotalRecovery, TotalDebuff, TotalCc, TotalData)
    DurationData TotalDurationData;
    std::vector<DurationData> DurationList;
    std::optional<DurationData> CurrentDuration;

    void SetDamage(const BattleDamageStatus& damage);
    void SetLostHp(const BattleDamageStatus& damage);
    void SetRecovery(const BattleDamageStatus& damage);
    void SetSpRecovery(int64_t resultSp);
    void SetFireCcBuffDebuff(StateEffectConst::Category cate);
    void SetCcPri();
    void SetCcEva();
    void SetCcCancel(int count);
    void SetCcAnti();
    void SetFireSkill(StateEffectConst::TriggerEvent skillTriggerEvent);
    void SetDead();
    void SetRevive();

    void AddDuration(float upTime);
    void CloseDuration(float upTime);
    void ApplyTotalDataForFinishBattle(DataType type, float upTime);
    DurationData GetTotalDurationData() const;
    void Apply(const APIResult& result);
    std::string DiffLog(const StateEffectData& data) const;
  };

  int UnitId = 0;
  UnitConst::TeamType Team{};
  int SlotId = 0, KeepHpRatio = 0, KeepSp = 0, TotalConsumeSp = 0;
  float LifeTime = 0;  // seconds on the field; hundredths of a second once closed
  bool IsWin = false;
  UnitConst::ActivityTagType ActivityTag{};
  StateEffectData FireData, TargetData;  // what the unit did, and what was done to it
  std::vector<int> ExSkillHistoryList;   // the stage's frame at each ex-skill
  FIELDS(UnitId, Team, SlotId, KeepHpRatio, KeepSp, TotalConsumeSp, LifeTime, IsWin, ActivityTag, FireData,
         TargetData, ExSkillHistoryList)

  void Init(int unitId, UnitConst::TeamType team, int slotId);
  void OnFinishRecord(bool isWin, float upTime);
  void ApplyForReplay(const APIResult& result);
  bool Verify(const BattleUnitRecord& record) const;
  std::string DiffLog(const BattleUnitRecord& record) const;
  static std::string ToCsvHeader();
  std::string ToCsvValue() const;

  // Hands out the stage's activity tags once every record is closed.
  static bool ApplyActivityTag(const BattleStageConfig& stageConfig, const BattleStageStatus& stage,
                               const std::vector<BattleUnit*>& battleUnitList);
  static BattleUnitRecord* FindBattleUnitRecordByTagType(const std::vector<BattleUnitRecord*>& recordList,
                                                         UnitConst::ActivityTagType tagType);
  // Those with the largest figure; nobody when it is not above 0.
  using List = std::vector<BattleUnitRecord*>;
  static List GetLastHitTopList(const List& recordList);
  static List GetDpsTopList(const List& recordList);
  static List GetHpsTopList(const List& recordList);
  static List GetCcTopList(const List& recordList);
};
