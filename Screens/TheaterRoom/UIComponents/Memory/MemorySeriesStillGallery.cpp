#include "Screens/TheaterRoom/UIComponents/Memory/MemorySeriesStillGallery.h"

#include "Scripts/AssetCatalog/Loader/MemoryLoader.h"

using namespace Engine;

FIELDS_IN(MemorySeriesStillGallery, Component, _imgStill, _btnSelf)

Task<> MemorySeriesStillGallery::SetStill(int seriesId) {
  _btnSelf->OnlyOnClick(this, &MemorySeriesStillGallery::Hide);
  _imgStill->sprite = co_await TryLoadSprite(Format(MemoryLoader::MEMORY_SERIES_STILL_FULLHD_PATH, seriesId),
                                             _latest.Renew(token()));
  object()->SetActive(bool(_imgStill->sprite));
}
void MemorySeriesStillGallery::Hide() {
  _latest.Cancel();
  object()->SetActive(false);
}
