// The icon and name of a member of the player's group in a row. One who has left has neither.
#pragma once
#include "Engine/Engine.h"

class FavoriteIcon;

class GuildMemberView : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr auto FORMER_MEMBER = "過去所属したメンバー", POLITE_NAME = "{0}さん";
  void Show(int64_t userId, const char* nameFormat = "{0}");
  void ShowIdol(int unitId);  // in place of the member's present favourite, in the plain frame

 private:
  Engine::Ptr<FavoriteIcon> _favoriteIcon;
  Engine::Ptr<Engine::Label> _textName;
};
