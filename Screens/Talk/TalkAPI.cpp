#include "Screens/Talk/TalkAPI.h"

#include "Engine/Data/Find.h"
#include "Screens/Global/GlobalMenu.h"
#include "Scripts/AssetCatalog/Loader/UnitIllustLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Network/NetManager.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/Window/ShowRewards.h"

using namespace Engine;

static constexpr const char* CONTROLLER = "Talk";

Task<> TalkAPI::LoadIndex() {
  const auto reply = co_await Server::Change(CONTROLLER, "index").With(token());
  UpdateData(reply);
  MasterData::Inst().UpdateData(reply);
  co_await LoadSpriteDict();
}
Task<> TalkAPI::LoadGetMessage(int roomId, Token latest) {
  UpdateData(co_await Server::Change(CONTROLLER, "getMessages", {{"room_id", roomId}}).With(latest));
}
Task<> TalkAPI::LoadGetOldMessage(int roomId, int messageId, Token latest) {
  UpdateData(
      co_await Server::Change(CONTROLLER, "getMessageSet", {{"room_id", roomId}, {"message_id", messageId}})
          .With(latest));
}
Task<> TalkAPI::SaveSelectMessage(int roomId, int messageId, int option, std::string message) {
  return Server::Change(
      CONTROLLER, "selectOption",
      {{"room_id", roomId}, {"message_id", messageId}, {"option", option}, {"top_message", message}});
}
// The reward and the count of the side button do not depend on the window being open.
Task<> TalkAPI::LoadFinishReadingAndGetReward(int roomId, int messageId, std::string message) {
  const auto endAction = TalkEndAction;
  const auto updateCount = UpdateUnreadMessageCount;
  const auto reply =
      co_await Server::Change(CONTROLLER, "finishReadingAndGetReward",
                              {{"room_id", roomId}, {"message_id", messageId}, {"top_message", message}});
  // Read only now that the reward has come, and before the reply can tell of the next set.
  if (auto room = UserTalkRoomList.Find(&UserTalkRoom::room_id, roomId)) room->notification = 0;
  UpdateData(reply);
  auto rewards = GrantedBy(reply["UserData"]);
  ShowRewards(rewards).Then(endAction);
  if (auto menu = Common::Inst()->GlobalMenu()) menu->UpdateView();
  updateCount(reply["NewMessageCnt"].Or(0));
  UpdateTabBadge();
}

void TalkAPI::UpdateData(const APIResult& result) {
  ReadReply(result, {{"MstTalkRoom", MstTalkRoomList},
                     {"UserTalkRoom", UserTalkRoomList},
                     {"MstTalkMessages", MstTalkMessageList},
                     {"UserTalkMessages", UserTalkMessageList},
                     {"MstTalkMessageSet", MstTalkMessageSet}});
  for (auto& room : MstTalkRoomList) room.MakeCharacterIdList();
}

static std::string IconAddressOf(const MstTalkRoom& room) {
  using enum TalkAPI::RoomType;
  const auto type = TalkAPI::RoomType(room.type);
  if (type == COMPANY) return room.icon;
  if ((type != IDOL && type != GROUP) || room.characterIdList.empty()) return {};
  return Format(UnitIllustLoader::ICON_PATH, MstUnit::GetDefalutSkinUnitId(room.characterIdList.front()));
}
Task<> TalkAPI::LoadSpriteDict() {
  for (const Rooms rooms = UserTalkRoomList.Records(); auto& room : rooms) {
    auto* master = FindRoom(room->room_id);
    const std::string address = master ? IconAddressOf(*master) : "";
    if (address.empty() || RoomIconSpriteDict.Find(room->room_id)) continue;
    RoomIconSpriteDict.Set(room->room_id, co_await TryLoadSprite(address, token()));
  }
}

const MstTalkRoom* TalkAPI::FindRoom(int roomId) const {
  return FindBy(MstTalkRoomList, &MstTalkRoom::room_id, roomId);
}
TalkAPI::Rooms TalkAPI::GetUserRoomList(RoomType roomType) const {
  Rooms rooms;
  for (auto& room : UserTalkRoomList) {
    auto* master = FindRoom(room->room_id);
    if (!master) continue;
    const bool fits = room->is_event ? roomType == RoomType::EVENT
                                     : roomType != RoomType::EVENT && roomType == RoomType(master->type);
    if (fits || roomType == RoomType::ALL) rooms.push_back(room);
  }
  return rooms;
}
bool TalkAPI::IsExistUnreadMessage(const Rooms& roomList) {
  return std::ranges::any_of(roomList, [](auto& room) { return room->notification == 1; });
}
bool TalkAPI::IsMostOldMessage(int messageId) const {
  return !UserTalkMessageList.empty() &&
         std::ranges::min(UserTalkMessageList, {}, &UserTalkMessage::create_time).message_id == messageId;
}
