#include "Screens/Home/QuickBattleWindow.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/GiftPack/ShopNavigation.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstArea.h"
#include "Scripts/Common/Network/ResultCode.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/UI/ConstUIColor.h"
#include "Scripts/Common/UI/Countdown.h"
#include "Scripts/Common/UserData/UserAreaStage.h"
#include "Scripts/Common/UserData/UserContentRelease.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/Window/ShowRewards.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(QuickBattleWindow)
FIELDS_IN(QuickBattleWindow, VantorWindow, _textRemainCount, _textTime, _objCostView, _textCost, _buttonYes,
          _buttonClose)

Task<> QuickBattleWindow::Prepare(Token token) {
  // With the levels, whose daily number a pass raises.
  MasterData::Inst().UpdateData(co_await Server::Change("Home", "getUserAreaStage").With(token));
  _onUpdated(false);
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  ShowState();
  CountDown(_textTime, ServerTimeKeeper::Inst().NextDate());
}
void QuickBattleWindow::ShowState() {
  auto& now = *UserData::Inst().USER_AREA_STAGE;
  const int remain = now.GetRemainQuickCount(), count = now.receive_quick_reward_count;
  auto* price = MasterData::Inst().MASTER_QUICK_BATTLE_COST_LIST.Find(&MstQuickBattleCost::count, count);
  const int64_t cost = count > 0 && price ? price->cost : 0;
  const bool isEnough = UserItemManager::GetTotalGemAmount() >= cost;
  _textRemainCount->text = std::to_string(remain);
  _textRemainCount->color = remain < 1 ? ConstUIColor::STRING_ATTENTION : ConstUIColor::STRING_BLACK;
  _buttonYes->interactable = remain > 0 && (count == 0 || price);  // without a price there is none to take
  _objCostView->SetActive(count > 0 && remain > 0);
  _textCost->text = std::to_string(cost);
  _textCost->color = isEnough ? ConstUIColor::STRING_BLACK : ConstUIColor::STRING_NOT_ENOUGH;
  _buttonYes->OnlyOnClick(this, [this, isEnough] { return Receive(isEnough); });
}

Task<> QuickBattleWindow::Receive(bool canReceive) {
  if (!canReceive) {
    ShopNavigation::OfferGemPacks();
    co_return;
  }
  auto isNewDay = [](const NetManager::ResultInfo& result) {
    if (result.Code != ResultCode::OVER_RESET_TIME) return false;
    Tell("日付が変わりました").Then(ReloadHomeScene);
    return true;
  };
  auto reply = co_await Server::Change(
      "Home", "getRewardQuickBattle",
      {{"receive_quick_reward_count", UserData::Inst().USER_AREA_STAGE->receive_quick_reward_count}},
      {.onError = isNewDay});
  Common::Inst()->GlobalMenu()->UpdateView();
  ShowRewards({.added = reply["RewardList"].Rows<GiftData>()}, {.ShowEffect = true})
      .Then(this, &QuickBattleWindow::Close);
  if (!destroyed()) _onUpdated(true);
}
void QuickBattleWindow::ReloadHomeScene() {
  Common::Inst()->WindowManager->CloseAllWindow().Forget();
  Common::Inst()->SceneChanger->ChangeSceneFromLocal("Main", .1f);
}
