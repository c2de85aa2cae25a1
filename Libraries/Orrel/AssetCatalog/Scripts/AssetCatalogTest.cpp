#include <filesystem>
#include <mutex>
#include <set>

#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"
#include "Engine/Device/WebServer.h"
#include "Engine/Sound/Recording.h"
#include "Engine/StepUntil.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AutoReleaseAssetCatalogAsset.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/CachingBundle.h"

using namespace Engine;

namespace {
struct Note {
  FIELDS(text)
  std::string text;
};
struct Sticker : Component {};
COMPONENT(Sticker)

// A content server whose files tests change and damage.
struct Content : testing::Test {
  World world;
  std::mutex mutex;
  std::map<std::string, WebServer::Reply> files;  // by path
  std::multiset<std::string> asked;
  std::string catalog = R"("hash":"1","labels":{"both":["a.txt","b.txt"]})", assets, bundles;
  int count = 0;
  WebServer server{[this](const WebServer::Request& r) {
    std::lock_guard hold(mutex);
    asked.insert(r.path);
    auto it = files.find(r.path);
    return it == files.end() ? WebServer::Reply{.status = 404} : it->second;
  }};
  Ptr<AssetCatalogManager> manager;

  Content() {
    Settings::Clear();
    Settings::Load(ProgramFolder() + "Sample/sample.settings");
    CachingBundle::Reset();
    BackgroundJob::atOnce = false;
    manager = SceneObject::Create("Common")->Add<AssetCatalogManager>();
    ContentCatalog::standIns = false;
  }
  ~Content() override {
    ContentCatalog::standIns = true;
    BackgroundJob::atOnce = true;
    OnReset::Run();
    CachingBundle::Reset();
    Settings::Clear();
  }
  // Puts a bundle of these files on the server; gives its path there.
  std::string Bundle(const std::string& name, std::vector<std::pair<std::string, std::string>> content,
                     int version = 1) {
    std::string packed = Archive::Pack(content),
                hash = AssetBundleUtils::GetHash128(packed + std::to_string(version));
    std::string file = name + "_" + hash + ".bundle";
    std::string hashed = AssetBundleUtils::GetHashName(file, CachingBundle::Salt(), Hash128::Parse(hash));
    std::string padding(size_t(AssetBundleUtils::GetPaddingSize(hashed, Hash128::Parse(hash))), '?');
    for (auto& [address, bytes] : content)
      assets += (assets.empty() ? "" : ",") + Format("\"{0}\":{1}", address, count);
    bundles +=
        Format("{0}{{\"name\":\"Android/{1}\",\"hash\":\"{2}\",\"size\":{3},\"checksum\":{4},\"timeout\":0}}",
               count++ ? "," : "", file, hash, int(packed.size()), int64_t(Archive::Checksum(packed)));
    std::lock_guard hold(mutex);
    files["/Android/" + hashed] = {.body = padding + packed};
    return "/Android/" + hashed;
  }
  void Publish(const std::string& hash = "1") {
    std::lock_guard hold(mutex);
    files["/Android/catalog.json"] = {.body = "{" + catalog + ",\"assets\":{" + assets + "},\"bundles\":[" +
                                              bundles + "]}"};
    files["/Android/catalog.hash"] = {.body = hash};
  }
  void Begin() {
    Publish();
    Await(manager->Initialize(server.url() + "Android/catalog.json"));
  }
  template <class T>
  T Await(Task<T> task) {
    if (!StepUntil([&] { return task.done(); })) throw std::runtime_error("this never ends");
    if constexpr (std::is_void_v<T>) {
      std::exception_ptr error;
      Catch(std::move(task), &error).Forget();
      if (error) std::rethrow_exception(error);
    } else {
      std::exception_ptr error;
      T out{};
      CatchValue(std::move(task), &error, &out).Forget();
      if (error) std::rethrow_exception(error);
      return out;
    }
  }
  void Frame() {
    world.Step(1 / 60.f);
    usleep(500);
  }
  static Task<> Catch(Task<> t, std::exception_ptr* error) {
    try {
      co_await t;
    } catch (...) {
      *error = std::current_exception();
    }
  }
  template <class T>
  static Task<> CatchValue(Task<T> t, std::exception_ptr* error, T* out) {
    try {
      *out = co_await t;
    } catch (...) {
      *error = std::current_exception();
    }
  }
  std::string Text(const std::string& key) { return Await(manager->LoadAssetAsync<TextAsset>(key)).bytes; }
  int Asked(const std::string& path) {
    std::lock_guard hold(mutex);
    return int(asked.count(path));
  }
  static size_t CachedFiles() {
    std::error_code none;
    size_t n = 0;
    for ([[maybe_unused]] auto& f :
         std::filesystem::directory_iterator(CachingBundle::SaveBundlePath(), none))
      ++n;
    return n;
  }
};
}  // namespace

