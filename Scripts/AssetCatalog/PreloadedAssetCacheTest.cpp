/*
 * Checks the preloaded sprite tables and the store of downloaded pictures against a small
 * simulated world. The Caches fixture builds the catalog manager on a scene object, and loads move
 * on only while Step advances the world, so a test starts a load, steps, and then looks at the
 * result. The second test replaces the web with a scripted answer whose picture width tells which
 * download a sprite came from. The settings, the script and the catalog switch are shared by the
 * whole process, so the fixture's destructor puts them back.
 */
#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"
#include "Engine/Device/Web.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/CachingBundle.h"
#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/DownloadTextureManager.h"
#include "Scripts/Common/Environment.h"

using namespace Engine;
namespace U = AppConstData::Unit;

namespace {
// The number comes back as "tv" in the version file that the second test compares.
struct News : DownloadTextureManager::DownloadTextureData {
  static constexpr int TYPE_VALUE = 1002;
};
struct Caches : testing::Test {
  World world;
  // Declared after world, so it is created in a living world and let go before that world ends.
  Ptr<SceneObject> common = SceneObject::Create("Common");
  Caches() {
    Settings::Clear();
    Settings::Load(ProgramFolder() + "Sample/sample.settings");
    CachingBundle::Reset();
    // Nobody waits for this task; the Step after it gives it the frames to finish before a test
    // begins.
    common->Add<AssetCatalogManager>()->Initialize().Forget();
    Step();
  }
  ~Caches() override {
    // The script captures locals of the test body by reference, and those are gone by now.
    WebCall::scripted = nullptr;
    ContentCatalog::standIns = true;
    OnReset::Run();
    CachingBundle::Reset();
    Settings::Clear();
  }
  // Six frames of 1/60 s make a tenth of a second.
  void Step(int frames = 6) {
    while (frames-- > 0) world.Step(1 / 60.f);
  }
};
}  // namespace

TEST_F(Caches, SpritesByWhatTheyMean) {
  PreloadedAssetCache cache;
  // Before the preload the table is empty, so even a valid camp gives no sprite.
  EXPECT_FALSE(cache.Camp.GetSpriteCircle(1));
  std::vector<float> steps;
  auto load = cache.Preload({}, [&](float p) { steps.push_back(p); });
  Step();
  // An assertion, since reading the last progress step is pointless if the load never ended.
  ASSERT_TRUE(load.done());
  EXPECT_EQ(steps.size(), 7u);
  EXPECT_EQ(steps.back(), 1);
  auto name = [](const Picture& p) { return AssetName(p); };
  // 567 is far outside the table: it is translated to place 9, and 99 below to place 8.
  EXPECT_EQ(name(cache.Camp.GetSpriteCircle(567)), "cmn_icon_sort_label567");
  EXPECT_EQ(name(cache.Camp.GetSpriteCircle(99)), "cmn_icon_sort_off01");
  EXPECT_EQ(name(cache.Camp.GetSpriteCircle(U::Camp::ALL)), "cmn_icon_sort_all01");
  // As a role, 14 - 13 gives place 1; the plain 1 on the next line is already that place.
  EXPECT_EQ(name(cache.Role.GetSprite(U::Role::TANK_ROLE)), "cmn_icon_sort_role04");
  EXPECT_EQ(name(cache.Role.GetSprite(1)), "cmn_icon_sort_role04");
  EXPECT_EQ(name(cache.RankFrame.GetPlateSprite(7)), "cmn_plate_iconframe07");
  // 12 - 13 is -1, which falls outside the table.
  EXPECT_FALSE(cache.Role.GetSprite(U::Role::BURST_DAMAGE));
  EXPECT_TRUE(cache.RankFrame.IsShowRankPlusIcon(10));
  EXPECT_FALSE(cache.RankFrame.IsShowRankPlusIcon(11));
  cache.Clear();
  EXPECT_FALSE(cache.EquipType.GetSprite(2));
}

TEST_F(Caches, ServerPicturesByVersion) {
  Environment::SourceImageDataURL = "http://images/";
  ContentCatalog::standIns = false;
  int asked = 0, width = 3;
  bool down = false;
  WebCall::scripted = [&](const WebRequest& r) -> std::optional<WebAnswer> {
    // Counts the requests, so that a picture served from disk shows as an unchanged number.
    ++asked;
    EXPECT_EQ(r.url.find("http://images/news/"), 0u);
    if (down) return WebAnswer{.status = 500};
    return WebAnswer{.body = Pictures::ToPng(Picture(width, 2))};
  };
  auto images = common->Add<DownloadTextureManager>();
  images->Init();
  // The item stays alive until the load is done because the stepping happens in here.
  auto width_of = [&](const std::string& name, int version) {
    News item;
    item.image_name = name;
    item.version = version;
    auto t = images->LoadTexture("news", item);
    Step();
    EXPECT_TRUE(t.done());
    return images->GetSprite(item).width();
  };
  EXPECT_EQ(width_of("a.png", 3), 3);
  // Compared as text, so the order of the keys and the lack of spaces count too.
  EXPECT_EQ(ReadFile(DownloadTextureManager::VersionFilePath()),
            R"({"v":[{"fn":"a.png","vd":3,"tv":1002}]})");
  images->CleanLoadedCache();
  images->Init();
  EXPECT_EQ(width_of("a.png", 3), 3);
  // The second load, after memory was emptied, made no new request.
  EXPECT_EQ(asked, 1);
  images->CleanLoadedCache();
  down = true;
  EXPECT_EQ(width_of("a.png", 4), 3);  // the new one cannot be had: the old one stays
  images->CleanLoadedCache();
  down = false;
  width = 5;
  // Version 4 is asked for again, so the failed try did not record it.
  EXPECT_EQ(width_of("a.png", 4), 5);
  EXPECT_EQ(ReadFile(DownloadTextureManager::VersionFilePath()),
            R"({"v":[{"fn":"a.png","vd":4,"tv":1002}]})");
  // With version 0 the picture is shown but leaves no file.
  EXPECT_EQ(width_of("never.png", 0), 5);
  EXPECT_FALSE(FileExists(DownloadTextureManager::TemporaryFolderPath() + "never.png"));

  // Names that would leave the folder are shown, not stored.
  for (auto* name : {"../evil.png", "version", "/etc/x.png", "a/../../b.png"})
    EXPECT_EQ(width_of(name, 2), 5);
  EXPECT_FALSE(FileExists(DataFolder() + "cache/evil.png"));
  // An empty list keeps nothing: the entry and its file both go.
  images->CheckVersionFile(std::vector<News>{});
  Step();
  EXPECT_EQ(ReadFile(DownloadTextureManager::VersionFilePath()), R"({"v":[]})");
  EXPECT_FALSE(FileExists(DownloadTextureManager::TemporaryFolderPath() + "a.png"));
  // The address set at the top is not put back by the fixture.
  Environment::Reset();
}
