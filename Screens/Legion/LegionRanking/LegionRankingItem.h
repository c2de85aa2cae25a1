// A community in the boss damage ranking. Its emblem leads to its members.
#pragma once
#include "Engine/Engine.h"

class PvpRankPlate;
struct LegionDamageRanking;

class LegionRankingItem : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const LegionDamageRanking& entry);

 private:
  Engine::Ptr<PvpRankPlate> _rankPlate;
  Engine::Ptr<Engine::Label> _textName, _textMemberCount, _textTotalDamage, _textCycle;
  Engine::Ptr<Engine::Image> _imageEmblem;
  Engine::Ptr<Engine::Button> _buttonEmblem;
};
