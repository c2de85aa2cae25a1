#include "Engine/Data/Json.h"
#include "Engine/Data/MessagePack.h"
#include "Engine/Device/Background.h"
#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"
#include "Engine/Device/Web.h"
#include "Engine/StepUntil.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/CachingBundle.h"
#include "Sample/Server/GameServer.h"
#include "Scripts/Common/Sound/MusicLoopPoint.h"

using namespace Engine;
using namespace Sample;

namespace {
std::string ErrorOf(const std::string& text) {
  try {
    Content::ReadText(text, "t.txt");
  } catch (const ContentError& e) {
    return e.what();
  }
  return "none";
}

struct GameServerTest : testing::Test {
  using Fields = std::vector<std::pair<std::string, std::string>>;
  World world;
  std::unique_ptr<GameServer> server;
  GameServerTest() {
    Settings::Clear();
    Settings::Load(ProgramFolder() + "Sample/sample.settings");
    Settings::Set("SAMPLE_TUTORIAL", "no");
    server = StartSampleWorld();
  }
  ~GameServerTest() { Settings::Clear(); }
  WebCall Post(WebRequest request, double timeout = 20) {
    request.url = Settings::Folder("API_ROOT") + "i.php";
    request.timeout = timeout;
    WebCall call(std::move(request));
    EXPECT_TRUE(StepUntil([&] { return call.done(); }));
    return call;
  }
  // Requests that nobody has enciphered are understood, too; the reply always is.
  Value Ask(const char* controller, const char* operation, std::string token = "", Fields parameters = {}) {
    WebRequest request{.form = {{"c", controller},
                                {"f", operation},
                                {"token", std::move(token)},
                                {"vuvir_user_id", "1"},
                                {"add_prefs", "a\tx\tb\t2"}}};
    request.form.insert(request.form.end(), parameters.begin(), parameters.end());
    return server->Open(Post(std::move(request)).body());
  }
};
}  // namespace

TEST(SampleContent, ReadsTablesAndNamesWhatIsWrong) {
  auto tables = Content::ReadText(
      "# ...\ntable A\nid | name:text | x = 5 | y\n1 | 007 |  | 2.5\n\n3000000000 | \"12\"\nvalue V = [1, "
      "2]\n"
      "record R\nid\n4\n",
      "t.txt");
  EXPECT_EQ(Json::Write(tables),
            R"({"A":[{"id":1,"name":"007","x":5,"y":2.5},{"id":3000000000,"name":"12","x":5}],)"
            R"("V":[1,2],"R":{"id":4}})");
  EXPECT_EQ(ErrorOf("table A\nid:int | b\n\n1\nx | 2"), "t.txt:5: A.id: expected a whole number, not \"x\"");
  EXPECT_EQ(ErrorOf("table A\nid\n1 | 2"), "t.txt:3: A: expected 1 cells, not 2");
  EXPECT_EQ(ErrorOf("table A\nid | id"), "t.txt:2: A.id: expected it only once");
  EXPECT_EQ(ErrorOf("id | name"), "t.txt:1: expected table, record or value");
  EXPECT_EQ(ErrorOf("table A\na\ntable A\na"), "t.txt:4: A: expected no second table of this name");
}

TEST_F(GameServerTest, LogsInAndKeepsItsStateOverARestart) {
  auto login = Ask("Index", "nativeInit");
  EXPECT_EQ(login["result_code"], 0);
  EXPECT_EQ(login["catalog_name"].ToText(), "catalog_1.json");
  std::string token = login["login_token"].ToText();
  EXPECT_EQ(Ask("User", "getAllUserData", "wrong")["result_code"], 4);
  EXPECT_EQ(Ask("Index", "account", token)["user_list"].AsList().size(), 1u);
  EXPECT_FALSE(Ask("Title", "getMst", token)["MasterData"]["MstTips"].AsList().empty());
  auto data = Ask("User", "getAllUserData", token);
  EXPECT_EQ(data["prefs_saved"], 1);
  server = nullptr;
  server = StartSampleWorld();
  auto again = Ask("User", "getAllUserData", token);
  EXPECT_EQ(Json::Write(again["UserData"]), Json::Write(data["UserData"]));
  EXPECT_EQ(Json::Write(again["UserSharedPrefs"]), R"([{"k":"a","v":"x"},{"k":"b","v":"2"}])");
}

