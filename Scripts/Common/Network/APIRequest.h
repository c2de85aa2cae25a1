// A form sent to the game server.
#pragma once
#include "Engine/Device/Web.h"
#include "Scripts/Common/Network/IAPIRequest.h"

// The state is mostly read from _call, which stays empty until Send makes it; until then the
// request is neither done nor failed.
class APIRequest final : public IAPIRequest {
 public:
  APIRequest(std::string url, std::vector<std::pair<std::string, std::string>> form,
             std::vector<Engine::WebRequest::Part> parts);
  bool IsDone() const override { return _call && _call.done(); }
  // When Send gives up at its time limit the call is still unfinished, so this is false at that
  // moment; ask IsTimeout as well.
  bool IsError() const override { return IsDone() && _call.failed(); }
  std::string Error() const override { return _call ? _call.error() : ""; }
  // Either the limit kept by Send or the call's own.
  bool IsTimeout() const override { return _timeout || (_call && _call.timedOut()); }
  const std::string& Data() const override { return _call.body(); }
  float DownloadProgress() const override { return _call ? _call.progress() : 0; }
  void AddHeader(std::string key, std::string value) override {
    // Goes into _request, which Send hands over, so add headers before sending.
    _request.headers.emplace_back(std::move(key), std::move(value));
  }
  Engine::Task<> Send(Engine::Token token) override;
  Engine::Map<std::string, std::string> GetResponseHeaders() const override;

 private:
  Engine::WebRequest _request;
  Engine::WebCall _call;
  bool _timeout = false;
};
