/*
 * Lists one page's goods and rebuilds the list after a purchase. The page index, kept from Init,
 * picks both the source of the goods and the call that buys them. Init must come first, because
 * the rebuild also uses the stored tab badge.
 */
#include "Screens/Labyrinth/Shop/LabyrinthShopPage.h"

#include "Screens/Labyrinth/LabyrinthAPI.h"

using namespace Engine;

FIELDS_IN(LabyrinthShopPage, Component, _shopItemRoot, _notItemIndicator)

void LabyrinthShopPage::Init(LabyrinthMarketIcon::PageIndex pageIndex, Ptr<SceneObject> tabShopBadge) {
  _pageIndex = pageIndex;
  _tabShopBadge = tabShopBadge;
  SetupShopItemIcons();
}
void LabyrinthShopPage::SetupShopItemIcons() {
  // Without the labyrinth's data the page is left as it is.
  if (!LabyrinthAPI::HasInstance()) return;
  auto api = LabyrinthAPI::Inst();
  const auto goods = IsMemoryPage() ? api->GetUnitMemoryDatas() : api->GetOpenShopDatas();
  _notItemIndicator->SetActive(goods.empty());
  _tabShopBadge->SetActive(LabyrinthAPI::HasUnread(goods));
  // The old icons go first, or each rebuild would add a second set.
  _shopItemRoot->DestroyChildren();
  for (auto& one : goods)
    Templates::Create<LabyrinthMarketIcon>("LabyrinthMarketIcon", _shopItemRoot)
        ->Init(*one, _pageIndex, true,
               {this, [this, one] { return BuyItemAsync(one->laby_shop_id, one->inner_id); }});
}
// The ids are taken by value, so they outlast the icon that started the purchase.
Task<> LabyrinthShopPage::BuyItemAsync(int shopId, int innerId) {
  auto api = LabyrinthAPI::Inst();
  auto purchase =
      IsMemoryPage() ? api->BuyUnitMemoryItemAsync(shopId, innerId) : api->BuyGoodsAsync(shopId, innerId);
  co_await purchase.With(token());
  // Runs only after the purchase has completed, so list, empty notice and badge are drawn from the
  // data as it stands then.
  SetupShopItemIcons();
}
