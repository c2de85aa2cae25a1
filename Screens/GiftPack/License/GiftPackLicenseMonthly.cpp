/*
 * Deals the catalog's monthly passes out to a fixed set of cards, in the order of the rows, and
 * gives each used card its claim and purchase actions.
 */
#include "Screens/GiftPack/License/GiftPackLicenseMonthly.h"

#include "Screens/GiftPack/Card/GiftPackConfirmWindow.h"
#include "Screens/GiftPack/GiftPackSceneManager.h"
#include "Screens/GiftPack/License/GiftPackLicenseMonthlyItem.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Common/Network/RowsOf.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;

COMPONENT(GiftPackLicenseMonthly)
FIELDS_IN(GiftPackLicenseMonthly, Component, _cards)

void GiftPackLicenseMonthly::Init(Ptr<GiftPackSceneManager> shop) {
  const auto passes = RowsOf(shop->Catalog().DataOf(GiftPackConst::MenuEnum::INDEX_LIECENSE));
  for (size_t i = 0; i < _cards.size(); ++i) {
    // With two cards and one pass the second card is hidden; a third pass would find no card.
    _cards[i]->object()->SetActive(i < passes.size());
    if (i >= passes.size()) continue;
    const MstGiftPack pass(passes[i]);
    // The handlers keep copies of shop and pass, since pass ends with this round of the loop.
    _cards[i]->Init(pass, {shop, [shop, pass] { return shop->GetGiftMonthlyLicense(pass.gift_pack_id); }},
                    {shop, [shop, pass] {
                       ShowWindow<GiftPackConfirmWindow>(pass, pass.IsEnoughPrice(), shop->PurchaseOf(pass));
                     }});
  }
}
