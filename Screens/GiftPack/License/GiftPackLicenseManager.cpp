/*
 * Puts up the row of sub-tabs and then one of the two pages under it. Preselect may set the page
 * beforehand; Init checks that choice against the catalog, and fills just the page that it leaves
 * visible.
 */
#include "Screens/GiftPack/License/GiftPackLicenseManager.h"

#include "Screens/GiftPack/GiftPackSceneManager.h"
#include "Screens/GiftPack/GiftPackSubTabs.h"
#include "Screens/GiftPack/License/GiftPackLicenseContinuous.h"
#include "Screens/GiftPack/License/GiftPackLicenseMonthly.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;

COMPONENT(GiftPackLicenseManager)
FIELDS_IN(GiftPackLicenseManager, GiftPackPage, _subTabs, _monthly, _continuous)

void GiftPackLicenseManager::Init() {
  auto& catalog = _shop->Catalog();
  std::vector<GiftPackSubTabs::Entry> entries{
      {MONTHLY, "マンスリーパス", catalog.HasBadge(GiftPackConst::MenuEnum::INDEX_LIECENSE)}};
  // This comes before Show and the switches below: without continuous passes a preselected
  // CONTINUOUS would otherwise mark a tab that isn't in the row.
  if (catalog.ContinuousLicenses().IsEmpty())
    _page = MONTHLY;
  else
    entries.push_back({CONTINUOUS, "特典パス"});
  _subTabs->Show(entries, _page, {this, &GiftPackLicenseManager::ShowSubMenu});

  _shop->SwitchNotExistPack(GiftPackSceneManager::EmptyNotice::NONE);
  _monthly->object()->SetActive(_page == MONTHLY);
  _continuous->object()->SetActive(_page == CONTINUOUS);
  if (_page == MONTHLY)
    _monthly->Init(_shop);
  else
    _continuous->Init(_shop);
}
