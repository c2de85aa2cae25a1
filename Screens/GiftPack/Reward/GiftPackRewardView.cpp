/*
 * Runs a reward pass inside another screen: it fetches the pass, draws it on the board, and sends
 * claims and purchases itself. Init stores the host's settings first, because the requests and
 * callbacks read them. After a claim or purchase the reply goes to ShowReply, which draws the pass
 * in it or falls back to a new Load. The end of the sale is told either by Load or by the
 * countdown.
 */
#include "Screens/GiftPack/Reward/GiftPackRewardView.h"

#include "Screens/GiftPack/GiftPackGifts.h"
#include "Screens/GiftPack/Reward/GiftPackAllRewardCheckWindow.h"
#include "Screens/GiftPack/Reward/GiftPackRewardBoard.h"
#include "Screens/GiftPack/Reward/GiftPackRewardPremiumWindow.h"
#include "Screens/GiftPack/Reward/RewardPass.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Payment/PaymentHandler.h"
#include "Scripts/Common/UI/SaleCountdown.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(GiftPackRewardView)
FIELDS_IN(GiftPackRewardView, Component, _board)

static std::optional<MstGiftPack> GetGiftPackDataFromAPIResult(const APIResult& reply) {
  // Only the first pass of the list is used. An empty list gives nullopt, which Load takes as the
  // end of the sale and ShowReply as a reason to load again.
  const auto passes = reply.GetNestResultList("GiftPackData");
  return passes.empty() ? std::nullopt : std::optional(MstGiftPack(passes.front()));
}

Task<> GiftPackRewardView::Init(ViewData viewData, Token token) {
  _viewData = std::move(viewData);
  if (!_viewData.ShopIconPath.empty()) _board->Icon()->address = _viewData.ShopIconPath;
  // The load is bound to both the host's token and the view's own. OnInit runs only if a pass came
  // back.
  if (auto pass = co_await Load(CancelSource(token, this->token()).token())) _viewData.OnInit(*pass);
}

// Loading, claiming and buying all take their parameters from here, so they carry the same data
// type.
Value::Map GiftPackRewardView::Parameters(Value::Map more) const {
  more.Set("get_data_type", int(_viewData.GetDataType));
  return more;
}

Task<std::optional<MstGiftPack>> GiftPackRewardView::Load(Token token) {
  const auto pass =
      GetGiftPackDataFromAPIResult(co_await Server::Change("GiftPack", "index", Parameters()).With(token));
  if (pass)
    UpdateGiftPackView(*pass);
  else
    ShowSalesPeriodEndMessage();
  co_return pass;
}

Task<> GiftPackRewardView::ShowReply(APIResult reply) {
  if (auto pass = GetGiftPackDataFromAPIResult(reply))
    UpdateGiftPackView(*pass);
  else
    co_await Load(token());
}

void GiftPackRewardView::UpdateGiftPackView(const MstGiftPack& pass) {
  const Action<> purchase(this, [this, pass] { return OnPurchasePremium(pass); });
  GiftPackRewardBoard::Actions actions;
  actions.InfoWindowName = _viewData.InfoWindowName;
  actions.ShowLevelIconAction = _viewData.ShowLevelIconAction;
  // The price button and a row's purchase button open the same window, whose button is enabled
  // only while the premium track is closed.
  actions.OnClickPrice = actions.OnPurchase = {this, [pass, purchase] {
                                                 ShowWindow<GiftPackRewardPremiumWindow>(
                                                     pass, !RewardPass::IsOpenPremium(pass), purchase);
                                               }};
  // Has to follow the assignment above, which it replaces. With a refusal set, the price button
  // runs it, and rows in the premium-locked state appear as received.
  if (_viewData.OnPurchaseRefused) actions.OnClickPrice = actions.OnPurchase = _viewData.OnPurchaseRefused;
  actions.IsPremiumForSale = !_viewData.OnPurchaseRefused;
  // No window is open for a single level, so Claim gets an empty closing action.
  actions.OnReceive = {this, [this, id = pass.gift_pack_id](int level) {
                         return Claim("addGiftReward", {{"gift_pack_id", id}, {"level", level}}, {});
                       }};
  actions.OnReceiveAll = {this, [this, pass] { AskReceiveAll(pass); }};

  const auto [normal, premium, premium2] = RewardPass::GetActiveGifts(pass, false);
  // The points shown are the player's amount of the pass's item, where the shop's page shows the
  // point value of the detail.
  _board->Show(pass, actions, !normal.empty() || !premium.empty() || !premium2.empty(),
               UserItemManager::GetAmount(pass.GetRewardDetailData().item_id, true));
  _board->Countdown()->CountTo(pass.close_time, {this, &GiftPackRewardView::ShowSalesPeriodEndMessage});
}

// The host's OnTimeOver follows the message, so the host can react once the player has been told.
void GiftPackRewardView::ShowSalesPeriodEndMessage() {
  _board->ShowSalesEnded();
  Tell("通知", "販売期間が終了しました").Then(_viewData.OnTimeOver);
}

void GiftPackRewardView::AskReceiveAll(const MstGiftPack& pass) {
  const int point = pass.GetRewardDetailData().point;
  // Without a naming function the number itself is shown, so 12 points read "12".
  const std::string rank = _viewData.RankNameOf ? _viewData.RankNameOf(point) : std::to_string(point);
  ShowWindow<GiftPackAllRewardCheckWindow>(
      pass, Format("ランクが{0}に到達したので以下の報酬を受け取ります。", rank),
      {this, [this, id = pass.gift_pack_id](const Action<>& close) {
         return Claim("getAllGift", {{"gift_pack_id", id}}, close);
       }});
}

// The order matters: the host hears of the claim, the gifts are presented, onDone closes the
// claim-all window, and only then is the board redrawn, which may need another request.
Task<> GiftPackRewardView::Claim(std::string operation, Value::Map parameters, Action<> onDone) {
  const auto [reply, gifts] =
      co_await GiftPackGifts::Claim(std::move(operation), Parameters(std::move(parameters)), token());
  _viewData.OnReceive();
  GiftPackGifts::Present(gifts);
  onDone();
  co_await ShowReply(reply);
}

// Takes the pass by value, because a coroutine can outlive a reference given by its caller. If
// nothing was bought it ends early and the board stays as it is.
Task<> GiftPackRewardView::OnPurchasePremium(MstGiftPack pass) {
  const auto purchase = co_await PaymentHandler::RequestPurchase(std::move(pass), token(), Parameters());
  if (!purchase.IsBought()) co_return;
  GiftPackGifts::Present(purchase.Gifts);
  co_await ShowReply(purchase.Result);
}
