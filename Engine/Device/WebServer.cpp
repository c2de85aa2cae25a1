#include "Engine/Device/WebServer.h"

#include <arpa/inet.h>
#include <netinet/tcp.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <charconv>
#include <chrono>
#include <cstdio>
#include <cstring>
#include <stdexcept>
#include <system_error>

#include "Engine/Device/Files.h"
namespace Engine {
namespace {
std::string Lower(std::string_view s) {
  std::string out(s);
  std::ranges::transform(out, out.begin(), [](unsigned char c) { return char(std::tolower(c)); });
  return out;
}
std::string Decode(std::string_view s, bool plus) {
  std::string out;
  for (size_t i = 0; i < s.size(); ++i) {
    unsigned code = 0;
    if (s[i] == '%' && i + 2 < s.size() &&
        std::from_chars(&s[i + 1], &s[i + 1] + 2, code, 16).ptr == &s[i + 1] + 2) {
      out += char(code);
      i += 2;
    } else
      out += plus && s[i] == '+' ? ' ' : s[i];
  }
  return out;
}
// What stands before the mark; the rest, behind the mark, stays.
std::string_view Take(std::string_view& text, std::string_view mark) {
  const size_t end = std::min(text.find(mark), text.size());
  const auto taken = text.substr(0, end);
  text.remove_prefix(std::min(end + mark.size(), text.size()));
  return taken;
}
void ReadForm(std::string_view text, WebServer::Fields& to) {
  while (!text.empty()) {
    auto value = Take(text, "&");
    const auto name = Take(value, "=");
    to.emplace_back(Decode(name, true), Decode(value, true));
  }
}
void ReadParts(std::string_view body, std::string_view type, WebServer::Fields& to) {
  auto at = type.find("boundary=");
  if (at == type.npos) return;
  std::string mark = "--" + std::string(type.substr(at + 9));
  for (size_t from = body.find(mark); from != body.npos;) {
    from += mark.size() + 2;
    size_t end = body.find("\r\n" + mark, from), head = body.find("\r\n\r\n", from);
    if (end == body.npos || head == body.npos || head > end) return;
    auto header = body.substr(from, head - from);
    if (auto name = header.find(" name=\""); name != header.npos) {
      name += 7;
      to.emplace_back(header.substr(name, header.find('"', name) - name),
                      body.substr(head + 4, end - head - 4));
    }
    from = end + 2;
  }
}
// The first line and the headers. False when it is no request.
bool ReadHead(std::string_view text, WebServer::Request& request) {
  const auto line = Take(text, "\r\n");
  const size_t space = line.find(' ');
  if (space == line.npos) return false;
  request.method = line.substr(0, space);
  auto target = line.substr(space + 1, line.rfind(' ') - space - 1);
  request.path = Decode(Take(target, "?"), false);
  ReadForm(target, request.form);
  while (!text.empty()) {
    auto value = Take(text, "\r\n");
    if (value.find(':') == value.npos) continue;
    const auto name = Take(value, ":");
    value.remove_prefix(std::min(value.find_first_not_of(' '), value.size()));
    request.headers.emplace_back(Lower(name), value);
  }
  return true;
}
const std::string* Find(const WebServer::Fields& fields, std::string_view name) {
  auto it = std::ranges::find(fields, name, &WebServer::Fields::value_type::first);
  return it == fields.end() ? nullptr : &it->second;
}
bool SendAll(int socket, std::string_view data) {
  while (!data.empty()) {
    ssize_t n = send(socket, data.data(), data.size(), MSG_NOSIGNAL);
    if (n <= 0) return false;
    data.remove_prefix(size_t(n));
  }
  return true;
}
}  // namespace

const std::string* WebServer::Request::Header(std::string_view name) const { return Find(headers, name); }
const std::string* WebServer::Request::Field(std::string_view name) const { return Find(form, name); }

WebServer::WebServer(std::function<Reply(const Request&)> handler, int port) : _handler(std::move(handler)) {
  if (port < 0 || port > 65535) throw std::invalid_argument("there is no port " + std::to_string(port));
  _listener = socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0);
  int on = 1;
  setsockopt(_listener, SOL_SOCKET, SO_REUSEADDR, &on, sizeof on);
  sockaddr_in address{};
  address.sin_family = AF_INET;
  address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
  address.sin_port = htons(uint16_t(port));
  socklen_t size = sizeof address;
  if (bind(_listener, reinterpret_cast<sockaddr*>(&address), size) || listen(_listener, 64) ||
      getsockname(_listener, reinterpret_cast<sockaddr*>(&address), &size)) {
    int error = errno;
    close(_listener);
    throw std::system_error(error, std::generic_category(), "cannot serve on port " + std::to_string(port));
  }
  _port = ntohs(address.sin_port);
  _thread = std::thread([this] { Accept(); });
}
WebServer::~WebServer() {
  _closing = true;
  _thread.join();
  for (auto& c : _connections) c.thread.join();
  close(_listener);
}
bool WebServer::Wait(int socket, int ms) const {
  for (; !_closing && ms > 0; ms -= 50) {
    pollfd p{socket, POLLIN, 0};
    if (poll(&p, 1, std::min(ms, 50)) > 0) return true;
  }
  return false;
}
void WebServer::Accept() {
  while (!_closing) {
    if (!Wait(_listener, 1000)) continue;
    int socket = accept4(_listener, nullptr, nullptr, SOCK_CLOEXEC);
    if (socket < 0) continue;
    std::erase_if(_connections, [](Connection& c) {
      const bool hasEnded = c.ended;  // asked once: it may end right now
      if (hasEnded) c.thread.join();
      return hasEnded;
    });
    auto& c = _connections.emplace_back();
    c.socket = socket;
    c.thread = std::thread([this, &c] {
      Serve(c.socket);
      close(c.socket);
      c.ended = true;
    });
  }
}
void WebServer::Serve(int socket) {
  int on = 1;
  setsockopt(socket, IPPROTO_TCP, TCP_NODELAY, &on, sizeof on);
  timeval patience{5, 0};
  setsockopt(socket, SOL_SOCKET, SO_SNDTIMEO, &patience, sizeof patience);
  std::string in;
  for (Request request; ReadRequest(socket, in, request); request = {}) {
    const Reply reply = Answer(request);
    if (reply.status == 0) return;
    if (reply.silent) return StaySilent(socket);
    if (!Send(socket, reply, request.method != "HEAD")) return;
  }
}
bool WebServer::Receive(int socket, std::string& in) const {
  char block[65536];
  if (!Wait(socket, 30'000)) return false;
  const ssize_t n = recv(socket, block, sizeof block, 0);
  if (n > 0) in.append(block, size_t(n));
  return n > 0;
}
// `in` keeps what has come of the next one. False when the connection ends.
bool WebServer::ReadRequest(int socket, std::string& in, Request& request) const {
  size_t head;
  while ((head = in.find("\r\n\r\n")) == in.npos)
    if (in.size() > 65536 || !Receive(socket, in)) return false;
  if (!ReadHead({in.data(), head}, request)) return false;
  in.erase(0, head + 4);
  if (request.Header("expect") && !SendAll(socket, "HTTP/1.1 100 Continue\r\n\r\n")) return false;

  size_t length = 0;
  if (auto* l = request.Header("content-length")) std::from_chars(l->data(), l->data() + l->size(), length);
  if (length > 64 << 20) return false;
  while (in.size() < length)
    if (!Receive(socket, in)) return false;
  request.body = in.substr(0, length);
  in.erase(0, length);
  if (auto* type = request.Header("content-type")) {
    if (type->starts_with("application/x-www-form-urlencoded")) ReadForm(request.body, request.form);
    if (type->starts_with("multipart/form-data")) ReadParts(request.body, *type, request.form);
  }
  return true;
}
WebServer::Reply WebServer::Answer(const Request& request) const try {
  Reply reply = _handler(request);
  if (!reply.file.empty()) reply.body = ReadFile(reply.file);
  return reply;
} catch (const std::exception& e) {
  std::fprintf(stderr, "web server: %s\n", e.what());
  return {.status = 500, .body = e.what(), .type = "text/plain; charset=utf-8"};
}
void WebServer::StaySilent(int socket) {
  ++_silentCalls;
  char ignored[64];
  while (Wait(socket, 1000) ? recv(socket, ignored, sizeof ignored, 0) > 0 : !_closing) {
  }
  --_silentCalls;
}
// False when the connection ends with it.
bool WebServer::Send(int socket, const Reply& reply, bool withBody) const {
  std::string head = "HTTP/1.1 " + std::to_string(reply.status) + " -\r\nContent-Type: " + reply.type +
                     "\r\nContent-Length: " + std::to_string(reply.body.size()) + "\r\n";
  for (auto& [name, value] : reply.headers) head += name + ": " + value + "\r\n";
  if (!SendAll(socket, head + "\r\n")) return false;
  if (!withBody) return true;
  std::string_view body = reply.body;
  if (reply.cut >= 0) body = body.substr(0, size_t(reply.cut));
  while (reply.pace && !body.empty() && !_closing) {
    const auto part = body.substr(0, size_t(reply.pace) * 10);
    if (!SendAll(socket, part)) return false;
    body.remove_prefix(part.size());
    std::this_thread::sleep_for(std::chrono::milliseconds(10));
  }
  return SendAll(socket, body) && reply.cut < 0;
}
}  // namespace Engine
