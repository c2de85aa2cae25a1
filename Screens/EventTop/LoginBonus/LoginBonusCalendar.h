// The days of one login bonus with their rewards. A day opens at midnight, counted from the day on which the
// player joined, and stays open until it is received.
#pragma once
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MstLoginBonus.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/UserData/UserLoginBonus.h"

struct LoginBonusDay {
  MstLoginBonus record;
  std::vector<GiftData> rewards;  // at least one
  Engine::DateTime releaseTime;
  bool isReceived = false, isMaxDay = false;

  bool IsOpen() const;
};

struct LoginBonusCalendar {
  Table<MstLoginBonus> MstLoginBonusList;
  Table<MstLoginBonusGiftSet> MstLoginBonusGiftSetList;
  RecordList<UserLoginBonus> UserLoginBonusList;

  int MaxDay() const;
  std::vector<LoginBonusDay> Days(Engine::DateTime joined) const;  // those that have rewards
};
