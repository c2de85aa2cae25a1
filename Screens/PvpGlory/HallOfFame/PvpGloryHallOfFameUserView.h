// The ranker whom the player follows, on a name plate in the colour of her rank.
#pragma once
#include "Screens/PvpGlory/Ladder/PvpGloryRivalContent.h"
#include "Screens/PvpGlory/PvpGloryRecords.h"

class PvpGloryHallOfFameUserView : public PvpGloryRivalContent {
 public:
  void Init(const PvpGloryRival& ranker);
  void Close();

 protected:
  void OnNpcTapped() override {}
};
