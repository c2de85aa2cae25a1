/*
 * Shows the small tile of a series with one load: the coloured thumbnail if enough stills are
 * open, else the grey one. Init resets the image and the mark before it chooses, so nothing of the
 * former series remains while the new still loads.
 */
#include "Scripts/Common/Icon/MemorySeriesIconS.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/UserData/MemoryDataModel.h"

using namespace Engine;

using StillType = MemoryLoader::StillType;

COMPONENT(MemorySeriesIconS)
FIELDS_IN(MemorySeriesIconS, Component, _imgStill, _objComplete)

void MemorySeriesIconS::ResetView() {
  ImageAttach::Clear(_imgStill, ImageAttach::Hide::OBJECT);
  // ShowSecretView does not touch the mark and relies on its being off from here.
  _objComplete->SetActive(false);
}

void MemorySeriesIconS::Init(int seriesId) {
  ResetView();
  (MemoryDataModel().HasOpenStillCount(seriesId) ? ShowStillView(seriesId) : ShowSecretView(seriesId))
      .Forget();
}

Task<> MemorySeriesIconS::ShowStillView(int seriesId) {
  // Set at once, without waiting for the thumbnail.
  _objComplete->SetActive(MemoryDataModel().IsCompleteSeries(seriesId));
  return Show(seriesId, StillType::Thumbnail);
}

Task<> MemorySeriesIconS::ShowSecretView(int seriesId) { return Show(seriesId, StillType::GrayThumbnail); }

Task<> MemorySeriesIconS::Show(int seriesId, StillType type) {
  return ImageAttach::Show(_imgStill, ImageAttach::Hide::OBJECT, [=](Token latest) {
    return Common::Inst()->AssetLoader->Memory.LoadSeriesStill(seriesId, type, latest);
  });
}
