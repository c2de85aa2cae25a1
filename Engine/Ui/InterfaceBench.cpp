#include <benchmark/benchmark.h>

#include "Engine/Ui/Make.h"

using namespace Engine;
namespace {
Ptr<SceneObject> Page(int rows) {  // ten objects a row
  auto root = SceneObject::Create("Page");
  root->Add<Element>();
  root->Add<Canvas>();
  auto column = Make::Line("Rows", root, Direction::COLUMN, 2);
  column->Get<Element>()->Fill();
  for (int i = 0; i < rows; ++i) {
    auto row = Make::Line("Row", column->object(), Direction::ROW, 4);
    row->object()->Add<Image>()->look = Make::CardLook();
    for (int k = 0; k < 3; ++k) Make::Button("Button", row->object(), "決定", Make::Face::PINK, "check");
  }
  return root;
}
}  // namespace

extern long allocations;

static void IdlePageOf1000Objects(benchmark::State& state) {
  World world;
  Page(100);
  for (int i = 0; i < 3; ++i) {
    world.Step(1 / 60.f);
    Interface::Draw();
  }
  long before = allocations;
  for (auto _ : state) {
    world.Step(1 / 60.f);
    Interface::Draw();
  }
  state.counters["allocations"] = double(allocations - before);
}
BENCHMARK(IdlePageOf1000Objects)->Unit(benchmark::kMicrosecond);

static void MovingOneOf1000Objects(benchmark::State& state) {
  World world;
  auto root = Page(100);
  auto one = Make::Text("Moving", root, "動く");
  for (int i = 0; i < 3; ++i) world.Step(1 / 60.f);
  for (auto _ : state) {
    one->Get<Element>()->position.x += 1;
    world.Step(1 / 60.f);
    Interface::Draw();
  }
}
BENCHMARK(MovingOneOf1000Objects)->Unit(benchmark::kMicrosecond);

static void LayoutOf1000Objects(benchmark::State& state) {
  World world;
  auto root = Page(100);
  auto label = root->GetInChildren<Label>();
  world.Step(1 / 60.f);
  for (auto _ : state) {
    label->text = label->text.empty() ? "決定" : "";
    Interface::LayOut();
  }
}
BENCHMARK(LayoutOf1000Objects)->Unit(benchmark::kMicrosecond);

static void DrawingAFullPage(benchmark::State& state) {
  World world;
  auto root = Page(9);
  auto group = root->Add<CanvasGroup>();
  for (auto _ : state) {
    group->alpha = group->alpha < 1 ? 1 : .99f;
    Interface::LayOut();
    Interface::Draw();
  }
}
BENCHMARK(DrawingAFullPage)->Unit(benchmark::kMillisecond);
