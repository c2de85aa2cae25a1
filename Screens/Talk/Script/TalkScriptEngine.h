// Plays sets of messages into a room's list. An unread set comes message by message, with typing and with the
// player's turns, and ends with its reward; one that was read is laid out at once.
#pragma once
#include "Screens/Talk/Script/TalkScript.h"

class TalkAPI;
class TalkMessageList;
class TalkRoomReplyView;
class VantorWindow;

class TalkScriptEngine : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr int COMMAND_WHAIT_LIMIT = 50;  // fixed steps after each message
  struct Room {
    int Id = 0;
    bool IsGroup = false, IsNewMessage = false;
  };

  void Construct(Engine::Ptr<VantorWindow> window, Engine::Ptr<TalkAPI> api);
  void LoadScript(Room room);  // the set that the API holds
  bool LoadOldScript(const std::string& message, const std::string& selectOption);  // false: not now
  bool CanLoadOldScript() const;
  void Stop();  // forgets the room and empties the list
  void SkipTalk();
  bool NewMessage() const { return _room.IsNewMessage; }

  Engine::Event<> OnPickDropped;

 private:
  using Script = std::shared_ptr<TalkScript>;
  Engine::Task<> LoadPictures(Script script, Engine::Token playing);
  TalkMessageData WithPictures(TalkMessageData message) const;
  Engine::Task<> Replay(Script script, Engine::Token playing);
  Engine::Task<> PlayLive(Script script, Engine::Token playing);
  void Append(const TalkMessageData& message);
  Engine::Task<> Reveal(float delayTime, Engine::Token playing);
  Engine::Task<> Rest(Engine::Token playing);
  Engine::Task<> Choose(Script script, Engine::Token playing);
  void FinishLive();
  void LeadTo(const std::string& link);

  Engine::Ptr<TalkMessageList> _infScrRect;
  Engine::Ptr<TalkRoomReplyView> _selectView;
  Engine::Ptr<VantorWindow> _window;
  Engine::Ptr<TalkAPI> _api;
  Room _room;
  int _messageId = 0, _exeDelay = 0;
  float _typingLeft = 0;
  bool _isLayingOut = false, _selectMessage = false;
  Engine::Map<std::string, Engine::Picture> _pictures;  // by address
  Engine::CancelSource _playing;
};
