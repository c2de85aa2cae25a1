#include "Screens/Friend/FriendAPI.h"

#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;

Task<APIResult> FriendAPI::Request(std::string operation, Value::Map parameters) {
  const APIResult reply = co_await Server::Change("Friend", std::move(operation), std::move(parameters));
  ReadReply(reply["UserData"], {"IsFriendPointBadgeActive", UserData::Inst().IsFriendPointBadgeActive});
  co_return reply;
}
