#include "Screens/Unit/Memory/UnitMemorySeriesItem.h"

#include "Screens/Unit/Memory/MemoryIconRow.h"
#include "Scripts/Common/Icon/MemorySeriesIconS.h"
#include "Scripts/Common/MasterData/MstMemory.h"
#include "Scripts/Common/UserData/MemoryDataModel.h"

using namespace Engine;

COMPONENT(UnitMemorySeriesItem)
FIELDS_IN(UnitMemorySeriesItem, Component, _btnDetail, _memorySeriesIcon, _textTitle, _memoryIcons, _objBadge)

void UnitMemorySeriesItem::Set(const MstMemorySeries& series) {
  _textTitle->text = series.name;
  _memorySeriesIcon->Init(series.series_id);
  _memoryIcons->SetMemoryIcons(series.series_id);
  _objBadge->SetActive(MemoryDataModel().ShouldPlayAnime(series.series_id));
}
