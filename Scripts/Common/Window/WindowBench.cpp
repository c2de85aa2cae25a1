#include <benchmark/benchmark.h>

#include "Sample/Looks.h"
#include "Scripts/Common/Window/CatalogWindowLoader.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Common/Window/WindowName.h"
#include "Scripts/Common/Window/YesNoWindow.h"

using namespace Engine;

// The whole life of a window, with every frame of its motions drawn.
static void OpeningAndClosingAWindow(benchmark::State& state) {
  World world;
  Sample::LoadLooks();
  auto windows = WindowManager::Create(nullptr, SceneObject::Create("TouchGuards"),
                                       std::make_unique<CatalogWindowLoader>());
  int frames = 0;
  auto step = [&] {
    world.Step(1 / 60.f);
    Interface::Draw();
    ++frames;
  };
  for (auto _ : state) {
    windows->Open<YesNoWindow>(LayerName::MAIN, WindowName::YES_NO, [](Ptr<YesNoWindow> w) {
      w->Init("確認", "よろしいですか？", "はい", "いいえ");
    });
    auto top = [&] { return windows->GetTopWindow(LayerName::MAIN); };
    while (!top() || !top()->IsOpened()) step();
    top()->Close();
    while (windows->GetOpenWindowCount()) step();
  }
  state.counters["frames"] = benchmark::Counter(frames, benchmark::Counter::kAvgIterations);
}
BENCHMARK(OpeningAndClosingAWindow)->Unit(benchmark::kMillisecond);
