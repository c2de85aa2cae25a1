// The one door to the game server, with two verbs:
//
//   const APIResult reply = co_await Server::Ask("Gacha", "getHistory", {}, token());
//   const APIResult reply =
//       co_await Server::Change("Home", "setFavoriteUnit", {{"unit_id", id}}).With(token());
//
// `Ask` is for what is only read: the reply, items apart, is the asker's alone and goes with him. `Change`
// is for whatever changes or brings what the player owns: its reply is merged when it arrives, whatever has
// become of the page; `.With` ends only the wait, so that what follows touches a page that is still there.
//
// Until the asker goes on, the player can neither touch anything nor press the back key. A request that the
// player gives up after a failure ends its asker as cancelled.
#pragma once
#include "Scripts/Common/Network/NetManager.h"

namespace Server {
using Parameters = NetManager::Parameters;
using Reply = Engine::Task<APIResult>;
struct Options {
  bool quiet = false;  // for what the player has not asked for, such as reports and polling: bars nothing
  NetManager::ErrorPredicate onError;             // looks at a failure first; true claims it
  Engine::Map<std::string, std::string> uploads;  // the bytes of files, by field
};

Reply Ask(std::string controller, std::string action, Parameters parameters = {}, Engine::Token asker = {},
          Options options = {});
Reply Change(std::string controller, std::string action, Parameters parameters = {}, Options options = {});
}  // namespace Server
