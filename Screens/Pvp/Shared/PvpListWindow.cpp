#include "Screens/Pvp/Shared/PvpListWindow.h"

#include "Scripts/Common/UI/CachedVerticalList.h"

using namespace Engine;

FIELDS_IN(PvpListWindow, VantorWindow, _verticalList, _rowTemplate, _notIndicator, _btnClose)

Task<> PvpListWindow::Init(Token) {
  _btnClose->OnlyOnClick(this, [this] { Close(); });
  co_return;
}
void PvpListWindow::SetRows(int count, std::function<void(Ptr<Element>, int)> fill) {
  if (!_verticalList->OnShowItem.HasListeners()) _verticalList->Init(_rowTemplate);
  _verticalList->OnShowItem.Clear();
  _verticalList->OnShowItem.Add(this, std::move(fill));
  _verticalList->SetItemCount(count);
  _verticalList->UpdateItemList();
  _notIndicator->SetActive(count == 0);
}
