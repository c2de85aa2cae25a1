#include "Engine/Testing.h"
#include "Screens/Unit/RankUp/GrowthSyncRules.h"
#include "Screens/Unit/RankUp/RankUpMaterialSelection.h"
#include "Screens/Unit/UnitBadgeUtil.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

namespace {
constexpr int HONOKA = 101, YUZUHA = 102, RURI = 201, GUEST = 701;
int Crystal(int unitId, int rank) { return rank * 1000 + unitId; }

// From rank 5 it takes one crystal of her own, from rank 6 two of rank 5 from her label.
struct RankUp : testing::Test {
  UserData& user = UserData::Inst();
  MasterData& master = MasterData::Inst();
  RankUp() {
    master.MASTER_UNIT_LIST = {{.unit_id = HONOKA, .camp_id = 1, .grade = 3},
                               {.unit_id = YUZUHA, .camp_id = 1, .grade = 3},
                               {.unit_id = RURI, .camp_id = 2, .grade = 3},
                               {.unit_id = GUEST, .camp_id = 7, .grade = 3}};
    master.MASTER_UNIT_RANK_UP_MATERIAL_LIST = {{1, 5, 1, 5, 1}, {1, 6, 1, 5, 0}, {1, 6, 2, 5, 0}};
    Value::List items;
    for (int unitId : {HONOKA, YUZUHA, RURI})
      for (int rank : {5, 6})
        items.push_back(Value::Map{{"item_id", Crystal(unitId, rank)},
                                   {"type", int(AppConstData::Item::ItemType::RANK_UP_ITEM)},
                                   {"gift_id", unitId},
                                   {"rank", rank}});
    master.MASTER_ITEM_LIST = Table<MstItem>(Value(items));
  }
  void Own(const UtilRankUp::Crystals& crystals) {
    Value::List items;
    for (auto [itemId, amount] : crystals)
      items.push_back(Value::Map{{"item_id", itemId}, {"amount", amount}});
    user.Reset();
    user.UpdateData(Value::Map{{"UserData", Value::Map{{"UserItem", items}}}});
  }
};
}  // namespace

TEST_F(RankUp, OnlyFittingCrystalsPayForAnIdol) {
  const struct {
    int rank;
    UtilRankUp::Crystals owned;
    bool can;
  } cases[] = {
      {5, {{Crystal(HONOKA, 5), 1}}, true},
      {5, {{Crystal(YUZUHA, 5), 9}}, false},
      {5, {{Crystal(HONOKA, 6), 9}}, false},
      {6, {{Crystal(HONOKA, 5), 1}, {Crystal(YUZUHA, 5), 1}}, true},
      {6, {{Crystal(HONOKA, 5), 1}, {Crystal(RURI, 5), 9}}, false},
      {7, {{Crystal(HONOKA, 5), 9}, {Crystal(HONOKA, 6), 9}}, false},
  };
  for (auto& c : cases) {
    Own(c.owned);
    UserUnit idol;
    idol.unit_id = HONOKA;
    idol.rank = c.rank;
    EXPECT_EQ(UnitBadgeUtil::CanRankUp(idol), c.can) << "case " << &c - cases;
  }
}

TEST_F(RankUp, ACrystalIsNoneOfItsOwnMaterials) {
  const int crystal = Crystal(HONOKA, 5);
  for (int amount : {1, 2}) {
    Own({{crystal, amount}});
    EXPECT_EQ(UtilRankUp::IsEnableRankUp(UtilRankUp::GetOwnedCrystals(), crystal), amount == 2);
    EXPECT_EQ(RankUpMaterialSelection({HONOKA, 1, 5, crystal}, {crystal}).Candidates().empty(), amount == 1);
  }
}

TEST_F(RankUp, ASelectionTakesNoMoreThanIsOwnedOrNeeded) {
  const int hers = Crystal(HONOKA, 5), mates = Crystal(YUZUHA, 5), strangers = Crystal(RURI, 5);
  Own({{hers, 1}, {mates, 5}, {strangers, 5}});
  RankUpMaterialSelection selection({HONOKA, 1, 6}, {hers, mates, strangers});
  for (int itemId : {strangers, hers, hers}) selection.Add(itemId);
  EXPECT_FALSE(selection.IsFilled());
  for (int itemId : {mates, mates}) selection.Add(itemId);
  EXPECT_TRUE(selection.IsFilled());
  EXPECT_EQ(UtilRankUp::ToMaterialText(selection.Chosen()), "5101,5102");
  selection.Remove(hers);
  EXPECT_EQ(selection.Chosen(), std::vector{mates});
}

TEST_F(RankUp, AGuestChoosesAmongFreeIdolsOfAtLeastHerRank) {
  auto idol = [](int id, int unitId, int rank) {
    return Value(Value::Map{{"user_unit_id", id}, {"unit_id", unitId}, {"rank", rank}, {"level", 1}});
  };
  const Value bond = Value::Map{{"base_user_unit_id", 5}, {"link_user_unit_id", 3}};
  user.UpdateData(Value::Map{
      {"UserData",
       Value::Map{{"UserUnit", Value::List{idol(1, HONOKA, 5), idol(2, YUZUHA, 8), idol(3, RURI, 9),
                                           idol(4, GUEST, 6), idol(5, GUEST, 5)}},
                  {"UserUnitGrowthSync", Value::List{bond}}}}});
  auto can = [&](int guest, int partner) {
    return GrowthSyncRules::CanChoose(*user.GetUserUnitById(guest), *user.GetUserUnitById(partner));
  };
  EXPECT_TRUE(can(4, 2));
  EXPECT_FALSE(can(4, 1));  // below her
  EXPECT_FALSE(can(4, 3));  // taken
  EXPECT_FALSE(can(5, 2));  // she has a partner
}
