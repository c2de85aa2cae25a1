#include "Screens/Gacha/Probability/GachaProbabilityWindow.h"

#include "Screens/Gacha/GachaSceneManager.h"
#include "Screens/Gacha/Probability/GachaProbabilityParts.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstGacha.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Const/GachaConst.h"

using namespace Engine;
using Rank = AppConstData::Unit::Rank;

COMPONENT(GachaProbabilityWindow)
FIELDS_IN(GachaProbabilityWindow, VantorWindow, _textGachaTitle, _attentionText, _verticalList, _buttonClose,
          _headerHeight, _lineHeight)

namespace {
constexpr int UNIT = int(GiftData::GiftType::UNIT), ITEM = int(GiftData::GiftType::ITEM);
constexpr const char* ITEM_NAME = "アイテム";

struct Section {
  int giftType;
  Rank rank = Rank::NONE;  // of idols
  bool Holds(const auto& row) const {
    return row.gift_type == giftType && (giftType != UNIT || Rank(row.detail_id_1) == rank);
  }
};
constexpr Section SECTIONS[] = {{UNIT, Rank::ELITE}, {UNIT, Rank::RARE}, {ITEM}};

// Unless one of them stands for "any idol".
void SortByCamp(std::vector<UserGachaProb>& idols) {
  if (std::ranges::count(idols, 0, &UserGachaProb::gift_id)) return;
  std::ranges::stable_sort(idols, {}, [](auto& idol) {
    auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(idol.gift_id);
    return unit ? unit->camp_id : 0;
  });
}
GachaProbParts LineOf(const UserGachaProb& first, const UserGachaProb& second, bool isShaded) {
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
std::string TitleOf(const MstGacha& gacha) {
  if (gacha.gacha_type == int(GachaConst::Type::TYPE_STEPUP)) return "現在のステップの確率";
  auto* page = GachaSceneManager::FindPage(gacha.page_id);
  return (page ? page->name : "") + "確率";
}
}  // namespace

void GachaProbabilityWindow::Init(const MstGacha& gacha, const std::vector<UserGachaProb>& userGachaProbList,
                                  const std::vector<GachaCategoryProb>& gachaCategoryProbList) {
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  _textGachaTitle->text = TitleOf(gacha);
  _attentionText->text = GachaConst::PROBABILITY_ATTENTION_TEXT;
  _probPartsList = {{.viewType = GachaProbParts::VIEW_TYPE_TOTAL_RARITY}};
  for (auto& section : SECTIONS) {
    auto category =
        std::ranges::find_if(gachaCategoryProbList, [&](auto& row) { return section.Holds(row); });
    if (category == gachaCategoryProbList.end()) continue;
    auto rewards = userGachaProbList;
    std::erase_if(rewards, [&](auto& row) { return row.lot_id != gacha.lot_id || !section.Holds(row); });
    AddSection(*category, std::move(rewards));
  }
  std::vector<float> heights;
  for (auto& parts : _probPartsList) heights.push_back(HeightOf(parts));
  _verticalList->shown.Add(this, &GachaProbabilityWindow::ShowProbabilityParts);
  _verticalList->SetHeights(std::move(heights));
}
void GachaProbabilityWindow::AddSection(const GachaCategoryProb& category,
                                        std::vector<UserGachaProb> rewards) {
  const bool isIdols = category.gift_type == UNIT;
  _totals.push_back(
      {.RankText = isIdols ? AppConstData::Unit::RankTextDict.GetOrDefault(Rank(category.detail_id_1), "")
                           : ITEM_NAME,
       .ProbabilityText = category.probability_text});
  _probPartsList.push_back(
      {.viewType = isIdols ? GachaProbParts::VIEW_TYPE_RARITY : GachaProbParts::VIEW_TYPE_ITEM_TITLE,
       .rarity = category.detail_id_1,
       .probabilityText = category.probability_text});
  if (isIdols) SortByCamp(rewards);
  if (rewards.size() % 2) rewards.emplace_back();
  for (size_t i = 0; i < rewards.size(); i += 2)
    _probPartsList.push_back(LineOf(rewards[i], rewards[i + 1], i % 4 == 0));
}
float GachaProbabilityWindow::HeightOf(const GachaProbParts& parts) const {
  const bool isHeader = parts.viewType == GachaProbParts::VIEW_TYPE_RARITY ||
                        parts.viewType == GachaProbParts::VIEW_TYPE_ITEM_TITLE;
  return isHeader ? _headerHeight : _lineHeight;
}
void GachaProbabilityWindow::ShowProbabilityParts(int index, Ptr<SceneObject> view) {
  auto panel = view->Get<GachaProbabilityParts>();
  auto& parts = _probPartsList[index];
  switch (parts.viewType) {
    case GachaProbParts::VIEW_TYPE_RARITY:
      return panel->SetRarityStatus(parts.rarity, parts.probabilityText);
    case GachaProbParts::VIEW_TYPE_ITEM_TITLE:
      return panel->SetAnyStatus(ITEM_NAME, parts.probabilityText);
    case GachaProbParts::VIEW_TYPE_TOTAL_RARITY:
      return panel->SetTotalRarityStatus(_totals);
    default:
      return panel->SetProbabilityStatus(parts);
  }
}
