// The chances of all rarities at a glance.
#pragma once
#include "Engine/Engine.h"

class ProbabilityRankDataView : public Engine::Component {
 public:
  FIELDS(RankText, ProbabilityText)
  Engine::Ptr<Engine::Label> RankText, ProbabilityText;
};

class ProbabilityTotalRarityParts : public Engine::Component {
 public:
  HAS_FIELDS
  struct ProbabilityRankData {
    std::string RankText;
    float Probability = 0;  // percent; shown where there is no text
    std::string ProbabilityText;
  };
  void SetRarityStatus(const std::vector<ProbabilityRankData>& dataList);

 private:
  Engine::Ptr<ProbabilityRankDataView> _rankViewOrigin;
  Engine::Ptr<Engine::SceneObject> _rankViewRoot;
};
