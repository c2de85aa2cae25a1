#include "Scripts/Common/Network/Server.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;

// Any request may be the first after a midnight that has taken items: the reply to it alone tells so.
static void MergeItems(const APIResult& reply) {
  const Value& user = reply.Map()["UserData"];
  Value::Map items;
  for (auto* table : {"UserItem", "UserItemLimited"})
    if (auto* amounts = user.Find(table)) items[table] = *amounts;
  if (!items.empty()) UserData::Inst().UpdateData(Value::Map{{"UserData", std::move(items)}});
}

static Server::Reply Exchange(std::string controller, std::string action, Server::Parameters parameters,
                              Token asker, Server::Options options, Action<APIResult> onReply = {}) {
  return Common::Inst()->NetManager->LoadAsync({.WaitLoading = !options.quiet,
                                                .Controller = std::move(controller),
                                                .Op = std::move(action),
                                                .Post = std::move(parameters),
                                                .Callback = std::move(onReply),
                                                .OnError = std::move(options.onError),
                                                .BinaryData = std::move(options.uploads)},
                                               std::move(asker));
}
Server::Reply Server::Ask(std::string controller, std::string action, Parameters parameters, Token asker,
                          Options options) {
  return Exchange(std::move(controller), std::move(action), std::move(parameters), std::move(asker),
                  std::move(options), {nullptr, MergeItems});
}
Server::Reply Server::Change(std::string controller, std::string action, Parameters parameters,
                             Options options) {
  APIResult reply = co_await Exchange(std::move(controller), std::move(action), std::move(parameters), {},
                                      std::move(options));
  UserData::Inst().UpdateData(reply);
  co_return reply;
}
