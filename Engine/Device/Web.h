// Web requests. Transfers run on a thread of their own; answers arrive in the world's frame.
#pragma once
#include <atomic>
#include <functional>

#include "Engine/Core/Scene.h"

namespace Engine {
struct WebTransfer;

struct WebRequest {
  struct Part {  // a binary part of a form
    std::string name, data, fileName = "file.dat", type = "application/octet-stream";
  };
  std::string url;
  std::vector<std::pair<std::string, std::string>> headers, form;  // a form makes it a post
  std::vector<Part> parts;                                         // with any, the form is sent as multipart
  std::optional<std::string> body;                                 // a post of these bytes in place of a form
  std::string file;            // the body goes to this file; what an aborted request has written is deleted
  int redirects = 8;           // followed at most
  double timeout = 0;          // seconds of real time for the whole request, 0 = none
  int patience = 0;            // seconds that may pass without a byte, 0 = any
  double connectTimeout = 10;  // seconds for reaching the server
};

struct WebAnswer {  // for tests
  int status = 200;
  std::string body;
  std::vector<std::pair<std::string, std::string>> headers;
  std::string error;  // not empty: the transfer failed
  bool timedOut = false;
  double after = 0;  // seconds of unscaled time until it arrives, one frame at least
};

// A running or finished request. Dropping the last handle ends it.
class WebCall {
 public:
  WebCall() = default;
  explicit WebCall(WebRequest request);  // starts at once
  explicit operator bool() const { return _t != nullptr; }

  bool done() const;
  bool failed() const;    // no connection, timed out, cut, file not writable; not an HTTP error status
  bool timedOut() const;  // one of the request's own limits
  const std::string& error() const;
  int status() const;                               // HTTP status, 0 before the answer
  const std::string& body() const;                  // empty when it went to a file
  std::string header(std::string_view name) const;  // in any letter case; empty when absent
  const std::vector<std::pair<std::string, std::string>>& headers() const;
  int64_t received() const;  // bytes of the body so far
  int64_t total() const;     // as the server announced it, 0 = not known
  float progress() const;    // 0 to 1
  void Cancel();             // it then counts as failed

  static inline std::atomic<int> running = 0;
  // Seconds of unscaled time that an answer takes at least, to try out a slow net.
  static inline std::function<double(const WebRequest&)> delay;
  // Set by tests: answers in place of the network. None = no answer ever comes.
  static inline std::function<std::optional<WebAnswer>(const WebRequest&)> scripted;

  struct Awaiter : FrameWait {  // ends when the request has ended, in success or failure
    std::shared_ptr<WebTransfer> transfer;
    Awaiter(std::shared_ptr<WebTransfer> t, Token k);
    bool Ready() override;
    bool await_ready() { return cancelled || Ready(); }
  };
  Awaiter operator co_await() const { return Awaiter(_t, {}); }
  Awaiter With(Token t) const {
    return Awaiter(_t, std::move(t));
  }  // a fired token ends the wait, not the request

 private:
  std::shared_ptr<WebTransfer> _t;
};
}  // namespace Engine
