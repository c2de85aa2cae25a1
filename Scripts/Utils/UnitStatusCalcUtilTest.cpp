/*
 * Checks the bonuses and totals of an idol against numbers worked out by hand, along with the base
 * table, the power formula and the rounding of rates. The fixture fills the shared master and user
 * data before each of its tests, with HP bonuses of different sizes, so that one left out or
 * counted twice shows in the total. The tests then change single records and ask again, which also
 * puts the sums kept between calls to the proof. The Status tests near the end need none of this
 * data.
 */
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstArtifact.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/MasterData/MstEpisodeTrust.h"
#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/MasterData/MstExclusiveEquipment.h"
#include "Scripts/Common/MasterData/MstHotel.h"
#include "Scripts/Common/MasterData/MstJobBuff.h"
#include "Scripts/Common/MasterData/MstMemory.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/MasterData/MstUnitDiary.h"
#include "Scripts/Common/MasterData/MstUnitPotential.h"
#include "Scripts/Common/MasterData/MstUnitStatusBase.h"
#include "Scripts/Common/UserData/UserArtifact.h"
#include "Scripts/Common/UserData/UserCharacter.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserHotel.h"
#include "Scripts/Common/UserData/UserJobBuff.h"
#include "Scripts/Common/UserData/UserMemory.h"
#include "Scripts/Common/UserData/UserPartyVantor.h"
#include "Scripts/Common/UserData/UserPvp.h"
#include "Scripts/Common/UserData/UserSampleUnit.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/UserData/UserUnitDiary.h"
#include "Scripts/Common/UserData/UserUnitEquipment.h"
#include "Scripts/Common/UserData/UserUnitLevelSync.h"
#include "Scripts/Utils/UnitStatusCalcUtil.h"

// One idol (unit 1, character 10, job 1, camp 3) with every kind of bonus. Her base at rank 9 and level 1 is
// HP 10000, attack 1000, defence 500, critical rate 100.
struct UnitStatus : testing::Test {
  // Both objects outlive a test, so what it changes stays until something assigns it again. Data
  // that a new test relies on belongs in the constructor or in the test itself.
  MasterData& master = MasterData::Inst();
  UserData& user = UserData::Inst();

