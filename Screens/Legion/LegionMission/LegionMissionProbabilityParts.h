// A line of the odds of the tour's missions: the heading of a rank, or two prizes with the fees of their
// lots.
#pragma once
#include "Engine/Engine.h"

class ProbabilityGachaRarityParts;
class ProbabilityGiftParts;
struct GiftData;
struct LegionMissionProbParts;

class LegionMissionProbabilityGiftParts : public Engine::Component {
 public:
  HAS_FIELDS
  void SetProbabilityStatus(const LegionMissionProbParts& line);

 private:
  void SetCell(int index, const GiftData& prize, double probability, int coinId, int64_t price);

  Engine::Ptr<ProbabilityGiftParts> _giftParts;
  std::vector<Engine::Ptr<Engine::Image>> _imgCoin;
  std::vector<Engine::Ptr<Engine::Label>> _txtPrice;
};

class LegionMissionProbabilityParts : public Engine::Component {
 public:
  HAS_FIELDS
  void Show(const LegionMissionProbParts& line);

 private:
  Engine::Ptr<LegionMissionProbabilityGiftParts> _probabilityGiftParts;
  Engine::Ptr<ProbabilityGachaRarityParts> _probabilityRarityParts;
};
