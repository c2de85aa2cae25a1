#include <gtest/gtest.h>

#include "Screens/PartyEdit/Clear/ClearPartyItem.h"
#include "Screens/PartyEdit/CustomSdUnit/PartyCustomSdUnitMap.h"
#include "Screens/PartyEdit/PartySelectedUnitParts.h"
#include "Screens/PartyEdit/PartyTeams.h"
#include "Screens/PartyEdit/Stock/PartyLoadWindow.h"
#include "Screens/PartyRegister/PartyRegisterManager.h"
#include "Screens/Pvp/Shared/PvpMatch.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserPartyVantor.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/UserData/UserUnitLevelSync.h"

using AppConstData::Unit::Camp;
using AppConstData::Unit::Job;
using ShowType = PartyEditSceneUtil::PartyBonusShowType;

namespace {
// Idols whose unit ids are camp * 100 + job * 10 + a number. The power is the same for all: the lower unit id
// comes first.
struct PartyTest : testing::Test {
  PartyTeams teams;
  std::vector<PartyTeams::Unit> units;
  void Form(std::vector<int> unitIds) {
    std::vector<MstUnit> rows;
    for (int id : unitIds) {
      auto unit = std::make_shared<UserUnit>();
      unit->user_unit_id = int64_t(units.size()) + 1;
      unit->unit_id = id;
      units.push_back(unit);
      if (std::ranges::find(rows, id, &MstUnit::unit_id) == rows.end())
        rows.push_back({.unit_id = id, .job = id / 10 % 10, .camp_id = id / 100});
    }
    MasterData::Inst().MASTER_UNIT_LIST = Table<MstUnit>::Of(rows);
    UserData::Inst().SetUnits(RecordList<UserUnit>(units));
    teams.SetUnits(units);
  }
  PartySlotData Slot(int number) const { return {number, 1}; }  // the idol of that place in the list, from 1
  std::vector<int64_t> Standing(int team = 0) const {
    std::vector<int64_t> ids;
    for (auto& slot : teams.At(team)) ids.push_back(slot.UserUnitRefId);
    return ids;
  }
};
using Ids = std::vector<int64_t>;
}  // namespace

TEST_F(PartyTest, idolsOfOneLabelEarnABonus) {
  Form({110, 210, 310, 410, 510, 610, 710});
  struct {
    std::vector<int> ids;
    int type;
    std::pair<int, int> first, second;
  } cases[] = {
      {{110, 110, 110, 110, 110}, 12, {1, 5}, {0, 0}},
      {{110, 110, 110, 210, 210}, 9, {1, 3}, {2, 2}},
      {{110, 110, 510, 210, 310}, 9, {1, 3}, {0, 0}},  // the one of all labels completes both groups
      {{510, 510, 510, 110, 110}, 12, {5, 3}, {1, 2}},
      {{110, 110, 110, 610, 610}, 8, {1, 3}, {6, 2}},
      {{610}, 1, {0, 0}, {6, 1}},
      {{610, 610, 610, 110, 110}, 3, {0, 0}, {6, 3}},
      {{710, 710, 710, 710, 610}, 11, {7, 4}, {6, 1}},
      {{110, 210, 999}, 0, {0, 0}, {0, 0}},
      {{}, 0, {0, 0}, {0, 0}},
  };
  for (auto& c : cases) {
    SCOPED_TRACE(testing::PrintToString(c.ids));
    auto [first, second] = PartyEditSceneUtil::GetBonusCampAndCountFromUnitIDList(c.ids);
    EXPECT_EQ(int(PartyEditSceneUtil::GetPartyBonusShowTypeFromUnitIDList(c.ids)), c.type);
    EXPECT_EQ(std::pair(int(first.first), first.second), c.first);
    EXPECT_EQ(std::pair(int(second.first), second.second), c.second);
  }
  using Same = PartyEditSceneUtil::SameCampPartyBonusType;
  EXPECT_EQ(PartyEditSceneUtil::GetSameCampPartyBonusType(ShowType(11)), Same::FOUR);
  EXPECT_EQ(PartyEditSceneUtil::GetSameCampPartyBonusType(ShowType(13)), Same::NO_BONUS);
  EXPECT_EQ(PartyEditSceneUtil::GetKeldraUnitCount(ShowType(8)), 2);
}

