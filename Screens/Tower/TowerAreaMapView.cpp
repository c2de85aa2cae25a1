#include "Screens/Tower/TowerAreaMapView.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Scripts/Common/MasterData/MstTower.h"
#include "Scripts/Common/UI/UIParticle.h"

using namespace Engine;

FIELDS_IN(TowerAreaMapView, Component, _imageBg, _road, _imageRoadPartList, _effect, _campColorList)

void TowerAreaMapView::Init() { _effect->Play(); }
void TowerAreaMapView::SetView(int campId, const MstTowerArea& mstTowerArea) {
  SetRoadColor(campId);
  SetAreaBg(mstTowerArea.bg_path).Forget();
}
void TowerAreaMapView::SetRoadColor(int campId) {
  const Color color = size_t(campId) < _campColorList.size() ? _campColorList[campId] : Color{0, 0, 0};
  for (auto& part : _imageRoadPartList) part->color = {color.r, color.g, color.b, part->color.a};
}
Task<> TowerAreaMapView::SetAreaBg(std::string path) {
  Finally finish([this] { _isLoadedAreaBg = true; });
  _imageBg->sprite =
      co_await AssetCatalogManager::Inst()->LoadAssetAsync<Picture>(path, _latestLoad.Renew(token()));
}
