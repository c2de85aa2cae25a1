/*
 * Checks where the two requests of a battle would go and what they would post, without sending
 * anything. The expected routes are written out here instead of being read from the request
 * tables, so a changed row there makes a test fail. The first test walks all the listed modes, the
 * second covers optional keys and key clashes.
 */
#include "Screens/Battle/Request/BattleFinishParams.h"
#include "Screens/Battle/Request/BattleStartParams.h"
#include "Screens/Battle/Window/BattleStatsWindow.h"

using namespace Engine;
using enum BattleConst::StageMode;

namespace {
// What is expected of one mode, with routes in the form that Address returns.
struct Route {
  BattleConst::StageMode mode;
  const char *start, *finish;  // no finish: the mode only saves a party
  // True where the post must carry enemy_user_id and a replay must keep the rival's name.
  bool namesEnemy = false;
};
// The test sees only the modes listed here, so a new mode needs a row of its own.
constexpr Route ROUTES[] = {
    {AREA, "MainQuest/startBattle", "MainQuest/finishBattle"},
    {LABYRINTH, "LabyrinthBattle/startBattle", "LabyrinthBattle/finishBattle"},
    {PVP_ATTACK, "PvpNormal/startBattle", "PvpNormal/finishBattle", true},
    {PVP_DEFENCE, "PvpNormal/partyEdit", nullptr},
    {PVP_HIGH_ATTACK, "PvpHigh/startBattle", "PvpHigh/finishBattle", true},
    {PVP_HIGH_DEFFENSE, "PvpHigh/partyEdit", nullptr},
    {PVP_EXTRA_ATTACK, "PvpExtra/partyEdit", nullptr},
    {PVP_EXTRA_DEFENSE, "PvpExtra/partyEdit", nullptr},
    {PVP_EXTRA_QUALIFY, "PvpExtra/startBattle", "PvpExtra/finishBattle"},
    {PVP_EXTRA_FINAL, "PvpExtra/partyEditFinal", nullptr},
    {PVP_SURVIVAL, "PvpSurvival/startBattle", "PvpSurvival/finishBattle", true},
    {PVP_GLORY_ATTACK, "PvpGlory/startBattle", "PvpGlory/finishBattle", true},
    {PVP_GLORY_DEFENSE, "PvpGlory/partyEdit", nullptr},
    {TOWER, "Tower/startBattle", "Tower/finishBattle"},
    {FRIEND, "Friend/startBattle", "Friend/finishBattle", true},
    {DUNGEON, "DungeonBattle/startBattle", "DungeonBattle/finishBattle"},
    {GALGE, "GalgeBattle/startBattle", "GalgeBattle/finishBattle"},
    {PARTY_REGISTER, "Party/partyEdit", nullptr},
    {GUILD_HUNT, "GuildHunt/startBattle", "GuildHunt/finishBattle"},
    {GUILD_RAID, "GuildRaid/startBattle", "GuildRaid/finishBattle"},
    {EVENT_CHRONICLE, "DungeonBattle/startBattle", "DungeonBattle/finishBattle"},
    {EVENT_CHRONICLE_BOSS, "EventChronicle/startBossBattle", "EventChronicle/finishBossBattle"},
    {LEGION, "Legion/startBattle", "Legion/finishBattle"},
    {LEGION_TUTORIAL, "LegionTutorial/startBattle", "LegionTutorial/finishBattle"},
    {DEBUG, "Battle/startBattle", "Battle/finishBattle"},
    {DEMO_BATTLE, "Tutorial/startBattle", "Tutorial/finishBattle"},
};

std::string Address(const BattleRequest::BaseRequestParams& request) {
  return request.ApiController() + "/" + request.ApiOp();
}
}  // namespace

TEST(BattleRequest, EveryStageModeHasItsRoute) {
  for (auto& route : ROUTES) {
    // Adds the mode's number to a failure message, as all rows run through the same checks.
    SCOPED_TRACE(int(route.mode));
    // Made anew for each row, since a mode without a route would otherwise keep the one of the row
    // before and hide the gap.
    BattleStartParams start;
    start.Request->StageMode(route.mode);
    EXPECT_EQ(Address(*start.Request), route.start);
    const Value post = start.ApplyRequest();
    EXPECT_EQ(post["stage_mode"].Or(0), int(route.mode));
    // The key has to be absent for the other modes, not just zero.
    EXPECT_EQ(post["enemy_user_id"].IsNil(), !route.namesEnemy);
    // The same rival name is given for each mode, so the mode alone decides whether it is kept.
    const auto replay = BattleStatsWindow::ReplayOf({.StageMode = int(route.mode), .RightName = "Rival"}, {});
    EXPECT_EQ(replay->Request->PvpEnemyUserName.empty(), !route.namesEnemy);

    BattleFinishParams finish;
    finish.Request.StageMode(route.mode);
    // Setting a mode without a finish route must report exactly one error, and a mode with one
    // must report none. An error left by the start request would be counted as well.
    EXPECT_EQ(Errors::Take().size(), route.finish ? 0u : 1u);
    if (route.finish) EXPECT_EQ(Address(finish.Request), route.finish);
  }
}

TEST(BattleRequest, DecksAndKeysOfTheModeAreSentOnlyWhenThereAreAny) {
  BattleStartParams start;
  EXPECT_TRUE(Value(start.ApplyRequest())["player_deck_json"].IsNil());
  // One layer is enough for the deck to be sent; the id 77 is positive, so the slot is marked
  // SELF.
  start.Request->PlayerDeck.DeckLayerList.emplace_back().DeckSlotList.emplace_back().SetSelfUnit(77);
  start.Request->BattleContentParams["floor"] = 3;
  const Value post = start.ApplyRequest();
  // The deck travels as JSON text, so the test searches the string; SELF is written as its number,
  // 1.
  EXPECT_NE(post["player_deck_json"].ToText().find(R"("UnitRefType":1,"UnitRefId":77)"), std::string::npos);
  EXPECT_TRUE(post["enemy_deck_json"].IsNil());
  EXPECT_EQ(post["floor"].Or(0), 3);

  // The request already posts stage_id, so adding it again throws.
  start.Request->BattleContentParams["stage_id"] = 3;
  EXPECT_ANY_THROW(start.ApplyRequest()) << "a mode cannot replace a key of the request";
}
