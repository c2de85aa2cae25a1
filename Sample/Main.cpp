#include <cstring>

#include "Engine/Ui/Display.h"
#include "Engine/Ui/Play.h"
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

// client [--play FILE] [--fast] [--page NAME]
int main(int argc, char** argv) {
  std::string script, page = "widgets";
  bool fast = false;
  for (int i = 1; i < argc; ++i) {
    auto value = [&] { return i + 1 < argc ? argv[++i] : ""; };
    if (!std::strcmp(argv[i], "--play")) script = value();
    if (!std::strcmp(argv[i], "--page")) page = value();
    if (!std::strcmp(argv[i], "--fast")) fast = true;
  }
  World world;
  LoadWords("Engine/Ui/words.txt");
  auto windows = MakeWindowManager(std::make_unique<SampleWindows>());
  if (page == "widgets") ShowWidgets([windows] { Ask(windows); });
  if (page == "ask") Ask(windows);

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
    display = std::make_unique<Display>("サンプル");
  else
    play(script, &failed).Forget();
  for (RealTime clock; !world.quit;) {
    if (display) display->Poll();
    world.Step(fast ? 1 / 60.f : clock.Wait(world));
    if (display) display->Show();
  }
  for (auto& error : Errors::list) std::fprintf(stderr, "error: %s\n", error.c_str());
  return failed || Errors::count;
}
