// What can be done with the player of a profile: befriend, remove, block, write to, or visit.
#pragma once
#include "Scripts/Common/Network/APIResult.h"

class ProfileFriendButtons : public Engine::Component {
 public:
  HAS_FIELDS
  struct Events {
    Engine::Action<> onFriendBlock, onFriendDelete, onFriendRequest, closeWindow;
  };
  void SetEvent(Events events) { _events = std::move(events); }
  void Show(int64_t userID, const APIResult& profile, bool isMyProfile);

 private:
  Engine::Task<> OnFriendRequest(int64_t userID);
  Engine::Task<> OpenChatAsync(int64_t userID);
  Engine::Action<> AndClose(Engine::Action<> first);
  static Engine::Task<> OnButtonFriendHotel(int64_t userID);

  Engine::Ptr<Engine::Button> _btnBlock, _btnDM, _btnRoom, _btnFriendRequest, _btnFriendDelete;
  Events _events;
};
