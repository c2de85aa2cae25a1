// The program may be killed at any moment: what the player was told is stored, and nothing is paid without
// its counterpart. `--gtest_repeat=20` makes it 200 kills.
#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <csignal>
#include <thread>

#include "Engine/Data/Json.h"
#include "Engine/Device/Preferences.h"
#include "Libraries/Orrel/Utils/Prefs.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Sample/Server/Values.h"
#include "Sample/TestAtHome.h"
#include "Scripts/Common/Network/Server.h"

using namespace Engine;

namespace {
constexpr int GACHA = 11, TICKET = 6170001, PRICE = 300;
constexpr int MOST_DRAWS = 8;  // more would earn a bonus
struct Standing {
  int draws = 0;
  int64_t means = 0;  // for so many more: tickets, and gems without them
};
Standing Stored(const std::string& file) {
  const Value state = Json::Read(ReadFile(file));
  const Value& player = state["players"][state["use_server_id"].ToText()];
  Standing standing{.draws = int(player["gacha_history"].AsList().size())};
  for (auto& item : player["UserItem"].AsList()) {
    if (item["item_id"] == Sample::GEM) standing.means += item["amount"].To<int64_t>() / PRICE;
    if (item["item_id"] == TICKET) standing.means += item["amount"].To<int64_t>();
  }
  return standing;
}
Task<> Draw() {
  co_await Server::Change(
      "Gacha", "drawGacha",
      {{"gacha_id", GACHA}, {"client_show_date", Format("{0:yyyy/MM/dd}", ServerTimeKeeper::Inst().Now())}});
}
Task<> DrawOnAndOn(int tell) {
  for (int draws = 1; draws <= MOST_DRAWS; ++draws) {
    co_await Draw();
    Prefs::Save("draws", draws);
    if (write(tell, &draws, sizeof draws) != sizeof draws) _exit(1);
  }
}
}  // namespace

struct Kills : TestAtHome {
  using Clock = std::chrono::steady_clock;

  // Plays on in a process of its own, which is killed somewhere in the draw after so many; gives the last
  // draw that the player was told of.
  int PlayUntilKilled(int draws, float part) {
    int ends[2];
    if (pipe(ends)) throw std::runtime_error("no pipe");
    const pid_t child = fork();
    if (child == 0) {
      DrawOnAndOn(ends[1]).Forget();
      for (;;) world.Step(1 / 60.f);
    }
    close(ends[1]);
    int told = 0;
    const auto hear = [&] { return read(ends[0], &told, sizeof told) == sizeof told; };
    auto last = Clock::now(), before = last;
    while (told < draws && hear()) before = std::exchange(last, Clock::now());
    std::this_thread::sleep_for((last - before) * part);
    kill(child, SIGKILL);
    waitpid(child, nullptr, 0);
    while (hear()) {
    }
    close(ends[0]);
    return told;
  }
};

TEST_F(Kills, loseNothingThatWasConfirmed) {
  constexpr int KILLS = 10;
  const std::string file = DataFolder() + "server.json";
  Draw().Forget();  // the day's free one
  ASSERT_TRUE(Wait([&] { return Stored(file).draws == 1; }));
  const std::string before = ReadFile(file);
  const Standing first = Stored(file);
  static Random moments(getpid());
  int confirmed = 0;
  for (int i = 0; i < KILLS; ++i) {
    Prefs::Save("draws", 0);
    Preferences::Close();
    const int told = PlayUntilKilled(moments.Range(1, 4), moments.Range(0.f, 1.2f));
    const Standing kept = Stored(file);
    const int draws = kept.draws - first.draws;
    EXPECT_GE(draws, told);
    EXPECT_LE(draws, told + 1);  // one may have been done that nobody has heard of
    EXPECT_EQ(first.means - kept.means, draws);
    EXPECT_GE(Prefs::Load<int>("draws"), told);
    WriteFile(file, before);
    confirmed += told;
  }
  std::printf("%d kills, %d confirmed draws\n", KILLS, confirmed);
  EXPECT_EQ(Errors::Take().size(), 0u);
}
