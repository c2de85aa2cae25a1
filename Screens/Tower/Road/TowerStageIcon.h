// The building of a stage, with the first of the players who stand there.
#pragma once
#include "Screens/Tower/TowerAPI.h"

class FavoriteIcon;

class TowerStageIcon : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const std::string& stageIconPath, bool isCleared, const TowerAPI::Challengers& userNeighborList);

 private:
  Engine::Task<> SetBuildingIcon(std::string iconPath);

  Engine::Ptr<Engine::Image> _buildingIcon;
  Engine::Ptr<FavoriteIcon> _favoriteIcon;
  Engine::Ptr<Engine::SceneObject> _clearObj;
  Engine::CancelSource _cts;
};
