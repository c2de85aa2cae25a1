#include "Screens/Talk/TalkWindowManager.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Screens/Chat/ChatManager.h"
#include "Screens/Global/GlobalButtonGroupView.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Help/InfoWindow.h"
#include "Screens/Talk/Room/TalkRoomView.h"
#include "Screens/Talk/TalkRoomIcon.h"
#include "Screens/Talk/TalkRoomListView.h"
#include "Scripts/Common/Network/UnlessDropped.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

using FilterType = TalkWindowManager::FilterType;

COMPONENT(TalkWindowManager)
REGISTER TemplateAddress("Window/TalkWindow.template", "TalkWindowManager");
FIELDS_IN(TalkWindowManager, VantorWindow, _api, _tab, _tabBadgeList, _btnInfo, _btnClose, _roomListView,
          _roomView, _objEmpty, _objTouchGuard)

static constexpr FilterType TAB_FILTERS[] = {FilterType::IDOL, FilterType::GROUP, FilterType::COMPANY,
                                             FilterType::EVENT};

void TalkWindowManager::Create() { ShowWindow<TalkWindowManager>({}); }
void TalkWindowManager::InitFromLink(const SceneParameters& paramsArgs) {
  Init({paramsArgs.GetValue(TabIndexKey, 0), paramsArgs.GetValue(RoomIdKey, 0)}).Forget();
}

Task<> TalkWindowManager::Init(TalkWindowParam talkWindowParam) {
  if (auto menu = Common::Inst()->GlobalMenu())
    _api->UpdateUnreadMessageCount = {menu->ButtonGroupView, &GlobalButtonGroupView::SetTalkAttentionActive};
  _api->UpdateTabBadge = {this, [this] {
                            UpdateTabBadges();
                            SetFilterSort();
                          }};
  _btnInfo->OnlyOnClick(this, [] { ShowWindow<InfoWindow>("Talk"); });
  _btnClose->OnlyOnClick(this, [this] { Close(); });
  if (!co_await UnlessDropped(Load(), token())) co_return Close();

  _roomListView->Init(_api, {this, &TalkWindowManager::ChangeSelectRoom});
  _roomView->Init(this, _api);
  _tab->OnChangeTab = [this](int index) { ChangeTab(index); };
  SetFilterSort();
  UpdateTabBadges();
  _objTouchGuard->SetActive(false);
  co_await MoveRoom(talkWindowParam.TalkTabIndex, talkWindowParam.TalkRoomId);
}
Task<> TalkWindowManager::Load() {
  co_await _api->LoadIndex();
  co_await ChatManager::Inst()->LoadStampIconsIfNeeded(token());
}

void TalkWindowManager::ChangeTab(int tabIndex) {
  if (tabIndex < std::ssize(TAB_FILTERS)) _filterType = TAB_FILTERS[tabIndex];
  SetFilterSort();
}
void TalkWindowManager::SetFilterSort() {
  const auto rooms = _api->GetUserRoomList(_filterType);
  _objEmpty->SetActive(rooms.empty());
  _roomListView->Show(rooms);
}
void TalkWindowManager::UpdateTabBadges() {
  for (size_t tab = 0; tab < std::size(TAB_FILTERS); ++tab)
    _tabBadgeList[tab]->SetActive(TalkAPI::IsExistUnreadMessage(_api->GetUserRoomList(TAB_FILTERS[tab])));
}

Task<> TalkWindowManager::MoveRoom(int tabIndex, int talkRoomId) {
  if (tabIndex < 0) co_return;
  _tab->SetTabSelect(tabIndex);
  ChangeTab(tabIndex);
  if (auto icon = _roomListView->Find(talkRoomId)) co_await ChangeSelectRoom(icon);
}
Task<> TalkWindowManager::ChangeSelectRoom(Ptr<TalkRoomIcon> currentSelect) {
  const bool refreshesList = _currentSelectIcon && !_roomView->IsNewMessage();
  if (auto previous = std::exchange(_currentSelectIcon, currentSelect)) previous->SetSelected(false);
  currentSelect->SetSelected(true);
  if (!co_await UnlessDropped(_roomView->SetView(currentSelect), token()))
    currentSelect->SetSelected(false);  // so that it can be tried again
  else if (refreshesList)
    SetFilterSort();
}
