// Base of all that shows a ranked player. A template has of its parts what it needs.
#pragma once
#include "Engine/Engine.h"
#include "Screens/UserRanking/Data/UserRankingData.h"

class FavoriteIcon;
class SimpleUiSkeletonView;
class UserRankingValueView;

class UserRankingPlayerView : public Engine::Component {
 public:
  HAS_FIELDS

 protected:
  using MenuEnum = UserRankingConst::MenuEnum;
  void ShowPlayer(MenuEnum menu, int64_t userId);  // a tap on the icon opens the profile
  void ShowEntry(MenuEnum menu, const UserRankingData& entry);
  void ShowNobody(MenuEnum menu);

  Engine::Ptr<FavoriteIcon> _icon;

 private:
  Engine::Ptr<Engine::Label> _textName;
  Engine::Ptr<UserRankingValueView> _valueView;
  Engine::Ptr<SimpleUiSkeletonView> _figure;
};