  UnitStatus() {
    // A fixed time decides which memories are released, so the results don't depend on the day of
    // the run.
    ServerTimeKeeper::Inst().Set("2025/04/01 12:00:00");
    master.MASTER_UNIT_LIST = {
        {.unit_id = 1, .character_id = 10, .job = 1, .camp_id = 3, .equip_type = 1, .grade = 3}};
    master.MstCharacterDict = {{.character_id = 10}};
    // The columns are unit, rank, level, HP, attack, defence and critical rate.
    master.InitUnitStatusBase("1,9,1,10000,1000,500,100\n");
    user.USER_UNIT_LIST = {{.user_unit_id = 100,
                            .unit_id = 1,
                            .rank = 9,
                            .level = 1,
                            .exclusive_equ_level = 0,
                            .is_exclusive_equip = 1,
                            .potential_level_ = 1}};

    master.MASTER_EQUIPMENT_LIST = {{.equipment_id = 5, .equip_type = 1, .position_index = 1, .rank = 9}};
    // Level 5 lies halfway between the rows, at 150 HP and 20 attack. The matching camp adds 0.3
    // of the level 0 row, 30 and 3, which makes 180 and 23.
    master.MASTER_EQUIPMENT_STATUS_LIST = {{.equipment_id = 5, .level = 0, .hp = 100, .atk = 10},
                                           {.equipment_id = 5, .level = 10, .hp = 200, .atk = 30}};
    user.SetEquipment({{.user_equipment_id = 7,
                        .equip_user_unit_id = 100,
                        .equipment_id = 5,
                        .position_index = 1,
                        .level = 5,
                        .camp = 3}});

    master.MASTER_EXCLUSIVE_EQUIPMENT_LIST = {{.exclusive_equipment_id = 6, .unit_id = 1}};
    // Rates count in ten-thousandths: 1000 of 10180 HP is 1018, and 500 of 1023 attack is 51 after
    // the cut.
    master.MASTER_EQUIPMENT_EXCLUSIVE_STATUS_LIST = {
        {.exclusive_equipment_id = 6, .level = 0, .hp_rate = 1000, .atk_rate = 500}};

    // 200 of 1023 attack gives 20, not 20.46.
    master.MASTER_ARTIFACT_STATUS_LIST = {{.artifact_id = 8, .level = 2, .atk_rate = 200, .agi = 5}};
    user.USER_ARTIFACT_LIST = {{.artifact_id = 8, .level = 2}};
    user.USER_ARTIFACT_EQUIP_LIST = {{.artifact_id = 8, .user_unit_id = 100}};

    // Aims at camp 3, the idol's own. The limit of three turns 200 into 600, which is 60 of 1000
    // attack, and 10 heal into 30.
    master.MASTER_HOTEL_INTERIOR_BONUS_LIST = {{.interior_id = 9,
                                                .bonus_type = 1,
                                                .bonus_target_id = 3,
                                                .effect = "atk_rate:200#heal:10",
                                                .max_duplicate_count = 3}};
    user.USER_HOTEL_ROOM_LIST = {{.room_id = 1}};
    user.USER_HOTEL_INTERIOR = {{.interior_id = 9, .amount = 5}};

    // The row for all jobs and the row for job 1 add up: 50 + 10 flat HP and 500 of 10000 make
    // 560.
    master.MASTER_JOB_BUFF_ALL = {{.level = 4, .hp = 50, .atk = 5, .def = 2}};
    master.MASTER_JOB_BUFF = {{.job = 1, .level = 2, .hp = 10, .hp_percentage = 500, .agi = 1}};
    user.USER_JOB_BUFF->job_all_level = 4;
    user.USER_JOB_BUFF->job_1_level = 2;

    // The rate stands only in the row of step 2, so the 10 attack expected below shows that this
    // row was picked.
    master.MASTER_UNIT_DIARY_UNIT = {{.diary_unit_id = 70, .diary_id = 7, .unit_id = 1}};
    master.MASTER_UNIT_DIARY_STATUS = {{.diary_id = 7, .step = 1},
                                       {.diary_id = 7, .step = 2, .atk_rate = 100}};
    user.USER_UNIT_DIARY = {{.diary_unit_id = 70, .unit_open = 1}};

    MstUnitPotential node{.job = 1, .potential_level = 1, .effect = "hp:20#hp_rate:100"};
    // Init has to run before the assignment, because the list receives a copy of the node.
    node.Init();
    master.MASTER_UNIT_POTENTIAL_LIST[1] = {node};

    master.MASTER_EPISODE_TRUST_CONTENT_LIST = {
        {.character_id = 10, .trust_level = 3, .trust_status_id = 30}};
    master.MASTER_EPISODE_TRUST_BUFF_LIST = {{.trust_status_id = 30, .hp = 100, .hp_rate = 250}};
    user.USER_CHARACTER_LIST = {{.character_id = 10, .trust_level = 3}};

    // Only memory 40 is owned. It completes series 4 alone, while series 5 lacks memory 42, so the
    // series bonus is 300 HP and not 600.
    master.MASTER_MEMORY_LIST = {{.memory_id = 40, .series_id = 4, .character_id = 10, .status_id = 41},
                                 {.memory_id = 42, .series_id = 5, .character_id = 11, .status_id = 41}};
    master.MASTER_MEMORY_SERIES_LIST = {{.series_id = 4, .status_id = 43}, {.series_id = 5, .status_id = 43}};
    master.MASTER_MEMORY_STATUS_LIST = {{.status_id = 41, .atk = 7}, {.status_id = 43, .hp_rate = 300}};
    user.USER_MEMORY_LIST = {{.memory_id = 40}};

    user.USER_PVP_GLORY_BUFF->level = 1;
    user.USER_PVP_GLORY_BUFF->hp = 11;
    user.USER_PVP_GLORY_BUFF->hp_rate = 100;
  }
  // Refers to the stored record, so a change made through it is what the next calculation sees.
  UserUnit& Unit() { return *user.USER_UNIT_LIST[0]; }
};

