// Which frame or plate an icon of a rank or level shows.
#pragma once
#include <stdexcept>

#include "Engine/Core/Enum.h"

namespace IconConst {
ENUM(ItemRankFrame, NO_FRAME, FRAME_01, FRAME_02, FRAME_03, FRAME_04, FRAME_05, FRAME_06)
inline constexpr int EXCLUSIVE_EQUIPMENT_HIDE_ICON_FRAME = 0, EXCLUSIVE_EQUIPMENT_RELEASE_ICON_FRAME = 6;

// A name in brackets is that of a sprite inside the picture.
namespace Path {
inline constexpr const char
    *RANK_ICON_PATH = "Screen/CommonUI/UI/Texture/ui_cmn_icon_ranking02.png[cmn_icon_ranking02_{0:00}]",
    *LEAGUE_RANK_PATH = "Screen/Common/UI/Texture/ui_arena_rank.png[arena_rank_word{0:00}]",
    *PLAY_MOTION_ICON = "Screen/Common/UI/Texture/common_subicon_motion.png",
    *RELOAD_ICON = "Screen/CommonUI/UI/Texture/cmn_icon_change01_w.png";
}

constexpr int AtRank(int rank, std::initializer_list<int> table) {
  if (rank < 0 || rank >= int(table.size())) throw std::out_of_range("no icon for this rank");
  return table.begin()[rank];
}
constexpr int GetUnitFrameIndex(int rank) {
  return AtRank(rank, {0, 1, 2, 3, 3, 4, 4, 5, 5, 6, 6, 7, 7, 7, 7, 7, 7});
}
constexpr int GetItemRankFrameIndex(int rank) { return rank < 5 ? 3 : rank < 7 ? 4 : rank < 9 ? 5 : 0; }
constexpr int GetEquipFrameIndex(int rank) { return AtRank(rank, {0, 1, 2, 3, 3, 4, 4, 5, 5, 6, 6, 6, 6}); }
constexpr int GetEquipPlateIndex(int rank) { return AtRank(rank, {0, 1, 2, 3, 3, 4, 4, 5, 5, 3, 4, 5, 6}); }
// A costume that is not released yet has level -1.
constexpr int GetExclusiveEquipmentPlateIndex(int level) {
  return level < 0 ? 0 : level < 10 ? 4 : level < 20 ? 5 : level < 30 ? 6 : 7;
}
}  // namespace IconConst

namespace MusicConst {
inline constexpr int FrameRank = 7;  // the frame that the icons of music show
}
