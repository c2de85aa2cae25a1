#include "Screens/Gacha/Probability/ProbabilityGachaRarityParts.h"

#include "Scripts/Common/AppConstData.h"
#include "Scripts/Const/GachaConst.h"

using namespace Engine;

COMPONENT(ProbabilityGachaRarityParts)
FIELDS_IN(ProbabilityGachaRarityParts, Component, _rarityNameText, _probabilityText, _incentiveText)

static std::string IncentiveText(bool isIncentive, int gachaType, int indexIncentive) {
  if (!isIncentive) return "通常提供割合";
  if (gachaType != int(GachaConst::Type::TYPE_STEPUP)) return "SSR確定割合";
  return indexIncentive == 0 ? "確定枠提供割合" : Format("{0}枠目の確定枠提供割合", indexIncentive);
}

void ProbabilityGachaRarityParts::SetRarityStatus(const std::string& name, std::string probabilityText) {
  _rarityNameText->text = Format("◆{0}確率", name);
  _probabilityText->text = std::move(probabilityText);
  _incentiveText->text = "";
}
void ProbabilityGachaRarityParts::SetRarityStatus(int rarity, std::string probabilityText) {
  using namespace AppConstData::Unit;
  SetRarityStatus(RankTextDict.GetOrDefault(Rank(rarity), ""), std::move(probabilityText));
}
void ProbabilityGachaRarityParts::SetIncentiveStatus(bool isIncentive, int gachaType, int indexIncentive) {
  _rarityNameText->text = _probabilityText->text = "";
  _incentiveText->text = IncentiveText(isIncentive, gachaType, indexIncentive);
}
