#include "Screens/Gacha/Probability/GachaProbabilityWindow.h"

#include "Screens/Gacha/GachaSceneManager.h"
#include "Screens/Gacha/Probability/ProbabilityList.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstGacha.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Const/GachaConst.h"

using namespace Engine;
using Rank = AppConstData::Unit::Rank;

COMPONENT(GachaProbabilityWindow)
FIELDS_IN(GachaProbabilityWindow, VantorWindow, _textGachaTitle, _attentionText, _list, _buttonClose)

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
  for (auto& section : SECTIONS) {
    auto category =
        std::ranges::find_if(gachaCategoryProbList, [&](auto& row) { return section.Holds(row); });
    if (category == gachaCategoryProbList.end()) continue;
    auto rewards = userGachaProbList;
    std::erase_if(rewards, [&](auto& row) { return row.lot_id != gacha.lot_id || !section.Holds(row); });
    AddSection(*category, std::move(rewards));
  }
  _list->Show();
}
void GachaProbabilityWindow::AddSection(const GachaCategoryProb& category,
                                        std::vector<UserGachaProb> rewards) {
  if (category.gift_type != UNIT)
    return _list->AddSection(ITEM_NAME, ITEM_NAME, category.probability_text, std::move(rewards));
  SortByCamp(rewards);
  _list->AddIdols(category.detail_id_1, category.probability_text, std::move(rewards));
}
