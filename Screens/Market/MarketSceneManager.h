// The goods market: turns the currencies of the game's modes into items and accessories. The server owns the
// line-ups; they are renewed every day or month, or earlier for gems.
#pragma once
#include "Engine/Core/PerPlayer.h"
#include "Scripts/Common/MasterData/MstMarket.h"
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"

class APIResult;
class CurrencyView;
class MarketCategoryToggleTab;
class MarketGoods;
class MarketNavigator;

class MarketSceneManager : public BaseLoadWaitScreen {
 public:
  HAS_FIELDS
  static constexpr const char* CATEGORY_KEY = "marketCategory";

  // Others set it, and the territory shows it.
  static inline Engine::PerPlayer<bool> IsDisplayBadge;
  static void SetDisplayBadge(bool on) { IsDisplayBadge = on; }

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;
  void OnDestroy() override;

 private:
  Engine::Task<> LoadData(int index);
  Engine::Task<> UpdateProgress(int index);
  void AskUpdateLineup();
  Engine::Task<> UpdateLineup();
  Engine::Task<> BuyItem(int goodsId, int64_t buyCount);
  Engine::Task<> CrossOverDays();

  void UpdateView(const APIResult& reply);
  void ShowGoods(const APIResult& goodsList);
  void ShowRefresh(const APIResult& counters);
  void UpdateResourcesView();
  void RestartCountUp();
  Engine::Task<> CountUpTime(Engine::Token token);
  const MstMarketCategory& CurrentCategory() const;

  Engine::Ptr<MarketCategoryToggleTab> _categoryTab;
  Engine::Ptr<Engine::ScrollView> _scrollRect;
  Engine::Ptr<Engine::SceneObject> _content, _noGoodsPanel, _updateArea, _updateCountPanel;
  Engine::Ptr<MarketGoods> _goodsTemplate;
  Engine::Ptr<Engine::Label> _textTime, _textUpdateCount, _textUpdateCost;
  Engine::Ptr<Engine::Button> _buttonUpdate, _buttonReturn;
  std::vector<Engine::Ptr<CurrencyView>> _resourceViews;
  Engine::Ptr<CurrencyView> _gemView;
  Engine::Ptr<MarketNavigator> _navigator;

  SceneParametersPtr _parameters;
  int _category = 1;
  bool _isFirst = true;
  Engine::Task<> _rewards;  // the window with what was bought
  std::vector<MstMarketCategory> _mstMarketCategories;
  int64_t _updateItemAmount = 0;
  std::string _updateRefusal;  // why a refresh would bring nothing, if the server says so
  Engine::DateTime _loadTime;
  std::vector<std::string> _naviSerifList;
  Engine::CancelSource _updateLineupCts;
};
