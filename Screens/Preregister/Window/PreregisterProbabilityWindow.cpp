#include "Screens/Preregister/Window/PreregisterProbabilityWindow.h"

#include "Screens/Gacha/Probability/ProbabilityList.h"
#include "Scripts/Common/AppConstData.h"

using namespace Engine;
using AppConstData::Unit::Rank;

COMPONENT(PreregisterProbabilityWindow)
FIELDS_IN(PreregisterProbabilityWindow, VantorWindow, _list, _buttonClose)

void PreregisterProbabilityWindow::Init(const Entries& entries, Action<int64_t> onClickUnitIconEvent) {
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  int64_t total = 0;
  for (auto& entry : entries) total += entry.ratio;
  for (int rank : {int(Rank::ELITE), int(Rank::RARE)}) {
    ProbabilityList::Prizes idols;
    int64_t sum = 0;
    for (auto& entry : entries) {
      if (entry.rank != rank) continue;
      sum += entry.ratio;
      idols.push_back({.gift_type = int(GiftData::GiftType::UNIT),
                       .gift_id = entry.unit_id,
                       .detail_id_1 = rank,
                       .amount = 1,
                       .probability_text = ProbabilityList::ShareText(entry.ratio, total)});
    }
    _list->AddIdols(rank, ProbabilityList::ShareText(sum, total), std::move(idols));
  }
  _list->OnClickIdol = onClickUnitIconEvent;
  _list->Show();
}
