#include "Screens/Guild/Shared/GuildRowList.h"

#include "Scripts/Common/UI/CachedVerticalList.h"

using namespace Engine;

FIELDS_IN(GuildRowList, Component, _verticalList, _rowTemplate, _rootNotExist)

void GuildRowList::Show(int count, ShowItem showItem) {
  if (!std::exchange(_showItem, std::move(showItem))) {
    _verticalList->Init(_rowTemplate);
    _verticalList->OnShowItem.Add(this, [this](Ptr<Element> view, int index) { _showItem(view, index); });
  }
  _rootNotExist->SetActive(count == 0);
  _verticalList->SetItemCount(count);
}
