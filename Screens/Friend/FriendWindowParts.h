// A player in one of the friend window's lists, with the buttons that belong to that list.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/UserData/UserFriend.h"

class FavoriteIcon;
class FriendWindow;
class LastActiveView;

class FriendWindowParts : public Engine::Component {
 public:
  HAS_FIELDS
  enum class FriendPartsType { TOP, SEND_REQUEST, GET_REQUEST, BLACK_LIST };  // in the order of the tabs
  void Init(FriendPartsType type, const UserFriendParts& player, Engine::Ptr<FriendWindow> window,
            int collectedToday);

 private:
  void ShowPlayer(const UserFriendParts& player);
  void FriendTop(const UserFriendParts& player, int collectedToday);
  void SendRequest();
  void GetRequest();
  void BlackList();
  void OnTap(Engine::Ptr<Engine::Button> button, std::function<Engine::Task<>()> action);
  Engine::Task<> Request();
  Engine::Task<> Battle();
  void OpenPlayerInfoWindow(FriendPartsType type);

  std::vector<Engine::Ptr<Engine::SceneObject>> _pages;
  Engine::Ptr<FavoriteIcon> _icon;
  Engine::Ptr<Engine::Label> _textName, _textLevel, _textPower, _textProgress;
  Engine::Ptr<LastActiveView> _lastActive;
  Engine::Ptr<Engine::Button> _buttonSend, _buttonCollect, _buttonBattle, _buttonRequest, _buttonAdmit,
      _buttonRefuse, _buttonUnblock;
  Engine::Ptr<Engine::SceneObject> _requestedMark;

  Engine::Ptr<FriendWindow> _window;
  int64_t _playerId = 0;
  bool _isBattle = false;  // one is being set up
};
