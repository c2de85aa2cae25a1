// The rules behind the dorm's windows, and the windows that can stand without a room on show.
#include "Sample/EnterWorld.h"
#include "Sample/TestWorld.h"
#include "Screens/Hotel/Friend/HotelLikeHistoryWindow.h"
#include "Screens/Hotel/Friend/HotelLikeHitstoryItem.h"
#include "Screens/Hotel/Mission/HotelMissionData.h"
#include "Screens/Hotel/Parts/HotelBonusContent.h"
#include "Screens/Hotel/Parts/HotelTotalInteriorPanel.h"
#include "Screens/Hotel/UserData/UserHotelData.h"
#include "Screens/Hotel/Window/HotelMySetLayout.h"
#include "Screens/Hotel/Window/HotelRoomSlots.h"
#include "Screens/InteriorGacha/InteriorGachaBonusGauge.h"
#include "Screens/InteriorGacha/InteriorGachaWindow.h"
#include "Screens/InteriorShop/InteriorShopGoods.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserHotel.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;
using Ids = std::vector<int>;

template <class Records, class Field>
static Ids IdsOf(const Records& records, Field id) {
  Ids ids;
  for (auto& record : records) ids.push_back(record.*id);
  return ids;
}

TEST(HotelMissionData, rewardsComeFirstAndDoneMissionsLast) {
  HotelMissionData missions;
  missions.SetMissioData(APIResult(Json::Read(R"({"HotelMission": [
      {"mission_id": 1, "priority": 0, "clear_condition": 5, "clear_count": 7, "receive_mission_id": 1},
      {"mission_id": 2, "priority": 5, "clear_condition": 1, "clear_count": 1, "gift_list": [{"amount": 30}]},
      {"mission_id": 3, "priority": 0, "clear_condition": 5, "clear_count": 4},
      {"mission_id": 4, "priority": 1, "clear_condition": 1, "clear_count": 1}]})")));
  EXPECT_EQ(IdsOf(missions.HotelMissionDataList, &HotelMission::mission_id), (Ids{4, 2, 3, 1}));
  EXPECT_EQ(missions.ReceivableIds(), (Ids{4, 2}));
  EXPECT_EQ(missions.HotelMissionDataList[1].gift_list.at(0).amount, 30);
}

TEST(HotelMySetLayout, brokenEntriesAreSkippedAndTheRestSurvives) {
  EXPECT_EQ(HotelMySetLayout::Parse("300101,1,-2,3,1:7,1,2:7,1,2,x,1::300205,2,0,1,2").ToText(),
            "300101,1,-2,3,1:300205,2,0,1,2");
  EXPECT_TRUE(HotelMySetLayout::Parse("").Entries.empty());
}

TEST(HotelTexts, ofLikesAndOfDoneMissions) {
  for (auto [seconds, text] : {std::pair(59, "たった今"),
                               {60, "1分前"},
                               {3599, "59分前"},
                               {86399, "23時間前"},
                               {8553599, "98日前"},
                               {8553600, "99日以上前"}})
    EXPECT_EQ(HotelLikeHitstoryItem::TimeText(seconds), text);
  EXPECT_EQ(HotelMissionBonusContent::AsDone("るりの家具を10個集める "), "るりの家具を10個集めた");
  EXPECT_EQ(HotelMissionBonusContent::AsDone("くるみを10個"), "くるみを10個");
}

TEST(HotelLikeHistoryWindow, onlyFriendsWhoCanBeLikedAreLikedBackAndOnlyOnce) {
  UserHotelData dorm;
  for (int id : {1, 2, 3, 4}) {
    auto& status = dorm.FriendUserStatusList.emplace_back();
    status.UserStatus.user_id = id;
    status.CanLike = id != 2;
  }
  dorm.UserHotelLikeHistoryList = {{4}, {9}, {2}, {1}, {4}};
  EXPECT_EQ(HotelLikeHistoryWindow::LikeableLikers(), (std::vector<int64_t>{1, 4}));
}

TEST(InteriorShopGoods, boughtOffersComeLast) {
  const auto shown =
      InteriorShopGoods::ReadInShownOrder(Json::Read(R"([{"goods_id": 1, "bought": 1, "priority": 9},
      {"goods_id": 4, "priority": 1}, {"goods_id": 3, "priority": 5}, {"goods_id": 2, "priority": 1}])"));
  EXPECT_EQ(IdsOf(shown, &InteriorShopGoods::goods_id), (Ids{3, 2, 4, 1}));
}

namespace {
struct HotelServices : TestWorld {
  UserHotelData dorm;
  void SetUp() override { Finish(EnterSampleWorld()); }
  void Finish(Task<> task) {
    ASSERT_TRUE(Wait([&] { return task.done(); }));
  }
  bool Shows(const std::string& text) {
    return Wait(
        [&] { return std::ranges::count(world.All<Label>(), text, [](auto& label) { return label->text; }); },
        3);
  }
};
}  // namespace

TEST_F(HotelServices, slotsStayPackedAndKnowAGirlInAnotherDress) {
  HotelRoomSlots room({100101, 200201, 300301});
  EXPECT_EQ(room.GetSameCharaIndexIfExist(200202), 1);
  EXPECT_EQ(room.GetSameCharaIndexIfExist(200201), HotelRoomSlots::NONE);
  room.UpdateSelectedUnitId(0, HotelRoomSlots::EMPTY);
  EXPECT_EQ(room.UnitIds(), (Ids{200201, 300301, 0, 0, 0}));
  EXPECT_TRUE(room.IsChanged);
}

TEST_F(HotelServices, theGaugeCarriesStepsIntoTheNextLap) {
  struct Case {
    int lap, steps, added;
    const char *count, *need;
  };
  for (auto [lap, steps, added, count, need] : {Case{1, 2, 3, "5", "/10"},
                                                {1, 8, 3, "1", "/20"},
                                                {2, 19, 1, "0", "/10"},
                                                {1, 9, 33, "2", "/20"},
                                                {7, 1, 2, "3", "/99"}}) {
    auto gauge = Templates::Create<InteriorGachaBonusGauge>("InteriorGachaBonusGauge", {});
    gauge->Init({{1, 10}, {2, 20}},
                {.current_need_count = 99, .current_user_count = steps, .current_user_lap = lap});
    gauge->AddSteps(added);
    Finish(gauge->Run());
    EXPECT_TRUE(Shows(count) && Shows(need)) << lap << ": " << steps << " + " << added;
    gauge->object()->Destroy();
  }
}

TEST_F(HotelServices, aDrawNeedsCoinsFirstAndThenOneFreePlace) {
  struct Case {
    int coins, owned;
    const char* answer;
  };
  dorm.MyHotel.max_interior_amount = 30;
  for (auto [coins, owned, answer] : {Case{999, 30, "インテリアコインが足りません"},
                                      {1000, 30, "所持数上限に達しています"},
                                      {1000, 29, "ガチャを引きますか？"}}) {
    ShowWindow<InteriorGachaWindow>({});
    ASSERT_TRUE(Shows("1000"));
    UserData::Inst().ITEM.UpdateUserItemData(
        Value::List{Value::Map{{"item_id", 6180002}, {"amount", coins}}});
    UserData::Inst().USER_HOTEL_INTERIOR = {{.interior_id = 101, .amount = owned}};
    world.First<InteriorGachaWindow>()->object()->Find("ButtonDrawTen")->Get<Button>()->Press();
    EXPECT_TRUE(Shows(answer)) << answer;
    Finish(Common::Inst()->WindowManager->CloseAllWindow());
  }
}
