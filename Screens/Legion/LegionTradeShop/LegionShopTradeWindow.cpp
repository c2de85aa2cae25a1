/*
 * Runs the shop window with its two pages. Prepare loads the first page and connects the controls
 * before the window opens; its rewards wait until OnOpenCompleted. Later actions send a request
 * through the model, which stores the reply, and then usually call UpdateView to redraw the page
 * and present what the reply granted. Drawing reads the model, while the reply itself serves for
 * rewards and for flags such as an expired time. _page holds the page on show and decides what is
 * drawn.
 */
#include "Screens/Legion/LegionTradeShop/LegionShopTradeWindow.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Libraries/Orrel/Utils/StringUtil.h"
#include "Screens/EventTop/EventTimeText.h"
#include "Screens/GiftPack/ShopNavigation.h"
#include "Screens/Help/InfoWindow.h"
#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionTradeShop/LegionShopTradeModel.h"
#include "Screens/Legion/LegionTradeShop/LegionShopTradeParts.h"
#include "Screens/Legion/LegionTradeShop/LegionShopTradeRewards.h"
#include "Screens/Legion/LegionTradeShop/LegionShopTradeSlotWindow.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/UI/AwaitedClick.h"
#include "Scripts/Common/UI/Countdown.h"
#include "Scripts/Common/UI/CurrencyViewExtensions.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/Window/CostConfirmWindow.h"
#include "Scripts/Common/Window/DayChangeNotice.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;
using AppConstData::Item::ItemId;
using Page = LegionShopTradeWindow::Page;

COMPONENT(LegionShopTradeWindow)
FIELDS_IN(LegionShopTradeWindow, VantorWindow, _model, _tab, _tabBadges, _list, _rowTemplate, _timer,
          _coinView, _buttonReset, _buttonHelp, _textTimerLabel, _textResetCost, _textEmpty, _textSerif,
          _imageNavigator)

static int TabOf(Page page) { return int(page) - 1; }

void LegionShopTradeWindow::Init(Page pageIndex) { _page = pageIndex; }
void LegionShopTradeWindow::BindBadge(Ptr<SceneObject> badge) {
  auto store = LegionAPI::Inst();
  // Ignores the value it is given and reads both flags, since one going off must not darken the
  // badge while the other is on.
  auto show = [store, badge](bool) {
    badge->SetActive(store->IsShopTradeExchangeBadgeActive.value() ||
                     store->IsShopTradeLegionTradeBadgeActive.value());
  };
  store->IsShopTradeExchangeBadgeActive.Watch(badge.get(), show);
  store->IsShopTradeLegionTradeBadgeActive.Watch(badge.get(), show);
}

Task<> LegionShopTradeWindow::Prepare(Token) {
  // Awaited before the rest, because DrawPage below needs the loaded model. The reply is kept, as
  // its rewards are to appear over the opened window.
  _firstReply = co_await Load(_page);
  _model->IsExchangeBadgeActive.Watch(
      this, [this](bool isOn) { _tabBadges[TabOf(Page::EXCHANGE)]->SetActive(isOn); });
  // A closed lottery shows no badge even if the server's flag is on. The time is checked when the
  // watcher runs, not as it passes.
  _model->IsLegionTradeBadgeActive.Watch(
      this, [this](bool isOn) { _tabBadges[TabOf(Page::TRADE)]->SetActive(isOn && !IsLotteryClosed()); });
  _buttonHelp->OnlyOnClick(this, [] { ShowWindow<InfoWindow>("ShopTrade"); });
  OnAwaitedClick(_buttonReset, this, &LegionShopTradeWindow::AskReset);
  // Undoes TabOf, as pages are numbered one above their tabs.
  _tab->OnChangeTab = [this](int index) { ChangePage(Page(index + 1)).Forget(); };
  _timer->TextFunction = EventTimeText::Countdown;
  _list->row = _rowTemplate->object();
  // Looks up the row and MaxTradeScore when a row is shown, so it picks up later changes of _rows
  // and the model.
  _list->shown.Add(this, [this](int index, Ptr<SceneObject> row) {
    row->Get<LegionShopTradeParts>()->UpdateItemData(_rows[index],
                                                     {{this, &LegionShopTradeWindow::OnBuyItem},
                                                      {this, &LegionShopTradeWindow::OnLotteryItem},
                                                      {this, &LegionShopTradeWindow::OpenLotteryResultWindow},
                                                      _model->MaxTradeScore});
  });
  DrawPage(_page);
}
void LegionShopTradeWindow::OnOpenCompleted() {
  // The exchange leaves an empty reply behind, so the first rewards can't be presented from it
  // twice.
  LegionShopTradeRewards::Present(std::exchange(_firstReply, {}), token()).Forget();
}

