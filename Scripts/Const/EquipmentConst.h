// Ranks of equipment and the rules of costumes and charms.
#pragma once
#include "Engine/Core/Enum.h"
#include "Libraries/Orrel/Utils/ConstMap.h"
#include "Scripts/Common/AppConstData.h"

namespace EquipmentConst {
ENUM(Rank, NONE, COARSE, COMMON, RARE, RARE_PLUS, ELITE, ELITE_PLUS, EPIC, EPIC_PLUS, LEGEND, LEGEND_T1,
     LEGEND_T2, LEGEND_T3)
// Up to LEGEND the ranks have the names of those of idols.
inline constexpr auto RankTextDict = [] {
  ConstMap<Rank, const char*, int(Rank::LEGEND_T3)> texts{};
  const char* tiers[] = {"T1", "T2", "T3"};
  for (int rank = int(Rank::COARSE); rank <= int(Rank::LEGEND_T3); ++rank) {
    int tier = rank - int(Rank::LEGEND);
    texts.items[rank - 1] = {
        Rank(rank),
        tier > 0 ? tiers[tier - 1] : AppConstData::Unit::RankTextDict.at(AppConstData::Unit::Rank(rank))};
  }
  return texts;
}();

inline constexpr int EQUIPMENT_COUNT = 4;  // places of a unit
inline constexpr int NEED_GOLD_FOR_REINFORCEMENT_PER_EXP = 100;
inline constexpr Rank MIN_RANK = Rank::COARSE, MAX_RANK = Rank::LEGEND_T2;
inline constexpr float CAMP_BONUS_RATE = 0.3f;
inline constexpr int EXCLUSIVE_EQUIPMENT_LEVEL_MAX = 30, ARTIFACT_LEVEL_MAX = 5, ARTIFACT_SKILL_NUM = 3;
// The level of a charm at which each of its skills opens.
ENUM(ArtifactSkillUnlockLevel, SKILL_1 = 0, SKILL_2 = 3, SKILL_3 = 5)

// The picture of the rank's word.
constexpr int ConvertEquipmentRankToRankWordIndex(int rank) {
  return rank >= 2 && rank <= 9 ? rank : rank >= 10 && rank <= 12 ? 9 : 1;
}
constexpr bool IsCamp(int camp) { return camp != 0; }
constexpr int GetExEquipmentRankByLevel(int level) { return level / 10 + (level < 30); }

// Look-ups in the master data: 0 when there is no row.
int ChangeIsExEquToExEquId(int isExEqu, int unitId);
int ChangeExEquLevelToExSkillLevel(int level);
int ChangeExSkillLevelToExEquLevel(int skillLevel);
int GetArtifactSlotNum(int artifactLevel, int mstMaxSlotNum);  // 1 without a row
}  // namespace EquipmentConst
