#include "Screens/Legion/LegionDiscardCellWindow.h"

#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionTileIcon.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/OpenWindowAsync.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

FIELDS_IN(LegionDiscardCellWindow, VantorWindow, icon, _txtCellLevel, _txtAreaName, _btnCancel, _btnDiscard)
COMPONENT(LegionDiscardCellWindow)

Task<bool> LegionDiscardCellWindow::Ask(const LegionCell* cell, Token cancel) {
  auto window = co_await OpenWindowAsync<LegionDiscardCellWindow>(
      WindowName::LEGION_DISCARD_CELL, [cell](auto opened) { opened->Init(*cell); }, cancel);
  if (!window) co_return false;
  co_return co_await window->onResult.With(cancel);
}
void LegionDiscardCellWindow::Init(const LegionCell& cell) {
  const auto store = LegionAPI::Inst();
  icon->Init(cell);
  if (auto* object = store->FindObject(cell))
    _txtCellLevel->text = Format("{0} {1}", object->name, object->object_level);
  if (auto* area = store->MstLegionMapAreaDict.Find(cell.a)) _txtAreaName->text = area->name;
  _btnCancel->OnlyOnClick(this, &LegionDiscardCellWindow::Close);
  _btnDiscard->OnlyOnClick(this, [this] {
    onResult.Set(true);
    Close();
  });
}
void LegionDiscardCellWindow::Close() {
  onResult.Set(false);
  VantorWindow::Close();
}
