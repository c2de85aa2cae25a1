// A past match of the high league, with the way to its statistics.
#pragma once
#include "Screens/Pvp/Shared/PvpPlayerRow.h"
#include "Scripts/Common/UserData/UserPvp.h"

class PvpHighLeaguePlace;

class PvpHighHistoryInfo : public PvpPlayerRow {
 public:
  HAS_FIELDS
  static constexpr auto WIN_PATH = "Screen/CommonUI/UI/Texture/cmn_gtxt_win01.png",
                        LOSE_PATH = "Screen/CommonUI/UI/Texture/cmn_gtxt_lose01.png";
  void Init(const UserPvpHighHistory& history);

 private:
  Engine::Task<> ShowStats(int64_t historyId, bool isWin);

  Engine::Ptr<PvpHighLeaguePlace> _place;
  Engine::Ptr<Engine::Image> _imgResult;
  Engine::Ptr<Engine::Button> _btnDetail;
};
