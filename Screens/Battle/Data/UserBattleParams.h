// The server's record of this battle: its seed, its ids and its settings.
#pragma once
#include <optional>
#include <string>
#include <vector>

#include "Screens/Battle/Data/StageConst.h"
#include "Screens/Battle/StateEffect/StateEffectConst.h"
#include "Screens/Battle/Unit/BattleUnitRecord.h"
#include "Scripts/Const/BattleConst.h"

// Holds what identifies one battle and the settings it runs under, each record being read from a
// server reply by its Apply. UserBattleParams owns its BattleSettingsParams by value, and the
// settings in turn own the item skills, the unit records and the optional PvP and boss parts. Most
// questions about what the player may do come down to one bit of Options, so callers ask the Can
// and Is methods and need not test flags themselves. Pvp and Boss may be empty and have to be
// tested before they are read.
class APIResult;

struct ItemSkillConfigParams {
  struct Record {  // an item skill in force for the battle
    StateEffectConst::StateEffectGroup Group = StateEffectConst::StateEffectGroup::NONE;
    int Id = 0, Type = 0, TypeId = 0, Level = 0;
    void Apply(const APIResult& map);
  };
  std::vector<Record> RecordList;
};

class BattleSettingsParams {
 public:
  struct PvpInfo {
    struct PlayerInfo {
      Engine::Value Status;  // the player's UserStatus record as it came
      std::string Name() const;
    };
    PlayerInfo Player, Enemy;
  };
  struct BossInfo {
    struct ScoreStepInfo {
      std::string Label;
      int Step = 0;
      int64_t Score = 0;
      double NextRatio = 1.0;
      void Apply(const APIResult& map);
    };
    // Both lists use the same step record, so a change to ScoreStepInfo affects them both.
    std::vector<ScoreStepInfo> ScoreStepList, BossBerserkList;
  };
  std::vector<ItemSkillConfigParams::Record> ItemSkillConfigList;
  std::vector<BattleUnitRecord> UnitRecordList;  // those of the battle that is replayed
  // A set of bits that starts at zero, so none of the options below is granted until one has been
  // set.
  StageConst::BattleOptions Options{};
  std::optional<PvpInfo> Pvp;
  std::optional<BossInfo> Boss;

  void Apply(const APIResult& map);
  bool CanSkip() const { return HasFlag(Options, StageConst::BattleOptions::SKIP); }
  bool CanBackground() const { return HasFlag(Options, StageConst::BattleOptions::BACKGROUND); }
  // Does not look at Options, so no setting turns it on, and CanSpeedControl does not count it
  // either.
  bool CanSpeedX1() const { return false; }
  bool CanSpeedX2() const { return HasFlag(Options, StageConst::BattleOptions::SPEED_X2); }
  bool CanSpeedX4() const { return HasFlag(Options, StageConst::BattleOptions::SPEED_X4); }
  // One of the two faster speeds is enough: with SPEED_X4 alone the control is still offered.
  bool CanSpeedControl() const { return CanSpeedX2() || CanSpeedX4(); }
  bool IsFullAuto() const { return HasFlag(Options, StageConst::BattleOptions::FULL_AUTO); }
  bool CanRetry() const { return HasFlag(Options, StageConst::BattleOptions::RETRY); }
  bool CanAbort() const { return HasFlag(Options, StageConst::BattleOptions::ABORT); }
  bool IsFirstTutorial() const { return HasFlag(Options, StageConst::BattleOptions::FIRST_TUTORIAL); }
};

class UserBattleParams {
 public:
  ENUM_IN_CLASS(BattleFinalResult, NONE = -1, CONTINUE = 0, WIN = 1, LOSE = 2)
  BattleConst::StageMode StageMode = BattleConst::StageMode::AREA;
  int StageAreaId = 0, StageId = 0, BattleIndex = 0, BattleCount = 0;
  int64_t BattleStartId = 0;
  int RandSeed = 0, Step = 0;
  // Starts at CONTINUE, which is 0, and not at NONE, which is -1. Code that looks for a decided
  // battle has to test for WIN or LOSE.
  BattleFinalResult FinalResult = BattleFinalResult::CONTINUE;
  // Stays 0 for a battle that is not a replay, since IsReplay takes only a positive id as one.
  int64_t UserReplayId = 0;
  BattleSettingsParams Settings;

  void Apply(const APIResult& map);
  bool IsReplay() const { return UserReplayId > 0; }
};

namespace StageConst {
// Title and detail of a stage as players read them, and both in one line.
std::pair<std::string, std::string> GetStageTitleText(BattleConst::StageMode stageMode, int areaId,
                                                      int stageId, const std::string& stageTitle,
                                                      const std::string& stageDetail,
                                                      const BattleSettingsParams::PvpInfo* pvpInfo);
std::string GetStageTitleSingleText(BattleConst::StageMode stageMode, int areaId, int stageId,
                                    const std::string& stageTitle, const std::string& stageDetail,
                                    const BattleSettingsParams::PvpInfo* pvpInfo);
}  // namespace StageConst
