#include <malloc.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cstring>
#include <filesystem>
#include <fstream>
#include <thread>

#include "Engine/Device/Background.h"
#include "Engine/Device/Device.h"
#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"
#include "Engine/Device/Web.h"
#include "Engine/Sound/Mixer.h"
#include "Engine/Ui/Display.h"
#include "Engine/Ui/Play.h"
#include "Sample/BattleContent.h"
#include "Sample/Battles.h"
#include "Sample/BundleTrials.h"
#include "Sample/Looks.h"
#include "Sample/Meter.h"
#include "Sample/Page.h"
#include "Sample/Server/GameServer.h"
#include "Sample/Stages.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/NetManager.h"
#include "Scripts/Common/Window/YesNoWindow.h"

using namespace Engine;

static const char* kUsage = R"(client               opens the game
  --play FILE        plays a script of taps, without a display
  --fast             steps frames without waiting for the clock
  --data DIR         the folder of stored files
  --settings FILE    other addresses and keys
  --page NAME        shows a single piece or the template of a class; a name that is none lists them
  --battles N        fights N battles and tells how they went
  --log              writes the log to the terminal
)";

// Another run of this program on the same stored files, to its end.
static void PlayBefore(const std::filesystem::path& script) {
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
// A play script may begin with "#page NAME" for a single piece, with "#set SETTING VALUE", and with "#before
// SCRIPT" for what happened in an earlier run. Scripts and pieces have a player who knows the game, unless
// they say otherwise.
static void ReadHead(const std::string& script, std::string& page) {
  if (!script.empty() || !page.empty()) Settings::Set("SAMPLE_TUTORIAL", "no");
  if (!script.empty()) {  // the same luck every time
    Settings::Set("SAMPLE_SEED", "1");
    Random::Shared() = Random(1);
  }
  std::ifstream in(script);
  for (std::string line; std::getline(in, line) && line.starts_with('#');) {
    auto words = Split(line, " ");
    if (words[0] == "#page" && words.size() == 2 && page.empty()) page = words[1];
    if (words[0] == "#set" && words.size() == 3) Settings::Set(words[1], words[2]);
    if (words[0] == "#before" && words.size() == 2)
      PlayBefore(std::filesystem::path(script).replace_filename(words[1]));
  }
}

// Fast frames run ahead of the clock, but not of servers and loading threads: a script then sees the same
// frames on a slow machine. Only a server that stays silent is left behind, so that its time can run out.
static void WaitForOtherThreads() {
  using namespace std::chrono;
  static int silentWaits = 0;
  constexpr int PATIENCE = 3000;
  for (; BackgroundJob::running > 0; std::this_thread::sleep_for(200us));
  for (; WebCall::running > 0; std::this_thread::sleep_for(500us))
    if (++silentWaits > PATIENCE) return std::this_thread::sleep_for(4ms);
  silentWaits = 0;
}

int main(int argc, char** argv) {
  // Pictures and sounds go back to the system when they are freed; left alone, each thread would hoard its
  // own.
  mallopt(M_MMAP_THRESHOLD, 1 << 20);
  mallopt(M_ARENA_MAX, 4);
  std::string script, settings, page;
  bool fast = false;
  Device::arguments.assign(argv, argv + argc);
  std::unique_ptr<Sample::GameServer> server;
  try {
    for (int i = 1; i < argc; ++i) {
      auto is = [&](const char* name) {
        return !std::strcmp(argv[i], name) && (i + 1 < argc || name[2] == 'f');
      };
      if (!std::strcmp(argv[i], "--help")) return std::puts(kUsage), 0;
      if (is("--play"))
        script = argv[++i];
      else if (is("--data"))
        SetDataFolder(argv[++i]);
      else if (is("--settings"))
        settings = argv[++i];
      else if (is("--page"))
        page = argv[++i];
      else if (is("--battles"))
        return Sample::PlayBattles(std::atoi(argv[i + 1]), 1);
      else if (is("--fast"))
        fast = true;
      else if (!std::strcmp(argv[i], "--log"))
        Log::written = [](LogType, const std::string& text) { std::fprintf(stderr, "%s\n", text.c_str()); };
    }
    Settings::Load(ProgramFolder() + "Sample/sample.settings");
    if (!settings.empty()) Settings::Load(settings);
    ReadHead(script, page);
    server = Sample::StartSampleWorld();
  } catch (const std::exception& e) {
    std::fprintf(stderr, "%s\n", e.what());
    return 1;
  }
  Sample::ProvideBattleAssets();
  Sample::ProvideTemplates();
  World world;
  try {
    Sample::LoadLooks();
  } catch (const LayoutError& e) {
    std::fprintf(stderr, "%s\n", e.what());
    return 1;
  }
  if (page.empty()) {
    world.scenes.firstLoaded.Add(nullptr, Common::RuntimeInit);
    world.scenes.Load("AppLaunch").Forget();
  } else if (auto found = Page::All().find(page); found != Page::All().end())
    found->second();
  else if (Templates::Exists(page))
    Sample::ShowLook(page);
  else {
    for (auto& [name, show] : Page::All()) std::fprintf(stderr, "--page %s\n", name.c_str());
    return 1;
  }

  // In a play script: "fault NAME [COUNT]" breaks the next operations of the server, or all until the next
  // call.
  if (server)
    playCommands["fault"] = [&server](const std::string& words) {
      auto parts = Split(words, " ");
      Common::Inst()->NetManager->TimeoutSeconds = 5;  // not ten minutes
      server->Break(Sample::Fault(NamesOf(Sample::Fault()).Parse(parts[0])),
                    parts.size() > 1 ? std::atoi(parts[1].c_str()) : -1, false);
    };
  playCommands["page"] = [](const std::string& name) { Page::All().at(name)(); };  // over the running game
  Sample::BundleTrials bundles;
  Sample::Meter meter;
  bool failed = false;
  auto play = [](std::string file, bool* failed) -> Task<> {
    try {
      co_await Play(file);
    } catch (const std::exception& e) {
      std::fprintf(stderr, "%s\n", e.what());
      *failed = true;
    }
    World::current->quit = true;
  };
  std::unique_ptr<Display> display;
  if (script.empty())
    display = std::make_unique<Display>("サンプル"), Mixer::Main().Open();
  else
    play(script, &failed).Forget();
  for (RealTime clock; !world.quit;) {
    if (display) display->Poll();
    if (fast) WaitForOtherThreads();
    float dt = fast ? 1 / 60.f : clock.Wait(world);
    meter.Step(world, dt);
    if (display) display->Show();
  }
  world.quitting();
  for (auto& error : Errors::list) std::fprintf(stderr, "error: %s\n", error.c_str());
  return failed || Errors::count;
}
