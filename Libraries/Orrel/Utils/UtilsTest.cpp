#include "Engine/Data/MessagePack.h"
#include "Libraries/Orrel/Framework/WaitForQueueRoutine.h"
#include "Libraries/Orrel/Utils/AssetSingleton.h"
#include "Libraries/Orrel/Utils/ExtensionMethods.h"
#include "Libraries/Orrel/Utils/NowUtil.h"
#include "Libraries/Orrel/Utils/NumericUtil.h"
#include "Libraries/Orrel/Utils/Prefs.h"
#include "Libraries/Orrel/Utils/SceneSingleton.h"
#include "Libraries/Orrel/Utils/StringUtil.h"

using namespace Engine;
namespace {
struct Service : SceneSingleton<Service> {};
struct Record {
  FIELDS(name, level, rate, seen, list)
  std::string name;
  int level = 0;
  float rate = 0;
  bool seen = false;
  std::vector<int> list;
};
struct Host : Component {};
}  // namespace

TEST(Utils, aServiceExistsOnce) {
  World world;
  auto a = SceneObject::Create("a"), b = SceneObject::Create("b");
  EXPECT_FALSE(Service::HasInstance());
  auto first = a->Add<Service>(), second = b->Add<Service>();
  EXPECT_EQ(Service::Inst(), first);
  EXPECT_FALSE(second) << "its component goes, its object stays";
  EXPECT_TRUE(b);
  a->Destroy();
  std::string log;
  Log::written = [&](LogType, const std::string& text) { log = text; };
  EXPECT_FALSE(Service::Inst());
  Log::written = {};
  EXPECT_EQ(log, "Service is nothing");
  world.Step(0);
  EXPECT_EQ(b->Add<Service>(), Service::Inst());
}

TEST(Utils, preferencesKeepTheirTypes) {
  Prefs::Save("record", Record{"[名前] <&>", 12, .5f, true, {3, 1}});
  auto r = Prefs::Load<Record>("record");
  EXPECT_EQ(r.name, "[名前] <&>");
  EXPECT_TRUE(r.level == 12 && r.rate == .5f && r.seen && r.list == (std::vector{3, 1}));
  Prefs::Save("flag", true);
  Prefs::Save("text", std::string());
  Prefs::Save("day", DateTime(2021, 2, 3));
  EXPECT_TRUE(Prefs::Load<bool>("flag"));
  EXPECT_TRUE(Prefs::HasKey("text"));
  EXPECT_EQ(Prefs::Load<std::string>("text", "default"), "");
  EXPECT_EQ(Prefs::Load<DateTime>("day"), DateTime(2021, 2, 3));
  EXPECT_EQ(Prefs::Load("none", 7), 7);
  EXPECT_THROW(Prefs::Load<int>("flag"), DataError) << "another type is no default";
  Prefs::DeleteAll();
  EXPECT_FALSE(Prefs::HasKey("flag"));
}

TEST(Utils, textsAndNumbers) {
  EXPECT_EQ(StringUtil::ReplaceEndLine("a\\nb¥nc"), "a\nb\nc");
  EXPECT_EQ(StringUtil::SingleLine("a\\nb¥nc"), "ab¥nc");
  EXPECT_EQ(StringUtil::SubstringAtLength("0123456789", 4), (std::vector<std::string>{"0123", "4567", "89"}));
  EXPECT_EQ(StringUtil::UpperCamelToSnakeCase("UnitRankUP"), "unit_rank_u_p");
  EXPECT_EQ(StringUtil::ToTotalPowerString(99'999), "99999");
  EXPECT_EQ(StringUtil::ToTotalPowerString(123'456'789), "12345万");
  EXPECT_EQ(NumericUtil::GetDigit(9'999'999), 7);
  EXPECT_EQ(NumericUtil::GetDigit(-345), 3);
  EXPECT_EQ(NumericUtil::GetDigitNumber(12345, 2), 4);
  EXPECT_EQ(NumericUtil::GetDigitNumber(12345, 6), 0);
  EXPECT_EQ(ArrayExtensions::ToStringCsv(std::vector{3, 1, 2}), "3,1,2");
  std::vector<Record> records{{"a", 2}, {"b", 1}, {"c", 2}};
  EXPECT_EQ(LinqExtension::DistinctBy(records, &Record::level).size(), 2u);
  EXPECT_EQ(ExtensionMethods::OrderBy(records, "level")[0].name, "b");
  EXPECT_EQ(ExtensionMethods::OrderByDescending(records, "name")[0].name, "c");
  EXPECT_EQ(ExtensionMethods::OrderBy(records, "level").ThenByDescending("name")[1].name, "c");
}

TEST(Utils, jobsRunSoManyAtATime) {
  World world;
  auto host = SceneObject::Create("host")->Add<Host>();
  int running = 0, most = 0, done = 0;
  auto job = [&]() -> Routine {
    most = std::max(most, ++running);
    co_await NextFrame();
    --running;
    ++done;
  };
  std::deque<Routine> jobs;
  for (int i = 0; i < 12; ++i) jobs.push_back(job());
  WaitForQueueRoutine waiter(host, jobs, 5);
  for (int frame = 0; !waiter.IsDone(); ++frame) {
    ASSERT_LT(frame, 10);
    world.Step(0);
  }
  EXPECT_EQ(most, 5);
  EXPECT_EQ(done, 12);
  EXPECT_TRUE(WaitForQueueRoutine(host, jobs, 5).IsDone()) << "nothing to do";
}

TEST(Utils, unixTimeFollowsTheServer) {
  NowUtil::Adjust(1000);
  EXPECT_NEAR(NowUtil::NowF(), 1000, 2);
  EXPECT_NEAR(NowUtil::DeltaF(990.0), -10, 2);
  EXPECT_EQ(NowUtil::DeltaF(3e9), 2147483647.0);
  EXPECT_EQ(NowUtil::ConvertToUnixTime(NowUtil::ConvertToDateTime(86400)), 86400);
  NowUtil::Adjust(NowUtil::DeviceNowF());
}
