// The player's friends, those who could become some, received requests and blocked players, each under a tab.
#pragma once
#include "Screens/Friend/FriendWindowParts.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;
class ToggleTab;

class FriendWindow : public VantorWindow {
 public:
  HAS_FIELDS
  // `showBadgeAction` hears of changes to requests and friend points.
  void Init(bool needLoadData = true, Engine::Action<> showBadgeAction = {});
  // Sends a request, merges its reply and draws everything anew.
  Engine::Task<APIResult> Send(std::string operation, Engine::Value::Map parameters = {});
  // The same, followed by the reply's message, or else by this one.
  Engine::Task<> SendAndTell(std::string operation, Engine::Value::Map parameters, std::string message = "");

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  using Kind = FriendWindowParts::FriendPartsType;
  using Players = RecordList<UserFriendParts>;
  enum Sort { SORT_BY_LAST_ACTIVE_TIME, SORT_BY_LEVEL, SORT_BY_TOTAL_POWER };

  void InitUIEvent();
  void UpdateData(const APIResult& reply);
  void UpdateView();
  void UpdateScrollView();
  void UpdateUIText(int sentToday);
  std::vector<Players::Ref> SortedFriends() const;
  std::vector<Players::Ref> ShownPlayers() const;

  Engine::Task<> SetTabButtonEvent(Kind tab);
  Engine::Task<> LoadTab(Kind tab);
  Engine::Task<> LoadRecommendations();
  Engine::Task<> Reload();
  Engine::Task<> Search();
  Engine::Task<> SendRequestToAll();

  Engine::Ptr<ToggleTab> _tab;
  std::vector<Engine::Ptr<Engine::SceneObject>> _tabBadges, _pages;
  Engine::Ptr<CachedVerticalList> _list;
  Engine::Ptr<FriendWindowParts> _rowTemplate;
  Engine::Ptr<Engine::Dropdown> _sortDropDown;
  Engine::Ptr<Engine::InputField> _inputSearch;
  Engine::Ptr<Engine::Label> _textEmpty, _textFriendPoint, _textFriendCount, _textSendCount,
      _textRequestCount, _textBlockCount;
  Engine::Ptr<Engine::Button> _buttonClose, _buttonInfo, _buttonPointAll, _buttonSearch, _buttonReload,
      _buttonRequestAll, _buttonAdmitAll, _buttonRefuseAll, _buttonUnblockAll;
  Engine::Ptr<Engine::SceneObject> _pointAllBadge;

  bool _needLoadData = true;
  Engine::Action<> _showBadgeAction;
  Kind _kind = Kind::TOP;
  bool _isAnswered = true;  // the request of the tab: only then is an empty list known to be empty
  Players _requests, _blocked, _recommendations;
  int _collectedToday = 0;
  std::string _lastSearchedText;
};
