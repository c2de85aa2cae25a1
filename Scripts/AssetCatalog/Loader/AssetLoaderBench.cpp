// How long generated pictures and figures hold up the frame.
#include <benchmark/benchmark.h>

#include <chrono>

#include "Engine/Figure/FigureStore.h"

using namespace Engine;

static void GeneratedPictures(benchmark::State& state) {
  double longest = 0;
  int n = 0;
  for (auto _ : state) {
    auto begun = std::chrono::steady_clock::now();
    ++n;
    switch (state.range(0)) {
      case 0:
        benchmark::DoNotOptimize(LoadPicture(Format("Icon/item/item_{0:D7}.png", n)));
        break;
      case 1:
        benchmark::DoNotOptimize(LoadPicture(Format("unit_icon/unit_icon_{0:D6}.png", 100100 + n)));
        break;
      case 2:
        benchmark::DoNotOptimize(
            LoadPicture(Format("UnitIllust/unit_full/unit_full_{0:D6}.png", 100100 + n)));
        break;
      case 3:
        benchmark::DoNotOptimize(Figures::Load(
            Format("UnitSkeleton/unit_skeleton_{0:D6}/unit_skeleton_{0:D6}_SkeletonData_SkeletonData.asset",
                   100100 + n)));
        break;
      case 4:
        benchmark::DoNotOptimize(LoadPicture(Format("Home/Background/bg_{0:D4}.png", n)));
        break;
    }
    longest = std::max(
        longest, std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - begun).count());
  }
  state.counters["longest_ms"] = longest;
}
BENCHMARK(GeneratedPictures)->DenseRange(0, 4)->Iterations(20)->Unit(benchmark::kMillisecond);
