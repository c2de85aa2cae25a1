// A row of the ranking of season points.
#pragma once
#include "Engine/Engine.h"

class PanelValueView;
class PvpExtraPlayerSlot;
class PvpRankPlate;

class PvpExtraPointRankingItem : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const APIResult& row, int rank);

 private:
  Engine::Ptr<PvpRankPlate> _rankPlate;
  Engine::Ptr<PvpExtraPlayerSlot> _player;
  Engine::Ptr<PanelValueView> _point;
  Engine::Ptr<Engine::Label> _textSeason;
};
