/*
 * Turns the weights of the draw into shares and lists them in two sections. The list is sorted by
 * id and summed once, then gone through once for each section, picking the interiors that belong
 * there. Show comes last, when both sections have been added.
 */
#include "Screens/InteriorGacha/InteriorGachaProbabilityWindow.h"

#include "Screens/Gacha/Probability/ProbabilityList.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstHotel.h"
#include "Scripts/Const/GachaConst.h"

using namespace Engine;

COMPONENT(InteriorGachaProbabilityWindow)
FIELDS_IN(InteriorGachaProbabilityWindow, VantorWindow, _list, _attentionText, _btnClose)

void InteriorGachaProbabilityWindow::Init(std::vector<InteriorGachaProb> gachaProbList) {
  _btnClose->OnlyOnClick(this, [this] { Close(); });
  _attentionText->text = GachaConst::PROBABILITY_ATTENTION_TEXT;
  SortBy(gachaProbList, &InteriorGachaProb::interior_id);
  // Shares refer to the sum of both groups, so it has to be complete before the first text is
  // made. With weights of 10 with an effect and 30 and 60 without, the sections get 10 and 90 out
  // of 100.
  int64_t all = 0;
  for (auto& entry : gachaProbList) all += entry.probability;
  for (bool hasEffect : {true, false}) {
    ProbabilityList::Prizes prizes;
    int64_t sum = 0;
    for (auto& [id, weight] : gachaProbList) {
      if (MasterData::Inst().MASTER_HOTEL_INTERIOR_BONUS_LIST.Contains(id) != hasEffect) continue;
      sum += weight;
      prizes.push_back({.gift_type = int(GiftData::GiftType::INTERIOR),
                        .gift_id = id,
                        .amount = 1,
                        .probability_text = ProbabilityList::ShareText(weight, all)});
    }
    const std::string name = hasEffect ? "効果付き" : "通常";
    _list->AddSection(name, name + "インテリア", ProbabilityList::ShareText(sum, all), std::move(prizes));
  }
  _list->Show();
}
