// What the server has decided for one roll.
#pragma once
#include "Screens/Sugoroku/SugorokuRecords.h"
#include "Scripts/Common/Network/APIResult.h"

struct SugorokuRoll {
  using EventType = Sugoroku::EventType;
  using Outcomes = std::vector<SugorokuReward>;
  SugorokuRoll() = default;
  explicit SugorokuRoll(APIResult reply);

  APIResult result;
  std::vector<int> aryDice;  // the faces
  int dice = 0;              // their sum: the steps to go
  int levelUp = 0;           // the map's new level, if it has risen
  Outcomes rewardList;       // what has not been played on the way

  // The board is a loop of spaces that are numbered from 1.
  static int SpaceAfter(int spaceId, int steps, int spaceIdMax);
  const SugorokuReward* First(EventType type) const;
  const SugorokuReward* FirstOn(int spaceId, EventType type) const;
  bool Has(EventType type) const { return First(type); }
  APIResult FirstMap(EventType type) const;  // with the keys that only this kind of outcome has
  std::vector<GiftData> GiftsOf(EventType type) const;
  std::vector<GiftData> TakeLapGifts();
};

struct MstSugorokuSlot {  // a prize on the reels
  int item_id = 0;
  int64_t amount = 0;
  bool operator==(const MstSugorokuSlot&) const = default;
};

// The slot machine of a merchandise corner: what it has paid, and how it is to stop.
struct SugorokuSlotResult {
  static std::optional<SugorokuSlotResult> Parse(std::string_view detail);  // none when fields are missing

  std::vector<GiftData> gifts;
  std::vector<MstSugorokuSlot> cells;  // the prizes, between copies of the last and the first one
  int targetLeftIndex = 0, targetCenterIndex = 0, targetRightIndex = 0;  // the cells that win
};
