#include "Scripts/Utils/WebGLExternalCaller.h"

#include "Engine/Data/Json.h"

using namespace Engine;

COMPONENT(WebGLExternalCaller)

std::string WebGLExternalCaller::MakeRequestParams::ToString() const { return ToJson(*this); }

Task<> WebGLExternalCaller::makeRequest(std::string, std::string, std::string, int, Response) { co_return; }
void WebGLExternalCaller::OnReceiveMakeRequest(std::string_view result) {
  MakeRequestResult answer;
  Json::Read(result)["RECEIVE"].Convert(answer.RECEIVE);
  LastMakeRequestResult.Set(answer);
}
