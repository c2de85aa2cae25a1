#include "Screens/Tower/Road/TowerStageIcon.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Screens/Tower/TowerChallengerWindow.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"

using namespace Engine;

FIELDS_IN(TowerStageIcon, Component, _buildingIcon, _favoriteIcon, _clearObj)

void TowerStageIcon::Init(const std::string& stageIconPath, bool isCleared,
                          const TowerAPI::Challengers& userNeighborList) {
  SetBuildingIcon(stageIconPath).Forget();
  _buildingIcon->grey = isCleared;
  _clearObj->SetActive(isCleared);
  _favoriteIcon->object()->SetActive(!userNeighborList.empty());
  if (userNeighborList.empty()) return;
  _favoriteIcon->Init(userNeighborList[0].favorite_unit_id, userNeighborList[0].favorite_frame_id);
  _favoriteIcon->SetClickEvent([userNeighborList] { ShowWindow<TowerChallengerWindow>(userNeighborList); });
}
Task<> TowerStageIcon::SetBuildingIcon(std::string iconPath) {
  _buildingIcon->SetEnabled(false);
  _buildingIcon->sprite =
      co_await AssetCatalogManager::Inst()->LoadAssetAsync<Picture>(iconPath, _cts.Renew(token()));
  _buildingIcon->SetEnabled(true);
}
