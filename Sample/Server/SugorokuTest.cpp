/*
 * Plays the fan meeting against the sample data by calling the server code directly. The first
 * test acts as the client does, running operations by name and checking replies with the client's
 * own classes; the second drives the game object with scripted dice. In both, `account` and
 * `player` outlive the single calls and carry the state between them.
 */
#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"
#include "Engine/Testing.h"
#include "Sample/Server/SugorokuGame.h"
#include "Sample/Server/Values.h"
#include "Screens/Sugoroku/SugorokuData.h"
#include "Screens/Sugoroku/SugorokuRoll.h"

using namespace Engine;
using Sugoroku::EventType;

namespace {
struct SampleSugoroku : testing::Test {
  // Settings are global, so a script of dice left by one test would steer the next; hence the
  // clearing before and after.
  SampleSugoroku() {
    Settings::Clear();
    Settings::Load(ProgramFolder() + "Sample/sample.settings");
  }
  ~SampleSugoroku() { Settings::Clear(); }
};
}  // namespace

// Day after day, with every ticket spent: the client can follow each roll, and the highest level is reached.
TEST_F(SampleSugoroku, AWholeCareerKeepsToTheBoard) {
  Value::Map account, player = Sample::Content::Folder("Start");
  DateTime now(2030, 5, 6, 12);
  SugorokuData data;
  auto call = [&](std::string name, Value::Map parameters = {}) {
    Sample::Call c{std::move(parameters), {{"result_code", 0}}, account, player, now};
    Sample::Operation::Find("Sugoroku", name)(c);
    const APIResult reply(c.reply);
    EXPECT_EQ(reply["result_code"].Or(-1), 0) << name << ": " << reply["result_body"].Or("");
    if (reply["UserData"].ContainsKey("UserSugoroku")) data.ReadPlayerAndMap(reply);
    return reply;
  };
  const UserSugoroku& me = data.UserSugoroku;

  // Stops at the first failure, so one fault does not repeat 500 times.
  for (int rolls = 0; rolls < 500 && !HasFailure(); ++rolls) {
    if (me.dice < 1) now = now.AddDays(1), call("index");
    if (const int isRevenge = me.visit_other_revenge_count > 0;
        me.IsOnOwnMap() && (isRevenge || me.visit_other_count > 0)) {
      const APIResult draw = call("lotOther", {{"is_revenge", isRevenge}});
      if (const auto others = draw["OtherUserData"].Rows(); !others.empty())
        call("visitOther", {{"other_user_id", others[0]["user_id"].Map()}, {"is_revenge", isRevenge}});
    }
    // A copy, because `me` refers to the data that the next reply overwrites.
    const UserSugoroku before = me;
    const int spaces = int(data.UserSugorokuMapList.size());
    const SugorokuRoll roll(call("rollDice"));
    // A fortune may jump and a new map resets the place, so only other rolls can be followed by
    // counting steps.
    if (me.map_id == before.map_id && !roll.Has(EventType::Random))
      EXPECT_EQ(me.space_id, SugorokuRoll::SpaceAfter(before.space_id, roll.dice, spaces));
    if (auto* merch = roll.First(EventType::Merch)) EXPECT_TRUE(SugorokuSlotResult::Parse(merch->detail));
    EXPECT_EQ(roll.Has(EventType::Captured), data.IsCaptured());
    if (data.IsCaptured()) call("returnToSelfMap");
  }
  EXPECT_EQ(me.level, std::ssize(Sample::Content::Table("MstSugorokuMapLevelStatus")));
}

TEST_F(SampleSugoroku, TheGuardsWhoTakeTheLastGemLeaveTheRest) {
  Value::Map account, player = Sample::Content::Folder("Start");
  auto roll = [&](const char* dice) {
    Settings::Set("SAMPLE_DICE", dice);
    Sample::Call call{{}, {}, account, player, DateTime(2030, 5, 6, 12)};
    Sample::SugorokuGame game(call);
    // True only for the first roll, which begins the visit with 100 gems.
    if (game.player.IsOnOwnMap()) {
      game.Leave(Sugoroku::SpecialMapIDMinusGem);
      game.Earn(Sample::GEM, 100);
    }
    game.Roll();
    return Value(call.reply);
  };
  // The place in the script is stored with the game, so the second roll skips the "1" and takes
  // the 2. It loses all 100 gems, which ends the visit with only the first roll's gift.
  const Value coins = roll("1")["Reward"].AsList().at(0), home = roll("1,2");
  EXPECT_EQ(home["UserData"]["UserSugoroku"]["other_user_id"], 0);
  ASSERT_EQ(home["AddGift"].AsList().size(), 1u);
  EXPECT_EQ(home["AddGift"].AsList()[0]["gift_id"], coins["item_id"]);
  EXPECT_EQ(home["AddGift"].AsList()[0]["amount"], coins["amount"]);
}