// The tour's own badges of the shop follow every listing.
Task<APIResult> LegionShopTradeWindow::Load(Page pageIndex) {
  const APIResult reply = co_await _model->LoadDataAsync(pageIndex);
  // Updates the tour's store if there is one, and does not create it for the shop's sake.
  if (LegionAPI::HasInstance()) LegionAPI::Inst()->SetResult(reply);
  co_return reply;
}
Task<> LegionShopTradeWindow::ChangePage(Page pageIndex) {
  // Runs however the coroutine ends. If loading fails, _page is still the old page and the tapped
  // tab jumps back to it; after a success it is the new one.
  Finally markShownPage([this] {
    if (_tab) _tab->SetTabSelect(TabOf(_page));
  });
  const APIResult reply = co_await Load(pageIndex);
  UpdateView(pageIndex, reply);
}

// ---------------------------------------------------------------- the page
void LegionShopTradeWindow::UpdateView(Page pageIndex, const APIResult& reply) {
  DrawPage(pageIndex);
  // Not awaited, so the caller ends while the reward windows are still being shown.
  LegionShopTradeRewards::Present(reply, token()).Forget();
}
void LegionShopTradeWindow::DrawPage(Page pageIndex) {
  // Set first, because SetRows and the tab read it.
  _page = pageIndex;
  const bool isExchange = _page == Page::EXCHANGE;
  _tab->SetTabSelect(TabOf(_page));
  if (IsLotteryClosed()) _tab->SetTabGrayout(TabOf(Page::TRADE));
  SetNavigatorView();
  _textTimerLabel->text = isExchange ? "商品更新まで" : "開催残り時間";
  _timer->CountTo(isExchange ? _model->ResetTime : _model->LegionTradeCloseTime);
  if (isExchange)
    CurrencyViewExtensions::SetupByItem(_coinView, ItemId::FISH_COIN);
  else
    CurrencyViewExtensions::SetupByItem(_coinView, ItemId::CAT_COIN, CurrencyViewExtensions::OWNED,
                                        [] { ChangeSceneToShop().Forget(); });
  _buttonReset->object()->SetActive(isExchange);
  // Nothing bought means nothing to renew. A purchase redraws the page and so enables the button.
  _buttonReset->interactable = _model->CanReset();
  _textResetCost->text = std::to_string(_model->ResetExchangeConsumeGem);
  SetRows();
}
void LegionShopTradeWindow::SetNavigatorView() {
  // Without a navigator the former picture and words stay, and front() below is not called on an
  // empty list.
  if (_model->MstShopTradeNaviList.empty()) return;
  const MstShopTradeNavi& navigator = _model->MstShopTradeNaviList.front();
  _textSerif->text = StringUtil::ReplaceEndLine(navigator.serif);
  // The exchange stores the new id and yields the old one, so redrawing with the same unit does
  // not load its picture again.
  if (std::exchange(_navigatorId, navigator.unit_id) != navigator.unit_id)
    Common::Inst()->AssetLoader->UnitIllust.AttachUnitImage(_imageNavigator, navigator.unit_id, token());
}
void LegionShopTradeWindow::SetRows() {
  const bool isExchange = _page == Page::EXCHANGE;
  _rows = isExchange ? ShopTradeViewPartsData::OfExchanges(_model->ShopTradeExchangeList)
                     : ShopTradeViewPartsData::OfLots(_model->ShopTradeLegionTradeList);
  _textEmpty->object()->SetActive(_rows.empty());
  _textEmpty->text = isExchange ? "交換可能な商品はありません" : "抽選可能な商品はありません";
  std::vector<float> heights;
  for (auto& row : _rows) heights.push_back(row.Height());
  // Follows the assignment of _rows, since the list's handler uses its indices on them. Heights
  // are given per row because they depend on its kind.
  _list->SetHeights(std::move(heights));
}
bool LegionShopTradeWindow::IsLotteryClosed() const {
  return ServerTimeKeeper::Inst().IsCheckOver(_model->LegionTradeCloseTime);
}

