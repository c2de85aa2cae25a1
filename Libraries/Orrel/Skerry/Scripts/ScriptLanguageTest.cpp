// Lines, expressions and conditions of a story's script.
#include <gtest/gtest.h>

#include "Libraries/Orrel/Skerry/Scripts/Exception/ScriptExceptions.h"
#include "Libraries/Orrel/Skerry/Scripts/ScriptLine.h"
#include "Libraries/Orrel/Skerry/Scripts/Variable/ScriptVariableManager.h"

using namespace Engine;

TEST(ScriptLine, placesCommandsByCharacters) {
  ScriptLine line("[:朝][a]おは[b 1][c]よう[]。[d say=\"x y\"][open");
  EXPECT_EQ(line.Label, "朝");
  EXPECT_EQ(line.Text, "おはよう[]。[open");
  EXPECT_EQ(line.CmdsDict, (ScriptLine::Commands{{0, {"a"}}, {2, {"b 1", "c"}}, {7, {"d say=x\ty"}}}));
}

TEST(ScriptLine, forgetsWhatWasInsertedWhenItIsPlayedAgain) {
  ScriptLine line("[echo]さん[w]");
  line.InsertText("ひかり");
  EXPECT_EQ(line.Text, "ひかりさん");
  EXPECT_EQ(line.CmdsDict, (ScriptLine::Commands{{0, {"echo"}}, {5, {"w"}}}));
  line.Reset();
  EXPECT_EQ(line.Text, "さん");
  EXPECT_TRUE(line.CmdsDict.contains(2));
}

struct ScriptVariables : testing::Test {
  World world;
  Ptr<ScriptVariableManager> variables = SceneObject::Create("Variables")->Add<ScriptVariableManager>();
};

TEST_F(ScriptVariables, computeInTheWidestTypeOfTheirOperands) {
  variables->AssignVariable("$n = -4");
  const std::pair<const char*, const char*> rows[] = {
      {"1 + 2 * 3", "7"}, {"10 - 3 - 2", "5"}, {"7 / 2", "3"},    {"7 / 2.0", "3.5"},
      {"7 % 4 * 2", "6"}, {"$n * $n", "16"},   {"'a' + 1", "a1"}, {"'1+2' + 'x'", "1+2x"}};
  for (auto [expression, result] : rows)
    EXPECT_EQ(variables->ComputeVariable(expression).StringValue(), result) << expression;
}

TEST_F(ScriptVariables, judgeConditions) {
  variables->AssignVariable("$song = 'a<b'");
  const std::pair<const char*, bool> rows[] = {{"2 >= 2", true},
                                               {"2 > 2", false},
                                               {"10 > 9", true},
                                               {"1 + 1 == 2.0", true},
                                               {"$song == 'a<b'", true},
                                               {"$song != 'a<b'", false},
                                               {"1 == 1 && 1 == 2", false},
                                               {"1 == 2 && 1 == 2 || 1 == 1", true}};
  for (auto [condition, holds] : rows) EXPECT_EQ(variables->VerifyConditional(condition), holds) << condition;
  EXPECT_THROW(variables->VerifyConditional("$song < 'b'"), ScriptVariableException);
  EXPECT_THROW(variables->AssignVariable("song = 1"), ScriptVariableException);
}

TEST_F(ScriptVariables, outliveTheirScriptOnlyWithTwoSigns) {
  variables->AssignVariable("$mine = 1");
  variables->AssignVariable("$$ours = 2");
  auto next = SceneObject::Create("Next")->Add<ScriptVariableManager>();
  EXPECT_EQ(next->ConvertVariableAsInt("$$ours"), 2);
  EXPECT_THROW(next->ConvertVariable("$mine"), std::runtime_error);
}
