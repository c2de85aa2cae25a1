/*
 * Lists the idols and heals them with one request. Prepare sorts the units, notes their ids and
 * gives the list to the page; the button then runs UseLifeFruit, which sends the noted ids, not a
 * fresh list.
 */
#include "Screens/Labyrinth/Window/LabyrinthLifeFruitWindow.h"

#include "Screens/Labyrinth/LabyrinthAPI.h"
#include "Screens/Labyrinth/Window/LabyrinthUnitListPage.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/UI/CurrencyView.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/UserData/UserLabyrinthUnit.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/LabyrinthConst.h"

using namespace Engine;

COMPONENT(LabyrinthLifeFruitWindow)
FIELDS_IN(LabyrinthLifeFruitWindow, VantorWindow, _page, _amountView, _yesButton)

Task<> LabyrinthLifeFruitWindow::Prepare(Token) {
  constexpr int FRUIT = AppConstData::Item::ItemId::LIFE_FRUIT;
  const int64_t owned = UserItemManager::GetAmount(FRUIT, true);
  _amountView->SetItemIcon(FRUIT);
  _amountView->SetAmountText(owned);
  _amountView->SetPlusButton({});
  auto units = UserLabyrinthUserUnit::GetJointUserLabyrinthUserUnitList();
  // A later key counts only when the earlier ones are equal: HP 0 comes before HP 3000, and at
  // equal HP and SP level 50 before level 40, then the higher rank, then the older entry.
  SortBy(
      units, [](auto& unit) { return unit->hp; }, [](auto& unit) { return unit->sp; },
      [](auto& unit) { return -unit->UnitLevel(); }, [](auto& unit) { return -unit->UnitRank(); },
      [](auto& unit) { return unit->create_time.ticks; });
  for (auto& unit : units) _labyUserUnitId.push_back(unit->laby_user_unit_id);
  // Reads `units`, as the loop above does, so both must come before the list is moved into the
  // page.
  _yesButton->interactable = owned >= 1 && !units.empty();
  _yesButton->OnlyOnClick(this, &LabyrinthLifeFruitWindow::UseLifeFruit);
  _page->Show(std::move(units));
  co_return;
}
Task<> LabyrinthLifeFruitWindow::UseLifeFruit() {
  // Ids 7, 12 and 30 are sent as "7,12,30". If the request fails, neither the message nor Close
  // follows.
  co_await LabyrinthAPI::Inst()->ApplyLifeFruitEventAsync(Join(",", _labyUserUnitId)).With(token());
  Tell(LabyrinthConst::Text::SP_HP_HEAL);
  Close();
}
