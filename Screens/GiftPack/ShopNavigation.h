// The ways into the premium shop and out of the shops.
#pragma once
#include "Engine/Engine.h"
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Scripts/Const/GiftPackConst.h"

namespace ShopNavigation {

SceneParameters ParametersOf(GiftPackConst::MenuEnum menu, int subMenu);
void OfferGemPacks();  // to a player who is short of gems

}  // namespace ShopNavigation
