#include "Screens/Galge/Window/GalgeRewardWindow.h"

#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/UI/ToggleTab.h"

using namespace Engine;

COMPONENT(GalgeRewardWindow)
FIELDS_IN(GalgeRewardWindow, VantorWindow, _tab, _finalRoot, _halfRoot)

void GalgeRewardWindow::Init(const WindowParam& param) {
  CreateIcon(param.FinalRewardList, _finalRoot);
  CreateIcon(param.HalfRewardList, _halfRoot);
  _tab->SetContents({_finalRoot, _halfRoot});
  _tab->Initialize();
  _tab->ChangeTabIndex(int(param.ShowPage));
}
void GalgeRewardWindow::CreateIcon(const GalgeRewardData::Rewards& rewards, Ptr<SceneObject> root) {
  for (auto& reward : rewards) {
    auto icon = GiftIcon::Create(root);
    icon->Init(reward.GiftData, IconSize::GIFT);
    icon->SetSelectIndicatorActive(reward.IsReceived);
  }
}
