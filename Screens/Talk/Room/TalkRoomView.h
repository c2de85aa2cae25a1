// The open room: its name, its conversation, and older ones for who pulls the list down.
#pragma once
#include "Engine/Engine.h"

class TalkAPI;
class TalkGroupMemberList;
class TalkMessageList;
class TalkRoomIcon;
class TalkScriptEngine;
class VantorWindow;

class TalkRoomView : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(Engine::Ptr<VantorWindow> window, Engine::Ptr<TalkAPI> api);
  Engine::Task<> SetView(Engine::Ptr<TalkRoomIcon> roomInfo);  // the room opened last wins
  bool IsNewMessage() const;

 private:
  Engine::Task<> GetOldMessage();
  void OpenGroupList();

  Engine::Ptr<Engine::SceneObject> _roomTopLogo, _roomHeader;
  Engine::Ptr<Engine::Label> _roomTitle;
  Engine::Ptr<Engine::Button> _openGroupButton, _skipButton;
  Engine::Ptr<TalkMessageList> _infiniteScroll;
  Engine::Ptr<TalkGroupMemberList> _roomGroupList;
  Engine::Ptr<TalkScriptEngine> _talkScript;
  Engine::Ptr<Engine::Image> _bg;
  Engine::Ptr<TalkAPI> _api;
  Engine::Ptr<TalkRoomIcon> _currentRoomIcon;
  int _currentMessageId = 0;  // of the oldest set in the list
  Engine::CancelSource _visit;
};
