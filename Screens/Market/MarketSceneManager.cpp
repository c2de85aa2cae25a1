#include "Screens/Market/MarketSceneManager.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/GiftPack/ShopNavigation.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Help/InfoWindow.h"
#include "Screens/Market/MarketCategories.h"
#include "Screens/Market/MarketCategoryToggleTab.h"
#include "Screens/Market/MarketGoods.h"
#include "Screens/Market/MarketGoodsData.h"
#include "Screens/Market/MarketNavigator.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Sound/Voice/UtilSystemVoice.h"
#include "Scripts/Common/UI/CurrencyView.h"
#include "Scripts/Common/UI/CurrencyViewExtensions.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/UserData/UserContentRelease.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/Window/CostConfirmWindow.h"
#include "Scripts/Common/Window/DayChangeNotice.h"
#include "Scripts/Common/Window/ShowRewards.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Utils/TextExtensions.h"

using namespace Engine;

FIELDS_IN(MarketSceneManager, BaseLoadWaitScreen, _categoryTab, _scrollRect, _content, _noGoodsPanel,
          _updateArea, _updateCountPanel, _goodsTemplate, _textTime, _textUpdateCount, _textUpdateCost,
          _buttonUpdate, _buttonReturn, _resourceViews, _gemView, _navigator)
REGISTER ScreenTemplate<MarketSceneManager>(ScreenName::Market);

static constexpr int GEM = AppConstData::Item::ItemId::FREE_GEM;
static constexpr double CLOCK_INTERVAL = .5;

static DateTime Now() { return ServerTimeKeeper::Inst().Now(); }

Task<> MarketSceneManager::Init(SceneParametersPtr parameters) {
  _parameters = parameters;
  SoundManager::Inst()->PlayCommonSE("se_sys_transition");
  auto menu = Common::Inst()->GlobalMenu();
  menu->SlideOutWithFooter();
  menu->SetHelpButton([] { ShowWindow<InfoWindow>("Shop"); });
  SetPanelTitleView("グッズ制作室", HeaderColorMode::TERRITORY);

  _category = std::clamp(parameters->GetValue(CATEGORY_KEY, 1), 1, int(MarketCategories::All().size()));
  _categoryTab->Init({this, &MarketSceneManager::LoadData}, _category);
  _buttonUpdate->OnlyOnClick(this, [this] { AskUpdateLineup(); });
  _buttonReturn->OnlyOnClick(this, [] { return ScreenFlows::GoBack(ScreenName::Home); });
  co_await LoadData(_category - 1);
  UtilSystemVoice::PlayRandomVoiceInArray(UtilSystemVoice::ARRAY_MARKET_ACCESS, token());
}

void MarketSceneManager::OnDestroy() {
  if (auto sound = SoundManager::Inst()) sound->StopVoice();
}

// ---------------------------------------------------------------- requests
Task<> MarketSceneManager::LoadData(int index) {
  Finally showTab([this] {  // a dropped request leaves the former category on show
    if (!destroyed()) _categoryTab->UpdateTabView(_category);
  });
  auto request =
      Server::Ask("Market", "index", {{"market_category", index + 1}, {"is_first", int(_isFirst)}}, token());
  UpdateProgress(index).Forget();
  const APIResult reply = co_await request;

  _category = index + 1;
  _parameters->SetValue(CATEGORY_KEY, _category);
  if (std::exchange(_isFirst, false)) {
    for (auto& category : reply["MasterData"]["MstMarketCategory"].Rows())
      _mstMarketCategories.emplace_back(category);
    _loadTime = Now();
  }
  UpdateView(reply);
  RestartCountUp();
}

Task<> MarketSceneManager::UpdateProgress(int index) {
  const int contentId = MarketCategories::All().at(index).contentId;
  auto release = UserData::Inst().USER_CONTENT_RELEASE_LIST.Find(contentId);
  if (release && release->progress == AppConstData::ContentRelease::CONTENT_STATE_NOTIFIED)
    co_await Server::Change("Market", "updateProgress", {{"content_id", contentId}});
}

void MarketSceneManager::AskUpdateLineup() {
  if (!_updateRefusal.empty()) return void(Tell("確認", _updateRefusal));
  if (UserItemManager::GetAmount(GEM, true) < _updateItemAmount) return void(ShopNavigation::OfferGemPacks());
  ShowWindow<CostConfirmWindow>(Format("ジェムを{0}消費して\nラインナップを更新します", _updateItemAmount),
                                GEM, _updateItemAmount, Action<>(this, &MarketSceneManager::UpdateLineup));
}

Task<> MarketSceneManager::UpdateLineup() {
  UpdateView(
      co_await Server::Change("Market", "updateLineup", {{"market_category", _category}, {"day_time", Now()}})
          .With(token()));
  RestartCountUp();
}

