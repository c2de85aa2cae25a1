/*
 * Lists the cells that the player holds and offers to go to one, give it up or place a unit there.
 * UpdateScrollView builds _shownVenues from the store and the selected area, and ShowItem draws
 * rows from it by index. A change of tab or a discard builds the list again. The map's owner hears
 * through _onUpdateMap, and only when an action was carried out.
 */
#include "Screens/Legion/LegionOccupancyCellWindow.h"

#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionDiscardCellWindow.h"
#include "Screens/Legion/LegionMapAreaTabGroup.h"
#include "Screens/Legion/LegionTileIcon.h"
#include "Screens/Legion/LegionUnitPlacementWindow.h"
#include "Scripts/Common/UI/CachedVerticalList.h"

using namespace Engine;

COMPONENT(LegionOccupancyCellItem)
FIELDS_IN(LegionOccupancyCellItem, Component, _icon, _txtObjectName, _txtLevel, _txtAreaName, _txtCoordinate,
          _btnCheck, _btnDiscard, _btnPlacement)
COMPONENT(LegionOccupancyCellWindow)
FIELDS_IN(LegionOccupancyCellWindow, VantorWindow, _tabGroup, _verticalList, _scrollItemTemplate,
          _objNotExist)

void LegionOccupancyCellItem::Init(const LegionCell& cell, Action<> onCheck, Action<> onDiscard,
                                   Action<> onPlacement) {
  const auto store = LegionAPI::Inst();
  // Either lookup may find nothing. The matching texts are then empty, and without a venue the
  // placement button is off.
  auto* venue = store->FindObject(cell);
  auto* area = store->MstLegionMapAreaDict.Find(cell.a);
  _icon->Init(cell);
  _txtCoordinate->text = Format("{0}, {1}", cell.x, cell.y);
  _txtObjectName->text = venue ? venue->name : "";
  _txtLevel->text = venue ? Format("Lv{0}", venue->object_level) : "";
  _txtAreaName->text = area ? Format("【{0}】", area->name) : "";
  _btnPlacement->interactable = venue && venue->can_place_unit;
  // A camp cannot be given up from here, so its button does not react.
  _btnDiscard->interactable = !cell.isCamp();
  _btnCheck->OnlyOnClick(this, std::move(onCheck));
  _btnDiscard->OnlyOnClick(this, std::move(onDiscard));
  _btnPlacement->OnlyOnClick(this, std::move(onPlacement));
}

void LegionOccupancyCellWindow::Init(Action<> onUpdateMap) { _onUpdateMap = onUpdateMap; }
Task<> LegionOccupancyCellWindow::Prepare(Token) {
  _verticalList->Init(_scrollItemTemplate);
  _verticalList->OnShowItem.Add(this, &LegionOccupancyCellWindow::ShowItem);
  _tabGroup->Init(LegionAPI::Inst()->MstLegionMapAreaDict);
  // The tabs report the id of an area and not the position of a tab, so the value can be compared
  // with the cells directly.
  _tabGroup->OnChangeTab = {this, [this](int areaId) {
                              _currentSelectArea = areaId;
                              UpdateScrollView();
                            }};
  // The first fill does not wait for a tab event. The selected area starts at 0, which equals ALL,
  // so the list opens unfiltered.
  UpdateScrollView();
  co_return;
}
void LegionOccupancyCellWindow::UpdateScrollView() {
  const auto store = LegionAPI::Inst();
  _shownVenues.clear();
  // A venue whose cell is not found is left out. This keeps null out of _shownVenues, and ShowItem
  // relies on that when it dereferences an entry.
  for (auto& venue : store->GetOwnVenues())
    if (auto* cell = store->FindCell(venue->x, venue->y);
        cell && (_currentSelectArea == LegionMapAreaTabGroup::ALL || cell->a == _currentSelectArea))
      _shownVenues.push_back(cell);
  _verticalList->SetItemCount(int(_shownVenues.size()));
  _objNotExist->SetActive(_shownVenues.empty());
}
void LegionOccupancyCellWindow::ShowItem(Ptr<Element> item, int index) {
  // The handlers capture the cell and not the index, so they still mean the same cell after the
  // list has been built again.
  LegionCell* cell = _shownVenues[index];
  auto goTo = [cell] {
    // The target is stored before the windows start to close, so it is already set by the time
    // they are gone.
    LegionAPI::Inst()->SetGoToCell(cell->x, cell->y);
    Common::Inst()->WindowManager->CloseAllWindow().Forget();
  };
  item->object()->name = Format("Venue{0}", index + 1);
  item->Get<LegionOccupancyCellItem>()->Init(*cell, {this, goTo},
                                             {this, [this, cell] { return OnClickDiscard(cell); }},
                                             {this, [this, cell] { return OnClickPlacement(cell); }});
}
Task<> LegionOccupancyCellWindow::OnClickDiscard(LegionCell* cell) {
  // Without consent nothing is sent, and neither the list nor the map is refreshed.
  if (!co_await LegionDiscardCellWindow::Ask(cell).With(token())) co_return;
  co_await LegionAPI::Inst()->ForcedDiscardCell(cell).With(token());
  UpdateScrollView();
  _onUpdateMap();
}
Task<> LegionOccupancyCellWindow::OnClickPlacement(LegionCell* cell) {
  if (co_await LegionUnitPlacementWindow::Station(cell).With(token())) _onUpdateMap();
}
