/*
 * Sends through the hosting page, whose answer arrives in a callback. Send therefore waits twice,
 * for the call and then for _done.
 */
#include "Scripts/Common/Network/APIWebGLMakeRequest.h"

#include "Engine/Data/Cipher.h"
#include "Engine/Data/MessagePack.h"
#include "Scripts/Common/Environment.h"

using namespace Engine;

APIWebGLMakeRequest::APIWebGLMakeRequest(Ptr<WebGLExternalCaller> webGLExternalCaller, std::string url,
                                         std::string c, std::string f)
    : _externalCaller(webGLExternalCaller), _url(std::move(url)), _C(std::move(c)), _F(std::move(f)) {}

Task<> APIWebGLMakeRequest::Send(Token token) {
  // Reset before the call, since an answer that came during it would otherwise be wiped.
  _done = false;
  _data.clear();
  auto answer = [self = Ptr<APIWebGLMakeRequest>(this)](const std::string& base64) {
    // Ignores an answer that comes when the request is gone.
    if (self) self->OnAnswer(base64);
  };
  co_await _externalCaller->makeRequest(_url, _C, _F, Environment::BuildVersion(), answer).With(token);
  co_await Until([this] { return _done; }, token);
}
void APIWebGLMakeRequest::OnAnswer(const std::string& base64) {
  try {
    _data = FromBase64(base64);
  } catch (const DataError& e) {
    Log::Write(LogType::ERROR, e.what());
  }
  // Set after a decoding error too, or Send would go on waiting; the empty _data then counts as
  // the error.
  _done = true;
}
