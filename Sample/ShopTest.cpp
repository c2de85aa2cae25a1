// Purchases and claims over the real hub and the sample server, also when the server fails on the way.
#include "Engine/Ui/Play.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Sample/TestAtHome.h"
#include "Screens/ExchangeRankUpItem/ExchangeRankUpItemWindow.h"
#include "Screens/GiftPack/Reward/GiftPackRewardView.h"
#include "Screens/GiftPack/Vip/VipWindow.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Screens/Market/EquipCheckCondition.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Icon/GiftDetail.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Common/MasterData/MstVipLevel.h"
#include "Scripts/Common/Payment/PaymentHandler.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserGiftPack.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/Window/AbstractWindow.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;

namespace {
struct Shop : TestAtHome {
  static bool IsGuarded() {
    return Common::Inst()->Fade->IsTouchGuardArea(FadeController::FLAG_TOUCH_GUARD_SELF);
  }
  bool Press(std::string_view name) {
    if (!Wait([&] { return world.Find(name); })) return false;
    world.Find(name)->GetInChildren<Button>()->Press();
    return true;
  }
  static MstGiftPack Pack(int id) { return MstGiftPack(Value::Map{{"gift_pack_id", id}}); }
};

Task<> Buy(MstGiftPack pack, std::shared_ptr<std::optional<bool>> isBought) {
  *isBought = (co_await PaymentHandler::RequestPurchase(pack, {})).IsBought();
}
}  // namespace

TEST_F(Shop, anAccessoryTellsWhoCouldWearIt) {
  auto& all = MasterData::Inst().MASTER_EQUIPMENT_LIST;
  auto wanted = std::ranges::find_if(
      all, [](auto& equipment) { return !EquipCheckCondition(equipment).GetUnitList().empty(); });
  ASSERT_NE(wanted, all.end());
  GiftDetail::Show(GiftData(GiftData::GiftType::EQUIP, wanted->equipment_id, 1));
  ASSERT_TRUE(Press("CanEquip"));
  EXPECT_TRUE(Wait([&] { return world.Find("UnitsCanEquipWindow"); }));
}

TEST_F(Shop, aCrystalCostsWhatItsWindowSays) {
  constexpr int GIVEN = 9080101;
  for (int taken : {9480501, 9080701}) {  // of a rare label, and of a usual one
    const int64_t before = UserItemManager::GetAmount(GIVEN, true);
    auto isExchanged = std::make_shared<bool>(false);
    ShowWindow<ExchangeRankUpItemWindow>(GIVEN, taken, Action<>(nullptr, [=] { *isExchanged = true; }));
    ASSERT_TRUE(Wait([&] { return world.Find("ExchangeRankUpItemWindow") && IsAtRest(); }));
    world.Find("ExchangeRankUpItemWindow")->Find("_btnOK")->GetInChildren<Button>()->Press();
    ASSERT_TRUE(Wait([&] { return *isExchanged; }));
    EXPECT_EQ(before - UserItemManager::GetAmount(GIVEN, true),
              ExchangeRankUpItemWindow::CostAmountPerOnce(taken));
    EXPECT_EQ(UserItemManager::GetAmount(taken, true), 1);
  }
}

TEST_F(Shop, aPurchaseEndsWhenItsRequestLeavesTheQueue) {
  constexpr int DAILY_PACK = 102, PRICE = 120, UNKNOWN_PACK = 7;
  const int64_t gems = UserItemManager::GetTotalGemAmount();
  ASSERT_TRUE(Wait([] { return !IsGuarded(); })) << "the home screen has opened";
  auto isBought = std::make_shared<std::optional<bool>>();

  Buy(Pack(DAILY_PACK), isBought).Forget();
  ASSERT_TRUE(Wait([&] { return isBought->has_value(); }));
  EXPECT_EQ(*isBought, true);
  EXPECT_EQ(UserItemManager::GetTotalGemAmount(), gems - PRICE);

  isBought->reset();
  Buy(Pack(UNKNOWN_PACK), isBought).Forget();
  ASSERT_TRUE(Press("_buttonClose"));
  ASSERT_TRUE(Wait([&] { return isBought->has_value(); }));
  EXPECT_EQ(*isBought, false);
  EXPECT_TRUE(Wait([] { return !IsGuarded(); }, 1));  // home may still be arriving

  isBought->reset();
  server->Break(Sample::Fault::refuse, 1, false);
  Buy(Pack(DAILY_PACK), isBought).Forget();
  ASSERT_TRUE(Press("_buttonTitle"));
  ASSERT_TRUE(TitleReady());
  EXPECT_NE(*isBought, true);
  EXPECT_FALSE(IsGuarded());
}

TEST_F(Shop, aHostedRewardPassLoadsClaimsAndUnlocksItself) {
  Settings::Set("SAMPLE_TOUR_PLAYER", "veteran");
  auto view =
      Templates::Create<GiftPackRewardView>("GiftPackRewardView", Common::Inst()->GlobalCanvasView->object());
  int loads = 0, claims = 0;
  view->Init({.GetDataType = GiftPackConst::GetDataType::LEGION_REWARD,
              .OnInit = {view, [&](const MstGiftPack&) { ++loads; }},
              .OnReceive = {view, [&] { ++claims; }}},
             {})
      .Forget();
  auto offers = [&](const char* button) {
    return Wait([&] { return world.Find("Level1") && world.Find("Level1")->Find(button)->active(); });
  };
  auto press = [&](const char* button) { world.Find("Level1")->Find(button)->Get<Button>()->Press(); };

  ASSERT_TRUE(offers("Receive"));
  press("Receive");
  ASSERT_TRUE(offers("Unlock"));
  press("Unlock");
  ASSERT_TRUE(Press("Apply"));
  ASSERT_TRUE(offers("Receive"));
  EXPECT_EQ(loads, 1);
  EXPECT_EQ(claims, 1);
}

TEST_F(Shop, noVipLevelIsShownBeyondTheLast) {
  auto& levels = MasterData::Inst().MASTER_VIP_LEVEL_LIST;
  const int last = levels[levels.size() - 1].level;
  auto isShown = [](int level) { return Tree(false).contains(Format("\"VIP{0}\"", level)); };
  ShowWindow<VipWindow>();
  ASSERT_TRUE(Wait([&] { return isShown(last); }));
  EXPECT_FALSE(isShown(last + 1));
}

TEST_F(Shop, theRouletteGivesEveryPrizeOnceAndThenBeginsAgain) {
  constexpr size_t PRIZES = 10;
  auto windows = Common::Inst()->WindowManager;
  ScreenChanger::Current()->Execute(ScreenName::GiftPack);
  ASSERT_TRUE(Press("Roulette"));
  for (size_t drawn = 1; drawn <= PRIZES; ++drawn) {
    ASSERT_TRUE(Press("Draw"));
    ASSERT_TRUE(Wait([&] {
      return windows->GetOpenWindowCount() > 1 && windows->GetTopWindow(LayerName::MAIN)->IsOpened();
    }));
    windows->GetTopWindow(LayerName::MAIN)->Close();
    ASSERT_TRUE(Wait([&] { return windows->GetOpenWindowCount() == 1 && !world.Find("Skip"); }));
    EXPECT_EQ(Distinct(UserData::Inst().USER_GIFT_PACK_DAILY_PAYMENT_BONUS->DrawOrderIds()).size(),
              drawn % PRIZES);
  }
}
