// A place in a ranking: a medal for the first three, a number on a plate for all others.
#pragma once
#include "Engine/Engine.h"

class PvpRankPlate : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr int RANK_TOP3 = 3, RANK_TOP3_OTHER = 0;
  void Show(int rank, const char* unit = "");

 private:
  Engine::Ptr<Engine::Image> _imgRankTable;
  std::vector<Engine::Picture> _spriteRankTable;
  Engine::Ptr<Engine::Label> _txtRank;
};
