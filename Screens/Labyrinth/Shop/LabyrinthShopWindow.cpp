/*
 * Fills the window of a shop cell and draws its goods anew after each purchase. Show hands the
 * cell to SetCell first, because SetupShopItemIcons asks for the goods of _stage. Each icon gets
 * an action that runs BuyItemAsync, which waits for the purchase and then sets up the icons again.
 */
#include "Screens/Labyrinth/Shop/LabyrinthShopWindow.h"

#include "Screens/Labyrinth/LabyrinthAPI.h"
#include "Screens/Labyrinth/Shop/LabyrinthMarketIcon.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/UserData/UserLabyrinth.h"
#include "Scripts/Const/LabyrinthConst.h"

using namespace Engine;

COMPONENT(LabyrinthShopWindow)
FIELDS_IN(LabyrinthShopWindow, BaseLabyrinthWindow, _labyrinthShopItems, _unitImage, _notItemIndicatorView)

void LabyrinthShopWindow::Show(const UserLabyrinthStage& stage) {
  SetCell(stage, LabyrinthConst::Text::DO_NOT_PURCHASE);
  SetupShopItemIcons();
  Common::Inst()->AssetLoader->UnitIllust.AttachUnitImage(_unitImage, LabyrinthConst::SHOW_SHOP_UNIT_ID,
                                                          token());
}
void LabyrinthShopWindow::SetupShopItemIcons() {
  auto api = LabyrinthAPI::Inst();
  const auto goods = api->GetShopGoods(_stage);
  for (size_t i = 0; i < _labyrinthShopItems.size(); ++i) {
    // With four icons and three goods, icon 3 is hidden and skipped, so goods[3] is not read.
    _labyrinthShopItems[i]->object()->SetActive(i < goods.size());
    if (i >= goods.size()) continue;
    // `one` is captured by copy, as the local list ends with this call while the action lives on.
    const Action<> buy(this,
                       [this, one = goods[i]] { return BuyItemAsync(one->laby_shop_id, one->inner_id); });
    _labyrinthShopItems[i]->Init(*goods[i], LabyrinthMarketIcon::PageIndex::RESALE_SHOP,
                                 api->IsCurrentEventCell(_stage), buy);
  }
  // all_of is true for an empty list, so the indicator also appears when there are no goods.
  _notItemIndicatorView->SetActive(std::ranges::all_of(goods, [](auto& one) { return one->buy_count > 0; }));
}
Task<> LabyrinthShopWindow::BuyItemAsync(int shopId, int innerId) {
  co_await LabyrinthAPI::Inst()->BuyGoodsAsync(shopId, innerId).With(token());
  SetupShopItemIcons();
}
Task<> LabyrinthShopWindow::Execute() {
  co_await LabyrinthAPI::Inst()->CloseShopAsync();
  _onExecuted();
}
