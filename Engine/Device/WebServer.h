// A small web server on this machine's loopback address, for the sample world and for tests.
#pragma once
#include <atomic>
#include <functional>
#include <list>
#include <string>
#include <string_view>
#include <thread>
#include <utility>
#include <vector>

namespace Engine {
class WebServer {
 public:
  using Fields = std::vector<std::pair<std::string, std::string>>;
  struct Request {
    std::string method, path;  // decoded, without the query
    Fields headers, form;      // names of headers in lower case; texts and binary parts of the form or query
    std::string body;
    const std::string* Header(std::string_view name) const;
    const std::string* Field(std::string_view name) const;
  };
  struct Reply {
    int status = 200;  // 0 = the connection ends without an answer
    std::string body, type = "application/octet-stream";
    Fields headers;
    std::string file;     // its content is the body
    int64_t cut = -1;     // ends the connection after so many bytes of the body
    bool silent = false;  // never answers
    int pace = 0;         // bytes a millisecond, 0 = as fast as it goes
  };

  // The handler is called on threads of the server, one for each connection. Port 0 = any free one.
  explicit WebServer(std::function<Reply(const Request&)> handler, int port = 0);
  ~WebServer();
  WebServer(const WebServer&) = delete;
  int port() const { return _port; }
  int silentCalls() const { return _silentCalls; }
  std::string url() const { return "http://127.0.0.1:" + std::to_string(_port) + "/"; }

 private:
  struct Connection {
    int socket;
    std::atomic<bool> ended = false;
    std::thread thread;
  };
  void Accept();
  void Serve(int socket);
  bool Wait(int socket, int ms) const;
  bool Receive(int socket, std::string& in) const;
  bool ReadRequest(int socket, std::string& in, Request& request) const;
  Reply Answer(const Request& request) const;
  void StaySilent(int socket);
  bool Send(int socket, const Reply& reply, bool withBody) const;
  std::function<Reply(const Request&)> _handler;
  std::atomic<bool> _closing = false;
  std::atomic<int> _silentCalls = 0;
  int _listener = -1, _port = 0;
  std::list<Connection> _connections;
  std::thread _thread;
};
}  // namespace Engine
