/*
 * Tests the loading of resources, the parsing of addresses, the key and value files and the log
 * shown on the device. Web answers are scripted and time passes only through World::Step, so the
 * tests need neither a network nor real waiting. The script and the log's switch are static, so
 * each test puts them back at its end for the tests that follow.
 */
#include "Engine/Ui/Make.h"
#include "Libraries/Orrel/Utils/LogForDevice.h"
#include "Libraries/Orrel/Utils/ResourceAdapter.h"
#include "Libraries/Orrel/Utils/ResourceURIParser.h"
#include "Libraries/Orrel/Utils/SimpleFileAdapter.h"

using namespace Engine;
using Method = ResourceAdapter::Method;

TEST(ResourceAdapter, loadsFromEverySource) {
  World world;
  // Polls as a caller would, but for at most 100 steps of 0.1 seconds, so that a load that never
  // ends fails the test instead of hanging it.
  auto finish = [&](ResourceAdapter::Request request) {
    for (int i = 0; i < 100 && !request->IsDone(); ++i) world.Step(0.1f);
    return request;
  };
  auto builtIn = finish(ResourceAdapter::LoadAsync<Picture>("Background/stage.png"));
  EXPECT_TRUE(builtIn->GetData<Picture>());
  EXPECT_FALSE(builtIn->GetData<ClipRef>());  // another type
  builtIn->Dispose();
  EXPECT_FALSE(builtIn->GetData<Picture>());

  WebCall::scripted = [](const WebRequest& request) {
    return request.url == "http://x/a" ? WebAnswer{.body = "text"} : WebAnswer{.status = 404, .body = "page"};
  };
  EXPECT_EQ(
      finish(ResourceAdapter::LoadAsync<TextAsset>("http://x/a", Method::WEB))->GetData<TextAsset>().bytes,
      "text");
  // The 404 answer carries the body "page", which must not come through as data.
  EXPECT_EQ(
      finish(ResourceAdapter::LoadAsync<TextAsset>("http://x/b", Method::WEB))->GetData<TextAsset>().bytes,
      "");

  WebCall::scripted = [](const WebRequest&) { return std::nullopt; };  // the movie never comes
  ResourceAdapter::ResourceRequestFromVideoPlayer::MovieDataURL = "http://x/";
  auto movie = std::make_shared<ResourceAdapter::ResourceRequestFromVideoPlayer>("m");
  movie->SetVideoPlayer(SceneObject::Create("Player")->Add<VideoPlayer>());
  EXPECT_FALSE(movie->IsDone());
  // 31 steps of 0.1 seconds make 3.1, just over the limit of 3 seconds.
  for (int i = 0; i < 31; ++i) world.Step(0.1f);
  EXPECT_TRUE(movie->IsDone());
  WebCall::scripted = nullptr;
}

TEST(ResourceURIParser, addressesAndLines) {
  using Type = ResourceURIParser::ParseType;
  struct {
    Type type;
    // The expected parts joined by "|", or "none" where the address must be refused: for four
    // parts, for a type that does not match the scheme, and for Extra.
    const char *uri, *parts;
  } rows[] = {{Type::AssetBundles, "AssetBundles/a/b", "AssetBundles|a|b"},
              {Type::AssetBundles, "AssetBundles/a/b/c", "none"},
              {Type::Resources, "Assets/a", "none"},
              {Type::Assets, "Assets/a", "Assets/a"},
              {Type::Builtins, "Builtins/a/b", "Resources|a/b"},
              {Type::Extra, "other", "none"}};
  for (auto& row : rows) {
    auto parts = ResourceURIParser::TryParseUri(row.type, row.uri);
    EXPECT_EQ(parts ? Join("|", *parts) : "none", row.parts) << row.uri;
  }
  // Covers spaces around the sign, both kinds of line end, a second "=" that cuts the value off,
  // and a line without "=", which is skipped.
  auto map = SimpleFileAdapter::ConvertKeyValueFromText("a = 1\r\nb=2=3\nc");
  EXPECT_EQ(map, (Map<std::string, std::string>{{"a", "1"}, {"b", "2"}}));
  // A name that leads out of the folder is refused.
  EXPECT_THROW(SimpleFileAdapter::SaveToDeviceAsFile("../x", ""), std::invalid_argument);
  SimpleFileAdapter::SaveToDeviceAsFile("note", "花");
  EXPECT_EQ(SimpleFileAdapter::LoadFromDeviceAsFile("note"), "花");
  EXPECT_EQ(ResourceURIParser::getAssetName("AssetBundles/a/b"), "b");
  // The scheme is known, but it is not one of a bundle.
  EXPECT_THROW(ResourceURIParser::getScheme("Builtins/a"), std::invalid_argument);
}

TEST(LogForDevice, keepsTheNewestMessages) {
  World world;
  EXPECT_FALSE(SceneObject::Create("Log")->Add<LogForDevice>());  // a tool that is off unless asked for
  LogForDevice::Enabled = true;
  auto log = Templates::Get("LogForDevice")->Clone({})->Get<LogForDevice>();
  log->object()->SetActive(true);
  // Odd numbers are plain messages and even ones warnings, 3000 of each. All 6000 still fit, so
  // the first entry keeps index 1.
  for (int i = 1; i <= 6000; ++i) Log::Write(i % 2 ? LogType::LOG : LogType::WARNING, "x");
  EXPECT_EQ(log->Entries().front().Index, 1);
  Log::Write(LogType::ERROR, "broken");
  // Message 6001 makes the log drop its oldest 1500 in one go, which leaves 1501 to 6001.
  EXPECT_EQ(log->Entries().front().Index, 1501);
  EXPECT_EQ(log->Entries().back().Index, 6001);
  // The counter still says 3000 warnings although 750 of them were among the dropped entries: it
  // counts what was written, not what is kept.
  EXPECT_NE(log->CounterText().find("Warning:3000</color>  <color=red>Error:1<"), std::string::npos);
  log->OnButtonSwitch();
  world.Step(0.1f);
  log->object()->Destroy();
  world.Step(0.1f);
  // Once destroyed, the log must have taken its handler off the global hook, or later messages
  // would reach a dead object.
  EXPECT_FALSE(Log::written);
  LogForDevice::Enabled = false;
}
