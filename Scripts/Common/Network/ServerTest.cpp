// The two verbs against the sample server, which takes its time.
#include "Sample/Server/Operation.h"
#include "Sample/TestWorld.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UI/BackKeyAcceptor.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

OPERATION(Test, level) {
  Value::Map player{{"ReferenceLevel", call.Number("level")}};
  if (call.Number("has_broken_music")) player["UserMusic"] = Value::List{"no record"};
  call.Give(AppConstData::Item::ItemId::SUGOROKU_COIN, call.Number("coins"));
  call.reply["UserData"] = std::move(player);
}

namespace {
struct SlowServer : TestWorld {
  std::string log;
  CancelSource page;
  SlowServer() {
    world.scenes.firstLoaded.Add(nullptr, Common::RuntimeInit);
    world.scenes.Load("AppLaunch").Forget();
    TitleReady();
    slowness = 1.5;
  }
  static Value::Map To(int level) { return {{"level", level}}; }
  static int Level() { return UserData::Inst().LEVEL_SYNC_REFERENCE_LEVEL; }
  static int64_t Coins() {
    return UserItemManager::GetAmount(AppConstData::Item::ItemId::SUGOROKU_COIN, true);
  }
  static bool IsBarred() { return Common::Inst()->IsTapGuardEnabled(); }
  bool Idle() {
    return Wait([] { return !Common::Inst()->NetManager->IsLoading(); });
  }
  static Task<> Follow(Server::Reply reply, Token page, std::string* log) {
    co_await reply.With(page);
    *log += "shown ";
  }
};
}  // namespace

TEST_F(SlowServer, changesArriveThoughTheirPageHasGone) {
  Follow(Server::Change("Test", "level", To(5)), page.token(), &log).Forget();
  Follow(Server::Ask("Test", "level", {{"level", 6}, {"coins", 9}}, page.token()), {}, &log).Forget();
  Steps(10);
  page.Cancel();
  EXPECT_TRUE(Idle());
  EXPECT_EQ(Level(), 5) << "a question is only for who asked it";
  EXPECT_EQ(Coins(), 9) << "but what the player has is told once only";
  EXPECT_EQ(log, "");
  Follow(Server::Change("Test", "level", To(7)), {}, &log).Forget();
  EXPECT_TRUE(Idle());
  EXPECT_EQ(Level(), 7);
  EXPECT_EQ(log, "shown ");
}

TEST_F(SlowServer, theCostOfAValueThatCannotBeReadIsThatValue) {
  Follow(Server::Change("Test", "level", {{"level", 8}, {"has_broken_music", 1}}), {}, &log).Forget();
  EXPECT_TRUE(Idle());
  EXPECT_EQ(Level(), 8);
  EXPECT_EQ(log, "shown ");
  EXPECT_EQ(Errors::Take().size(), 1u);
}

TEST_F(SlowServer, thePlayerWaitsUntilTheAskerGoesOn) {
  auto windows = Common::Inst()->WindowManager;
  auto pressBack = [&] {
    Steps(20);
    Common::Inst()->Get<BackKeyAcceptor>()->InputAccept();
    Steps(20);
  };
  Tell("…");
  ASSERT_TRUE(Wait([&] { return windows->GetOpenWindowCount() && !windows->IsWindowGuardEnabled(); }));

  auto flow = [](std::string* log) -> Task<> {
    co_await Server::Ask("Test", "level", To(1));
    co_await Server::Change("Test", "level", To(2));
    *log += "done ";
  }(&log);
  pressBack();
  EXPECT_EQ(windows->GetOpenWindowCount(), 1) << "the page would have gone before the reply";
  for (int frame = 0; !flow.done(); ++frame, Steps(1)) ASSERT_TRUE(IsBarred()) << "in frame " << frame;
  EXPECT_FALSE(IsBarred());

  // Polling bars nothing, though it shows that something loads, and hides no request behind it from the
  // guard.
  EXPECT_FALSE(world.Find("NowLoading"));
  auto poll = Server::Ask("Test", "level", To(3), {}, {.quiet = true});
  pressBack();
  EXPECT_FALSE(IsBarred());
  EXPECT_TRUE(world.Find("NowLoading"));
  EXPECT_EQ(windows->GetOpenWindowCount(), 0);
  auto buy = Server::Change("Test", "level", To(4));
  EXPECT_TRUE(IsBarred());
  EXPECT_TRUE(Idle());
  EXPECT_FALSE(IsBarred() || world.Find("NowLoading"));
  EXPECT_TRUE(poll.done() && buy.done());
}
