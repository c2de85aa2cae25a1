// What the player's records say about the posters: who is on them, who could be, and which step they reach.
#pragma once
#include "Engine/Engine.h"

struct MstUnitDiaryStatus;
struct MstUnitDiaryUnit;
struct UserUnitDiaryEntryUnit;

struct UnitDiaryRules {
  using Entry = std::shared_ptr<UserUnitDiaryEntryUnit>;
  static constexpr int UNIT_OPEN = 1;

  static std::vector<const MstUnitDiaryUnit*> Slots(int diaryId);
  static std::vector<const MstUnitDiaryStatus*> Steps(int diaryId);
  static bool IsOpenForGood(const MstUnitDiaryUnit& slot);
  static Entry Posted(int diaryUnitId);
  static std::vector<Entry> Candidates(int unitId);  // of her character, the highest rank first
  static bool HasSlotBadge(const MstUnitDiaryUnit& slot);
  static bool HasDiaryBadge(int diaryId);
  static bool IsEpisodeAvailable(int diaryId);
  static int ReachedStepCount(int diaryId);
  static std::string StepCondition(int step);
  static std::string StatusName(int statusKey);
};
