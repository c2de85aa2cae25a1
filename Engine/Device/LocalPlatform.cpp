#include <openssl/evp.h>

#include <random>

#include "Engine/Device/Files.h"
#include "Engine/Device/Platform.h"
#include "Engine/Device/Web.h"
namespace Engine {
namespace {
std::string Base64(const std::string& bytes) {
  std::string text(4 * ((bytes.size() + 2) / 3) + 1, '\0');
  text.resize(
      size_t(EVP_EncodeBlock(reinterpret_cast<unsigned char*>(text.data()),
                             reinterpret_cast<const unsigned char*>(bytes.data()), int(bytes.size()))));
  return text;
}
// The player on this machine. The platform knows the player, so it is no preference of the game.
std::string GamesId() {
  std::string file = DataFolder() + "platform-player.txt";
  if (FileExists(file))
    if (auto id = ReadFile(file); !id.empty()) return id;
  std::random_device dice;
  auto id = std::to_string(10'000'000 + dice() % 90'000'000);
  WriteFile(file, id);
  return id;
}

class LocalPlatform final : public Platform, public Object {
 public:
  Task<Initialized> Initialize(Settings) override {
    co_await NextFrame(token());
    Initialized answer;
    try {
      answer = {SUCCESS, "", GamesId()};
    } catch (const FileError& e) {
      answer = {ERROR, e.what(), ""};
    }
    co_return answer;
  }
  Task<Posted> PostMakeRequest(std::string url, Pairs fields) override {
    WebRequest request;
    request.url = std::move(url);
    request.form = std::move(fields);
    WebCall call(std::move(request));
    co_await call.With(token());
    if (call.failed()) throw PlatformError(call.error());
    co_return Posted{call.status(), 200, Base64(call.body()), call.headers()};
  }
  Task<Inspected> Inspect(std::string method, std::string, std::string textId, std::string) override {
    co_await NextFrame(token());
    Inspected answer;
    if (method == "POST") {
      std::random_device dice;
      answer.textIds = {std::to_string(1'000'000'000 + dice() % 1'000'000'000)};
    } else
      answer.textIds = {std::move(textId)};
    co_return answer;
  }
  Ptr<SceneObject> MakeNavigation() override { return SceneObject::Create("PlatformNavigation"); }
  void OpenMenu(int) override {}
};
}  // namespace
std::unique_ptr<Platform> MakeLocalPlatform() { return std::make_unique<LocalPlatform>(); }
}  // namespace Engine
