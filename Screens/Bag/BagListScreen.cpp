#include "Screens/Bag/BagListScreen.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Screens/Bag/BagItemIcon.h"
#include "Screens/Equipment/EquipmentAutoDisassembleSettingWindow.h"
#include "Screens/Global/GlobalBadgeUtil.h"
#include "Screens/Help/InfoWindow.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MstContentRelease.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/UserData/UserContentRelease.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/Window/ImageTutorialWindow.h"

using namespace Engine;
using AppConstData::ContentRelease::ContentID::CONTENT_ID_BAG_ITEM;

COMPONENT(BagListScreen)
REGISTER TemplateAddress("Window/BagWindow.template", "BagListScreen");
FIELDS_IN(BagListScreen, VantorWindow, toggleTab, verticalList, _gridLayout, _emptyList, _tabBadges,
          buttonTutorial, btnOpenAutoDisassembleSetting)

Task<> BagListScreen::Prepare(Token) {
  verticalList->Init(*_gridLayout);
  verticalList->OnShowItem.Add(this, [this](Ptr<Element> cell, int index) {
    cell->Get<BagItemIcon>()->Set(_filteredList.at(index), {this, &BagListScreen::ReloadTab});
  });
  toggleTab->OnChangeTab = [this](int) { ShowTab(true); };
  buttonTutorial->OnlyOnClick(this, [] { ShowWindow<InfoWindow>("BagItem"); });
  btnOpenAutoDisassembleSetting->OnlyOnClick(this,
                                             [] { ShowWindow<EquipmentAutoDisassembleSettingWindow>(); });
  ShowTab(true);
  co_return;
}

void BagListScreen::OnOpenCompleted() { ShowFirstTutorial().Forget(); }

void BagListScreen::ReloadTab() {
  ShowTab(BagDataInfo::Tab(toggleTab->CurrentTabIndex()) != BagDataInfo::Tab::ALL);
}

void BagListScreen::ShowTab(bool isAnimated) {
  const auto tab = BagDataInfo::Tab(toggleTab->CurrentTabIndex());
  _filteredList = BagDataInfo::ListOf(tab);
  _emptyList->SetActive(_filteredList.empty());
  verticalList->IsPlayingAnimation = isAnimated;
  verticalList->SetItemCount(int(_filteredList.size()));
  btnOpenAutoDisassembleSetting->object()->SetActive(tab == BagDataInfo::Tab::EQUIPMENT);
  const bool hasIdolWaiting = GlobalBadgeUtil::ShouldBagItemBadge();
  for (auto& badge : _tabBadges) badge->SetActive(hasIdolWaiting);
}

Task<> BagListScreen::ShowFirstTutorial() {
  auto release = UserData::Inst().USER_CONTENT_RELEASE_LIST.Find(CONTENT_ID_BAG_ITEM);
  if (release && release->progress > AppConstData::ContentRelease::CONTENT_STATE_NOTIFIED) co_return;
  const APIResult reply =
      co_await Server::Change("Home", "updateProgressAndGetBagItemTutorial").With(token());
  if (auto& tutorial = reply["MstContentTutorialBagItem"]; !tutorial.AsMap().empty())
    ShowWindow<ImageTutorialWindow>(FromReply<MstContentTutorial>(tutorial));
}
