// The requests of the mail box.
#pragma once
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/Server.h"

struct MailAPI {
  static Engine::Task<APIResult> Index(Engine::Token token) { return Send("index", {}, std::move(token)); }
  static Engine::Task<APIResult> GetDetail(int64_t userMailId, Engine::Token token,
                                           NetManager::ErrorPredicate onError) {
    return Send("getDetail", Id(userMailId), std::move(token), std::move(onError));
  }
  // What is received counts whatever becomes of the window, so these two cannot be cancelled.
  static Engine::Task<APIResult> Receive(int64_t userMailId) { return Send("receive", Id(userMailId), {}); }
  static Engine::Task<APIResult> ReceiveAll() { return Send("receiveAll", {}, {}); }

 private:
  static NetManager::Parameters Id(int64_t userMailId) {
    NetManager::Parameters post;
    post.Set("user_mail_id", userMailId);
    return post;
  }
  static Engine::Task<APIResult> Send(std::string op, NetManager::Parameters post, Engine::Token token,
                                      NetManager::ErrorPredicate onError = {}) {
    return Server::Change("Mail", std::move(op), std::move(post), {.onError = std::move(onError)}).With(std::move(token));
  }
};
