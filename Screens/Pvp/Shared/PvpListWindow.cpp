#include "Screens/Pvp/Shared/PvpListWindow.h"

#include "Screens/Pvp/Shared/PvpRows.h"
#include "Scripts/Common/UI/CachedVerticalList.h"

using namespace Engine;

FIELDS_IN(PvpListWindow, VantorWindow, _verticalList, _rowTemplate, _notIndicator, _btnClose)

Task<> PvpListWindow::Prepare(Token) {
  _btnClose->OnlyOnClick(this, [this] { Close(); });
  co_return;
}
void PvpListWindow::SetRows(int count, std::function<void(Ptr<Element>, int)> fill) {
  PvpRows::Recycle(this, _verticalList, _rowTemplate, count, std::move(fill));
  _notIndicator->SetActive(count == 0);
}
