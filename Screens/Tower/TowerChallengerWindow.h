// The players whose next stage is the same one.
#pragma once
#include "Scripts/Common/UserData/UserTower.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;
class TowerChallengerInfo;

class TowerChallengerWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(std::vector<UserTowerChallenger> neighborList);

 private:
  Engine::Ptr<TowerChallengerInfo> _challengerInfoTemplate;
  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<Engine::Button> _buttonClose;
  Engine::Vector2 _spacing;
  std::vector<UserTowerChallenger> _neighborList;
};