TEST_F(GameServerTest, APlayerOfAnOlderWorldIsOnTheServerThatWasChosen) {
  server = nullptr;
  WriteFile(DataFolder() + "sample-world.json", R"({"account_id":7,"login_token":"t","use_server_id":2,)"
                                                R"("players":{"2":{"UserStatus":{"server_id":1}}}})");
  server = StartSampleWorld();
  EXPECT_EQ(Ask("User", "getAllUserData", "t")["UserData"]["UserStatus"]["server_id"], 2);
}

TEST_F(GameServerTest, OneSofaMoreThanThePlayerHasIsRefusedAndNothingOfItKept) {
  const std::string token = Ask("Index", "nativeInit")["login_token"].ToText();
  const Value before = Ask("Hotel", "getMyHotelData", token)["UserData"];
  const Value room = before["UserHotelRoom"].AsList().at(0);
  Fields parameters{{"layout_list", "-1"}, {"interior_list", "203"}, {"space_list", "1"},
                    {"x_list", "0"},       {"y_list", "0"},          {"dir_list", "1"}};
  for (auto* field : {"room_id", "shape_id", "floor", "wall", "background"})
    parameters.emplace_back(field, room[field].ToText());
  EXPECT_NE(Ask("Hotel", "saveRoomLayout", token, parameters)["result_code"], 0);
  EXPECT_TRUE(Ask("Hotel", "getMyHotelData", token)["UserData"] == before);
  for (auto& placed : before["UserHotelRoomLayout"].AsList())
    if (placed["interior_id"] == 203) parameters[0].second = placed["layout_id"].ToText();
  EXPECT_EQ(Ask("Hotel", "saveRoomLayout", token, parameters)["result_code"], 0);
}

TEST_F(GameServerTest, WhatAnOperationTakesIsToldInItsReply) {
  constexpr int LIFE_FRUIT = 8210003;
  Settings::Set("SAMPLE_SEASONED", "yes");
  const std::string token = Ask("Index", "nativeInit")["login_token"].ToText();
  auto fruits = [](const Value& reply) {
    for (auto& item : reply["UserData"]["UserItem"].AsList())
      if (item["item_id"] == LIFE_FRUIT) return item["amount"].Or(0);
    return -1;
  };
  const int before = fruits(Ask("User", "getAllUserData", token));
  Ask("Labyrinth", "getStage", token);
  EXPECT_EQ(fruits(Ask("Labyrinth", "applyLifeFruitEvent", token)), before - 1);
}

TEST_F(GameServerTest, FaultsOnDemand) {
  server->Break(Fault::maintenance, 1);
  EXPECT_EQ(Ask("Index", "nativeInit")["result_code"], 10);
  EXPECT_EQ(Ask("Index", "nativeInit")["result_code"], 0);
  for (auto fault : {Fault::refuse, Fault::cut, Fault::time_out}) {
    server->Break(fault);
    const bool isSilent = fault == Fault::time_out;
    auto call = Post({.form = {{"c", "Index"}}}, isSilent ? .2 : 20);
    EXPECT_TRUE(call.failed());
    EXPECT_EQ(call.timedOut(), isSilent);
  }
  server->Break(Fault::garbage, 1);
  EXPECT_ANY_THROW(Ask("Index", "nativeInit"));
}

TEST_F(GameServerTest, ServesItsPackedContent) {
  auto catalog = SceneObject::Create("Common")->Add<AssetCatalogManager>();
  CachingBundle::Reset();
  CachingBundle::AbHashKey = Ask("Index", "nativeInit")["ab_hash_key"].ToText();
  BackgroundJob::atOnce = false;
  auto await = [](auto task) { return StepUntil([&] { return task.done(); }); };
  EXPECT_TRUE(
      await(catalog->Initialize(Settings::Folder("CONTENT_ROOT") + "1/AssetCatalog/Android/catalog_1.json")));
  EXPECT_TRUE(catalog->IsInitialized());
  EXPECT_TRUE(await(catalog->UpdateCatalog()));
  auto load = catalog->LoadAsset<std::shared_ptr<MusicLoopPoint>>("Sound/Setting/MusicLoopPoint.asset");
  await(load.AsTask());
  ASSERT_TRUE(load.GetAsset());
  EXPECT_EQ(load.GetAsset()->DataList.size(), 54u);
  CachingBundle::Reset();
  OnReset::Run();
}
