// The requests of the mail box.
#pragma once
#include "Scripts/Common/Network/Server.h"

struct MailAPI {
  static Server::Reply Index() { return Server::Change("Mail", "index"); }
  static Server::Reply GetDetail(int64_t userMailId, Engine::Token asker,
                                 NetManager::ErrorPredicate onError) {
    return Server::Ask("Mail", "getDetail", {{"user_mail_id", userMailId}}, std::move(asker),
                       {.onError = std::move(onError)});
  }
  static Server::Reply Receive(int64_t userMailId) {
    return Server::Change("Mail", "receive", {{"user_mail_id", userMailId}});
  }
  static Server::Reply ReceiveAll() { return Server::Change("Mail", "receiveAll"); }
};
