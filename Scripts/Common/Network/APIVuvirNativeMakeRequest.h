// A request that the distribution platform forwards to the game server.
#pragma once
#include "Engine/Core/Scene.h"
#include "Engine/Device/Platform.h"
#include "Scripts/Common/Network/IAPIRequest.h"

// Only a Ptr to it is kept, so the declaration is enough here.
class VuvirNativeSdkHandler;

// Send writes the outcome into plain fields and the queries return them, so before the first Send
// the request is neither done nor failed and its data is empty. TimeoutSeconds is not read here.
class APIVuvirNativeMakeRequest final : public IAPIRequest {
 public:
  APIVuvirNativeMakeRequest(Engine::Ptr<VuvirNativeSdkHandler> sdkHandler, std::string url,
                            Engine::Platform::Pairs postData);
  bool IsDone() const override { return _done; }
  bool IsError() const override { return _isError; }
  std::string Error() const override { return _error; }
  bool IsTimeout() const override { return false; }  // the platform has its own limits
  const std::string& Data() const override { return _data; }
  // No steps in between: 0 until done, then 1, even after a failure.
  float DownloadProgress() const override { return _done; }
  void AddHeader(std::string, std::string) override {}  // the platform sets them
  Engine::Task<> Send(Engine::Token token) override;
  Engine::Map<std::string, std::string> GetResponseHeaders() const override;

 private:
  Engine::Ptr<VuvirNativeSdkHandler> _sdkHandler;
  std::string _url, _error, _data;
  // _postData goes out with the request, _headers came back with the answer.
  Engine::Platform::Pairs _postData, _headers;
  bool _done = false, _isError = false;
};
