#include <cstring>
#include <filesystem>

#include "Engine/Device/Device.h"
#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"
#include "Engine/Sound/Mixer.h"
#include "Engine/Ui/Display.h"
#include "Engine/Ui/Play.h"
#include "Sample/BattleContent.h"
#include "Sample/BattlePage.h"
#include "Sample/Battles.h"
#include "Sample/Server/GameServer.h"
#include "Sample/Stages.h"
#include "Sample/Widgets.h"
#include "Sample/Windows.h"
#include "Scripts/Common/Window/YesNoWindow.h"

using namespace Engine;

static void Ask(Ptr<WindowManager> windows) {
  Start(windows.get(), [windows]() -> Task<> {
    auto window =
        co_await windows->OpenAsync<YesNoWindow>(LayerName::MAIN, WindowName::YES_NO, [](Ptr<YesNoWindow> w) {
          w->Init("ゲーム終了", "ゲームを終了しますか？", "終了する", "キャンセル");
        });
    if (co_await window->answer) World::current->quit = true;
  }).Forget();
}

// client [--play FILE] [--fast] [--data DIR] [--settings FILE] [--page NAME] [--battles N]
int main(int argc, char** argv) {
  std::string script, settings, page = "widgets";
  bool fast = false;
  Device::arguments.assign(argv, argv + argc);
  std::unique_ptr<Sample::GameServer> server;
  try {
    for (int i = 1; i < argc; ++i) {
      auto is = [&](const char* name) {
        return !std::strcmp(argv[i], name) && (i + 1 < argc || name[2] == 'f');
      };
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
    }
    Settings::Load(ProgramFolder() + "Sample/sample.settings");
    if (!settings.empty()) Settings::Load(settings);
    server = Sample::StartSampleWorld();
  } catch (const std::exception& e) {
    std::fprintf(stderr, "%s\n", e.what());
    return 1;
  }
  Sample::ProvideBattleAssets();
  Sample::ProvideTemplates();
  World world;
  for (auto* folder : {"Engine/Ui", "Libraries", "Scripts", "Screens"})
    if (std::filesystem::exists(ProgramFolder() + folder)) LoadLayouts(ProgramFolder() + folder);
  auto windows = MakeWindowManager(std::make_unique<SampleWindows>());
  if (page == "widgets") ShowWidgets([windows] { Ask(windows); });
  if (page == "ask") Ask(windows);
  if (page == "battle") ShowBattle(4);
  if (page == "boss") ShowBattle(5);
  if (page == "result") ShowBattleResult();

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
    float dt = fast ? 1 / 60.f : clock.Wait(world);
    world.Step(dt);
    if (display) display->Show();
  }
  for (auto& error : Errors::list) std::fprintf(stderr, "error: %s\n", error.c_str());
  return failed || Errors::count;
}
