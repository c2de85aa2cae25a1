// The program: the game in a window, against the sample world unless the settings name another server.
#include <fcntl.h>
#include <malloc.h>
#include <unistd.h>

#include <csignal>
#include <filesystem>
#include <thread>

#include "Engine/Data/Suggest.h"
#include "Engine/Device/Background.h"
#include "Engine/Device/Device.h"
#include "Engine/Device/Files.h"
#include "Engine/Device/OwnFiles.h"
#include "Engine/Device/Settings.h"
#include "Engine/Sound/Mixer.h"
#include "Engine/Sound/Sound.h"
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
  --settings FILE    changes the settings that it lists
  --page NAME        shows a single piece or the template of a class; a name that is none lists them
  --battles N        fights N battles and tells how they went
  --log              writes the log to the terminal
)";

const std::vector<std::string> WITH_VALUE{"--play", "--data", "--settings", "--page", "--battles"},
    ALONE{"--fast", "--log", "--help"};

bool HasOption(std::string_view name) { return std::ranges::count(Device::arguments, name) > 0; }
std::string Option(std::string_view name) {  // empty when it is not given
  auto at = std::ranges::find(Device::arguments, name);
  return at == Device::arguments.end() ? "" : at[1];
}
void CheckOptions() {
  auto known = WITH_VALUE;
  known.insert(known.end(), ALONE.begin(), ALONE.end());
  for (size_t i = 1; i < Device::arguments.size(); ++i) {
    const std::string& option = Device::arguments[i];
    if (option.starts_with('/')) continue;  // from a launcher, for the login
    if (std::ranges::count(WITH_VALUE, option) && ++i == Device::arguments.size())
      throw std::invalid_argument(option + " needs a value");
    if (!std::ranges::count(known, option))
      throw std::invalid_argument("there is no option " + option + Suggest(option, known));
  }
}
// An address that is wrong would only be met after the title.
void CheckSettings() {
  for (auto* address : {"API_ROOT", "CONTENT_ROOT", "CAPTURE_ROOT"}) Settings::Folder(address);
  MustBeOneOf("FIRST_SCENE", Settings::Text("FIRST_SCENE"), {"AppLaunch", "Preregister"});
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
  auto showIcon = [&]() -> Task<> {  // painting it takes a tenth of a second: the game begins without it
    display.SetIcon(co_await LoadPictureAsync("unit_icon/unit_icon_100101.png", {128, 128}));
  };
  const Task<> showingIcon = showIcon();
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
// A stream that is closed must not end the program, nor its number go to one of the game's files.
void KeepStandardStreams() {
  std::signal(SIGPIPE, SIG_IGN);
  int next;
  while ((next = open("/dev/null", O_RDWR)) >= 0 && next <= STDERR_FILENO) {
  }
  close(next);
}
int NumberOfBattles() {
  const int count = std::atoi(Option("--battles").c_str());
  if (count < 1) throw std::invalid_argument("--battles needs a number, not " + Option("--battles"));
  return count;
}
bool Run() {
  const Finally finish(WaitForBackgroundJobs);
  if (HasOption("--data")) SetDataFolder(Option("--data"));
  if (HasOption("--log"))
    Log::written = [](LogType, const std::string& text) { std::fprintf(stderr, "%s\n", text.c_str()); };
  Settings::Load(ProgramFolder() + "Sample/sample.settings");
  if (HasOption("--settings")) Settings::Load(Option("--settings"));
  CheckSettings();
  if (const std::string& folder = Settings::Text("ASSET_FOLDER"); folder != "none") {
    if (!std::filesystem::is_directory(folder))
      throw std::invalid_argument("ASSET_FOLDER: there is no folder " + folder);
    Pictures::folders = {folder};
    AddSoundFolder(folder);
  }
  std::string page = Option("--page");
  if (!page.empty()) Settings::Set("SAMPLE_TUTORIAL", "no");
  std::optional<Sample::ScriptedRun> script;
  if (HasOption("--play")) script.emplace(Option("--play"));
  if (script && page.empty()) page = script->PageName();
  if (!script && !Display::IsThere())
    throw std::runtime_error(
        "There is no display to open the game on. Without one it can be played by script: "
        "client --play Sample/Play/home.play --fast");
  if (!ClaimDataFolder())
    throw std::runtime_error("The game is already running with the files in " + DataFolder() +
                             ". Close it first, or choose another folder with --data DIR.");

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
  mallopt(M_MMAP_THRESHOLD, 256 << 10);
  mallopt(M_ARENA_MAX, 4);
  // The rest stays: what the system hands out anew in the middle of a frame costs milliseconds.
  mallopt(M_TRIM_THRESHOLD, 16 << 20);
  mallopt(M_TOP_PAD, 4 << 20);
  KeepStandardStreams();
  Device::arguments.assign(argv, argv + argc);
  CheckOptions();
  if (HasOption("--help")) return std::puts(USAGE), 0;
  if (HasOption("--battles")) return Sample::PlayBattles(NumberOfBattles());
  return Run() ? 0 : 1;
} catch (const std::exception& error) {
  std::fprintf(stderr, "%s\n", error.what());
  return 1;
}
