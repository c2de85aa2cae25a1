#include "Screens/Gacha/Probability/ProbabilityTotalRarityParts.h"

#include "Scripts/Const/GachaConst.h"

using namespace Engine;

COMPONENT(ProbabilityTotalRarityParts)
FIELDS_IN(ProbabilityTotalRarityParts, Component, _rankViewOrigin, _rankViewRoot)

void ProbabilityTotalRarityParts::SetRarityStatus(const std::vector<ProbabilityRankData>& dataList) {
  for (auto& old : _rankViewRoot->children())
    if (old != _rankViewOrigin->object()) old->Destroy();
  for (auto& data : dataList) {
    auto view = _rankViewOrigin->object()->Clone(_rankViewRoot)->Get<ProbabilityRankDataView>();
    view->object()->SetActive(true);
    view->RankText->text = data.RankText;
    view->ProbabilityText->text = data.ProbabilityText.empty()
                                      ? GachaConst::GetProbabilityText(data.Probability)
                                      : data.ProbabilityText;
  }
}
