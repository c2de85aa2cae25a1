#include "Screens/GiftPack/ShopNavigation.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Global/GlobalFooter.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/Window/AskYesNo.h"

using namespace Engine;

namespace ShopNavigation {

SceneParameters ParametersOf(GiftPackConst::MenuEnum menu, int subMenu) {
  return {{GiftPackConst::SelectMenuKey, int(menu)}, {GiftPackConst::SelectSubMenuKey, subMenu}};
}

void OfferGemPacks() {
  auto openShop = [] {
    GlobalFooter::OpenStacked(
        ScreenName::GiftPack,
        ParametersOf(GiftPackConst::MenuEnum::INDEX_NORMAL, int(GiftPackConst::NormalMenuEnum::INDEX_GEM)))
        .Forget();
  };
  AskYesNo({.Title = "アイテム不足", .Message = "ジェムが不足しています\n ショップに移動しますか？"})
      .IfYes(openShop);
}

Task<> GoBack(Token token) { return ScreenFlows::GoBack(ScreenName::Home, token); }

}  // namespace ShopNavigation
