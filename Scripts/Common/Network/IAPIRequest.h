// One attempt to send a request and get its answer. Dropping it ends the attempt.
#pragma once
#include "Engine/Core/Task.h"
#include "Engine/Data/Map.h"

class IAPIRequest : public Engine::Object {
 public:
  float TimeoutSeconds = 0;  // 0 or less: no limit
  virtual bool IsDone() const = 0;
  virtual bool IsError() const = 0;  // the transport failed; an answer that says so is none
  virtual std::string Error() const = 0;
  virtual bool IsTimeout() const = 0;
  virtual const std::string& Data() const = 0;        // the body
  const std::string& Text() const { return Data(); }  // the body, read as UTF-8
  virtual float DownloadProgress() const = 0;
  virtual void AddHeader(std::string key, std::string value) = 0;
  virtual Engine::Task<> Send(Engine::Token token) = 0;  // ends when the attempt has ended or timed out
  virtual Engine::Map<std::string, std::string> GetResponseHeaders() const = 0;
};
