// Where the player hangs, moves and takes off badges. Nothing is sent before it is confirmed.
#pragma once
#include "Scripts/Common/Common.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/VantorWindow.h"

class Badge;
class BadgeBoard;
class BadgeSelect;
class ToggleTab;
class BadgeEditWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr int MAX_BADGES_PER_PAGE = 10;
  void Init(Engine::Action<APIResult> onSave) { _onSave = std::move(onSave); }

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  void ShowCategory(int category);
  void OnClickSelectBadge(const UserBadge& userBadge);
  void Place(const UserBadge& userBadge, int page, bool isEditted);
  void RemoveBadge(Engine::Ptr<Badge> badge);
  Engine::Ptr<Badge> FindPlaced(int badgeId) const;
  void Refresh();
  NetManager::Parameters Changes() const;
  void OnButtonConfirm();

  Engine::Ptr<BadgeBoard> _board;
  Engine::Ptr<ToggleTab> _tglTabBadgeCategory;
  Engine::Ptr<Engine::ScrollView> _scrollBadgeSelect;
  Engine::Ptr<BadgeSelect> _templateBadgeSelect;
  Engine::Ptr<Engine::Button> _buttonConfirm, _buttonCancel;
  Engine::Ptr<Engine::SceneObject> _objNone;
  std::vector<UserBadge> _beforeUserBadgeList;
  std::vector<Engine::Ptr<Badge>> _badgeList;
  std::vector<Engine::Ptr<BadgeSelect>> _badgeSelectList;
  std::vector<int> _removedBadgeIDList;
  Engine::Action<APIResult> _onSave;
};
