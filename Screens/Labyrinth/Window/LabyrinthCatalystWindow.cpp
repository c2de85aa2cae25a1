/*
 * Builds the list while the window is prepared: held catalysts are collected, sorted and then
 * created under `content` in that order.
 */
#include "Screens/Labyrinth/Window/LabyrinthCatalystWindow.h"

#include "Screens/Catalyst/BaseCatalystView.h"
#include "Screens/Labyrinth/LabyrinthAPI.h"
#include "Scripts/Common/MasterData/MstCatalyst.h"

using namespace Engine;

COMPONENT(LabyrinthCatalystWindow)
FIELDS_IN(LabyrinthCatalystWindow, VantorWindow, content, _objNotExistIndicator)

Task<> LabyrinthCatalystWindow::Prepare(Token) {
  if (!LabyrinthAPI::HasInstance()) co_return;
  std::vector<const MstCatalyst*> held;
  // An amount of 3 still gives one view; rows with no amount or no master data give none.
  for (auto& catalyst : LabyrinthAPI::Inst()->USER_LABYRINTH_CATALYST_LIST)
    if (catalyst->amount > 0 && catalyst->MstCatalyst()) held.push_back(catalyst->MstCatalyst());
  // The rank is negated to sort downwards, and the id settles ties: rank 3 with id 12 comes before
  // rank 3 with id 20.
  SortBy(
      held, [](auto* catalyst) { return -int(catalyst->catalyst_rank); },
      [](auto* catalyst) { return catalyst->catalyst_id; });
  _objNotExistIndicator->SetActive(held.empty());
  for (auto* catalyst : held)
    Templates::Create<BaseCatalystView>("BaseCatalystView", content)
        ->Set(catalyst->catalyst_id, false)
        .Forget();
  co_return;
}
