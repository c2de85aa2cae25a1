// The messenger's requests, and what their replies have told last. It lives on the messenger's window.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/MasterData/MstTalk.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/UserData/UserTalk.h"

class APIResult;

class TalkAPI : public Engine::Component {
 public:
  enum class RoomType { ALL, IDOL, COMPANY, GROUP, EVENT };
  using Rooms = std::vector<std::shared_ptr<UserTalkRoom>>;

  Engine::Task<> LoadIndex();
  Engine::Task<> LoadGetMessage(int roomId, Engine::Token latest);
  Engine::Task<> LoadGetOldMessage(int roomId, int messageId,
                                   Engine::Token latest);  // the set before that one
  Engine::Task<> LoadFinishReadingAndGetReward(int roomId, int messageId, std::string message);
  // Options count from 1. The message becomes the room's preview.
  Engine::Task<> SaveSelectMessage(int roomId, int messageId, int option, std::string message);
  void UpdateData(const APIResult& result);

  const MstTalkRoom* FindRoom(int roomId) const;
  Rooms GetUserRoomList(RoomType roomType) const;  // event rooms count as such, whatever their type
  static bool IsExistUnreadMessage(const Rooms& roomList);
  bool IsMostOldMessage(int messageId) const;

  std::vector<MstTalkRoom> MstTalkRoomList;
  RecordList<UserTalkRoom> UserTalkRoomList;
  Table<MstTalkMessage> MstTalkMessageList;  // these three are of the room that was fetched last
  Table<UserTalkMessage> UserTalkMessageList;
  ::MstTalkMessageSet MstTalkMessageSet;
  Engine::Map<int, Engine::Picture> RoomIconSpriteDict;

  Engine::Action<> TalkEndAction;  // when the reward of a finished set has been seen
  Engine::Action<> UpdateTabBadge;
  Engine::Action<int> UpdateUnreadMessageCount;

 private:
  Engine::Task<> LoadSpriteDict();
};