TEST_F(Content, DownloadedOnceAndFoundAgainAfterARestart) {
  auto path = Bundle("text", {{"a.txt", "alpha"}, {"b.txt", "beta"}});
  Begin();
  int64_t size = Await(manager->GetDownloadSize("both"));
  EXPECT_GT(size, 100);
  auto one = manager->LoadAsset<TextAsset>("a.txt"), two = manager->LoadAsset<TextAsset>("b.txt");
  Await(WhenAll(one.AsTask(), two.AsTask()));
  EXPECT_EQ(one.GetAsset().bytes + two.GetAsset().bytes, "alphabeta");
  EXPECT_EQ(Asked(path), 1);
  EXPECT_EQ(Await(manager->GetDownloadSize("both")), 0);
  EXPECT_EQ(Await(manager->LoadAssets<TextAsset>({"both"}).AsTask()).size(), 2u);

  manager->UnloadAllAssets(true);
  CachingBundle::Save();
  CachingBundle::Reset();  // a new start of the program, which was killed in another download
  WriteFile(CachingBundle::SaveBundlePath() + "/_temp__half", "half");
  Begin();
  EXPECT_EQ(CachedFiles(), 1u);
  EXPECT_EQ(Text("a.txt"), "alpha");
  EXPECT_EQ(Asked(path), 1);

  // Another title pass before anything was saved does not forget the session's bundles.
  auto later = Bundle("more", {{"c.txt", "gamma"}});
  Begin();
  EXPECT_EQ(Text("c.txt"), "gamma");
  Begin();
  manager->UnloadAllAssets(true);
  EXPECT_EQ(Text("c.txt"), "gamma");
  EXPECT_EQ(Asked(later), 1);
}

TEST_F(Content, AProgramThatIsKilledKeepsWhatItHadDownloaded) {
  auto path = Bundle("text", {{"a.txt", "alpha"}});
  Begin();
  EXPECT_EQ(Text("a.txt"), "alpha");
  manager->UnloadAllAssets(true);
  StepUntil([] { return FileExists(DataFolder() + CachingBundle::BundleVersionFileName()); });
  CachingBundle::Reset();
  Begin();
  EXPECT_EQ(Text("a.txt"), "alpha");
  EXPECT_EQ(Asked(path), 1);
}

TEST_F(Content, ATitlePassForgetsNothingWhileTheListIsBeingWritten) {
  auto path = Bundle("text", {{"a.txt", "alpha"}});
  Begin();
  EXPECT_EQ(Text("a.txt"), "alpha");
  manager->UnloadAllAssets(true);
  CachingBundle::SaveAsync().Forget();
  Begin();
  EXPECT_EQ(Text("a.txt"), "alpha");
  EXPECT_EQ(Asked(path), 1);
}

