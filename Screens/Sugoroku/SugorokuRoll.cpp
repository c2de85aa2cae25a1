/*
 * Turns the server's reply to a roll into steps, outcomes and slot machine results. The
 * constructor keeps the raw reply next to the parsed outcomes; most look-ups use the parsed list,
 * while FirstMap goes back to the reply for keys that SugorokuReward does not hold. TakeLapGifts
 * removes what it returns, so the order of calls matters for whoever reads rewardList afterwards.
 */
#include "Screens/Sugoroku/SugorokuRoll.h"

#include <numeric>

#include "Engine/Data/Find.h"
#include "Scripts/Common/NumberList.h"

using namespace Engine;

// The members are initialised in the order of their declaration: result takes over the reply
// before the others read from it, and aryDice is ready before it is summed.
SugorokuRoll::SugorokuRoll(APIResult reply)
    : result(std::move(reply)),
      aryDice(NumbersOf(result["Dice"].Or(""))),
      dice(std::accumulate(aryDice.begin(), aryDice.end(), 0)),
      levelUp(result["LevelUp"].Or(0)),
      rewardList(result["Reward"].Rows<SugorokuReward>()) {}

int SugorokuRoll::SpaceAfter(int spaceId, int steps, int spaceIdMax) {
  // Counting from 1 needs the shift by one: from 19, 3 steps on a board of 20 give (19 + 3 - 1) %
  // 20 + 1 = 2. Without spaces the player stays put, which also avoids a division by zero.
  return spaceIdMax > 0 ? (spaceId + steps - 1) % spaceIdMax + 1 : spaceId;
}
const SugorokuReward* SugorokuRoll::First(EventType type) const {
  // The pointer is good only until rewardList changes, as it does in TakeLapGifts.
  return FindBy(rewardList, &SugorokuReward::event_type, type);
}
const SugorokuReward* SugorokuRoll::FirstOn(int spaceId, EventType type) const {
  for (auto& reward : rewardList)
    if (reward.space_id == spaceId && reward.event_type == type) return &reward;
  return nullptr;
}
APIResult SugorokuRoll::FirstMap(EventType type) const {
  // Searches the reply, so it still finds outcomes that have been taken out of rewardList.
  for (auto& map : result["Reward"].Rows())
    if (map["event_type"].As<EventType>() == type) return map;
  return {};
}
std::vector<GiftData> SugorokuRoll::GiftsOf(EventType type) const {
  std::vector<GiftData> gifts;
  for (auto& reward : rewardList)
    if (reward.event_type == type) gifts.push_back(reward.Gift());
  return gifts;
}
std::vector<GiftData> SugorokuRoll::TakeLapGifts() {
  auto isOfLap = [](auto& reward) { return reward.space_id == UserSugorokuMap::START_SPACE_ID; };
  std::vector<GiftData> gifts;
  // Whatever happens on the start space counts as a gift of the lap, without regard to its event
  // type. The gifts are copied out before the outcomes are erased, so a second call returns none.
  for (auto& reward : rewardList)
    if (isOfLap(reward)) gifts.push_back(reward.Gift());
  std::erase_if(rewardList, isOfLap);
  return gifts;
}

std::optional<SugorokuSlotResult> SugorokuSlotResult::Parse(std::string_view detail) {
  enum { FIRST_ITEM = 0, SECOND_ITEM = 2, TIMES = 4, LEFT, CENTER, RIGHT, PRIZE_COUNT, PRIZES };
  const auto fields = NumbersOf<int64_t>(detail);
  // The length is checked first, since the prize count is itself a field. Two prizes need 9 + 4
  // fields; with 12 only one pair is complete and the result is refused.
  if (std::ssize(fields) < PRIZES || (std::ssize(fields) - PRIZES) / 2 < fields[PRIZE_COUNT]) return {};

  // The targets count from the first prize, but cells begins with a copy of the last one, hence
  // the shift by one.
  SugorokuSlotResult slot{.targetLeftIndex = int(fields[LEFT]) + 1,
                          .targetCenterIndex = int(fields[CENTER]) + 1,
                          .targetRightIndex = int(fields[RIGHT]) + 1};
  // Each item is listed TIMES times as a gift of its own, not as one gift with a multiplied
  // amount.
  for (int item : {FIRST_ITEM, SECOND_ITEM})
    for (int64_t i = 0; i < fields[TIMES]; ++i)
      slot.gifts.emplace_back(GiftData::GiftType::ITEM, int(fields[item]), fields[item + 1]);
  const int64_t count = fields[PRIZE_COUNT];
  // For three prizes cell runs from -1 to 3 and picks prizes 2, 0, 1, 2, 0. With no prizes the
  // loop is skipped, so the remainder is never taken by zero.
  for (int64_t cell = -1; count > 0 && cell <= count; ++cell) {
    const int64_t at = PRIZES + 2 * ((cell + count) % count);
    slot.cells.push_back({int(fields[at]), fields[at + 1]});
  }
  return slot;
}
