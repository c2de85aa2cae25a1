/*
 * Sends the stored request and waits, looking again and again whether the call is done or its time
 * is up.
 */
#include "Scripts/Common/Network/APIRequest.h"

using namespace Engine;

APIRequest::APIRequest(std::string url, std::vector<std::pair<std::string, std::string>> form,
                       std::vector<WebRequest::Part> parts) {
  _request.url = std::move(url);
  _request.form = std::move(form);
  _request.parts = std::move(parts);
}
Task<> APIRequest::Send(Token token) {
  _call = WebCall(_request);
  // Frame time, so that a device that slept does not find its request timed out.
  double end = World::current->now[int(Clock::UNSCALED)] + TimeoutSeconds;
  co_await Until(
      [this, end] {
        if (_call.done()) return true;
        // Assigns and returns in one step, so _timeout keeps why the wait ended. A call that is
        // done was caught above and does not count as late.
        return _timeout = TimeoutSeconds > 0 && World::current->now[int(Clock::UNSCALED)] >= end;
      },
      token);
}
Map<std::string, std::string> APIRequest::GetResponseHeaders() const {
  Map<std::string, std::string> all;
  if (_call)
    for (auto& [key, value] : _call.headers()) all.Set(key, value);
  return all;
}