TEST_F(Content, DamagedBundlesAreNeverUsed) {
  auto path = Bundle("text", {{"a.txt", "alpha"}});
  Begin();
  EXPECT_EQ(Text("a.txt"), "alpha");
  manager->UnloadAllAssets(true);
  for (auto& f : std::filesystem::directory_iterator(CachingBundle::SaveBundlePath())) {
    std::string file = ReadFile(f.path().string());
    file[file.size() - 30] ^= 1;
    WriteFile(f.path().string(), file);
  }
  EXPECT_EQ(Text("a.txt"), "alpha");  // it was fetched once more
  EXPECT_EQ(Asked(path), 2);

  // The server itself has a damaged one, then an error page, then only half of it.
  manager->UnloadAllAssets(true);
  CachingBundle::ClearCache();
  auto good = files[path];
  auto bad = [&](WebServer::Reply reply) {
    std::lock_guard hold(mutex);
    files[path] = std::move(reply);
  };
  auto damaged = good;
  damaged.body[damaged.body.size() - 30] ^= 1;
  auto half = good;
  half.cut = int64_t(half.body.size() / 2);
  for (auto& reply : {damaged, WebServer::Reply{.body = "<html>"}, half, WebServer::Reply{.status = 503}}) {
    bad(reply);
    EXPECT_THROW(Text("a.txt"), RemoteProviderException);
    EXPECT_EQ(CachedFiles(), 0u);
  }
  bad(good);
  EXPECT_EQ(Text("a.txt"), "alpha");
}

TEST_F(Content, ANewVersionReplacesTheOldFile) {
  Bundle("text", {{"a.txt", "old"}});
  Begin();
  EXPECT_EQ(Text("a.txt"), "old");
  manager->UnloadAllAssets(true);
  assets = bundles = "";
  count = 0;
  catalog = R"("hash":"2")";
  Bundle("text", {{"a.txt", "new"}}, 2);
  Publish("2");
  Await(manager->UpdateCatalog());
  EXPECT_EQ(Text("a.txt"), "new");
  EXPECT_EQ(CachedFiles(), 1u);
}

TEST_F(Content, AnOldBundleUnderTheNewNameIsRefused) {
  auto old = Bundle("text", {{"a.txt", "old"}});
  assets = bundles = "";
  count = 0;
  auto fresh = Bundle("text", {{"a.txt", "new"}}, 2);
  // Its filler fits the new name, so only the checksum can tell.
  std::string stale = Archive::Pack({{"a.txt", "old"}}), &served = files[fresh].body;
  served = served.substr(0, served.size() - Archive::Pack({{"a.txt", "new"}}).size()) + stale;
  Begin();
  EXPECT_THROW(Text("a.txt"), RemoteProviderException);
  EXPECT_EQ(CachedFiles(), 0u);
  EXPECT_EQ(Asked(old), 0);
}

TEST_F(Content, NamesThatLeadOutStayInTheCache) {
  const std::string outside = DataFolder();
  SetDataFolder(outside + "a/b/c/");
  for (auto* name : {"../../../outside", "/etc/outside", "..", "%2e%2e/outside", "a\\u0000b", ""}) {
    assets = bundles = "";
    count = 0;
    Bundle(name, {{"a.txt", "alpha"}});
    Publish();
    Await(manager->Initialize(server.url() + "Android/catalog.json"));
    try {
      Text("a.txt");
    } catch (const RemoteProviderException&) {
    }
    manager->UnloadAllAssets(true);
  }
  for (auto& file : std::filesystem::recursive_directory_iterator(outside))
    EXPECT_TRUE(file.is_directory() || file.path().string().starts_with(DataFolder())) << file.path();
}

