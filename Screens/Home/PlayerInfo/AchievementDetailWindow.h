// Tells of a profile frame or a badge. Whoever opens it says what.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class AchievementDetailWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr int BADGE_IMAGE_SIZE = 128;
  void SetItemName(std::string name) { _textItemName->text = std::move(name); }
  void SetDetail(std::string detail) { _textDetail->text = std::move(detail); }
  void SetClearDate(std::string clearDate) {
    _textDate->text = clearDate.empty() ? "-" : std::move(clearDate);
  }
  void SetMessage(std::string message) { _textMessage->text = std::move(message); }
  void SetBadgeIcon(int badgeId);
  void SetFavoriteIcon(int frameId);

 private:
  Engine::Ptr<Engine::Image> _favoriteIcon, _badgeIcon;
  Engine::Ptr<Engine::Label> _textItemName, _textDetail, _textMessage, _textDate;
};
