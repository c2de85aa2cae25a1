// The theater room's tabs and what it says of locked episodes.
#pragma once
#include "Libraries/Orrel/Utils/ConstMap.h"
#include "Scripts/Const/GalgeConst.h"

namespace TheaterRoomConst {
ENUM(EpisodePage, Story = 1, Event, Character, Memory, Extra, Galge = 7)
ENUM(EpisodeType, NORMAL = 1, NOVEL)
ENUM(EpisodeUnlockUnitType, None, OnGet)
ENUM(ExtraCategoryDetail, NONE, UNIT_DIARY, EXTEND_REWARD)
inline constexpr const char *DEFAULT_LOCK_MESSAGE = "特定の条件を満たすと解放されます",
                            *UNIT_DIARY_LOCK_MESSAGE = "特定のアイドルポスターをそろえると開放",
                            *UNIT_LOCK_MESSAGE = "衣装を入手すると開放";
inline constexpr auto LockMessageByReceivedStatusDict = MakeMap<GalgeConst::ReceivedStatus, const char*>(
    {{GalgeConst::ReceivedStatus::HALF, "中間ライブクリアで開放"},
     {GalgeConst::ReceivedStatus::FINAL, "最終ライブクリアで開放"}});
constexpr const char* GetLockReasonText(EpisodeUnlockUnitType type) {
  return type == EpisodeUnlockUnitType::OnGet ? "衣装を入手すると開放されます" : DEFAULT_LOCK_MESSAGE;
}
}  // namespace TheaterRoomConst