// Each row names a public method and the HP, attack and defence it must give. The total is checked
// apart from them, as a bonus could be right alone and still be missing from the sum.
TEST_F(UnitStatus, everyShareCounts) {
  struct {
    Status (*share)(const UserUnit&);
    int64_t hp, atk, def;
  } rows[] = {{UnitStatusCalcUtil::GetReferenceBaseStatus, 10000, 1000, 500},
              {UnitStatusCalcUtil::GetEquipStatus, 180, 23, 0},  // level 5, and 0.3 of level 0
              {UnitStatusCalcUtil::GetExclusiveEquipStatus, 1018, 51, 0},
              {UnitStatusCalcUtil::GetArtifactStatus, 0, 20, 0},
              {UnitStatusCalcUtil::GetInteriorStatus, 0, 60, 0},  // three of the five count
              {UnitStatusCalcUtil::GetJobBuffStatus, 560, 5, 2},
              {UnitStatusCalcUtil::GetUnitDiaryStatus, 0, 10, 0},
              {UnitStatusCalcUtil::GetPotentialStatus, 120, 0, 0},
              {UnitStatusCalcUtil::GetTrustStatus, 350, 0, 0},
              {UnitStatusCalcUtil::GetMemorySeriesStatus, 300, 0, 0},
              {UnitStatusCalcUtil::GetMemoryStatus, 0, 7, 0},
              {UnitStatusCalcUtil::GetPvpGloryBuffStatus, 111, 0, 0}};
  // The offset printed on a failure is the index of the row, counted from 0.
  for (auto& row : rows) {
    auto share = row.share(Unit());
    EXPECT_EQ(share.hp, row.hp) << &row - rows;
    EXPECT_EQ(share.atk, row.atk) << &row - rows;
    EXPECT_EQ(share.def, row.def) << &row - rows;
  }
  auto total = UnitStatusCalcUtil::GetTotalStatus(Unit());
  // 10000 + 180 + 1018 + 560 + 120 + 350 + 300 + 111.
  EXPECT_EQ(total.hp, 12639);
  // 1000 + 23 + 51 + 20 + 60 + 5 + 10 + 7.
  EXPECT_EQ(total.atk, 1176);
  EXPECT_EQ(total.def, 502);
  // 5 from the artifact and 1 from the job row.
  EXPECT_EQ(total.agi, 6);
  EXPECT_EQ(total.heal, 30);
  EXPECT_EQ(total.critical_rate, 100);
  // Each term is cut by itself: 12639 HP at a fifth gives 2527, and 1176 attack at 3.7 gives 4351.
  EXPECT_EQ(UnitStatusCalcUtil::GetTotalPower(Unit()), 2527 + 4351 + 2309 + 18 + 74);
  // The shared empty status must still be empty after all these sums.
  EXPECT_EQ(Status::Empty, Status());

  // The second place refers to a unit that doesn't exist and must add nothing to the party.
  UserPartyVantor party;
  party.unit_1_ref_type = party.unit_2_ref_type = 1;
  party.unit_1_ref_id = 100, party.unit_2_ref_id = 999;
  EXPECT_EQ(party.GetPartyTotalPower(), UnitStatusCalcUtil::GetTotalPower(Unit()));
}

// The steps build on each other: what one changes in the unit or the lists still holds for those
// after it.
TEST_F(UnitStatus, sharesHaveTheirConditions) {
  Unit().rank = 8;  // costumes are worn above UR+
  EXPECT_EQ(UnitStatusCalcUtil::GetExclusiveEquipStatus(Unit()), Status::Empty);
  // A reference rank of 9 wins over the own rank of 8 and brings the costume back.
  Unit().ref_rank = 9;
  EXPECT_EQ(UnitStatusCalcUtil::GetExclusiveEquipStatus(Unit()).hp, 1018);
  // The interiors are still owned; only the room is gone.
  user.USER_HOTEL_ROOM_LIST.Clear();
  EXPECT_EQ(UnitStatusCalcUtil::GetInteriorStatus(Unit()), Status::Empty);
  Unit().UserUnitRefType = int(AppConstData::Unit::UnitRefType::LEGION_UNIT);
  EXPECT_EQ(UnitStatusCalcUtil::GetPotentialStatus(Unit()), Status::Empty);
  Unit().UserUnitRefType = int(AppConstData::Unit::UnitRefType::SELF);
  Unit().potential_level_ = 0;
  EXPECT_EQ(UnitStatusCalcUtil::GetPotentialStatus(Unit()).hp, 0);
  // The same memory now opens after the fixed time, so its series no longer counts. The new table
  // must also displace the sum kept from before.
  master.MASTER_MEMORY_LIST = {{.memory_id = 40,
                                .series_id = 4,
                                .character_id = 10,
                                .status_id = 41,
                                .open = Engine::DateTime(2026, 1, 1)}};
  EXPECT_EQ(UnitStatusCalcUtil::GetMemorySeriesStatus(Unit()).hp, 0);
  EXPECT_EQ(UnitStatusCalcUtil::GetMemoryStatus(Unit()).atk, 7);  // an owned memory counts before its release
  auto parts = UnitStatusCalcUtil::GetTotalStatusByLevelDict(Unit());
  // Grade 3 lists costume and potential as well, even though the potential is 0 by now.
  EXPECT_EQ(parts.size(), 10u);
  EXPECT_EQ(parts.At("基本").hp, 10000);
}