// ---------------------------------------------------------------- what the player does
Task<> LegionShopTradeWindow::AskReset() {
  // Copied once, so that the check, the text and the confirm window agree even if the model
  // changes during a wait.
  const int cost = _model->ResetExchangeConsumeGem;
  // Gems equal to the cost are enough: 50 held for a cost of 50 goes on to the confirm window.
  if (UserItemManager::GetTotalGemAmount() < cost) {
    if (co_await ShopNavigation::AskForShop().With(token())) co_await ChangeSceneToShop();
    co_return;
  }
  const Action<> reset(this, &LegionShopTradeWindow::Reset);
  co_await ShowWindow<CostConfirmWindow>(Format("ジェムを{0}消費して\nラインナップを更新します", cost),
                                         ItemId::FREE_GEM, cost, reset);
}
Task<> LegionShopTradeWindow::Reset() {
  const APIResult reply = co_await _model->ResetPurchaseCountAsync();
  // A renewal that came too late is not drawn; the notice leads to a fresh load instead.
  reply["IsOverUpdateTime"].Or(false) ? OnOverUpdateTime() : UpdateView(Page::EXCHANGE, reply);
}
Task<> LegionShopTradeWindow::OnBuyItem(int shopTradeId) {
  const APIResult reply = co_await _model->BuyShopTradeAsync(shopTradeId);
  if (reply["IsOverUpdateTime"].Or(false)) OnOverUpdateTime();
  UpdateView(Page::EXCHANGE, reply);
}
Task<> LegionShopTradeWindow::OnLotteryItem(int tradeId) {
  const APIResult reply = co_await _model->LotteryShopTradeAsync(tradeId);
  // Too late to enter: there is no draw to stage, and the page is loaded again once the message is
  // done.
  if (reply["IsOverLimitTime"].Or(false)) {
    Tell("確認", "抽選期限を過ぎました\n画面を更新します").Then(this, [this] {
      return ChangePage(Page::TRADE);
    });
  } else {
    // The lot comes from the reply to this entry, so TopScore already takes the new score into
    // account.
    const ShopTradeLegionTrade lot(reply["BidHistoryViewData"]["LegionTradeData"]);
    co_await ShowWindow<LegionShopTradeSlotWindow>(reply["Score"].Or(0), lot.TopScore).With(token());
    // The shop may have been told to close while the reels were on show; then no further window is
    // opened.
    if (IsCloseCalled()) co_return;
    co_await LegionShopTradeRewards::ShowLotteryResult(reply, token());
  }
  // The model has had the new data since the request, but drawing waits until here so the page
  // does not give away the draw.
  if (!IsCloseCalled()) UpdateView(Page::TRADE, reply);
}
Task<> LegionShopTradeWindow::OpenLotteryResultWindow(int tradeId) {
  const APIResult reply = co_await _model->OpenLotteryResultAsync(tradeId);
  co_await LegionShopTradeRewards::ShowLotteryResult(reply, token());
}
void LegionShopTradeWindow::OnOverUpdateTime() {
  // Keeps the page shown at the time of the notice, and loads it anew because the stored goods are
  // out of date.
  DayChangeNotice::Show().Then(this, [this, page = _page] { return ChangePage(page); });
}
Task<> LegionShopTradeWindow::ChangeSceneToShop() {
  if (!ContentLock::Admit(AppConstData::ContentRelease::ContentID::CONTENT_ID_SHOP)) co_return;
  // Closes the shop window too. What follows uses no member, which is why this function is static.
  Common::Inst()->WindowManager->CloseAllWindow().Forget();
  co_await ScreenFlows::Open(ScreenName::GiftPack);
}
