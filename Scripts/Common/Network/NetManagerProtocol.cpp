// What requests and replies look like on the wire.
#include "Engine/Data/Cipher.h"
#include "Engine/Data/Json.h"
#include "Engine/Device/Settings.h"
#include "Engine/Draw/Picture.h"
#include "Libraries/Orrel/Network/Scripts/EncryptUtil.h"
#include "Scripts/Common/Environment.h"
#include "Scripts/Common/Network/APIRequest.h"
#include "Scripts/Common/Network/APIVuvirNativeMakeRequest.h"
#include "Scripts/Common/Network/AllAges.h"
#include "Scripts/Common/Network/NetManager.h"
#include "Scripts/Common/UserData/UserSharedPrefs.h"
#include "Scripts/Utils/PlatformUtil.h"

using namespace Engine;

namespace {
// Reads one layer of a reply. Nil passes as an empty map, which later fails with code 1 for want
// of a result_code; a list or a number throws here and becomes a communication error in Execute.
template <class Read>
Value::Map ReadMap(const std::string& bytes, Read read) {
  const Value value = read(bytes);
  if (value.kind() != Value::MAP && !value.IsNil()) throw DataError("the reply is no map");
  Value::Map map = value.AsMap();
  // Filtering here covers enciphered, clear and plain replies alike.
  LeaveOutAdult(map, bytes);
  return map;
}
}  // namespace

void NetManager::ResetCryptKey() {
  CryptKey = Settings::Key("CRYPT_KEY");
  CryptIV = Settings::Key("CRYPT_IV");
}

// Set overrides what the caller passed, TryAdd yields to it: a request with token "mine" and app_v
// 5 goes out with token "mine" and the build's own app_v. Requests of PostMakeRequest do not come
// through here.
void NetManager::SetPostData(RequestInfo& request, bool addPrefsData) const {
  auto& post = request.Post;
  post.Set("npf", PlatformUtil::GetPlatformType());
  post.Set("kvl_adult", false);
  if (!SessUniqID.empty()) post.TryAdd("sid", SessUniqID);
  if (!Environment::LoginToken.empty()) post.TryAdd("token", Environment::LoginToken);
  post.Set("app_v", Environment::BuildVersion());
  post.Set("app_rv", Environment::ResVersion);
  if (!addPrefsData || !SharedPrefs) return;
  // Noted together with what is sent. When the server confirms, the changes up to this point are
  // cleared; until then the next request that takes preferences along carries them again.
  request.PrefsChanges = SharedPrefs->Changes();
  if (auto added = SharedPrefs->GetAddKeyValueToSend(); !added.empty()) post.Set("add_prefs", added);
  if (auto deleted = SharedPrefs->GetDeleteKeyToSend(); !deleted.empty()) post.Set("del_prefs", deleted);
}

// Turns the parameters into text for all three kinds of request. "c" and "f" are refused because
// the request adds them itself, as controller and operation.
NetManager::Pairs NetManager::TextParameters(const RequestInfo& request) {
  Pairs texts;
  for (auto& [key, value] : request.Post) {
    // The comparison relies on the kinds of Value from LIST on being those that are not plain.
    if (key == "c" || key == "f" || value.kind() >= Value::LIST)
      throw std::invalid_argument("parameter " + key + " of " + request.Controller + "/" + request.Op +
                                  " is reserved or no plain value");
    // An enum goes out as its number, not its name: ResultCode::NO_ITEM becomes "303".
    texts.emplace_back(key,
                       value.kind() == Value::ENUM ? std::to_string(value.To<int64_t>()) : value.ToText());
  }
  return texts;
}