// A preview and the real change must agree in all fields, not just in HP. The rise in rank, level
// and potential is promised first and then carried out on the same unit.
TEST_F(UnitStatus, aPreviewPromisesWhatComes) {
  // Level 31 is halfway between 1 and 61 at rank 9, so the base HP is 40000 and the interpolation
  // takes part in the comparison.
  master.InitUnitStatusBase("1,8,1,8000,900,400,100\n1,9,1,10000,1000,500,100\n1,9,61,70000,7000,900,100\n");
  Unit().rank = 8;  // the next rank brings her costume, too
  Unit().potential_level_ = 0;
  const Status promised = UnitStatusCalcUtil::GetTotalStatusByLevel(Unit(), 9, 31, 1);
  Unit().rank = 9;
  Unit().level = 31;
  Unit().potential_level_ = 1;
  EXPECT_EQ(promised, UnitStatusCalcUtil::GetTotalStatus(Unit()));
}

// Unit 2 has no grade set, and its own potential of 3 reads as 0. Linked to unit 100 it takes over
// that unit's 14; a link to itself brings it nothing.
TEST_F(UnitStatus, idolsInGrowthSyncFollowTheirPartner) {
  master.MASTER_UNIT_LIST = {{.unit_id = 1, .job = 1, .camp_id = 3, .grade = 3},
                             {.unit_id = 2, .job = 1, .camp_id = 7}};
  user.USER_UNIT_LIST = {{.user_unit_id = 100, .unit_id = 1, .potential_level_ = 14},
                         {.user_unit_id = 200, .unit_id = 2, .potential_level_ = 3}};
  auto follower = user.GetUserUnitById(200);
  EXPECT_EQ(follower->potential_level(), 0);
  user.USER_UNIT_GROWTH_SYNC_LIST = {{.base_user_unit_id = 200, .link_user_unit_id = 100}};
  EXPECT_EQ(follower->potential_level(), 14);
  user.USER_UNIT_GROWTH_SYNC_LIST = {{.base_user_unit_id = 200, .link_user_unit_id = 200}};
  EXPECT_EQ(follower->potential_level(), 0);
}

// The accessory, costume and artifact come from the lent record, while lessons and interiors come
// from the player's account.
TEST_F(UnitStatus, lentIdolsBringTheirOwnGear) {
  user.SetSampleUnits({{.event_unit_id = 50,
                        .unit_id = 1,
                        .camp_id = 3,
                        .rank = 9,
                        .level = 1,
                        .is_exclusive_equip = 1,
                        .user_equipment_id_2 = 5,
                        .user_equipment_level_2 = 10,
                        .user_equipment_camp_2 = 3,
                        .artifact_id = 8,
                        .artifact_level = 2}});
  auto unit = user.GetUserUnitContainSample(50, 3);
  ASSERT_TRUE(unit);
  // The same id asked for with another type must not find the lent idol.
  EXPECT_EQ(user.GetUserUnitContainSample(50, 2), nullptr);
  auto total = unit->GetTotalStatusByRefType();
  // Base, accessory x 1.3 (just below 260 and 39), costume and charm on both, lessons and interiors on the
  // base. No potential, trust or memories.
  EXPECT_EQ(total.hp, 10000 + 259 + 1025 + 50 + 510);
  // The cut comes after each bonus: 5% of 1038 is 51 and 2% is 20. Neither the poster's 10 attack
  // nor the glory buff is included.
  EXPECT_EQ(total.atk, 1000 + 38 + 51 + 20 + 5 + 60);
  // 500 from the costume and 200 from the artifact.
  EXPECT_EQ(total.equip_atk_rate, 700);
  EXPECT_EQ(total.base_hp_rate, 500);
  // The potential level of 3 must make no difference here.
  EXPECT_EQ(UnitStatusCalcUtil::GetTotalStatusByLevel(*unit, 9, 1, 3), total);
}

