/*
 * Builds the parameters that select a menu in the gift-pack shop, asks whether to leave for a shop
 * when something is short, and opens the gem shop or the market. The text overload of
 * OfferGemPacks only words the question; the other one holds the whole path.
 */
#include "Screens/GiftPack/ShopNavigation.h"

#include "Screens/Global/GlobalResourcesView.h"
#include "Screens/Market/MarketSceneManager.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

namespace ShopNavigation {

SceneParameters ParametersOf(GiftPackConst::MenuEnum menu, int subMenu) {
  return {{GiftPackConst::SelectMenuKey, int(menu)}, {GiftPackConst::SelectSubMenuKey, subMenu}};
}

static YesNoWindow::WindowParam ShortOf(const std::string& item) {
  return {.Title = "アイテム不足", .Message = item + "が不足しています\n ショップに移動しますか？"};
}
Showing<bool> AskForShop(const std::string& lacking) { return AskYesNo(ShortOf(lacking)); }
Showing<> OfferGemPacks(const std::string& lacking) { return OfferGemPacks(ShortOf(lacking)); }
// Takes the question by value, since the coroutine may go on after the caller's argument is gone.
Showing<> OfferGemPacks(YesNoWindow::WindowParam question) {
  if (!co_await AskYesNo(std::move(question))) co_return;
  // Asked before any window is closed, so that a player who is not admitted stays where they were.
  if (!ContentLock::Admit(AppConstData::ContentRelease::ContentID::CONTENT_ID_GIFT_PACK)) co_return;
  // Awaited, so that the shop opens only when the closing is done.
  co_await Common::Inst()->WindowManager->CloseAllWindow(LayerName::MAIN);
  co_await GlobalResourcesView::OpenGemShop();
}

Task<> OpenMarket(int category) {
  return ScreenFlows::Open(ScreenName::Market, {{MarketSceneManager::CATEGORY_KEY, category}});
}

}  // namespace ShopNavigation
