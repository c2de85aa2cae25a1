// A page of the shop that is always open: what was left in the visited shop cells, or the idols' memories.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Labyrinth/Shop/LabyrinthMarketIcon.h"

class LabyrinthShopPage : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(LabyrinthMarketIcon::PageIndex pageIndex, Engine::Ptr<Engine::SceneObject> tabShopBadge);

 private:
  bool IsMemoryPage() const { return _pageIndex == LabyrinthMarketIcon::PageIndex::UNIT_MEMORY_SHOP; }
  void SetupShopItemIcons();
  Engine::Task<> BuyItemAsync(int shopId, int innerId);

  Engine::Ptr<Engine::SceneObject> _shopItemRoot, _notItemIndicator;
  Engine::Ptr<Engine::SceneObject> _tabShopBadge;
  LabyrinthMarketIcon::PageIndex _pageIndex{};
};
