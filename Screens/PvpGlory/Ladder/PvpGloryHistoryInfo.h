// A past match of the star stage, with the way to its statistics.
#pragma once
#include "Engine/Data/Written.h"
#include "Screens/Pvp/Shared/PvpPlayerRow.h"

struct UserPvpGloryHistory {
  int64_t id = 0, user_id = 0;
  int64_t rival_user_id = 0;  // below 1: played by the computer
  int rival_server_id = 0, rank = 0, is_win = 0, favorite_unit_id = 0, favorite_frame_id = 0;
  Engine::Written name;
  int64_t power = 0;
  FIELDS(id, user_id, rival_user_id, rival_server_id, rank, is_win, favorite_unit_id, favorite_frame_id, name,
         power)
};

class PvpGloryHistoryInfo : public PvpPlayerRow {
 public:
  HAS_FIELDS
  void Init(const UserPvpGloryHistory& history);

 private:
  Engine::Ptr<Engine::Label> _textRank, _textServer;
  Engine::Ptr<Engine::Image> _imgResult;
  Engine::Ptr<Engine::Button> _btnStats;
};
