#include "Sample/ScriptedRun.h"

#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <filesystem>
#include <fstream>
#include <thread>

#include "Engine/Device/Background.h"
#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"
#include "Engine/Device/Web.h"
#include "Engine/Sound/Song.h"
#include "Engine/Ui/Play.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Sample/LayoutCheck.h"
#include "Sample/Page.h"
#include "Sample/Server/GameServer.h"
#include "Sample/Server/WorldClock.h"
#include "Sample/Walk.h"
#include "Sample/Wander.h"
#include "Screens/Legion/LegionAPI.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/NetManager.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenNameToPathConverter.h"
#include "Scripts/Common/SceneTemplates/TransitionSceneChanger.h"

using namespace Engine;

#if __has_feature(thread_sanitizer)
// The sanitizer does not see how SDL guards its list of pixel formats, nor how the decoder of movies counts
// who uses a picture. Only what they do themselves is left out: the functions of ours that they call are
// watched.
extern "C" const char* __tsan_default_suppressions() {
  return "called_from_lib:libSDL2-2.0.so\ncalled_from_lib:libavutil.so";
}
#endif

namespace Sample {
namespace {
void PlayBefore(const std::filesystem::path& script) {
  std::string words[] = {"client", "--fast", "--play", script.string(), "--data", DataFolder()};
  std::vector<char*> arguments;
  for (auto& word : words) arguments.push_back(word.data());
  arguments.push_back(nullptr);
  pid_t child;
  int status = 0;
  if (posix_spawn(&child, "/proc/self/exe", nullptr, nullptr, arguments.data(), environ) != 0 ||
      waitpid(child, &status, 0) < 0 || status != 0)
    throw PlayError(script.string() + " has failed");
}
void Break(GameServer* server, const std::string& words) {
  const auto parts = Split(words, " ");
  Common::Inst()->NetManager->TimeoutSeconds = 5;  // not ten minutes
  server->Break(Fault(NamesOf(Fault()).Parse(parts.at(0))), parts.size() > 1 ? std::stoi(parts[1]) : -1,
                false);
}
void SetClock(const std::string& time) {
  WorldClock::Set(time);
  ServerTimeKeeper::Inst().Set(WorldClock::Now());
}
Task<> WanderAsTold(GameServer* server, std::string words) {
  const auto parts = Split(words, " ");
  if (parts.size() < 2) throw PlayError("expected: wander SEED STEPS [faults]");
  BreakServer breakServer;
  if (server && parts.back() == "faults") breakServer = std::bind_front(Break, server);
  // He meets what is still loading, as a player does.
  auto usual = std::exchange(WebCall::delay, [usual = WebCall::delay, random = Random(ToInt(parts[0]))](
                                                 const WebRequest& request) mutable {
    return (usual ? usual(request) : 0) + random.Range(0.f, .3f);
  });
  const Finally restore([&] { WebCall::delay = std::move(usual); });
  co_await Wander(ToInt(parts[0]), ToInt(parts[1]), breakServer);
}
Task<> PlayAndQuit(std::string file, bool* hasFailed) {
  try {
    co_await Play(file);
  } catch (const std::exception& error) {
    std::fprintf(stderr, "%s\n", error.what());
    *hasFailed = true;
  }
  World::current->quit = true;
}
}  // namespace

ScriptedRun::ScriptedRun(std::string file) : _file(std::move(file)) {
  Settings::Set("SAMPLE_TUTORIAL", "no");
  Settings::Set("SAMPLE_SEED", "1");  // the same luck every time
  Settings::Set("SAMPLE_CLOCK", "2026-05-13 12:00:00");
  Random::Shared() = Random(1);
  std::ifstream in(_file);
  for (std::string line; std::getline(in, line) && line.starts_with('#');) {
    const auto words = Split(line, " ");
    if (words[0] == "#page" && words.size() == 2) _page = words[1];
    if (words[0] == "#set" && words.size() > 2)
      Settings::Set(words[1], Join(" ", std::vector(words.begin() + 2, words.end())));
    if (words[0] == "#before" && words.size() == 2)
      PlayBefore(std::filesystem::path(_file).replace_filename(words[1]));
  }
}

static Task<> GoToScreen(std::string link) {
  const auto [screen, parameters] = ScreenNameToPathConverter::ConvertSceneNameToEnum(link);
  co_await ScreenFlows::Settled();
  co_await ScreenFlows::Open(screen, TransitionSceneChanger::ParseStringToDictionary(parameters));
  co_await ScreenFlows::Settled();
}
static void GoToVenue(const std::string& place) {
  const auto numbers = Split(place, ",");
  if (numbers.size() != 2 || !LegionAPI::HasInstance()) throw PlayError("venue X,Y needs the tour's map");
  LegionAPI::Inst()->SetGoToCell(ToInt(numbers[0]), ToInt(numbers[1]));
}
// Fast frames run ahead of the clock, but not of servers and loading threads: a script sees the same frames
// on a busy machine. Only a call that the server leaves without an answer takes its time by the clock.
static void WaitForOtherThreads(const GameServer* server) {
  using namespace std::chrono_literals;
  const auto end = std::chrono::steady_clock::now() + 60s;  // then something hangs, and the script says where
  const auto isAtWork = [&] {
    return BackgroundJob::running > 0 || WebCall::running > (server ? server->SilentCalls() : 0);
  };
  while (isAtWork() && std::chrono::steady_clock::now() < end) std::this_thread::sleep_for(200us);
  if (WebCall::running > 0) std::this_thread::sleep_for(16ms);
}
bool ScriptedRun::Run(World& world, GameServer* server, bool isFast) {
  if (server) {
    playCommands["fault"] = std::bind_front(Break, server);
    playCommands["difficulty"] = [server](auto& words) { server->Set(Difficulty::Parse(words)); };
  }
  playCommands["clock"] = SetClock;
  playCommands["page"] = [](const std::string& name) { Page::All().at(name)(); };
  playCommands["venue"] = GoToVenue;
  playFlows["screen"] = GoToScreen;
  playFlows["walk"] = Walk;
  playFlows["wander"] = std::bind_front(WanderAsTold, server);
  playCommands["kill"] = [](const std::string&) { std::_Exit(ReportErrors()); };
  int layoutFaults = 0;
  shotTaken = [&](const std::string& picture) {
    for (auto& [what, path, look] : FindLayoutFaults()) {
      std::fprintf(stderr, "%s: %s (%s, %s)\n", picture.c_str(), what.c_str(), look.c_str(), path.c_str());
      ++layoutFaults;
    }
  };
  const Finally forget([] { shotTaken = nullptr; });
  Synth::isSilent = isFast;
  bool hasFailed = false;
  PlayAndQuit(_file, &hasFailed).Forget();
  for (RealTime clock; !world.quit;) {
    if (isFast) WaitForOtherThreads(server);
    _meter.Step(world, isFast ? 1 / 60.f : clock.Wait(world));
  }
  // In a difficult world some words are longer than any room.
  const bool isWellLaidOut = layoutFaults == 0 || Settings::Text("SAMPLE_DIFFICULTY") != "none";
  return !hasFailed && !_meter.hasExceeded() && isWellLaidOut;
}

bool ReportErrors() {
  for (auto& error : Errors::list) std::fprintf(stderr, "error: %s\n", error.c_str());
  return !std::ranges::all_of(Errors::list, Twister::HasCaused);
}
}  // namespace Sample