std::unique_ptr<IAPIRequest> NetManager::CreateRequest(const RequestInfo& request) const {
  std::string url = Environment::ServerURL();
  // The type decides first; UseEncrypt has no say in a MakeRequest.
  return request.Type == RequestType::MakeRequest ? CreatePluginMakeRequest(url, request)
         : UseEncrypt                             ? CreateEncryptRequest(url, request)
                                                  : CreatePlainRequest(url, request);
}
static std::unique_ptr<APIRequest> Form(std::string url,
                                        std::vector<std::pair<std::string, std::string>> form,
                                        const NetManager::RequestInfo& request) {
  std::vector<WebRequest::Part> parts;
  for (auto& [name, bytes] : request.BinaryData) parts.push_back({name, bytes});
  // Asked before parts is moved away. With files the transport has to set the content type itself.
  bool hasParts = !parts.empty();
  auto made = std::make_unique<APIRequest>(std::move(url), std::move(form), std::move(parts));
  if (!hasParts) made->AddHeader("Content-Type", "application/x-www-form-urlencoded");
  return made;
}
std::unique_ptr<IAPIRequest> NetManager::CreateEncryptRequest(std::string url,
                                                              const RequestInfo& request) const {
  Value::Map body{{"c", request.Controller}, {"f", request.Op}};
  for (auto& [key, text] : TextParameters(request)) body.Add(key, text);
  // Packed as MessagePack, enciphered, then written as Base64, since the form carries text;
  // ParseEncryptResponse undoes the same steps in reverse.
  std::string sealed = ToBase64(EncryptUtil::Encrypt(CryptKey, CryptIV, MessagePack::Write(std::move(body))));
  auto made = Form(std::move(url), {{"p", std::move(sealed)}}, request);
  made->AddHeader("Accept-ViewType", "7");
  return made;
}
std::unique_ptr<IAPIRequest> NetManager::CreatePlainRequest(std::string url,
                                                            const RequestInfo& request) const {
  Pairs form{{"c", request.Controller}, {"f", request.Op}};
  for (auto& pair : TextParameters(request)) form.push_back(std::move(pair));
  return Form(std::move(url), std::move(form), request);
}
std::unique_ptr<IAPIRequest> NetManager::CreatePluginMakeRequest(std::string url,
                                                                 const RequestInfo& request) const {
  // kvl_adult and app_v are written here because PostMakeRequest does not pass through
  // SetPostData.
  Pairs form{{"c", request.Controller},
             {"f", request.Op},
             {"kvl_adult", "False"},
             {"app_v", std::to_string(Environment::BuildVersion())}};
  for (auto& pair : TextParameters(request)) form.push_back(std::move(pair));
  return std::make_unique<APIVuvirNativeMakeRequest>(SdkHandler, std::move(url), std::move(form));
}

APIResult NetManager::ParseEncryptResponse(const IAPIRequest& response) const {
  auto outer = ReadMap(response.Data(), MessagePack::Read);
  // The entry "p" holds a second MessagePack, enciphered and in Base64. If it is no text or cannot
  // be deciphered, this throws, and Execute reports a communication error.
  auto* sealed = outer.Find("p");
  if (!sealed) return APIResult(std::move(outer));  // the server may answer in the clear
  return APIResult(ReadMap(EncryptUtil::Decrypt(CryptKey, CryptIV, FromBase64(sealed->To<std::string>())),
                           MessagePack::Read));
}
APIResult NetManager::ParsePlainResponse(const IAPIRequest& response) const {
  return APIResult(ReadMap(response.Data(), Json::Read));
}

// ---------------------------------------------------------------- pictures
Task<> NetManager::Download(std::string url, std::string failure, Action<Picture> onLoaded, Action<> reject) {
  WebCall call(WebRequest{.url = std::move(url), .patience = 20});
  co_await call.With(token());
  Picture picture;
  // Three ways lead to the failure below: no answer, a status from 400 up, and bytes that make no
  // picture. The last is logged with its status, for instance "HTTP 200".
  if (!call.failed() && call.status() < 400) picture = Pictures::FromBytes(call.body());
  if (picture) {
    onLoaded(picture);
    co_return;
  }
  std::string why = call.failed() ? call.error() : "HTTP " + std::to_string(call.status());
  Log::Write(reject ? LogType::ERROR : LogType::WARNING, failure + why);  // many dorms have no picture
  reject();
}
Task<> NetManager::LoadTexture(std::string imageName, Action<Picture> onLoaded) {
  return Download(Environment::HotelCaptureURL + imageName,
                  Format("Failed NetManager.LoadTexture: {0} -> ", imageName), std::move(onLoaded), {});
}
Task<> NetManager::LoadImageTexture(std::string imageName, Action<Picture> onLoaded, Action<> reject) {
  return Download(Environment::SourceImageDataURL + imageName,
                  Format("Failed NetManager.LoadImageTexture: {0} -> ", imageName), std::move(onLoaded),
                  std::move(reject));
}
std::string NetManager::GetImageHashName(const std::string& imageName) {
  // The key goes behind the name before hashing, so a name asked for before ResHashKey is set
  // hashes to something else.
  return EncryptUtil::ToMD5String(imageName + ResHashKey);
}
