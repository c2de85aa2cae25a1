// A heading in a list of odds: a rarity with its chance, or which slot of the draw the odds below are for.
#pragma once
#include "Engine/Engine.h"

class ProbabilityGachaRarityParts : public Engine::Component {
 public:
  HAS_FIELDS
  void SetRarityStatus(const std::string& name, std::string probabilityText);
  void SetRarityStatus(int rarity, std::string probabilityText);
  void SetIncentiveStatus(bool isIncentive, int gachaType, int indexIncentive);

 private:
  Engine::Ptr<Engine::Label> _rarityNameText, _probabilityText, _incentiveText;
};