// The text starts with a byte order mark, which must not spoil the first row. Values between two
// rows are interpolated and cut, and levels outside them take the nearest row.
TEST_F(UnitStatus, baseStatsLieBetweenTheirRows) {
  master.InitUnitStatusBase(
      "\xEF\xBB\xBF"
      "1,9,20,2000,211,75,200\n1,9,10,1000,100,50,100\n2,9,1,10,100,0,0\n2,9,2,20,211,0,0\n");
  // The highest level stands first.
  EXPECT_EQ(master.GetUnitStatusBaseByUnitIdAndRank(1, 9)[0].level, 20);
  EXPECT_TRUE(master.GetUnitStatusBaseByUnitIdAndRank(1, 8).empty());
  // Level 13 is 0.3 of the way from 10 to 20: attack 100 + 33.3 gives 133, and defence 50 + 7.5
  // gives 57. For unit 2, step 1 adds nothing, step 6 fits 5/11 of the way to level 2 (14 and
  // 150), and step 12 or more reaches it. At the highest row a step changes nothing, and a unit
  // without rows gets zeros.
  struct {
    int unit, level, step;
    int64_t hp, atk, def;
    int critical;
  } rows[] = {{1, 10, 0, 1000, 100, 50, 100}, {1, 15, 0, 1500, 155, 62, 150}, {1, 13, 0, 1300, 133, 57, 130},
              {1, 5, 0, 1000, 100, 50, 100},  {1, 99, 0, 2000, 211, 75, 200}, {1, 20, 6, 2000, 211, 75, 200},
              {2, 1, 1, 10, 100, 0, 0},       {2, 1, 6, 14, 150, 0, 0},       {2, 1, 12, 20, 211, 0, 0},
              {2, 1, 20, 20, 211, 0, 0},      {3, 1, 0, 0, 0, 0, 0}};
  for (auto& row : rows) {
    auto status = Status::GetBaseStatus(row.unit, 9, row.level, row.step);
    EXPECT_EQ(status.hp, row.hp) << &row - rows;
    EXPECT_EQ(status.atk, row.atk) << &row - rows;
    EXPECT_EQ(status.def, row.def) << &row - rows;
    EXPECT_EQ(status.critical_rate, row.critical) << &row - rows;
  }
}

// Floats of that size lie 8192 apart, so the product becomes 123444436992; a ten-thousandth of it
// is 12344443.7, which rounds to 12344444. Code that switches to doubles or reorders the formula
// would miss these values by one.
TEST(Status, ratesAreComputedInSinglePrecision) {
  // The product 123444434322 has no float of its own, so the first formula ends one higher than the second.
  EXPECT_EQ(Status::Share(12345678, 9999), 12344444);
  EXPECT_EQ(Status::RateOf(9999, 12345678), 12344443);
  EXPECT_EQ(Status::Share(12345, 1000), 1234);
  Status status;
  // The HP is too large for a float to hold exactly, yet its product must be exact. The others
  // show the cut toward zero: 10.5 becomes 10 and -4.5 becomes -4.
  status.hp = 123456789012, status.agi = 7, status.def = -3;
  auto product = status * 1.5f;
  EXPECT_EQ(product.hp, 185185183518);
  EXPECT_EQ(product.agi, 10);
  EXPECT_EQ(product.def, -4);
}

// HP 1000, attack 100 and defence 50 give 200 + 370 + 230. One point of critical rate is worth
// less than 1 and vanishes in the cut; two points together reach 1.
TEST(Status, powerCutsEachTerm) {
  Status status;
  status.hp = 1000, status.atk = 100, status.def = 50;
  EXPECT_EQ(status.TotalPower(), 800);
  status.critical_rate = 1;
  EXPECT_EQ(status.TotalPower(), 800);
  status.critical_rate = 2;
  EXPECT_EQ(status.TotalPower(), 801);
}

// With false, only entries that aren't zero are listed, here the attack and its equipment rate.
// With true the zeros are listed too, and the number of entries depends on the type.
TEST(Status, listsOfTheDetailScreens) {
  Status status;
  status.atk = 10, status.equip_atk_rate = 500;
  auto shown = status.GetStatusMapsByMultiStatusType(3, false);
  EXPECT_EQ(shown.Keys(), (std::vector<int>{2, 21}));
  EXPECT_EQ(shown.At(21), 500);
  EXPECT_EQ(status.GetStatusMapsByMultiStatusType(1, true).size(), 22u);
  EXPECT_EQ(status.GetStatusMapsByMultiStatusType(2, true).size(), 19u);
}
