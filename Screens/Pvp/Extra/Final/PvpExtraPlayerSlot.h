// A player of the final tournament, or the empty place for one.
#pragma once
#include "Engine/Engine.h"

class APIResult;

class FavoriteIcon;

class PvpExtraPlayerSlot : public Engine::Component {
 public:
  HAS_FIELDS
  // An empty place shows the rank that it stands for.
  void LoadUserData(const APIResult& player, int rank);
  // Icon and names only.
  void ShowPlayer(const APIResult& player);
  Engine::Ptr<FavoriteIcon> Icon() const { return _favoriteIcon; }

 private:
  Engine::Ptr<FavoriteIcon> _favoriteIcon;
  Engine::Ptr<Engine::Label> _textPlayerName, _textGuildName, _textRank;
  Engine::Ptr<Engine::SceneObject> _image1st, _emptyPlace, _ownFrame;
};
