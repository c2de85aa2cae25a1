#include "Screens/Gacha/Probability/GachaProbabilityParts.h"

#include "Screens/Gacha/Probability/ProbabilityGachaRarityParts.h"
#include "Screens/Gacha/Probability/ProbabilityGiftParts.h"
#include "Scripts/Common/UserData/UserGacha.h"
#include "Scripts/Const/GachaConst.h"

using namespace Engine;

COMPONENT(GachaProbabilityParts)
FIELDS_IN(GachaProbabilityParts, Component, _gachaProbabilityGiftParts, _gachaProbabilityTotalRarityParts,
          _gachaProbabilityRarityParts)

template <class Block>
Block& GachaProbabilityParts::Only(const Ptr<Block>& block) {
  for (auto& child : object()->children()) child->SetActive(child == block->object());
  return *block;
}
void GachaProbabilityParts::SetTotalRarityStatus(
    const std::vector<ProbabilityTotalRarityParts::ProbabilityRankData>& dataList) {
  Only(_gachaProbabilityTotalRarityParts).SetRarityStatus(dataList);
}
void GachaProbabilityParts::SetRarityStatus(int rarity, float probability) {
  SetRarityStatus(rarity, GachaConst::GetProbabilityText(probability));
}
void GachaProbabilityParts::SetRarityStatus(int rarity, std::string probabilityText) {
  Only(_gachaProbabilityRarityParts).SetRarityStatus(rarity, std::move(probabilityText));
}
void GachaProbabilityParts::SetIncentiveStatus(bool isIncentive, int gachaType, int indexIncentive) {
  Only(_gachaProbabilityRarityParts).SetIncentiveStatus(isIncentive, gachaType, indexIncentive);
}
void GachaProbabilityParts::SetAnyStatus(const std::string& name, std::string probabilityText) {
  Only(_gachaProbabilityRarityParts).SetRarityStatus(name, std::move(probabilityText));
}
void GachaProbabilityParts::SetProbabilityStatus(const GachaProbParts& p) {
  using Type = GiftData::GiftType;
  auto& line = Only(_gachaProbabilityGiftParts);
  line.SetInitSetActive();
  line.SetPartsActive(0, true);
  line.SetProbabilityStatus({Type(p.gift_type_1), p.gift_id_1, p.amount_1, p.detail_id_1_1, p.detail_id_2_1},
                            p.ratio_1, p.probability_text_1, 0);
  line.SetPartsActive(1, p.gift_id_2 >= 1);
  if (p.gift_id_2 >= 1)
    line.SetProbabilityStatus(
        {Type(p.gift_type_2), p.gift_id_2, p.amount_2, p.detail_id_1_2, p.detail_id_2_2}, p.ratio_2,
        p.probability_text_2, 1);
  const bool isFirstShaded = p.bg_index != (p.indexIncentive % 2 != 0);
  line.SetActiveBg(0, isFirstShaded);
  line.SetActiveBg(1, !isFirstShaded);
}
