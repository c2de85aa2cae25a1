// The memorial story.
#pragma once
#include <algorithm>

#include "Engine/Core/Enum.h"
#include "Libraries/Orrel/Utils/ConstMap.h"

namespace GalgeConst {
// IsNormalBattle tests the range from BATTLE to PROMISE_BATTLE, so a kind inserted between those
// two counts as a normal battle.
ENUM(EventType, NONE = 1, STAMINA_HEAL = 3, GET_CATALYST, GET_UNIT, REWARD_BATTLE, BATTLE = 12, SP_BATTLE,
     PROMISE_BATTLE)
ENUM(EventStatus, NONE, SELECT_EVENT, READY_BATTLE, WAIT_SELECT_CATALYST, READY_ADV, REWARD_BATTLE_LOSE = 7,
     CLEAR = 9)
// Which reward of its progress a story has given.
ENUM(ReceivedStatus, NONE, HALF = 5, FINAL = 9)
inline constexpr int GALGE_HALF_EVENT_PROGRESS = 50, GALGE_FINAL_EVENT_PROGRESS = 100;
ENUM(GalgeStaminaStatus, STATUS_1 = 1, STATUS_2, STATUS_3, STATUS_4, STATUS_MAX)
inline constexpr int EVENT_MIN_DEBUFF_STAMINA = 20, EVENT_MAX_DEBUFF_STAMINA = 60;
inline constexpr const char* GALGE_TOP_LOCK_MESSAGE_PREV_GALGE = "前話の中間ライブをクリア";
namespace Message {
inline constexpr const char *ENOUGH_STAMINA = "体力不足", *BATTLE_ACTION = "ライブ開始",
                            *GET_CATALYST_ACTION = "選択する", *STAMINA_HEAL_ACTION = "回復する",
                            *HELPERT_ACTION = "会話する";
}

// REWARD_BATTLE comes before BATTLE and so is not a normal battle here.
constexpr bool IsNormalBattle(EventType type) {
  return type >= EventType::BATTLE && type <= EventType::PROMISE_BATTLE;
}
constexpr bool IsShowSPIcon(EventType type) {
  return type == EventType::SP_BATTLE || type == EventType::PROMISE_BATTLE;
}
// Lot 11 and lots 101 to 103 get the text about an ability won after a successful live. Others,
// such as 100 or 104, get the one that says nothing drops.
constexpr const char* GetCatalystDescriptionText(int lotId) {
  return lotId == 11 || (lotId >= 101 && lotId <= 103) ? "ライブ成功後アビリティを入手できます"
                                                       : "カタリストはドロップしない";
}
// The next story opens once the middle live of the last one is cleared.
constexpr bool CanOpenNextGalge(ReceivedStatus status) {
  return status == ReceivedStatus::HALF || status == ReceivedStatus::FINAL;
}
// How much tired idols lose.
constexpr float CalcStatusDebuffByStaminaRate(int currentStamina) {
  // The clamp keeps the result between 0.8, at 20 stamina or less, and 0, at 60 or more. A stamina
  // of 40 gives (120 - 80) / 100 = 0.4. The cast comes before the division, or the fraction would
  // be lost.
  return float(120 - 2 * std::clamp(currentStamina, EVENT_MIN_DEBUFF_STAMINA, EVENT_MAX_DEBUFF_STAMINA)) /
         100;
}
// Splits the ratio into fifths, so 0.5 gives 2. A full 1.0 would give 5, and the clamp holds it at
// 4.
constexpr int GetCurrentStaminaIndex(float ratio) { return int(std::clamp(ratio / 0.2f, 0.f, 4.f)); }
}  // namespace GalgeConst
