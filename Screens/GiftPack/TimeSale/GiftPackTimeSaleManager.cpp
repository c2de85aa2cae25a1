#include "Screens/GiftPack/TimeSale/GiftPackTimeSaleManager.h"

#include "Screens/GiftPack/GiftPackSceneManager.h"
#include "Screens/GiftPack/TimeSale/GiftPackTimeSalePager.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;

COMPONENT(GiftPackTimeSaleManager)
FIELDS_IN(GiftPackTimeSaleManager, GiftPackPage, _pager)

void GiftPackTimeSaleManager::Init() {
  const auto packs = _shop->Catalog().PacksOf(GiftPackConst::MenuEnum::INDEX_TIME_SALE);
  auto buy = [this](const MstGiftPack& pack, const GiftPackSceneManager::Choices& choices) {
    return _shop->RequestPurchase(pack, choices);
  };
  _pager->Show(packs, {{this, buy}, {_shop, &GiftPackSceneManager::UpdateGiftPackDataByPassingLimitTime}},
               packs.size() > 1);
}
