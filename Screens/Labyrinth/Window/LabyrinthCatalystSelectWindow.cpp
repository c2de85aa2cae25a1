/*
 * Adds an automatic choice to the catalyst window. Init keeps the drawn ids, and ChooseBest later
 * looks them up in the master list, marks the best one, waits half a second and decides.
 */
#include "Screens/Labyrinth/Window/LabyrinthCatalystSelectWindow.h"

#include "Screens/Labyrinth/LabyrinthAPI.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCatalyst.h"

using namespace Engine;

COMPONENT(LabyrinthCatalystSelectWindow)

static constexpr float CATALYST_CHOICE_TIME = .5f;

void LabyrinthCatalystSelectWindow::Init(WindowParam param) {
  _lottery = param.LotteryCatalystArray;
  CatalystSelectWindow::Init(param);
}
void LabyrinthCatalystSelectWindow::OnOpenCompleted() {
  LabyrinthAPI::AnnounceWindow(Get<ILabyrinthWindowControl>());
}
Task<> LabyrinthCatalystSelectWindow::ChooseBest() {
  int bestIndex = 0, bestRank = 0;
  // The index is that of the draw, not of the master list. With equal ranks the one listed first
  // in the master data wins; if no drawn id is found, index 0 stays.
  for (auto& catalyst : MasterData::Inst().MASTER_CATALYST_LIST)
    if (auto drawn = std::ranges::find(_lottery, catalyst.catalyst_id);
        drawn != _lottery.end() && int(catalyst.catalyst_rank) > bestRank) {
      bestIndex = int(drawn - _lottery.begin());
      bestRank = int(catalyst.catalyst_rank);
    }
  SetActivateButton(bestIndex);
  co_await Seconds(CATALYST_CHOICE_TIME, token());
  Decide();
}
