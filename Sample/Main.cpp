// The program: the game in a window, against the sample world unless the settings name another server.
#include <malloc.h>

#include <thread>

#include "Engine/Device/Background.h"
#include "Engine/Device/Device.h"
#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"
#include "Engine/Sound/Mixer.h"
#include "Engine/Ui/Display.h"
#include "Sample/BattleContent.h"
#include "Sample/Battles.h"
#include "Sample/Looks.h"
#include "Sample/Page.h"
#include "Sample/ScriptedRun.h"
#include "Sample/Server/GameServer.h"
#include "Sample/Stages.h"
#include "Scripts/Common/Common.h"

using namespace Engine;

namespace {
constexpr auto USAGE = R"(client               opens the game
  --play FILE        plays a script of taps, without a display
  --fast             steps the frames of a script without waiting for the clock
  --data DIR         the folder of stored files
  --settings FILE    other addresses and keys
  --page NAME        shows a single piece or the template of a class; a name that is none lists them
  --battles N        fights N battles and tells how they went
  --log              writes the log to the terminal
)";

bool HasOption(std::string_view name) { return std::ranges::count(Device::arguments, name) > 0; }
std::string Option(std::string_view name) {  // empty when it is not given
  auto at = std::ranges::find(Device::arguments, name);
  if (at == Device::arguments.end()) return "";
  if (++at == Device::arguments.end()) throw std::invalid_argument(std::string(name) + " needs a value");
  return *at;
}

void Open(World& world, const std::string& page) {
  if (page.empty()) {
    world.scenes.firstLoaded.Add(nullptr, Common::RuntimeInit);
    world.scenes.Load(Settings::Text("FIRST_SCENE")).Forget();
  } else if (Page::All().contains(page)) {
    Page::All()[page]();
  } else if (Templates::Exists(page)) {
    Sample::ShowLook(page);
  } else {
    std::string pages = "the pages are:";
    for (auto& [name, show] : Page::All()) pages += " " + name;
    throw std::invalid_argument(pages);
  }
}
void RunInWindow(World& world) {
  Display display("HALCYON ROSTER");
  Mixer::Main().Open();
  for (RealTime clock; !world.quit;) {
    display.Poll();
    world.Step(clock.Wait(world));
    display.Show();
  }
}
// What is still being painted uses tables that the end of the program frees.
void WaitForBackgroundJobs() {
  while (BackgroundJob::running > 0) std::this_thread::sleep_for(std::chrono::milliseconds(1));
}
bool Run() {
  const Finally finish(WaitForBackgroundJobs);
  if (HasOption("--data")) SetDataFolder(Option("--data"));
  if (HasOption("--log"))
    Log::written = [](LogType, const std::string& text) { std::fprintf(stderr, "%s\n", text.c_str()); };
  Settings::Load(ProgramFolder() + "Sample/sample.settings");
  if (HasOption("--settings")) Settings::Load(Option("--settings"));
  std::string page = Option("--page");
  if (!page.empty()) Settings::Set("SAMPLE_TUTORIAL", "no");
  std::optional<Sample::ScriptedRun> script;
  if (HasOption("--play")) script.emplace(Option("--play"));
  if (script && page.empty()) page = script->PageName();

  const auto server = Sample::StartSampleWorld();
  Sample::ProvideTemplates();
  Sample::LoadLooks();
  World world;
  Open(world, page);
  bool isWell = true;
  if (script)
    isWell = script->Run(world, server.get(), HasOption("--fast"));
  else
    RunInWindow(world);
  world.quitting();
  return !Sample::ReportErrors() && isWell;
}
}  // namespace

int main(int argc, char** argv) try {
  // Pictures and sounds go back to the system when they are freed; left alone, each thread would hoard its
  // own.
  mallopt(M_MMAP_THRESHOLD, 1 << 20);
  mallopt(M_ARENA_MAX, 4);
  Device::arguments.assign(argv, argv + argc);
  if (HasOption("--help")) return std::puts(USAGE), 0;
  if (HasOption("--battles")) return Sample::PlayBattles(std::stoi(Option("--battles")), 1);
  return Run() ? 0 : 1;
} catch (const std::exception& error) {
  std::fprintf(stderr, "%s\n", error.what());
  return 1;
}
