// The ranking of the qualifying.
#pragma once
#include "Screens/Pvp/Extra/PvpExtraRecords.h"
#include "Screens/Pvp/Shared/PvpListWindow.h"
#include "Scripts/Common/MasterData/Table.h"

class PvpExtraQualifyRankingWindow : public PvpListWindow {
 public:
  void Init(Table<PvpExtraQualifyRanking> ranking);
};
