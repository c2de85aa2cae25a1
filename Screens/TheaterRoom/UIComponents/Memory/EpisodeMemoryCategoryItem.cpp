#include "Screens/TheaterRoom/UIComponents/Memory/EpisodeMemoryCategoryItem.h"

#include "Screens/TheaterRoom/Model/EpisodeCategories.h"
#include "Screens/Unit/Memory/MemoryIconRow.h"
#include "Scripts/Common/Icon/MemorySeriesIconS.h"

using namespace Engine;

FIELDS_IN(EpisodeMemoryCategoryItem, Component, _btnSelf, _memorySeriesIcon, _textTitle, _memoryIcons)

void EpisodeMemoryCategoryItem::Init(const EpisodeCategoryInMemory& category) {
  _textTitle->text = category.Name;
  _memorySeriesIcon->Init(category.SeriesId);
  _memoryIcons->SetMemoryIcons(category.SeriesId);
}
