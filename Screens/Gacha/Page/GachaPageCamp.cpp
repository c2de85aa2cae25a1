#include "Screens/Gacha/Page/GachaPageCamp.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Screens/Gacha/GachaCamp.h"
#include "Screens/Gacha/GachaSceneManager.h"
#include "Screens/Gacha/Page/GachaUnitInfoView.h"
#include "Screens/Gacha/Window/GachaCampChangeWindow.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(GachaPageCamp)
FIELDS_IN(GachaPageCamp, GachaPageBase, _buttonChangeCamp, _imageCampBg, _spriteCampBg, _unitInfoViews)
REGISTER TemplateAddress(GachaPageBase::AddressOf(GachaConst::Category::CATEGORY_CAMP), "GachaPageCamp");

Task<> GachaPageCamp::Init(Ptr<GachaSceneManager> gachaSceneManager, int) {
  co_await GachaPageBase::Init(gachaSceneManager, GachaSceneManager::SelectedCampPageID);
  UpdateUI();
  _buttonChangeCamp->OnlyOnClick(this, &GachaPageCamp::OpenCampChange);
  if (const size_t index = GachaCamp::CampId(_mstGachaPage.page_id) - 1; index < _spriteCampBg.size())
    _imageCampBg->address = _spriteCampBg[index];
  ShowFeatured();
}
void GachaPageCamp::ShowFeatured() {
  const auto featured = _mstGachaPage.PickupUnitIds();
  SetUnitIdToUnitDetailButton(featured.empty() ? 0 : featured[0]);
  for (size_t i = 0; i < _unitInfoViews.size(); ++i) {
    _unitInfoViews[i]->object()->SetActive(i < featured.size());
    if (i < featured.size()) _unitInfoViews[i]->SetUnitInfo(featured[i], GachaUnitInfoView::FEATURED_RANK);
  }
}
// The window outlives this page when the label changes, so its actions belong to the screen.
void GachaPageCamp::OpenCampChange() {
  auto screen = _gachaSceneManager;
  if (screen->OpenReloadDialogIfNeeded(_mstGachaPage.page_id)) return;
  const Action<int> onChangedCamp(screen, [screen](int campIndex) {
    GachaSceneManager::SelectedCampPageID = GachaCamp::PageID(campIndex);
    return screen->ReloadPageFromCamp();
  });
  const int campId = GachaCamp::CampId(_mstGachaPage.page_id);
  ShowWindow<GachaCampChangeWindow>(campId, onChangedCamp,
                                    {screen, &GachaSceneManager::OpenDateChangeDialog});
}
