// A place on the podium. On the own server's ranking of total power, its player can be given a like.
#pragma once
#include "Screens/UserRanking/UserRankingPlayerView.h"

class UserRankingTopUserContent : public UserRankingPlayerView {
 public:
  HAS_FIELDS
  void Init(MenuEnum menu, const UserRankingData& entry, bool isAllServers);

 private:
  Engine::Task<> OnClickLikeBtn(UserRankingData entry);

  Engine::Ptr<Engine::Button> _infoButton, _likeButton;
  Engine::Ptr<Engine::SceneObject> _likeGroup, _likedCountGroup;
  Engine::Ptr<Engine::Label> _textLikedCount;
};
