#include "Screens/Pvp/Shared/PvpRequest.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Network/Server.h"

using namespace Engine;

Task<APIResult> PvpRequest::Send(std::string controller, std::string operation,
                                 NetManager::Parameters parameters, Token token,
                                 NetManager::ErrorPredicate onError) {
  TouchGuardScope guard;
  const APIResult reply =
      co_await Server::Change(controller, operation, parameters, {.onError = onError});
  token.Check();
  co_return reply;
}
