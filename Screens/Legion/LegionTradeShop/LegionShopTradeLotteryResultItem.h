// An entry of a lot: its place, who made it, and the number drawn.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/UserData/UserStatus.h"

class FavoriteIcon;
class PvpRankPlate;

class LegionShopTradeLotteryResultItem : public Engine::Component {
 public:
  HAS_FIELDS
  struct Entry {
    int score, rank;
    UserStatus bidder;
  };
  void Init(const Entry& entry);

 private:
  Engine::Ptr<PvpRankPlate> _rankPlate;
  Engine::Ptr<FavoriteIcon> _favoriteIcon;
  Engine::Ptr<Engine::Label> _textName, _textScore;
};
