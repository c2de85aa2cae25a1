/*
 * Sends the requests of the memorial story and hands back their tasks. The public methods name an
 * operation and its parameters and pass them, with the handler's token, to Request, which asks the
 * Galge controller unless told another. The script of a scene takes a path of its own, in which a
 * dropped request counts as no script.
 */
#include "Screens/Galge/GalgeAPIHandler.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Network/UnlessDropped.h"

using namespace Engine;
using Reply = GalgeAPIHandler::Reply;

// The arguments are taken by value, so they live in the coroutine's frame while the reply is
// awaited and the callers can return at once.
static Reply Request(std::string operation, Server::Parameters parameters, Token token,
                     std::string controller = "Galge") {
  co_return co_await Server::Change(controller, operation, parameters).With(token);
}

Reply GalgeAPIHandler::GetGalgeTopData() const { return Request("getGalgeTopData", {}, _token); }
Reply GalgeAPIHandler::CloseEventFromTop(int galgeId) const {
  return Request("closeEventFromTop", {{"galge_id", galgeId}}, _token);
}
Reply GalgeAPIHandler::GetGalgeData(int galgeId) const {
  return Request("startEvent", {{"galge_id", galgeId}}, _token);
}
Reply GalgeAPIHandler::SelectEventPos(int galgeId, int posId) const {
  return Request("selectEventPos", {{"galge_id", galgeId}, {"pos_id", posId}}, _token);
}
Reply GalgeAPIHandler::ReadADVEvent(int galgeId, int posId) const {
  return Request("readAdvEvent", {{"galge_id", galgeId}, {"pos_id", posId}}, _token);
}
Reply GalgeAPIHandler::AcquireCatalyst(int galgeId, int posId, int catalystId) const {
  return Request("acquireCatalyst", {{"galge_id", galgeId}, {"catalyst_id", catalystId}, {"pos_id", posId}},
                 _token);
}
Reply GalgeAPIHandler::CloseEvent(int galgeId) const {
  return Request("closeEvent", {{"galge_id", galgeId}}, _token);
}
Reply GalgeAPIHandler::GetBattleReadyData(int galgeId, int posId, int progress) const {
  return Request("getBattleReadyData", {{"galge_id", galgeId}, {"pos_id", posId}, {"progress", progress}},
                 _token, "GalgeBattle");
}

static Task<std::optional<std::string>> RequestScript(int advId, Token token) {
  std::optional<std::string> script;
  // The lambda writes to script through a reference, so it is awaited before this frame ends.
  auto request = [&]() -> Task<> {
    const APIResult reply = co_await Request("getAdvData", {{"adv_id", advId}}, token);
    if (reply.ContainsKey("AdvScript")) script = reply["AdvScript"].Or("");
  };
  // An id of 0 or less sends nothing and yields no script.
  if (advId > 0) co_await UnlessDropped(request(), token);
  co_return script;
}
Task<std::optional<std::string>> GalgeAPIHandler::GetADVData(int advId) const {
  return RequestScript(advId, _token);
}
