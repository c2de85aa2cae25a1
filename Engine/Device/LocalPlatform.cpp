#include <random>

#include "Engine/Data/Cipher.h"
#include "Engine/Device/Files.h"
#include "Engine/Device/OwnFiles.h"
#include "Engine/Device/Platform.h"
#include "Engine/Device/Web.h"
namespace Engine {
namespace {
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
    try {
      GamesId();
    } catch (const FileError& e) {  // no reason to send nothing
      Log::Write(LogType::WARNING, e.what());
    }
    WebRequest request;
    request.url = std::move(url);
    request.form = std::move(fields);
    request.timeout = 60;  // nobody else ends the wait for a server that stays silent
    WebCall call(std::move(request));
    co_await call.With(token());
    if (call.failed()) throw PlatformError(call.error());
    co_return Posted{call.status(), 200, ToBase64(call.body()), call.headers()};
  }
  Task<Inspected> Inspect(std::string method, std::string, std::string textId, std::string text) override {
    co_await NextFrame(token());
    Inspected answer;
    if (method == "POST") {
      std::random_device dice;
      answer.textIds = {std::to_string(1'000'000'000 + dice() % 1'000'000'000)};
    } else
      answer.textIds = {std::move(textId)};
    // Servers of the game ask the platform for the text by its id.
    try {
      if (method != "DELETE") WriteFile(DataFolder() + "platform-text-" + answer.textIds[0] + ".txt", text);
    } catch (const FileError& e) {
      throw PlatformError(e.what());
    }
    co_return answer;
  }
  Ptr<SceneObject> MakeNavigation() override { return SceneObject::Create("PlatformNavigation"); }
  void OpenMenu(int) override {}

 private:
  // The player on this machine. The platform knows the player, so it is no preference of the game.
  std::string GamesId() {
    const std::string file = DataFolder() + "platform-player.txt", stored = ReadOwnFile(file).value_or("");
    if (_gamesId.empty()) _gamesId = stored;
    std::random_device dice;
    if (_gamesId.empty()) _gamesId = std::to_string(10'000'000 + dice() % 90'000'000);
    if (stored.empty()) WriteFile(file, _gamesId);  // it may be deleted while the game runs
    return _gamesId;
  }
  std::string _gamesId;
};
}  // namespace
std::unique_ptr<Platform> MakeLocalPlatform() { return std::make_unique<LocalPlatform>(); }
}  // namespace Engine
