// One panel of a list of odds. It shows one of three things: the totals, a heading, or a line of two rewards.
#pragma once
#include "Screens/Gacha/Probability/ProbabilityTotalRarityParts.h"

class ProbabilityGachaRarityParts;
class ProbabilityGiftParts;
struct GachaProbParts;

class GachaProbabilityParts : public Engine::Component {
 public:
  HAS_FIELDS
  void SetTotalRarityStatus(const std::vector<ProbabilityTotalRarityParts::ProbabilityRankData>& dataList);
  void SetRarityStatus(int rarity, float probability);
  void SetRarityStatus(int rarity, std::string probabilityText);
  void SetIncentiveStatus(bool isIncentive, int gachaType, int indexIncentive);
  void SetAnyStatus(const std::string& name, std::string probabilityText);
  void SetProbabilityStatus(const GachaProbParts& gachaProbParts);
  Engine::Ptr<ProbabilityGiftParts> GachaProbabilityUnitParts() const { return _gachaProbabilityGiftParts; }

 private:
  template <class Block>
  Block& Only(const Engine::Ptr<Block>& block);

  Engine::Ptr<ProbabilityGiftParts> _gachaProbabilityGiftParts;
  Engine::Ptr<ProbabilityTotalRarityParts> _gachaProbabilityTotalRarityParts;
  Engine::Ptr<ProbabilityGachaRarityParts> _gachaProbabilityRarityParts;
};
