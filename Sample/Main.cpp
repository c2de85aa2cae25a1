#include <SDL.h>
#include <SDL_image.h>

#include <cstring>

#include "Engine/Device/Device.h"
#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"
#include "Engine/Sound/Mixer.h"
#include "Engine/Ui/Play.h"
#include "Sample/Server/GameServer.h"
#include "Sample/Windows.h"
#include "Scripts/Common/Window/YesNoWindow.h"

using namespace Engine;

int main(int argc, char** argv) {
  std::string script, settings;
  Device::arguments.assign(argv, argv + argc);
  std::unique_ptr<Sample::GameServer> server;
  try {
    for (int i = 1; i + 1 < argc; ++i)
      if (!std::strcmp(argv[i], "--play"))
        script = argv[i + 1];
      else if (!std::strcmp(argv[i], "--data"))
        SetDataFolder(argv[i + 1]);
      else if (!std::strcmp(argv[i], "--settings"))
        settings = argv[i + 1];
    Settings::Load(ProgramFolder() + "Sample/sample.settings");
    if (!settings.empty()) Settings::Load(settings);
    server = Sample::StartSampleWorld();
  } catch (const std::exception& e) {
    std::fprintf(stderr, "%s\n", e.what());
    return 1;
  }
  SDL_Surface* screen = SDL_CreateRGBSurfaceWithFormat(0, 1920, 1080, 32, SDL_PIXELFORMAT_ARGB8888);
  OpenPaint(SDL_CreateSoftwareRenderer(screen));
  LoadWords(ProgramFolder() + "Engine/Ui/words.txt");

  World world;
  auto windows = MakeWindowManager(std::make_unique<SampleWindows>());
  Start(windows.get(), [windows]() -> Task<> {
    auto window =
        co_await windows->OpenAsync<YesNoWindow>(LayerName::MAIN, WindowName::YES_NO, [](Ptr<YesNoWindow> w) {
          w->Init("ゲーム終了", "ゲームを終了しますか？", "終了する", "キャンセル");
        });
    std::printf("answer: %s\n", co_await window->answer ? "yes" : "no");
  }).Forget();

  auto play = Play(script, [&](std::string file) {
    Canvas::LayOut();
    Clear({214, 190, 230});
    Canvas::DrawAll();
    IMG_SavePNG(screen, file.c_str());
  });
  while (!play.done()) {
    world.Step(1 / 60.f);
    Mixer::Main().Advance(1 / 60.);
    Canvas::LayOut();
  }
  auto end = [](Task<> t) -> Task<int> {
    try {
      co_await t;
    } catch (const std::exception& e) {
      std::fprintf(stderr, "%s\n", e.what());
      co_return 1;
    }
    co_return 0;
  }(std::move(play));
  int failed = 0;
  Start(windows.get(), [&]() -> Task<> { failed = co_await end; }).Forget();
  if (Errors::count) std::fprintf(stderr, "%d errors, last: %s\n", Errors::count, Errors::last.c_str());
  return failed || Errors::count;
}
