// How long a frame takes while much is loaded: the longest one must not be noticed.
#include <benchmark/benchmark.h>

#include <chrono>
#include <filesystem>

#include "Engine/Device/Archive.h"
#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"
#include "Engine/Device/WebServer.h"
#include "Engine/Sound/Recording.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/CachingBundle.h"

using namespace Engine;

// Loads 30 pictures and 5 sounds at once and measures each step of the world. With argument 0 no
// catalog is loaded; with 1 a local server offers one that lists a single bundle with all 35
// assets.
static void LongestFrameWhileLoading(benchmark::State& state) {
  bool files = state.range(0);
  SetDataFolder((std::filesystem::temp_directory_path() / "asset-bench").string());
  // What an earlier run left in this folder would shorten the loading.
  std::filesystem::remove_all(DataFolder() + "aa");
  Settings::Clear();
  Settings::Load(ProgramFolder() + "Sample/sample.settings");
  World world;
  auto manager = SceneObject::Create("Common")->Add<AssetCatalogManager>();

  Picture picture(1024, 1024);
  for (int y = 0; y < 1024; ++y)
    for (int x = 0; x < 1024; ++x) picture.Row(y)[x] = 0xff000000u | uint32_t(x * y * 7 % 0xffffff);
  std::string png = Pictures::ToPng(picture);
  std::string song = EncodeSound({2, std::vector<int16_t>(48000 * 60, 77)});
  std::vector<std::pair<std::string, std::string>> content;
  for (int i = 0; i < 30; ++i) content.emplace_back(Format("p{0}.png", i), png);
  for (int i = 0; i < 5; ++i) content.emplace_back(Format("s{0}.ogg", i), song);
  std::string packed = Archive::Pack(content), hash = AssetBundleUtils::GetHash128(packed);
  std::string name = "all_" + hash + ".bundle";
  std::string stored = AssetBundleUtils::GetHashName(name, CachingBundle::Salt(), Hash128::Parse(hash));
  // The order matters: the stored name comes from name, salt and hash, and the filler size from
  // the stored name. With a filler of another length the bundle's data would not begin where the
  // reader looks for it.
  std::string filler(size_t(AssetBundleUtils::GetPaddingSize(stored, Hash128::Parse(hash))), '?');
  std::string assets;
  for (auto& [address, bytes] : content) assets += (assets.empty() ? "\"" : ",\"") + address + "\":0";
  // Size and checksum are those of the packed data alone, without the filler that the server puts
  // before it.
  std::string catalog = Format(
      R"({{"bundles":[{{"name":"Android/{0}","hash":"{1}","size":{2},"checksum":{3}}}],"assets":{{{4}}}}})",
      name, hash, int(packed.size()), int64_t(Archive::Checksum(packed)), assets);
  WebServer server([&](const WebServer::Request& r) -> WebServer::Reply {
    return {.body = r.path.ends_with(".json") ? catalog : filler + packed};
  });

  double longest = 0, sum = 0;
  int frames = 0;
  auto step = [&] {
    auto begun = std::chrono::steady_clock::now();
    world.Step(1 / 60.f);
    // Taken before the pause below, which therefore does not count. The pause leaves threads in
    // the background some time between two frames.
    double ms = std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - begun).count();
    longest = std::max(longest, ms);
    sum += ms;
    ++frames;
    usleep(2000);
  };
  auto start = manager->Initialize(files ? server.url() + "Android/catalog.json" : "");
  while (!start.done()) step();
  for (auto _ : state) {
    // All loads are begun before the next step, so that they compete for the same frames.
    std::vector<Task<>> loads;
    for (int i = 0; i < 30; ++i) loads.push_back(manager->LoadAssetAsync<Picture>(Format("p{0}.png", i)));
    for (int i = 0; i < 5; ++i) loads.push_back(manager->LoadAssetAsync<ClipRef>(Format("s{0}.ogg", i)));
    Task<> all = WhenAll(std::move(loads));
    while (!all.done()) step();
    manager->UnloadAllAssets(true);
  }
  state.counters["longest_ms"] = longest;
  // Both counters include the steps taken during Initialize, not only those of the loads.
  state.counters["mean_ms"] = sum / frames;
  CachingBundle::Reset();
}
// One iteration for each argument, so the counters describe a single loading from beginning to
// end.
BENCHMARK(LongestFrameWhileLoading)->Arg(0)->Arg(1)->Iterations(1)->Unit(benchmark::kMillisecond);