TEST_F(PartyTest, anIdolStandsInOneTeamOnly) {
  Form({110, 210, 310});
  teams.SetCount(2);
  UserPartyVantor first, second;
  first.unit_1_ref_type = second.unit_1_ref_type = second.unit_3_ref_type = 1;
  first.unit_1_ref_id = second.unit_1_ref_id = 1;
  second.unit_3_ref_id = 2;
  second.unit_4_ref_type = 1, second.unit_4_ref_id = 77;  // nobody knows her any more
  second.array_follow_index = "0,0,1,0,0,";
  first.array_follow_index = "3,0,0,0,0,";
  teams.Load(RecordList<UserPartyVantor>{first, second});
  EXPECT_EQ(Standing(0), (Ids{1, 0, 0, 0, 0}));
  EXPECT_EQ(Standing(1), (Ids{0, 0, 2, 0, 0}));
  EXPECT_TRUE(teams.IsReady());
  teams.Clear(1);
  EXPECT_FALSE(teams.IsReady());
}

TEST_F(PartyTest, followersKeepWhomTheyFollow) {
  Form({110, 210, 310});
  for (int i = 0; i < 3; ++i) teams.Set(0, i, Slot(i + 1));
  teams.Follow.Add(Slot(2), 0);
  teams.Follow.Add(Slot(3), 1);
  teams.Swap(0, 0, 3);  // to a place where nobody is
  EXPECT_EQ(Standing(), (Ids{0, 2, 3, 1, 0}));
  EXPECT_EQ(teams.Follow.GetFollowUserUnitIndex(Slot(2)), 3);
  teams.Swap(0, 1, 4);
  EXPECT_EQ(teams.Follow.GetFollowUserUnitIndex(Slot(2)), 3);
  EXPECT_EQ(teams.Follow.GetFollowUserUnitIndex(Slot(3)), 4);
  teams.Set(0, 4, {});
  EXPECT_EQ(teams.Follow.GetFollowUserUnitIndex(Slot(2)), -1);
}

TEST_F(PartyTest, whomAnIdolFollowsIsTheSameForEverybody) {
  Form({110, 210, 310});
  UserPartyVantor stored;
  stored.unit_1_ref_type = stored.unit_2_ref_type = stored.unit_4_ref_type = 1;
  stored.unit_1_ref_id = 1, stored.unit_2_ref_id = 2, stored.unit_4_ref_id = 3;
  stored.array_follow_index = "0,4,0,1,0,";
  teams.Load(0, stored);
  PartyLoadWindow::CurrentPartyParams shown;
  for (int i = 0; i < 5; ++i) shown.UnitParamsList[size_t(i)].FollowIndex = teams.FollowIndexAt(0, i);
  const auto match = PvpMatch::Describe(BattleConst::StageMode::PVP_ATTACK, {}, {}, {stored});
  const std::pair<const char*, BattleStartParams::RequestParams::DeckLayerParams> cases[] = {
      {"saved or in a battle", teams.Deck().DeckLayerList.at(0)},
      {"compared", shown.ToDeckLayerParams()},
      {"in a match", match->Request->PlayerDeck.DeckLayerList.at(0)}};
  for (auto& [where, layer] : cases) {
    std::vector<int> followed;
    for (auto& slot : layer.DeckSlotList) followed.push_back(slot.FollowSlotId);
    EXPECT_EQ(followed, (std::vector{0, 4, 0, 1, 0})) << where;
  }
}

TEST_F(PartyTest, theStrongestAreChosen) {
  struct {
    const char* what;
    std::vector<int> units;
    Ids team;
  } cases[] = {
      {"the third fighter stands behind", {111, 112, 121, 141, 142}, {4, 1, 5, 2, 3}},
      {"singers fill the front", {141, 142, 143, 144, 145}, {1, 4, 2, 5, 3}},
      {"too few", {111, 121, 141}, {3, 1, 0, 2, 0}},
      {"two in one costume", {111, 111, 121}, {0, 1, 0, 3, 0}},
  };
  for (auto& c : cases) {
    SCOPED_TRACE(c.what);
    units.clear();
    Form(c.units);
    teams.AutoEdit(0);
    EXPECT_EQ(Standing(), c.team);
  }
  teams.AutoEdit(0, [](auto&) { return false; });
  EXPECT_EQ(Standing(), (Ids{0, 0, 0, 0, 0}));
}

