#include "Screens/Badge/BadgeEditWindow.h"

#include "Screens/Badge/BadgeBoard.h"
#include "Screens/Badge/BadgeSelect.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(BadgeEditWindow)
FIELDS_IN(BadgeEditWindow, VantorWindow, _board, _tglTabBadgeCategory, _scrollBadgeSelect,
          _templateBadgeSelect, _buttonConfirm, _buttonCancel, _objNone)

Task<> BadgeEditWindow::Prepare(Token token) {
  _buttonConfirm->OnlyOnClick(this, [this] { OnButtonConfirm(); });
  _buttonCancel->OnlyOnClick(this, [this] { Close(); });
  _board->OnChangePage.Add(this, &BadgeEditWindow::Refresh);
  _tglTabBadgeCategory->OnChangeTab = [this](int index) { ShowCategory(index + 1); };
  auto reply = co_await Server::Ask("Home", "getBadge", {}, token);
  _beforeUserBadgeList = ReadRecords<UserBadge>(reply["Badge"]);
  for (auto& owned : _beforeUserBadgeList)
    if (_board->HasPage(owned.page_id - 1)) Place(owned, owned.page_id - 1, false);
  ShowCategory(1);
}
void BadgeEditWindow::ShowCategory(int category) {
  auto root = _scrollBadgeSelect->content->object();
  root->DestroyChildren();
  _badgeSelectList.clear();
  for (auto& owned : _beforeUserBadgeList) {
    if (owned.category != category) continue;
    _badgeSelectList.push_back(_templateBadgeSelect->object()->Clone(root)->Get<BadgeSelect>());
    _badgeSelectList.back()->Init(owned, {this, [this, &owned] { OnClickSelectBadge(owned); }});
  }
  _objNone->SetActive(_badgeSelectList.empty());
  Refresh();
}

void BadgeEditWindow::OnClickSelectBadge(const UserBadge& userBadge) {
  const int page = _board->CurrentPage();
  auto placed = FindPlaced(userBadge.badge_id);
  if (placed && placed->PlacedPageID == page) return RemoveBadge(placed);
  if (_board->CountOn(page) >= MAX_BADGES_PER_PAGE)
    return void(Tell("バッジ数オーバー",
                     Format("一つのページに配置できるバッジは{0}個までです。", MAX_BADGES_PER_PAGE)));
  if (!placed) return Place(userBadge, page, true);
  AskYesNo({.Title = "確認", .Message = "他のボードで使用されていますが、変更しますか？"})
      .IfYes(this, [this, placed, userBadge, page] {
        RemoveBadge(placed);
        Place(userBadge, page, true);
      });
}
void BadgeEditWindow::Place(const UserBadge& userBadge, int page, bool isEditted) {
  auto badge = _board->Place(userBadge, page, true);
  badge->IsEditted = isEditted;
  badge->OnRemove.Add(this, [this, badge] { RemoveBadge(badge); });
  badge->OnMoved.Add(this, &BadgeEditWindow::Refresh);
  _badgeList.push_back(badge);
  std::erase(_removedBadgeIDList, userBadge.badge_id);
  Refresh();
}
void BadgeEditWindow::RemoveBadge(Ptr<Badge> badge) {
  std::erase(_badgeList, badge);
  _removedBadgeIDList.push_back(badge->UserBadge.badge_id);
  badge->object()->Destroy();
  Refresh();
}
Ptr<Badge> BadgeEditWindow::FindPlaced(int badgeId) const {
  for (auto& badge : _badgeList)
    if (badge->UserBadge.badge_id == badgeId) return badge;
  return {};
}
void BadgeEditWindow::Refresh() {
  for (auto& badge : _badgeList)
    badge->SetOverlap(std::ranges::any_of(_badgeList, [&](auto& other) { return badge->Meets(*other); }));
  for (auto& cell : _badgeSelectList) {
    auto placed = FindPlaced(cell->BadgeId());
    cell->ShowPlace(placed ? placed->PlacedPageID : -1, _board->CurrentPage());
  }
}

// Numbered from 1: first what was taken off, then what was moved or hung.
NetManager::Parameters BadgeEditWindow::Changes() const {
  NetManager::Parameters changes;
  auto add = [&changes, number = 0](int badgeId, int pageId, Vector2 position) mutable {
    const std::string n = std::to_string(++number);
    changes["b" + n] = badgeId;
    changes["p" + n] = pageId;
    changes["x" + n] = int(position.x);
    changes["y" + n] = int(position.y);
  };
  for (int badgeId : _removedBadgeIDList) add(badgeId, 0, {});
  for (auto& badge : _badgeList)
    if (badge->IsEditted) add(badge->UserBadge.badge_id, badge->PlacedPageID + 1, badge->GetPosition());
  return changes;
}
static Task<> Save(Server::Parameters changes, Action<APIResult> onSaved) {
  onSaved(co_await Server::Change("Home", "setBadge", changes));
}
void BadgeEditWindow::OnButtonConfirm() {
  if (std::ranges::any_of(_badgeList, [](auto& badge) { return badge->IsOverlap(); }))
    return void(Tell("確認", "バッジを重ねて置くことはできません"));
  if (auto changes = Changes(); !changes.empty()) Save(std::move(changes), _onSave).Forget();
  Close();
}
