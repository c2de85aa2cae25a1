// All that the campaign knows, and what follows from it. A reply replaces what it brings.
#pragma once
#include "Screens/Preregister/Data/PreregisterRecords.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Network/APIResult.h"

struct PreregisterData {
  using Unit = UserPreregisterGachaUnit;
  static constexpr int KEEP_MAX = 3, RESULT_KEEP_INDEX = 4;
  static constexpr int UNIT_ADD_EXP = 100;  // for a held idol who is drawn again
  static constexpr Engine::TimeSpan MAX_AUTO_REWARD_TIMESPAN{Engine::TimeSpan::DAY};

  std::vector<MstPreregisterGachaLot> MstGachaLotList;
  std::vector<MstPreregisterPlayerLevelReward> MstPlayerLevelRewardList;
  std::vector<MstPreregisterCharacter> MstCharacterList;
  std::vector<MstPreregisterTopic> MstTopicList;
  std::vector<MstUnitSerif> MstUnitSerifList;
  std::vector<MstPreregisterGachaUnitExp> MstUnitExpList;
  Engine::DateTime PreregisterEndTime;
  int LessonWindowId = 1;
  std::vector<int> LessonWindowShowUnitWhiteList;

  UserPreregisterGachaStatus GachaStatus;
  UserPreregisterStatus Status;
  std::vector<Unit> UserPreregisterGachaUnitList;
  std::vector<GiftData> UserPreregisterLevelUpRewardList;

  // Idols, items, camps and the player's amounts go to the stores of the game, where icons look for them.
  void UpdateData(const APIResult& reply);

  const Unit* Held(int keepNumber) const;  // none for an empty slot
  const Unit* Drawn() const { return Held(RESULT_KEEP_INDEX); }
  bool IsResult() const { return Drawn(); }
  bool IsUnitDuplicate() const;  // the drawn idol is held already
  bool IsEnd() const;
  int GetMaxUnitLevel() const { return int(MstUnitExpList.size()) + 1; }
  Unit WithExp(Unit unit, int exp) const;  // at the level that this total reaches

  Engine::TimeSpan SinceCollection() const;
  Engine::TimeSpan Accrued() const;  // within what can gather
};