TEST_F(PartyTest, whoseRowIsFullPushesNobodyOut) {
  Form({111, 112, 113, 121, 141, 142});
  std::string stats;
  for (int attack = 60'000; auto& unit : units)  // the singers are far weaker than the fighters
    stats += Engine::Format("{0},0,0,0,{1},0,0\n", unit->unit_id, attack /= 2);
  MasterData::Inst().InitUnitStatusBase(stats);
  teams.AutoEdit(0);
  EXPECT_EQ(Standing(), (Ids{5, 1, 6, 2, 3}));
  MasterData::Inst().InitUnitStatusBase("");
}

TEST_F(PartyTest, partnersInGrowthDoNotStandTogether) {
  Form({111, 121, 131});
  UserData::Inst().USER_UNIT_GROWTH_SYNC_LIST = {{.base_user_unit_id = 1, .link_user_unit_id = 2}};
  teams.Set(0, 0, Slot(1));
  EXPECT_TRUE(teams.IsGrowthSyncedUnitInParty(Slot(2)));
  EXPECT_FALSE(teams.IsGrowthSyncedUnitInParty(Slot(3)));
  EXPECT_FALSE(teams.IsGrowthSyncedUnitInParty(Slot(1)));
  teams.AutoEdit(0);
  EXPECT_EQ(Standing(), (Ids{3, 1, 0, 0, 0}));

  UserPartyVantor formedBefore;
  formedBefore.unit_1_ref_type = formedBefore.unit_2_ref_type = 1;
  formedBefore.unit_1_ref_id = 2;
  formedBefore.unit_2_ref_id = 1;
  teams.Load(0, formedBefore);
  EXPECT_EQ(Standing(), (Ids{2, 0, 0, 0, 0}));
}

TEST_F(PartyTest, teamsTakeTheirLinksAlongWhenTheyChangePlaces) {
  Form({110, 210, 310});
  teams.SetCount(3);
  teams.Set(0, 0, Slot(1));
  teams.Set(0, 1, Slot(2));
  teams.Set(2, 4, Slot(3));
  teams.Follow.Add(Slot(2), 0);
  teams.Reorder(std::vector{2, 1, 0});
  EXPECT_EQ(Standing(0), (Ids{0, 0, 0, 0, 3}));
  EXPECT_EQ(teams.FollowIndexAt(2, 1), 0);

  UserPartyVantor saved;
  saved.unit_1_ref_type = saved.unit_2_ref_type = 1;
  saved.unit_1_ref_id = 3, saved.unit_2_ref_id = 2;
  auto shared = teams.PlacesInOtherTeams(0, saved);
  ASSERT_EQ(shared.size(), 1u);
  EXPECT_EQ(std::pair(shared[0].team, shared[0].slot), std::pair(2, 1));
}

TEST(PartyLooks, anIdolKeepsHerLookWhereverSheGoes) {
  PartyCustomSdUnitMap looks(2, {}, {});
  looks.Set(0, 3, 101);
  looks.SetDress(0, 3, 102);
  looks.Set(0, 1, 101);  // a lower slot is set before the old one is emptied
  looks.Set(0, 3, 201);
  EXPECT_EQ(looks.Get(0, 1).Look(), 102);
  EXPECT_EQ(looks.Get(0, 3).Look(), 201);
  looks.Set(1, 5, 101);
  EXPECT_EQ(looks.Get(1, 5).SdUnitId, 102);
  EXPECT_EQ(looks.Get(2, 1).UnitId, 0);
}

TEST(PartyPlates, aDrawnPlatePointsAtItsNeighbourFromHalfWay) {
  struct {
    float x;
    int slotId, target;
  } cases[] = {{100, 1, 2}, {91, 1, 0}, {736, 1, 5}, {-300, 3, 1}, {-100, 1, 0}, {0, 3, 0}};
  for (auto& c : cases) EXPECT_EQ(PartySelectedUnitParts::ConvertXToIndex(c.x, c.slotId), c.target) << c.x;
}

TEST(SavedParties, freePlacesTakeTheLowestIds) {
  PartyEditAPI::Stocks stocks(2);
  stocks[0].party_id = 3, stocks[1].party_id = 1;
  EXPECT_EQ(PartyRegisterManager::AssignPartyIds(stocks), (std::vector{3, 1, 2, 4, 5, 6, 7, 8, 9, 10}));
  EXPECT_EQ(PartyRegisterManager::ValidatePartyName("あいうえおかきくけこさし"), "");
  EXPECT_NE(PartyRegisterManager::ValidatePartyName("あいうえおかきくけこさしす"), "");
  EXPECT_NE(PartyRegisterManager::ValidatePartyName(""), "");
}

TEST(ClearParties, statisticsHoldOneBattleOrSeveral) {
  EXPECT_EQ(ClearPartyItem::ReadStats(R"({"LeftStatusList":[{"UnitId":7}]})").at(0).LeftStatusList.size(),
            1u);
  EXPECT_EQ(ClearPartyItem::ReadStats(R"([{"BattleIndex":0},{"BattleIndex":1}])").at(1).BattleIndex, 1);
  EXPECT_TRUE(ClearPartyItem::ReadStats("{broken").empty());
  EXPECT_EQ(Engine::Errors::Take().size(), 1u);
}
