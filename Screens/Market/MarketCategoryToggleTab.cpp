#include "Screens/Market/MarketCategoryToggleTab.h"

#include "Screens/Market/MarketCategories.h"
#include "Screens/Market/MarketCategoryTabButton.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstContentRelease.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/UserData/ContentLock.h"

using namespace Engine;

COMPONENT(MarketCategoryToggleTab)
FIELDS_IN(MarketCategoryToggleTab, Component, _toggleTab, _tabButtons)

static std::string LockText(int contentId) {
  auto* release =
      MasterData::Inst().MASTER_CONTENT_RELEASE_LIST.Find(&MstContentRelease::content_id, contentId);
  return release ? Format("Chapter{0}-{1}\nクリアで解放", release->trigger_value_1, release->trigger_value_2)
                 : "未開放\nコンテンツ";
}

void MarketCategoryToggleTab::Init(Action<int> onChangeTab, int category) {
  const auto toggles = _toggleTab->Tabs();
  for (size_t i = 0; i < _tabButtons.size(); ++i) {
    auto& tab = MarketCategories::All().at(i);
    _tabButtons[i]->Init(toggles[i], ContentLock::IsOpen(tab.contentId), tab.iconItemId,
                         LockText(tab.contentId));
  }
  UpdateTabView(category);
  _toggleTab->OnChangeTab = [this, onChangeTab](int index) {
    UpdateTabView(index + 1);
    onChangeTab(index);
  };
}

void MarketCategoryToggleTab::UpdateTabView(int category) {
  _toggleTab->SetTabSelect(category - 1);
  for (int i = 0; i < int(_tabButtons.size()); ++i) _tabButtons[i]->SwitchedActivate(category == i + 1);
}
