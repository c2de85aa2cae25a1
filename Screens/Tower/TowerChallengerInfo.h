// The row of another player on the same stage.
#pragma once
#include "Engine/Engine.h"

class FavoriteIcon;
class PanelValueView;
struct UserTowerChallenger;

class TowerChallengerInfo : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const UserTowerChallenger& neighbor);

 private:
  Engine::Ptr<FavoriteIcon> _icon;
  Engine::Ptr<Engine::Label> _userName;
  Engine::Ptr<PanelValueView> _totalPower;
  Engine::Ptr<Engine::SceneObject> _friendMark, _guildMark;
};
