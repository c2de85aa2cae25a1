/*
 * Sends a claim to the server and returns the reply together with the gifts it brought, ready to
 * be shown.
 */
#include "Screens/EventTop/EventRequest.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/Window/ShowRewards.h"

using namespace Engine;

Showing<> EventGrant::Present() const { return ShowRewards(gifts); }
Showing<> EventGrant::OpenWindows(std::string title) const {
  return ShowRewards({.added = gifts.added, .sent = gifts.sent}, {.Title = std::move(title)});
}

Task<EventGrant> EventRequest::Claim(std::string controller, std::string operation, Value::Map post) {
  // Must be copied before the request: the reply is merged into the player's data, and afterwards
  // new idols could no longer be told from owned ones.
  const auto unitsBefore = UserData::Inst().USER_UNIT_STATUS_LIST;
  const APIResult reply = co_await Server::Change(controller, operation, post);
  co_return EventGrant{reply, GrantedBy(reply, unitsBefore)};
}
