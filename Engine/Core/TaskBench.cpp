// What handles, tasks and frames cost.
#include <benchmark/benchmark.h>

using namespace Engine;

static Task<int> Answer() { co_return 1; }
static Task<> AwaitMany(int count) {
  for (int i = 0; i < count; ++i) benchmark::DoNotOptimize(co_await Answer());
}
static void AwaitFinishedTask(benchmark::State& state) {
  World world;
  for (auto _ : state) AwaitMany(1000).Forget();
  state.SetItemsProcessed(state.iterations() * 1000);
}
BENCHMARK(AwaitFinishedTask);
