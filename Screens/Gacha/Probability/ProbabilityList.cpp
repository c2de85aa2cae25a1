#include "Screens/Gacha/Probability/ProbabilityList.h"

#include "Screens/Gacha/Probability/GachaProbabilityParts.h"
#include "Screens/Gacha/Probability/ProbabilityGiftParts.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Const/GachaConst.h"

using namespace Engine;

COMPONENT(ProbabilityList)
FIELDS_IN(ProbabilityList, Component, _verticalList, _headerHeight, _lineHeight)

static GachaProbParts PairOf(const UserGachaProb& first, const UserGachaProb& second, bool isShaded) {
  return {.viewType = GachaProbParts::VIEW_TYPE_GIFT,
          .gift_type_1 = first.gift_type,
          .gift_id_1 = first.gift_id,
          .detail_id_1_1 = first.detail_id_1,
          .detail_id_2_1 = first.detail_id_2,
          .amount_1 = first.amount,
          .probability_text_1 = first.probability_text,
          .gift_type_2 = second.gift_type,
          .gift_id_2 = second.gift_id,
          .detail_id_1_2 = second.detail_id_1,
          .detail_id_2_2 = second.detail_id_2,
          .amount_2 = second.amount,
          .probability_text_2 = second.probability_text,
          .bg_index = isShaded};
}

std::string ProbabilityList::ShareText(int64_t weight, int64_t total) {
  return GachaConst::GetProbabilityText(total > 0 ? double(weight * 100) / double(total) : 0.0);
}
void ProbabilityList::AddIdols(int rank, std::string probabilityText, Prizes idols) {
  using namespace AppConstData::Unit;
  AddLines(
      {{.viewType = GachaProbParts::VIEW_TYPE_RARITY, .rarity = rank, .probabilityText = probabilityText}},
      RankTextDict.GetOrDefault(Rank(rank), ""), std::move(idols));
}
void ProbabilityList::AddSection(std::string shortName, std::string heading, std::string probabilityText,
                                 Prizes prizes) {
  AddLines({{.viewType = GachaProbParts::VIEW_TYPE_ITEM_TITLE, .probabilityText = probabilityText}, heading},
           std::move(shortName), std::move(prizes));
}
void ProbabilityList::AddLines(Line heading, std::string shortName, Prizes prizes) {
  _totals.push_back({.RankText = std::move(shortName), .ProbabilityText = heading.Parts.probabilityText});
  _lines.push_back(std::move(heading));
  if (prizes.size() % 2) prizes.emplace_back();
  for (size_t i = 0; i < prizes.size(); i += 2)
    _lines.push_back({PairOf(prizes[i], prizes[i + 1], i % 4 == 0)});
}

void ProbabilityList::Show() {
  std::vector<float> heights;
  for (auto& line : _lines) {
    const bool isHeader = line.Parts.viewType == GachaProbParts::VIEW_TYPE_RARITY ||
                          line.Parts.viewType == GachaProbParts::VIEW_TYPE_ITEM_TITLE;
    heights.push_back(isHeader ? _headerHeight : _lineHeight);
  }
  _verticalList->shown.Add(this, &ProbabilityList::ShowProbabilityParts);
  _verticalList->SetHeights(std::move(heights));
}
void ProbabilityList::ShowProbabilityParts(int index, Ptr<SceneObject> view) {
  auto panel = view->Get<GachaProbabilityParts>();
  auto& [parts, heading] = _lines[index];
  switch (parts.viewType) {
    case GachaProbParts::VIEW_TYPE_RARITY:
      return panel->SetRarityStatus(parts.rarity, parts.probabilityText);
    case GachaProbParts::VIEW_TYPE_ITEM_TITLE:
      return panel->SetAnyStatus(heading, parts.probabilityText);
    case GachaProbParts::VIEW_TYPE_TOTAL_RARITY:
      return panel->SetTotalRarityStatus(_totals);
    default:
      panel->SetProbabilityStatus(parts);
      if (OnClickIdol) panel->GachaProbabilityUnitParts()->SetOnClickIconEvent(OnClickIdol);
  }
}
