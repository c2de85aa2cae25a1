// Tells of a profile frame or a badge.
#pragma once
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Window/VantorWindow.h"

class FavoriteIcon;
class AchievementDetailWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(GiftData::GiftType type, int id, const std::string& clearDate = {});

 private:
  void SetBadgeIcon(int badgeId);
  void SetFavoriteIcon(int frameId);

  Engine::Ptr<FavoriteIcon> _favoriteIcon;
  Engine::Ptr<Engine::Image> _badgeIcon;
  Engine::Ptr<Engine::Label> _textItemName, _textDetail, _textMessage, _textDate;
  Engine::Ptr<Engine::Button> _btnClose;
};