TEST_F(Content, AListOfVersionsThatWasCutShortOnlyCostsADownload) {
  auto path = Bundle("text", {{"a.txt", "alpha"}});
  Begin();
  EXPECT_EQ(Text("a.txt"), "alpha");
  manager->UnloadAllAssets(true);
  CachingBundle::Save();
  CachingBundle::Reset();
  int cut = 0;
  for (auto& file : std::filesystem::recursive_directory_iterator(DataFolder()))
    if (file.path().filename() == CachingBundle::BundleVersionFileName()) {
      std::filesystem::resize_file(file.path(), file.file_size() / 2);
      ++cut;
    }
  ASSERT_EQ(cut, 1);
  Begin();
  EXPECT_EQ(Text("a.txt"), "alpha");
  EXPECT_EQ(Asked(path), 2);
}

TEST_F(Content, AStalledDownloadIsGivenUpAndTwoNeverShareAFile) {
  auto path = Bundle("text", {{"a.txt", std::string(300'000, 'x') + "end"}, {"b.txt", "beta"}});
  Begin();
  auto good = files[path];
  {
    std::lock_guard hold(mutex);
    files[path].silent = true;
  }
  auto options = *ContentCatalog::Locators()[0]->bundles[0]->Data;
  ContentCatalog::Locators()[0]->bundles[0]->Data->RetryCount = 0;
  ContentCatalog::Locators()[0]->bundles[0]->Data->Timeout = 1;
  try {
    Text("b.txt");
    FAIL();
  } catch (const RemoteProviderException& e) {
    EXPECT_EQ(e.WebError, "Request timeout");
  }
  ContentCatalog::Locators()[0]->bundles[0]->Data = options;
  {
    std::lock_guard hold(mutex);
    files[path] = good;
  }
  int before = Asked(path);
  auto preload = manager->Preload("both");
  auto load = manager->LoadAssetAsync<TextAsset>("b.txt");
  EXPECT_TRUE(Await(std::move(preload)));
  EXPECT_EQ(Await(std::move(load)).bytes, "beta");
  EXPECT_EQ(Asked(path), before + 1);
  EXPECT_EQ(CachedFiles(), 1u);
}

TEST_F(Content, AFullDiskFailsTheLoadAndLosesNothing) {
  Bundle("text", {{"a.txt", "alpha"}});
  Begin();
  WriteFile(DataFolder() + "kept", "kept");
  std::filesystem::remove_all(CachingBundle::SaveBundlePath());
  WriteFile(CachingBundle::SaveBundlePath(), "a file where the folder should be");
  EXPECT_THROW(Text("a.txt"), RemoteProviderException);
  std::filesystem::remove(CachingBundle::SaveBundlePath());
  EXPECT_EQ(Text("a.txt"), "alpha");
}

TEST_F(Content, LoadsLiveAsLongAsTheirOwnersWhateverTheMoment) {
  Bundle("text", {{"a.txt", "alpha"}});
  EXPECT_THROW(manager->LoadAsset<TextAsset>("a.txt"), OrrelException) << "before Initialize";
  Begin();
  for (int frames : {0, 1, 2, 3, 5, 8, 50}) {  // cancelled at every step of a load
    CachingBundle::ClearCache();
    CancelSource owner;
    auto load = manager->LoadAssetAsync<TextAsset>("a.txt", owner.token());
    for (int i = 0; i < frames; ++i) Frame();
    owner.Cancel();
    Await([](Task<TextAsset> t) -> Task<> {
      try {
        co_await t;
      } catch (const Cancelled&) {
      }
    }(std::move(load)));
    EXPECT_TRUE(StepUntil([] { return !EncryptedAssetBundleProvider::AssetBundleCount(); })) << frames;
  }
  // The marker frees the load with its object, and nobody else's reference.
  auto mine = manager->LoadAsset<TextAsset>("a.txt"), other = manager->LoadAsset<TextAsset>("a.txt");
  Await(mine.AsTask());
  auto view = SceneObject::Create("view");
  AutoReleaseAssetCatalogAsset::Create(view, mine);
  view->Destroy();
  Frame();
  EXPECT_FALSE(mine.IsValid());
  EXPECT_EQ(other.GetAsset().bytes, "alpha");
  mine.Dispose();
  manager->UnloadAllAssets(true);
  EXPECT_FALSE(other.IsValid());
}

TEST_F(Content, CacheLevelsAndFailures) {
  Bundle("text", {{"a.txt", "alpha"}});
  Begin();
  std::map<int, LoadAssetOperation<TextAsset>> ops;
  for (int level : {-1, 0, 5, 6})
    Await((ops[level] = manager->LoadAsset<TextAsset>("a.txt", level)).AsTask());
  auto valid = [&] {
    std::string s;
    for (auto& [level, op] : ops) s += op.IsValid() ? 'x' : '-';
    return s;
  };
  manager->UnloadAssetsByCacheLevel(5);
  EXPECT_EQ(valid(), "xx-x");
  manager->UnloadAllAssets();
  EXPECT_EQ(valid(), "x---");
  manager->UnloadAllAssets(true);
  EXPECT_EQ(valid(), "----");

  std::string heard;
  std::vector<bool> counted;
  manager->LoadTask.OnLoaded = [&](bool some) { counted.push_back(some); };
  manager->AddErrorHandler(manager, [&](std::exception_ptr) { heard += "failed "; });
  EXPECT_THROW(Text("missing.txt"), NotLoadedException);
  Frame();
  EXPECT_EQ(heard, "failed ");
  EXPECT_FALSE(counted.back());
  EXPECT_FALSE(manager->IsExists("missing.txt"));
  EXPECT_TRUE(manager->IsExists("a.txt"));
}

TEST_F(Content, EveryKindOfAssetFromFilesAndWithoutThem) {
  SoundClip beep{1, std::vector<int16_t>(2400, 500)};
  Picture red(4, 2);
  red.Clear(0xffff0000);
  Bundle("mixed", {{"note.asset", R"({"text":"hello"})"},
                   {"beep.ogg", EncodeSound(beep)},
                   {"sheet.png[one]", Pictures::ToPng(red)},
                   {"sheet.png[two]", Pictures::ToPng(red)}});
  Begin();
  EXPECT_EQ(Await(manager->LoadAssetAsync<std::shared_ptr<Note>>("note.asset"))->text, "hello");
  EXPECT_EQ(Await(manager->LoadAssetAsync<ClipRef>("beep.ogg"))->pcm, beep.pcm);
  EXPECT_EQ(Await(manager->LoadAssetAsync<Picture>("sheet.png[one]")).width(), 4);
  auto sheet = manager->LoadAssets<Picture>({"sheet.png"});
  EXPECT_EQ(Await(sheet.AsTask()).size(), 2u);
  EXPECT_EQ(sheet.GetAsset("two").At(0, 0), 0xffff0000);

  ContentCatalog::standIns = true;
  EXPECT_TRUE(Await(manager->LoadAssetAsync<Picture>("Icon/item/item_0000001.png")));
  EXPECT_GT(Await(manager->LoadAssetAsync<ClipRef>("Sound/SE/se_sys_button_go.ogg"))->Frames(), 100);
  auto copy = Await(manager->InstantiateAsync("Screen/Sticker.template", SceneObject::Create("parent")));
  EXPECT_TRUE(copy->Get<Sticker>());
  EXPECT_THROW(Text("MasterData/none.bytes"), NotLoadedException);
  EXPECT_TRUE(manager->IsExists("beep.ogg"));
  EXPECT_FALSE(manager->IsExists("Icon/item/item_0000001.png"));
  EXPECT_FALSE(Await(manager->ExistsAsset("Icon/item/item_0000001.png")));
}

TEST(ContentRequests, ALoadUnderWayEndsWithItsWorld) {
  std::weak_ptr<ContentEntry> loading;
  {
    World world;
    auto entry = std::make_shared<ContentAssets<TextAsset>>();
    loading = entry;
    ContentRequest request(entry);
    request.OnCompleted([request](std::exception_ptr) { request.Release(); });
  }
  EXPECT_TRUE(loading.expired());
}
