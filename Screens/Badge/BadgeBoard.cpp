#include "Screens/Badge/BadgeBoard.h"

#include "Scripts/Common/UI/ToggleTab.h"

using namespace Engine;

COMPONENT(BadgeBoard)
FIELDS_IN(BadgeBoard, Component, _tglTab, _rootBadge, _templateBadge)

void BadgeBoard::OnCreate() {
  _tglTab->SetContents(_rootBadge);
  _tglTab->OnChangeTab = [this](int) { OnChangePage(); };
}
int BadgeBoard::CurrentPage() const { return _tglTab->CurrentTabIndex(); }
Ptr<Badge> BadgeBoard::Place(const UserBadge& userBadge, int page, bool isEditMode) {
  auto badge = _templateBadge->object()->Clone(_rootBadge[page])->Get<Badge>();
  badge->PlacedPageID = page;
  badge->Init(userBadge, isEditMode);
  return badge;
}
void BadgeBoard::Clear() {
  for (auto& root : _rootBadge) root->DestroyChildren();
}
