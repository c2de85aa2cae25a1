#include "Sample/TestWorld.h"
#include "Scripts/Common/AppData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/UserAccount.h"
#include "Scripts/Debug/DebugController.h"
#include "Scripts/Debug/DebugLaunch.h"
#include "Scripts/Debug/DebugManager.h"

using namespace Engine;

namespace {
struct DebugBoot : TestWorld {
  DebugBoot() {
    Common::RuntimeInit();
    Finish(DebugLaunch::Launch({}));
    Finish(Common::Inst()->InitUserAccount(false));
  }
  ~DebugBoot() override { Environment::Reset(); }
  void Finish(Task<> task) {
    EXPECT_TRUE(Wait([&] { return task.done(); }));
  }
  static const std::string& Uuid() { return Common::Inst()->AppData()->UUID; }
};
}  // namespace

TEST_F(DebugBoot, onlyADevelopmentServerIsAskedForAnIdentityAndTheLogDoesNotShowIt) {
  const std::string own = Uuid();
  std::string log;
  const auto before = std::exchange(Log::written, [&](LogType, const std::string& line) { log += line; });
  Environment::SetServer(Environment::ServerID::PROD);
  Finish(DebugController::FetchUuid(server->AccountId(), {}));
  EXPECT_EQ(Uuid(), own);

  Environment::SetServer(Environment::ServerID::DEV_01);
  Finish(DebugController::FetchUuid(server->AccountId(), {}));
  Log::written = before;
  EXPECT_NE(Uuid(), own);
  EXPECT_TRUE(log.contains("update new uuid"));
  EXPECT_FALSE(log.contains(Uuid()));
}

TEST_F(DebugBoot, theReportHasElevenSectionsAndNamesTheAccount) {
  const std::string report = DebugManager::GetReportInfo();
  EXPECT_EQ(Split(report, "■", false).size(), 11u);
  EXPECT_TRUE(report.starts_with("■詳細\n\n\n■再現手順"));
  EXPECT_TRUE(report.contains(Format("アカウントID: {0}\n", server->AccountId())));
  EXPECT_TRUE(report.contains("接続環境：DEV_01\n"));
}

TEST(DebugObserver, needsAServerAndAnAccountBehindSlashes) {
  const auto observer = DebugController::ParseObserver({"client", "/301", "/12345678901", "--page"});
  ASSERT_TRUE(observer);
  EXPECT_EQ(observer->ServerId, 301);
  EXPECT_EQ(observer->AccountId, 12345678901);
  for (auto* line : {"client", "client /301", "client 301 12345", "client /x /12345"})
    EXPECT_FALSE(DebugController::ParseObserver(Split(line, " "))) << line;
}
