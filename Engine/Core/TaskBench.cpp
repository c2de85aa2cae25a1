// What handles, tasks, events and frames cost.
#include <benchmark/benchmark.h>

#include <cstdlib>
#include <new>

using namespace Engine;

long allocations;  // of the whole program, for all measurements
void* operator new(size_t n) {
  ++allocations;
  return std::malloc(n);
}
void operator delete(void* p) noexcept { std::free(p); }
void operator delete(void* p, size_t) noexcept { std::free(p); }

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

static Task<> Wait1000() {
  for (int i = 0; i < 1000; ++i) co_await NextFrame();
}
static void WaitForFrame(benchmark::State& state) {
  World world;
  for (auto _ : state) {
    auto t = Wait1000();
    while (!t.done()) world.Step(0);
  }
  state.SetItemsProcessed(state.iterations() * 1000);
}
BENCHMARK(WaitForFrame);

static void CopyAndUsePtr(benchmark::State& state) {
  World world;
  auto o = SceneObject::Create("o");
  for (auto _ : state) {
    auto p = o;
    benchmark::DoNotOptimize(p->layer);
  }
}
BENCHMARK(CopyAndUsePtr);

static void CallListener(benchmark::State& state) {
  World world;
  auto o = SceneObject::Create("o");
  Event<int> e;
  int sum = 0;
  for (int i = 0; i < 100; ++i) e.Add(o, [&](int x) { sum += x; });
  for (auto _ : state) e(1);
  benchmark::DoNotOptimize(sum);
  state.SetItemsProcessed(state.iterations() * 100);
}
BENCHMARK(CallListener);

namespace {
struct Piece : Component {
  FIELDS(name, other)
  std::string name;
  Ptr<Piece> other;
};
struct Busy : Component {
  int frames = 0;

 protected:
  void OnUpdate() override { ++frames; }
};
}  // namespace
static Ptr<SceneObject> Page(int rows) {
  auto page = SceneObject::Create("page");
  for (int i = 0; i < rows; ++i) {
    auto row = SceneObject::Create("row", page);
    row->Add<Piece>();
    row->Add<Busy>();
    for (int k = 0; k < 9; ++k) SceneObject::Create("part", row)->Add<Piece>()->other = row->Get<Piece>();
  }
  return page;
}
static void IdleFrameOf1000Objects(benchmark::State& state) {
  World world;
  Page(100);
  world.Step(1 / 60.f);
  long before = allocations;
  for (auto _ : state) world.Step(1 / 60.f);
  state.counters["allocations"] = double(allocations - before);
}
BENCHMARK(IdleFrameOf1000Objects);

static void CloneAndDestroy1000Objects(benchmark::State& state) {
  World world;
  auto page = Page(100);
  for (auto _ : state) {
    page->Clone(nullptr)->Destroy();
    world.Step(0);
  }
  state.SetItemsProcessed(state.iterations() * 1000);
}
BENCHMARK(CloneAndDestroy1000Objects);
