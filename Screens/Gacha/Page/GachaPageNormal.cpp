#include "Screens/Gacha/Page/GachaPageNormal.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Screens/Gacha/Page/GachaTransitionController.h"

using namespace Engine;
using enum GachaConst::Category;

COMPONENT(GachaPageNormal)
COMPONENT(GachaPageFriendPoint)
FIELDS_IN(GachaPageNormal, GachaPageBase, _transitionController)
REGISTER TemplateAddress(GachaPageBase::AddressOf(CATEGORY_NORMAL), "GachaPageNormal");
REGISTER TemplateAddress(GachaPageBase::AddressOf(CATEGORY_FRIEND), "GachaPageFriendPoint");

Task<> GachaPageNormal::Init(Ptr<GachaSceneManager> gachaSceneManager, int pageID) {
  co_await GachaPageBase::Init(gachaSceneManager, pageID);
  UpdateUI();
  const auto featured = _mstGachaPage.PickupUnitIds();
  SetUnitIdToUnitDetailButton(featured.empty() ? 0 : featured[0]);
  _transitionController->Construct(featured);
  _transitionController->PlayTransition(token()).Forget();
}
