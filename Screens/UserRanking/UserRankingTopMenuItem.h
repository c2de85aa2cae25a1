// The way into one ranking, with its leader.
#pragma once
#include "Screens/UserRanking/UserRankingPlayerView.h"

class UserRankingTopMenuItem : public UserRankingPlayerView {
 public:
  HAS_FIELDS
  void Init(MenuEnum menu, Engine::Action<MenuEnum> onClick);
  void UpdateBadge();

 private:
  Engine::Ptr<Engine::Button> _button;
  Engine::Ptr<Engine::Label> _textTitle, _textSubject;
  Engine::Ptr<Engine::SceneObject> _badge;
  MenuEnum _menu{};
  bool _hasLeader = false;
};
