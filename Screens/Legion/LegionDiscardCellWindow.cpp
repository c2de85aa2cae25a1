/*
 * Shows a venue and asks for a yes or no. Ask opens the window, waits, and reads the flag that the
 * buttons leave behind.
 */
#include "Screens/Legion/LegionDiscardCellWindow.h"

#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionTileIcon.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

FIELDS_IN(LegionDiscardCellWindow, VantorWindow, icon, _txtCellLevel, _txtAreaName, _btnCancel, _btnDiscard)
COMPONENT(LegionDiscardCellWindow)

Showing<bool> LegionDiscardCellWindow::Ask(const LegionCell* cell) {
  auto window = co_await ShowWindow<LegionDiscardCellWindow>(*cell);
  // Without a window the answer is no.
  co_return window && window->_isDiscarded;
}
void LegionDiscardCellWindow::Init(const LegionCell& cell) {
  const auto store = LegionAPI::Inst();
  icon->Init(cell);
  // An unknown object leaves the label as it is.
  if (auto* object = store->FindObject(cell))
    _txtCellLevel->text = Format("{0} {1}", object->name, object->object_level);
  if (auto* area = store->MstLegionMapAreaDict.Find(cell.a)) _txtAreaName->text = area->name;
  _btnCancel->OnlyOnClick(this, &LegionDiscardCellWindow::Close);
  _btnDiscard->OnlyOnClick(this, [this] {
    // Set before Close, because Ask reads it after its wait.
    _isDiscarded = true;
    Close();
  });
}
