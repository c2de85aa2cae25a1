// Base of the rows and cards that show another player: icon, name and power.
#pragma once
#include "Engine/Data/Written.h"
#include "Engine/Engine.h"

class FavoriteIcon;
class PanelValueView;

class PvpPlayerRow : public Engine::Component {
 public:
  HAS_FIELDS
  struct Player {
    int64_t userId = 0;  // 0: the icon leads nowhere
    int unitId = 0, frameId = 0;
    Engine::Written name;
    int64_t power = 0;
    int extraFrameId = 0, skinId = 0;
  };
  static void OpenProfile(int64_t);

 protected:
  void ShowPlayer(const Player& player);

 private:
  Engine::Ptr<FavoriteIcon> _favoriteIcon;
  Engine::Ptr<Engine::Label> _txtName;
  Engine::Ptr<PanelValueView> _txtPower;
};
