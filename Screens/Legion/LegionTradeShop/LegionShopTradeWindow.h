// The tour's trade shop: a page of goods for coins, and a page of lots that the community draws for.
#pragma once
#include "Screens/Legion/LegionTradeShop/ShopTradeViewPartsData.h"
#include "Scripts/Common/Window/VantorWindow.h"
#include "Scripts/Const/ConstLegion.h"

class Countdown;
class CurrencyView;
class LegionShopTradeModel;
class LegionShopTradeParts;
class ToggleTab;

class LegionShopTradeWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using Page = ConstLegion::ShopTradePageIndex;
  // Only notes the page; Prepare does the loading, so call this before the window opens.
  void Init(Page pageIndex = Page::EXCHANGE);
  // Lights a badge of the tour's while either page has news.
  static void BindBadge(Engine::Ptr<Engine::SceneObject> badge);

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;
  void OnOpenCompleted() override;

 private:
  Engine::Task<APIResult> Load(Page pageIndex);
  Engine::Task<> ChangePage(Page pageIndex);
  // Draws the page and starts presenting the reply's rewards. The reply must already be in the
  // model.
  void UpdateView(Page pageIndex, const APIResult& reply);
  // Sends no request and shows no rewards, so Prepare can use it before the window is open.
  void DrawPage(Page pageIndex);
  void SetNavigatorView();
  void SetRows();
  bool IsLotteryClosed() const;

  Engine::Task<> AskReset();
  Engine::Task<> Reset();
  Engine::Task<> OnBuyItem(int shopTradeId);
  Engine::Task<> OnLotteryItem(int tradeId);
  Engine::Task<> OpenLotteryResultWindow(int tradeId);
  void OnOverUpdateTime();
  static Engine::Task<> ChangeSceneToShop();

  Engine::Ptr<LegionShopTradeModel> _model;
  Engine::Ptr<ToggleTab> _tab;
  // Indexed by tab, so they must stand in the order of the pages.
  std::vector<Engine::Ptr<Engine::SceneObject>> _tabBadges;
  Engine::Ptr<Engine::RowList> _list;
  Engine::Ptr<LegionShopTradeParts> _rowTemplate;
  Engine::Ptr<Countdown> _timer;
  Engine::Ptr<CurrencyView> _coinView;
  Engine::Ptr<Engine::Button> _buttonReset, _buttonHelp;
  Engine::Ptr<Engine::Label> _textTimerLabel, _textResetCost, _textEmpty, _textSerif;
  Engine::Ptr<Engine::Image> _imageNavigator;

  // Changes in DrawPage after a load, not when a tab is tapped.
  Page _page = Page::EXCHANGE;
  // Matches the list row for row; replace both together through SetRows.
  ShopTradeViewPartsData::Rows _rows;
  // Filled in Prepare and emptied in OnOpenCompleted.
  APIResult _firstReply;
  // The unit whose picture was last requested; 0 before the first.
  int _navigatorId = 0;
};
