// A request that the hosting page of a browser build forwards to the game server.
// Offered: nothing here uses it.
#pragma once
#include "Scripts/Common/Network/IAPIRequest.h"
#include "Scripts/Utils/WebGLExternalCaller.h"

class APIWebGLMakeRequest final : public IAPIRequest {
 public:
  APIWebGLMakeRequest(Engine::Ptr<WebGLExternalCaller> webGLExternalCaller, std::string url, std::string c,
                      std::string f);
  bool IsDone() const override { return _done; }
  bool IsError() const override { return _done && _data.empty(); }
  std::string Error() const override { return IsError() ? "result empty" : ""; }
  bool IsTimeout() const override { return false; }
  const std::string& Data() const override { return _data; }
  float DownloadProgress() const override { return _done; }
  void AddHeader(std::string, std::string) override {}  // the page sets them
  Engine::Task<> Send(Engine::Token token) override;
  Engine::Map<std::string, std::string> GetResponseHeaders() const override { return {}; }

 private:
  void OnAnswer(const std::string& base64);

  Engine::Ptr<WebGLExternalCaller> _externalCaller;
  std::string _url, _C, _F, _data;
  bool _done = false;
};
