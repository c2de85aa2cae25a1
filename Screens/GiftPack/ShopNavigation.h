// The ways into the shops.
#pragma once
#include "Engine/Engine.h"
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Scripts/Common/Window/YesNoWindow.h"
#include "Scripts/Const/GiftPackConst.h"

namespace ShopNavigation {

SceneParameters ParametersOf(GiftPackConst::MenuEnum menu, int subMenu);
// Tells a player that something is short; true: to the shop for it.
Showing<bool> AskForShop(const std::string& lacking = "ジェム");
// The same, and goes to the gem packs, in place of all windows. Some modes ask in words of their own.
Showing<> OfferGemPacks(const std::string& lacking = "ジェム");
Showing<> OfferGemPacks(YesNoWindow::WindowParam question);
Engine::Task<> OpenMarket(int category);  // one of AppConstData::Market::Category

}  // namespace ShopNavigation
