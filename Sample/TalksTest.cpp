/*
 * Plays each talk of the table live, once per answer, and notes the lines said and the turns
 * taken. A replay is then built from those turns alone. Its lines must equal the live ones.
 */
#include <gtest/gtest.h>

#include "Sample/Server/Content.h"
#include "Sample/Server/Tutorial.h"
#include "Screens/Talk/Script/TalkScript.h"

using Step = TalkScript::Step;

// What was said live is what a later visit shows, whichever answer was picked.
TEST(SampleTalks, endWithEveryAnswerAndReadTheSameAgain) {
  for (auto& set : Sample::Content::Table("TalkSet"))
    for (size_t pick : {0, 1}) {
      const std::string name = "talk_" + set["message_id"].ToText();
      TalkScript live(Sample::Story(name), "", TalkScript::Mode::LIVE, true);
      std::vector<std::string> said, saidAgain;
      std::vector<int> turns;
      for (Step step; (step = live.Advance()) != Step::END;) {
        ASSERT_NE(step, Step::RAN_OUT) << name;
        if (step == Step::CHOICE) live.Pick(pick);
        // A message adds no turn; a choice adds the answer counted from 1, so pick 1 is noted as
        // 2.
        if (step != Step::MESSAGE) turns.push_back(step == Step::CHOICE ? int(pick) + 1 : 1);
        // The replay loop stops at its first step other than MESSAGE, so a choice noted here has
        // to come back there as a message.
        said.push_back(live.Message().name + live.Message().message);
      }
      TalkScript again(Sample::Story(name), Engine::Join(",", turns), TalkScript::Mode::REPLAY, true);
      while (again.Advance() == Step::MESSAGE)
        saidAgain.push_back(again.Message().name + again.Message().message);
      EXPECT_EQ(said, saidAgain) << name;
    }
}
