#include <gtest/gtest.h>

#include "Screens/Talk/Script/TalkScript.h"
#include "Screens/Talk/Script/TalkStamp.h"

using namespace Engine;

using Mode = TalkScript::Mode;
using Step = TalkScript::Step;

namespace {
constexpr const char* SETUP =
    "---Setup\n[load chara name=A src=a][load chara name=B src=b][load bg name=smile src=7]\n---Main\n[focus "
    "B]passed over\n";

// What is said up to the end, as "speaker:text"; "?" is a choice, "!" a turn that the server is told of.
std::string Transcript(const std::string& main, Mode mode, const std::string& turns, size_t pick) {
  TalkScript script(SETUP + main, turns, mode, true);
  std::vector<std::string> said;
  for (Step step; (step = script.Advance()) != Step::END && step != Step::RAN_OUT;) {
    if (step == Step::CHOICE) script.Pick(pick);
    auto& message = script.Message();
    const bool isStamp = message.type == TalkMessageType::TYPE_STAMP;
    said.push_back((step == Step::CHOICE     ? "?"
                    : step == Step::NEW_TURN ? "!"
                                             : message.name) +
                   ":" + (isStamp ? std::to_string(message.stampId) : message.message));
  }
  return Join(" ", said);
}
}  // namespace

TEST(TalkScript, turnsAreAskedForOnceAndRepeatedAfterwards) {
  const std::string branches =
      "[focus A]hi\n[w][focus skip][link x text=one][link y text=two][select]\n"
      "[:x][focus A]X\n[w][goto z]\n[:y][focus B][bg smile]\n[:z][focus skip]bye\n[w][end]";
  const std::string answer =
      "[focus skip][link x text=one][link x text=two][select]\n"
      "[:x][focus A][link z text=first][link z bg=smile][select]\n[:z][end]";
  const std::string screen =
      "[focus skip][link far text=go scene=Gacha][select]\n[focus A]near\n[w]\n[:far][end]";
  const struct {
    const std::string& main;
    Mode mode;
    const char* turns;
    size_t pick;
    const char* said;
  } cases[] = {
      {branches, Mode::LIVE, "", 0, "A:hi ?:one A:X !:bye"},
      {branches, Mode::LIVE, "", 1, "A:hi ?:two B:7 !:bye"},
      {branches, Mode::LIVE, "2", 0, "A:hi :two B:7 !:bye"},
      {branches, Mode::LIVE, "x,2,1", 0, "A:hi :two B:7 :bye"},
      {branches, Mode::REPLAY, "2,1", 0, "A:hi :two B:7 :bye"},
      {branches, Mode::OLDER, "", 1, "A:hi :one A:X :bye"},
      {answer, Mode::LIVE, "", 1, "?:two A:7"},
      {answer, Mode::REPLAY, "2", 0, ":two A:7"},
      {answer, Mode::LIVE, "1", 1, ":one A:first"},
      {screen, Mode::LIVE, "", 0, "?:go A:near"},
  };
  for (auto& each : cases) EXPECT_EQ(Transcript(each.main, each.mode, each.turns, each.pick), each.said);
}

TEST(TalkScript, aSetThatRunsInCirclesEnds) {
  EXPECT_EQ(Transcript("[focus A]hi\n[w]\n[:again][goto again]", Mode::REPLAY, "", 0), "A:hi");
}
TEST(TalkScript, anActionMayNotComeTwice) {
  EXPECT_THROW(TalkScript("---Main\n---Main", "", Mode::LIVE, false), ScriptEngineException);
}

TEST(TalkStamp, aSignIsOneCharacterAndIsNeverCut) {
  const std::string x17(17, 'x'), x12(12, 'x');
  EXPECT_EQ(TalkStamp::ToCombineStampText("{愛}a△{！？}"), "<sprite=0>a△<sprite=4>");
  EXPECT_EQ(TalkStamp::ToCombineStampText(x17 + "{星}あい\nう"), x17 + "<sprite=1>\nあい\nう");
  EXPECT_EQ(TalkStamp::Shorten(x12 + "<sprite=1>", 14), x12 + "<sprite=1>");
  EXPECT_EQ(TalkStamp::Shorten(x12 + "<sprite=1>あ", 14), x12 + "<sprite=1>…");
}