Task<> MarketSceneManager::BuyItem(int goodsId, int64_t buyCount) {
  const APIResult reply =
      co_await Server::Change("Market", "buy",
                              {{"goods_id", goodsId}, {"buy_count", buyCount}, {"day_time", Now()}})
          .With(token());
  _rewards = ShowRewards({.added = reply["AddGift"].Rows<GiftData>()}, {.Title = "受け取り完了"});
  UpdateView(reply);
  UtilSystemVoice::PlayVoice(UtilSystemVoice::MARKET_BUY_GOODS, token());
}

Task<> MarketSceneManager::CrossOverDays() {
  const APIResult reply =
      co_await Server::Change("Market", "index", {{"market_category", _category}}).With(token());
  Common::Inst()->WindowManager->CloseAllWindow().Forget();
  UpdateView(reply);
  _loadTime = Now();
  RestartCountUp();
}

// ---------------------------------------------------------------- views
const MstMarketCategory& MarketSceneManager::CurrentCategory() const {
  static const MstMarketCategory unknown;
  auto found = std::ranges::find(_mstMarketCategories, _category, &MstMarketCategory::market_category);
  return found == _mstMarketCategories.end() ? unknown : *found;
}

void MarketSceneManager::UpdateView(const APIResult& reply) {
  ShowGoods(reply["UserData"]["UserMarketGoods"]);
  ShowRefresh(reply["UserData"]["UserMarketUpdate"]);
  UpdateResourcesView();
  _naviSerifList = reply["MasterData"]["MstMarketNavi"].Or(_naviSerifList);
  _navigator->ShowSerif(_naviSerifList).Forget();
}

void MarketSceneManager::ShowGoods(const APIResult& goodsList) {
  const auto rows = goodsList.As<Table<MarketGoodsData>>();
  std::vector lineup(rows.begin(), rows.end());
  MarketCategories::SortGoods(lineup);
  _content->DestroyChildren();
  for (auto& goods : lineup) {
    auto row = CopyView(_goodsTemplate, _content);
    row->object()->name = Format("Goods{0}", goods.goods_id);
    row->Init(goods, {this, [this, id = goods.goods_id](int64_t count) { return BuyItem(id, count); }});
  }
  _scrollRect->SetVerticalNormalizedPosition(1);
  _updateArea->SetActive(!lineup.empty());
  _noGoodsPanel->SetActive(lineup.empty());
}

void MarketSceneManager::ShowRefresh(const APIResult& counters) {
  int updateCount = 0;
  _updateRefusal.clear();
  for (auto& counter : counters.Rows()) {
    if (counter["market_category"].Or(0) != _category) continue;
    updateCount = counter["update_count"].Or(0);
    _updateRefusal = counter["refusal"].Or("");
  }

  const auto next = MarketCategories::NextRefresh(CurrentCategory(), updateCount);
  _updateItemAmount = next.price.value_or(0);
  _textUpdateCost->text = next.price ? std::to_string(*next.price) : "-";
  _buttonUpdate->interactable = next.price.has_value();
  _updateCountPanel->SetActive(next.isCounted);
  _textUpdateCount->text =
      Format("{0}<size=36><color=#fafafabf>/{1}</size>", next.left, CurrentCategory().update_max);
}

void MarketSceneManager::UpdateResourcesView() {
  auto& itemIds = MarketCategories::All().at(_category - 1).resourceItemIds;
  for (size_t i = 0; i < _resourceViews.size(); ++i) {
    _resourceViews[i]->object()->SetActive(i < itemIds.size());
    if (i < itemIds.size()) CurrencyViewExtensions::SetupByItem(_resourceViews[i], itemIds[i]);
  }
  CurrencyViewExtensions::SetupByItem(_gemView, GEM, CurrencyViewExtensions::OWNED,
                                      [] { ScreenFlows::Open(ScreenName::GiftPack).Forget(); });
}

void MarketSceneManager::RestartCountUp() { CountUpTime(_updateLineupCts.Renew(token())).Forget(); }

// Every category is loaded again on a new day, also one that is renewed monthly.
Task<> MarketSceneManager::CountUpTime(Token token) {
  const auto reset = MarketCategories::NextReset(CurrentCategory(), Now().Date());
  while (Now().Date() <= _loadTime.Date()) {
    _textTime->text = reset ? TimeSpanExtensions::ToDaysAndClock(*reset - Now()) : "-";
    co_await Seconds(CLOCK_INTERVAL, Clock::UNSCALED, token);
  }
  _textTime->text = "00:00:00";
  co_await Until([this] { return !_rewards || _rewards.done(); }, token);
  DayChangeNotice::Show().Then(this, &MarketSceneManager::CrossOverDays);
}
