// The three pages on which a player hangs badges, with their tabs.
#pragma once
#include "Screens/Badge/Badge.h"

class ToggleTab;
class BadgeBoard : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Event<> OnChangePage;
  int CurrentPage() const;  // from 0
  bool HasPage(int page) const { return size_t(page) < _rootBadge.size(); }
  int CountOn(int page) const { return _rootBadge[page]->childCount(); }
  Engine::Ptr<Badge> Place(const UserBadge& userBadge, int page, bool isEditMode);
  void Clear();

 protected:
  void OnCreate() override;

 private:
  Engine::Ptr<ToggleTab> _tglTab;
  std::vector<Engine::Ptr<Engine::SceneObject>> _rootBadge;
  Engine::Ptr<Badge> _templateBadge;
};
