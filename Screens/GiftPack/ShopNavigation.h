// The ways into the shops.
#pragma once
#include "Engine/Engine.h"
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Scripts/Const/GiftPackConst.h"

namespace ShopNavigation {

SceneParameters ParametersOf(GiftPackConst::MenuEnum menu, int subMenu);
void OfferGemPacks();                     // to a player who is short of gems
Engine::Task<> OpenMarket(int category);  // one of AppConstData::Market::Category

}  // namespace ShopNavigation
