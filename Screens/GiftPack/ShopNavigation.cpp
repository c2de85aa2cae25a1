#include "Screens/GiftPack/ShopNavigation.h"

#include "Screens/Market/MarketSceneManager.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/Window/YesNoWindow.h"

using namespace Engine;

namespace ShopNavigation {

SceneParameters ParametersOf(GiftPackConst::MenuEnum menu, int subMenu) {
  return {{GiftPackConst::SelectMenuKey, int(menu)}, {GiftPackConst::SelectSubMenuKey, subMenu}};
}

void OfferGemPacks() {
  auto openShop = [] {
    ScreenFlows::Open(ScreenName::GiftPack, ParametersOf(GiftPackConst::MenuEnum::INDEX_NORMAL,
                                                         int(GiftPackConst::NormalMenuEnum::INDEX_GEM)))
        .Forget();
  };
  YesNoWindow::Create({.Title = "アイテム不足",
                       .Message = "ジェムが不足しています\n ショップに移動しますか？",
                       .OnResultYes = openShop});
}

Task<> OpenMarket(int category) {
  return ScreenFlows::Open(ScreenName::Market, {{MarketSceneManager::CATEGORY_KEY, category}});
}

}  // namespace ShopNavigation
