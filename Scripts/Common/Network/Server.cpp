#include "Scripts/Common/Network/Server.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;

Server::Reply Server::Ask(std::string controller, std::string action, Parameters parameters, Token asker,
                          Options options) {
  return Common::Inst()->NetManager->LoadAsync({.WaitLoading = !options.quiet,
                                                .Controller = std::move(controller),
                                                .Op = std::move(action),
                                                .Post = std::move(parameters),
                                                .OnError = std::move(options.onError),
                                                .BinaryData = std::move(options.uploads)},
                                               std::move(asker));
}
Server::Reply Server::Change(std::string controller, std::string action, Parameters parameters,
                             Options options) {
  APIResult reply =
      co_await Ask(std::move(controller), std::move(action), std::move(parameters), {}, std::move(options));
  UserData::Inst().UpdateData(reply);
  co_return reply;
}
