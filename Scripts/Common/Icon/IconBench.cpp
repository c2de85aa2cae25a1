// How many frames a page with 200 icons takes until all their pictures show, and how long the frames are.
#include <benchmark/benchmark.h>

#include <chrono>

#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"
#include "Engine/Device/Web.h"
#include "Engine/Ui/Make.h"
#include "Sample/EnterWorld.h"
#include "Sample/Looks.h"
#include "Sample/Server/GameServer.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/MasterData/MstUnit.h"

using namespace Engine;

template <class Icon, class F>
static void Show(benchmark::State& state, F fill) {
  World world;
  Sample::LoadLooks();
  Settings::Load(ProgramFolder() + "Sample/sample.settings");
  Sample::GameServer server(DataFolder() + "bench.json");
  WebCall::scripted = [&](const WebRequest& request) -> std::optional<WebAnswer> {
    auto reply = server.Answer(
        {.method = "POST", .path = request.url.substr(request.url.find('/', 8)), .form = request.form});
    if (!reply.file.empty()) reply.body = ReadFile(reply.file);
    return WebAnswer{.status = reply.status, .body = reply.body, .headers = reply.headers};
  };
  auto enter = EnterSampleWorld();
  while (!enter.done()) world.Step(1 / 60.f);

  double frames = 0, longest = 0;
  for (auto _ : state) {
    bool warm = false;
    for (int round = 0; round < 2; ++round, warm = true) {  // the first one fills the cache
      auto root = SceneObject::Create("Root");
      root->Add<Element>();
      root->Add<Canvas>();
      auto grid = Make::Line("Grid", root, Direction::GRID, 4);
      grid->cellSize = {92, 92};
      grid->Get<Element>()->Fill();
      std::vector<Ptr<Icon>> icons;
      auto isComplete = [&] {
        return std::ranges::all_of(icons,
                                   [](auto& i) { return i->ImageIcon()->sprite && i->ImageIcon()->color.a; });
      };
      int n = 0;
      double slowest = 0;
      auto begun = std::chrono::steady_clock::now();
      for (int i = 0; i < 200; ++i) {
        icons.push_back(Icon::Create(grid->object(), .5f));
        fill(*icons.back(), size_t(i));
      }
      do {
        world.Step(1 / 60.f);
        Interface::Draw();
        auto now = std::chrono::steady_clock::now();
        slowest = std::max(
            slowest, std::chrono::duration<double, std::milli>(now - std::exchange(begun, now)).count());
        ++n;
      } while (!isComplete() && n < 3000);
      if (warm) frames = n, longest = std::max(longest, slowest);
      root->Destroy();
      world.Step(1 / 60.f);
    }
  }
  state.counters["frames"] = frames;
  state.counters["longest_ms"] = longest;
  WebCall::scripted = nullptr;
}
static void ItemIcons(benchmark::State& state) {
  Show<ItemIcon>(state, [](ItemIcon& icon, size_t i) {
    auto& items = MasterData::Inst().MASTER_ITEM_LIST;
    icon.Init(items[i % items.size()].item_id, int64_t(i * i));
  });
}
static void UnitIcons(benchmark::State& state) {
  Show<UnitListIcon>(state, [](UnitListIcon& icon, size_t i) {
    auto& units = MasterData::Inst().MASTER_UNIT_LIST;
    icon.Set(units[i % units.size()].unit_id, int(i % 12) + 2, int(i) + 1);
  });
}
BENCHMARK(ItemIcons)->Iterations(1)->Unit(benchmark::kMillisecond);
BENCHMARK(UnitIcons)->Iterations(1)->Unit(benchmark::kMillisecond);
