// The ways into the shops.
#pragma once
#include "Engine/Engine.h"
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Scripts/Common/Window/YesNoWindow.h"
#include "Scripts/Const/GiftPackConst.h"

namespace ShopNavigation {

SceneParameters ParametersOf(GiftPackConst::MenuEnum menu, int subMenu);
// To a player who is short of gems. Some modes ask in words of their own.
Showing<> OfferGemPacks(YesNoWindow::WindowParam question = {
                            .Title = "アイテム不足",
                            .Message = "ジェムが不足しています\n ショップに移動しますか？"});
Engine::Task<> OpenMarket(int category);  // one of AppConstData::Market::Category

}  // namespace ShopNavigation
