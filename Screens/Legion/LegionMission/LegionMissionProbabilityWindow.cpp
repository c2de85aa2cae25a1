/*
 * Lists the odds of the prizes, rank by rank. Init builds all lines once through LinesOf and
 * stores them, and the list then draws each row from that vector by index.
 */
#include "Screens/Legion/LegionMission/LegionMissionProbabilityWindow.h"

#include "Screens/Legion/LegionMission/LegionMissionProbabilityParts.h"
#include "Scripts/Common/UI/CachedVerticalList.h"

using namespace Engine;

COMPONENT(LegionMissionProbabilityWindow)
FIELDS_IN(LegionMissionProbabilityWindow, VantorWindow, _verticalList, _probabilityParts)

std::vector<LegionMissionProbParts> LegionMissionProbabilityWindow::LinesOf(const Prizes& prizes) {
  std::vector<LegionMissionProbParts> lines;
  const auto ranks = GroupBy(prizes, &MstLegionMissionRewardLot::lot_rank).Values();
  // Groups stand in the order in which their ranks first appear, and this walks them backwards: 3,
  // 1, 2 becomes 2, 1, 3.
  for (auto& rank : std::vector(ranks.rbegin(), ranks.rend())) {
    int64_t sumRatio = 0;
    for (auto& prize : rank) sumRatio += prize.ratio;
    lines.emplace_back(rank.front().lot_rank, float(sumRatio));
    // Prizes go in pairs, and i / 2 is the number of the pair: pairs 0 and 2 are shaded, pair 1 is
    // not.
    for (size_t i = 0; i < rank.size(); i += 2)
      lines.emplace_back(&rank[i], i + 1 < rank.size() ? &rank[i + 1] : nullptr, float(sumRatio),
                         i / 2 % 2 == 0);
  }
  return lines;
}
void LegionMissionProbabilityWindow::Init(const Prizes& prizes) {
  _probPartsList = LinesOf(prizes);
  _verticalList->Init(_probabilityParts->object());
  _verticalList->OnShowItem.Add(this, [this](Ptr<Element> row, int index) {
    row->Get<LegionMissionProbabilityParts>()->Show(_probPartsList[index]);
  });
  _verticalList->SetItemCount(int(_probPartsList.size()));
}
