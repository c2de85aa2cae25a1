#include "Screens/Pvp/Shared/PvpListWindow.h"

using namespace Engine;

FIELDS_IN(PvpListWindow, VantorWindow, _verticalList, _rowTemplate, _notIndicator, _btnClose)

Task<> PvpListWindow::Prepare(Token) {
  _btnClose->OnlyOnClick(this, [this] { Close(); });
  co_return;
}
