// A player's icon in the hall of fame, marked when she is a friend or of the same group.
#pragma once
#include "Engine/Engine.h"

class FavoriteIcon;

class PvpGloryPlayerFavoriteIcon : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(int64_t userId, int unitId, int frameId, int64_t guildId);

 private:
  Engine::Ptr<FavoriteIcon> _favoriteIcon;
  Engine::Ptr<Engine::SceneObject> _friendMark, _guildMark;
};
