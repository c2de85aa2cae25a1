#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/CachingBundle.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Environment.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/Network/NetManager.h"

using namespace Engine;

namespace {
struct Loaders : testing::Test {
  World world;
  AssetLoader loader;
  Ptr<Image> image;
  Ptr<AssetCatalogManager> catalog;
  Loaders() {
    Settings::Clear();
    Settings::Load(ProgramFolder() + "Sample/sample.settings");
    CachingBundle::Reset();
    catalog = SceneObject::Create("Common")->Add<AssetCatalogManager>();
    catalog->Initialize().Forget();
    Step();
    loader.Construct();
    auto o = SceneObject::Create("view");
    o->Add<Element>();
    image = o->Add<Image>();
  }
  ~Loaders() override {
    OnReset::Run();
    CachingBundle::Reset();
    Settings::Clear();
  }
  void Step(int frames = 4) {
    while (frames-- > 0) world.Step(1 / 60.f);
  }
  template <class T>
  T Get(Task<T> task) {
    T out{};
    [](Task<T> t, T* to) -> Task<> { *to = co_await t; }(std::move(task), &out).Forget();
    Step();
    return out;
  }
  std::string Of(Task<Picture> task) { return Get(std::move(task)).address(); }
};
}  // namespace

TEST_F(Loaders, AddressesFollowTheirTemplates) {
  MstItem item;
  item.item_id = 12;
  item.image_id = 345;
  MasterData::Inst().MASTER_ITEM_LIST = {item};
  EXPECT_EQ(Of(loader.Item.LoadNoframeIconAsync(12)), "Icon/item/item_0000345.png");
  EXPECT_EQ(Of(loader.Item.LoadNoframeIconAsync(13)), "Icon/item/item_0000013.png");
  EXPECT_EQ(Of(loader.Artifact.LoadImageIconAsync(123)), "Icon/artifact/icon_af_123.png");
  EXPECT_EQ(Of(loader.Skill.LoadUnitIconAsync(100101, 2)), "Icon/skill/icon_skill_unit_100101_02.png");
  EXPECT_EQ(Of(loader.RankWord.LoadRankWordAsync(3, RankWordLoader::FrameType::LEFT)),
            "Screen/Unit/Texture/ui_gtxt_rarity01_l.png[gtxt_rarity01_03_l]");
  EXPECT_EQ(Of(loader.Memory.LoadSeriesStill(12, MemoryLoader::StillType::GrayThumbnail)),
            "Thumbnail/MemoryStill/thumbnail_still_memory_0012/memory_secret_001200.png");
  EXPECT_THROW((void)loader.Memory.LoadSeriesStill(12, MemoryLoader::StillType(3)),
               UnsupportedValueException);
  EXPECT_EQ(Of(loader.UnitSign.LoadCharacterSignAsync(7)), "Icon/sign/unit_sign_007.png");
  EXPECT_EQ(UnitPuppetLoader::AssetPath(5), "UnitPuppet/unit_puppet_000005/unit_puppet_000005.template");
  Environment::SourceMovieDataURL = "http://m/";
  NetManager::ResHashKey = "";
  EXPECT_EQ(loader.Movie.GetUrl("live/", "a"), "http://m/live/a.mp4");
  NetManager::ResHashKey = "k";
  EXPECT_EQ(loader.Movie.GetUrl("live/", "a").size(), std::string("http://m/live/").size() + 36);
  NetManager::ResHashKey = "";
  Environment::Reset();
}

TEST_F(Loaders, OnlyTheLatestAttachChangesAnImage) {
  loader.Artifact.AttachImageIcon(image, 1);
  loader.Item.AttachNoframeIcon(image, 2);
  Step();
  EXPECT_EQ(image->sprite.address(), "Icon/item/item_0000002.png");
  EXPECT_EQ(image->color, (Color{255, 255, 255, 255}));
  loader.UnitIllust.AttachUnitIcon(image, -1);
  Step();
  EXPECT_FALSE(image->enabled());
  loader.UnitIllust.AttachUnitIcon(image, 9);
  Step();
  EXPECT_TRUE(image->enabled());

  // Kept icons survive their images, not the catalog's forced unload.
  auto icon = Get(loader.UnitIllust.LoadIconAsync(9));
  EXPECT_EQ(Get(loader.UnitIllust.LoadIconAsync(9)), icon);
  catalog->UnloadAllAssets(true);
  EXPECT_TRUE(Get(loader.UnitIllust.LoadIconAsync(9)));
  loader.Logo.AttachCampLogo(image, 7).Forget();
  Step();
  EXPECT_FALSE(image->object()->active());
  loader.Logo.AttachCampLogo(image, 1).Forget();
  image->object()->Destroy();
  Step();
}

TEST_F(Loaders, APictureStaysUntilTheNextOneIsThereOrIsKnownNotToCome) {
  const auto attach = [&](int unitId) {
    ImageAttach::Load(image, ImageAttach::Hide::IF_NONE, Format(UnitIllustLoader::ILLUST_PATH, unitId));
  };
  attach(1);
  EXPECT_FALSE(image->enabled());  // it would be a white panel
  Step();
  const Picture first = image->sprite;
  EXPECT_TRUE(image->enabled() && first);
  attach(2);
  EXPECT_TRUE(image->enabled());
  EXPECT_EQ(image->sprite, first);
  Step();
  EXPECT_NE(image->sprite, first);
  ImageAttach::Load(image, ImageAttach::Hide::IF_NONE, "");
  EXPECT_FALSE(image->enabled());
  attach(1);
  Step();
  EXPECT_TRUE(image->enabled());
  ContentCatalog::standIns = false;
  attach(3);
  Step();
  ContentCatalog::standIns = true;
  EXPECT_FALSE(image->enabled());
}

TEST_F(Loaders, FailuresGiveWhatEachLoaderPromises) {
  ContentCatalog::standIns = false;
  int called = 0;
  auto count = [&](Picture) { ++called; };
  EXPECT_FALSE(Get(loader.Item.LoadNoframeIconAsync(1, count)));
  EXPECT_EQ(Get(loader.Equipment.LoadExclusiveEquipmentIconByImageId(1, {}, count)), NoneSprite::Sprite());
  EXPECT_EQ(called, 2);
  loader.Artifact.AttachImageIcon(image, 1);
  Step();
  EXPECT_EQ(image->color, (Color{0, 0, 0, 0}));
  loader.Item.AttachNoframeIcon(image, 1);
  Step();
  EXPECT_EQ(image->color, (Color{0, 0, 0, 0}));
  ContentCatalog::standIns = true;
  CancelSource gone;
  gone.Cancel();
  auto load = loader.Item.LoadNoframeIconAsync(3, count, gone.token());
  Step();
  EXPECT_EQ(called, 2);  // nobody is there to hear it
}
