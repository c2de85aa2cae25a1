/*
 * Sends the data through the platform's handler and unpacks the Base64 body of its answer.
 * Failures caught here are logged and kept in _isError and _error instead of being thrown on, so
 * callers must ask IsError after Send.
 */
#include "Scripts/Common/Network/APIVuvirNativeMakeRequest.h"

#include "Engine/Data/Cipher.h"
#include "Engine/Data/Format.h"
#include "Engine/Data/MessagePack.h"
#include "Scripts/Common/Payment/VuvirNativeSdkHandler.h"

using namespace Engine;

APIVuvirNativeMakeRequest::APIVuvirNativeMakeRequest(Ptr<VuvirNativeSdkHandler> sdkHandler, std::string url,
                                                     Platform::Pairs postData)
    : _sdkHandler(sdkHandler), _url(std::move(url)), _postData(std::move(postData)) {}

Task<> APIVuvirNativeMakeRequest::Send(Token token) {
  // Clears the last outcome, so that a second Send does not show it.
  _done = _isError = false;
  _error = _data = "";
  try {
    auto answer = co_await _sdkHandler->PostMakeRequest(_url, _postData).With(token);
    _headers = std::move(answer.headers);
    try {
      _data = FromBase64(answer.body);
    } catch (const DataError& e) {
      Log::Write(LogType::ERROR, e.what());
      _headers.clear();
      // Turns an unreadable body into a failure by way of the test below.
      answer.rc = 500;
    }
    // Both codes must be 200: rc 200 with status 404 is an error, and the text names both.
    _isError = answer.rc != 200 || answer.httpStatus != 200;
    if (_isError)
      _error = Format("result.Response.Rc={0}, result.HttpStatus={1}", answer.rc, answer.httpStatus);
  } catch (const std::exception& e) {
    Log::Write(LogType::ERROR, e.what());
    _isError = true;
    _error = e.what();
  }
  // Set last, when data and error are final, and also after a caught exception.
  _done = true;
}
Map<std::string, std::string> APIVuvirNativeMakeRequest::GetResponseHeaders() const {
  Map<std::string, std::string> all;
  for (auto& [key, value] : _headers) all.Set(key, value);
  return all;
}
