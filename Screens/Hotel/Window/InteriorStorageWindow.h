// The interiors that the player owns. With the switch on it lists those that can be sold, and sells them.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;
class CheckBoxButton;
class HotelTotalInteriorPanel;
class InteriorCategoryTabs;

class InteriorStorageWindow : public VantorWindow {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  struct Entry {
    int InteriorId, Amount;
  };
  Engine::Task<> LoadDataAndUpdateView();
  Engine::Task<> LoadSellable(int subCategoryId);
  void KeepSellable(int subCategoryId, const Engine::Value& reply);
  std::vector<Entry> ListedInteriors() const;
  void UpdateView();  // with nothing chosen
  void UpdateSellView();
  void SetContent(Engine::Ptr<Engine::Element> view, int index);
  Engine::Task<> SellInteriors();

  Engine::Ptr<InteriorCategoryTabs> _tabs;
  Engine::Ptr<CachedVerticalList> _cachedList;
  Engine::Ptr<Engine::SceneObject> _itemTemplate, _rootNotExistIndicator;
  Engine::Ptr<CheckBoxButton> _btnSale;
  Engine::Ptr<Engine::Button> _btnSell, _btnClear, _btnClose;
  Engine::Ptr<HotelTotalInteriorPanel> _totalInteriorPanel;

  int _selectedSubCategory = 1;
  std::vector<Entry> _selectedCategoryInterirors;
  Engine::Map<int, int64_t> _selectedForSellInteriors;     // none with 0
  Engine::Map<int, std::vector<int>> _canSaleInteriorIds;  // of the sub-categories asked for so far
};
