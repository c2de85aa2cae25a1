// The shop in which single interiors are bought. It stands without the dorm screen, and so keeps the cap of
// the storage itself.
#pragma once
#include "Screens/Hotel/UserData/UserHotelData.h"
#include "Screens/InteriorShop/InteriorShopGoods.h"
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"

class CachedVerticalList;
class CurrencyView;
class HotelTotalInteriorPanel;
class InteriorShopCategoryButtons;
class MarketNavigator;

class InteriorShopSceneManager : public BaseLoadWaitScreen {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;

 private:
  Engine::Task<> LoadDataIfNeeded(int subCategoryId);
  Engine::Task<> LoadData(int subCategoryId);
  Engine::Task<> BuyGoods(InteriorShopGoods goods);
  void OnClickAddStorage();
  void ShowStorage(const APIResult& reply);
  void UpdateView();

  Engine::Ptr<HotelTotalInteriorPanel> _totalInteriorPanel;
  Engine::Ptr<InteriorShopCategoryButtons> _categoryButtons;
  Engine::Ptr<CachedVerticalList> _cachedList;
  Engine::Ptr<Engine::SceneObject> _goodsTemplate, _rootNotExistIndicator;
  Engine::Ptr<CurrencyView> _mainResourceView, _subResourceView;
  Engine::Ptr<MarketNavigator> _navigator;
  Engine::Ptr<Engine::Button> _buttonReturn;

  int _subCategoryId = 1;
  UserHotel _hotel;
  Engine::Map<int, std::vector<InteriorShopGoods>> _goodsCaches;  // by sub-category
  std::vector<std::string> _naviSelifs;
};
