// The messenger, in which idols write to the player: rooms in four tabs, and the open room beside them.
#pragma once
#include "Screens/Talk/TalkAPI.h"
#include "Scripts/Common/SceneTemplates/ILinkedWindow.h"
#include "Scripts/Common/Window/VantorWindow.h"

class TalkRoomIcon;
class TalkRoomListView;
class TalkRoomView;
class ToggleTab;

class TalkWindowManager : public VantorWindow, public ILinkedWindow {
 public:
  HAS_FIELDS
  static constexpr const char* TEMPLATE = "TalkWindow";
  using FilterType = TalkAPI::RoomType;
  static constexpr const char *TabIndexKey = "TabIndex", *RoomIdKey = "RoomId";
  struct TalkWindowParam {
    int TalkTabIndex = -1, TalkRoomId = -1;
  };

  static void Create();
  void InitFromLink(const SceneParameters& paramsArgs) override;
  Engine::Task<> Init(TalkWindowParam talkWindowParam);

 private:
  Engine::Task<> Load();
  Engine::Task<> MoveRoom(int tabIndex, int talkRoomId);
  Engine::Task<> ChangeSelectRoom(Engine::Ptr<TalkRoomIcon> currentSelect);
  void ChangeTab(int tabIndex);
  void SetFilterSort();
  void UpdateTabBadges();

  Engine::Ptr<TalkAPI> _api;
  Engine::Ptr<ToggleTab> _tab;
  std::vector<Engine::Ptr<Engine::SceneObject>> _tabBadgeList;
  Engine::Ptr<Engine::Button> _btnInfo, _btnClose;
  Engine::Ptr<TalkRoomListView> _roomListView;
  Engine::Ptr<TalkRoomView> _roomView;
  Engine::Ptr<Engine::SceneObject> _objEmpty, _objTouchGuard;
  Engine::Ptr<TalkRoomIcon> _currentSelectIcon;
  FilterType _filterType = FilterType::IDOL;
};
