// Ranks of equipment and the rules of costumes and charms.
#pragma once
#include "Engine/Core/Enum.h"
#include "Libraries/Orrel/Utils/ConstMap.h"

namespace EquipmentConst {
ENUM(Rank, NONE, COARSE, COMMON, RARE, RARE_PLUS, ELITE, ELITE_PLUS, EPIC, EPIC_PLUS, LEGEND, LEGEND_T1,
     LEGEND_T2, LEGEND_T3)
inline constexpr auto RankTextDict = MakeMap<Rank, const char*>({{Rank::COARSE, "N"},
                                                                 {Rank::COMMON, "R"},
                                                                 {Rank::RARE, "SR"},
                                                                 {Rank::RARE_PLUS, "SR＋"},
                                                                 {Rank::ELITE, "SSR"},
                                                                 {Rank::ELITE_PLUS, "SSR＋"},
                                                                 {Rank::EPIC, "UR"},
                                                                 {Rank::EPIC_PLUS, "UR＋"},
                                                                 {Rank::LEGEND, "LR"},
                                                                 {Rank::LEGEND_T1, "T1"},
                                                                 {Rank::LEGEND_T2, "T2"},
                                                                 {Rank::LEGEND_T3, "T3"}});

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
int GetArtifactSlotNum(int artifactLevel, int mstMaxSlotNum);
}  // namespace EquipmentConst
