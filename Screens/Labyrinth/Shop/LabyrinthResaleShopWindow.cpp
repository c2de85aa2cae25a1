/*
 * Opens the two-page shop and prepares it. Create shows the window and chains the reading of the
 * goods after it; Prepare loads the picture, fills both pages with their tab badges and selects
 * the resale page. The page enum doubles as the index for badges and tabs, so their orders must
 * agree.
 */
#include "Screens/Labyrinth/Shop/LabyrinthResaleShopWindow.h"

#include "Screens/Labyrinth/LabyrinthAPI.h"
#include "Screens/Labyrinth/Shop/LabyrinthMarketIcon.h"
#include "Screens/Labyrinth/Shop/LabyrinthShopPage.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Const/LabyrinthConst.h"

using namespace Engine;

COMPONENT(LabyrinthResaleShopWindow)
FIELDS_IN(LabyrinthResaleShopWindow, VantorWindow, _toggleTab, _resaleShopPage, _unitMemoryPage,
          _tabShopBadges, _unitImage)

void LabyrinthResaleShopWindow::Create() {
  auto api = LabyrinthAPI::Inst();
  // The call is chained to the end of the window's task, so goods keep their unread badges while
  // the shop is open.
  ShowWindow<LabyrinthResaleShopWindow>().Then(api, &LabyrinthAPI::ReadShopDataList);
}
Task<> LabyrinthResaleShopWindow::Prepare(Token) {
  using enum LabyrinthMarketIcon::PageIndex;
  // The picture is not awaited, so the pages are filled without waiting for it.
  Common::Inst()->AssetLoader->UnitIllust.AttachUnitImage(_unitImage, LabyrinthConst::SHOW_SHOP_UNIT_ID,
                                                          token());
  // The badge list needs two entries in enum order: 0 for resale, 1 for memories.
  _resaleShopPage->Init(RESALE_SHOP, _tabShopBadges[size_t(RESALE_SHOP)]);
  _unitMemoryPage->Init(UNIT_MEMORY_SHOP, _tabShopBadges[size_t(UNIT_MEMORY_SHOP)]);
  // Same order as the enum, since the next line selects by its value.
  _toggleTab->SetContents({_resaleShopPage->object(), _unitMemoryPage->object()});
  _toggleTab->ChangeTabIndex(int(RESALE_SHOP));
  // Nothing above waits, so this is what makes the function a coroutine.
  co_return;
}
