#include "Screens/Unit/UnitSceneContentSwitcher.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Battle/BattleSeries.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Unit/TabMenuSwitcher.h"
#include "Screens/Unit/UnitBadgeUtil.h"
#include "Screens/Unit/UnitListController.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/SceneTemplates/FramedScreens.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;
using Content = UnitSceneContentVariety;

FIELDS_IN(UnitSceneContentSwitcher, BaseLoadWaitScreen, _tabs, _sceneContentVarieties)
REGISTER ScreenTemplate<UnitSceneContentSwitcher>(ScreenName::Unit);
REGISTER FramedScreens(ScreenName::Unit, UnitSceneContentSwitcher::PARAM_KEY_CONTENT,
                       {Content::List, Content::UnitTrust, Content::Memory, Content::PartyRegister},
                       UnitSceneContentVarietyExtensions::ToScreenName);

ScreenName UnitSceneContentVarietyExtensions::ToScreenName(Content content) {
  switch (content) {
    case Content::List:
      return ScreenName::UnitList;
    case Content::UnitTrust:
      return ScreenName::UnitTrust;
    case Content::Memory:
      return ScreenName::UnitMemory;
    case Content::PartyRegister:
      return ScreenName::PartyRegister;
    default:
      throw std::logic_error("no screen shows this content");
  }
}

void UnitSceneContentSwitcher::Construct(Ptr<ScreenInstance> host, SceneParametersPtr parameters) {
  _changer = host->SceneChanger;
  _parameters = parameters;
  _tutorialContentID = parameters->Take<int>(AppConstData::ContentRelease::KEY_TUTORIAL);
  ShowFrame();  // before the first tab, which sets its own help button
  _tabs->OnActiveTabChanged.Add(this, &UnitSceneContentSwitcher::OnTabChanged);
  _tabs->SwitchView(TabOf(parameters->GetValue(PARAM_KEY_CONTENT, Content::List)));
  BaseLoadWaitScreen::Construct(host, parameters);
}
Task<> UnitSceneContentSwitcher::Init(SceneParametersPtr) {
  SoundManager::Inst()->PlayCommonSE("se_sys_transition");
  SoundManager::Inst()->PlayHomeBGM();
  ShowBadges();
  co_await Until([this] { return !_isChangingScene; }, token());  // covered until there is something to see
}
void UnitSceneContentSwitcher::ShowFrame() {
  auto menu = Common::Inst()->GlobalMenu();
  menu->SlideOutUI();
  menu->globalFooter->SlideInUI(ScreenName::Unit);
  menu->UserInfoView->Show(true, false);
  menu->ResourcesView->object()->SetActive(true);
  menu->UpdateView();
  SetPanelTitleView("アイドル", HeaderColorMode::UNIT);
}
void UnitSceneContentSwitcher::ShowBadges() {
  _tabs->SetButtonBadge(TabOf(Content::List), UnitBadgeUtil::IsBadgeIconInAnyUnitList());
  _tabs->SetButtonBadge(TabOf(Content::Memory), UnitBadgeUtil::CanPlayAnimeAnySeries());
  _tabs->SetButtonBadge(TabOf(Content::UnitTrust), UnitBadgeUtil::CanTrustLevelUpAnyCharacter());
}
int UnitSceneContentSwitcher::TabOf(Content content) const {
  auto tab = std::ranges::find(_sceneContentVarieties, content);
  return tab == _sceneContentVarieties.end() ? 0 : int(tab - _sceneContentVarieties.begin());
}

Task<> UnitSceneContentSwitcher::OnTabChanged(int index) {
  const Content next = _sceneContentVarieties.at(size_t(index));
  if (_isChangingScene) {
    _tabs->SwitchViewSilently(TabOf(_parameters->GetValue(PARAM_KEY_CONTENT, Content::List)));
    co_return;
  }
  if (next == _nowContent) co_return;
  co_await SwitchContentFlow(next);
  co_await BattleSeries::OpenResultOnArrival(token());
}
Task<> UnitSceneContentSwitcher::SwitchContentFlow(Content next) {
  _isChangingScene = true;
  Finally done([this] { _isChangingScene = false; });
  _parameters->SetValue(PARAM_KEY_CONTENT, next);  // the way back leads here again
  SceneParameters bag;
  if (_tutorialContentID >= 1)
    bag.SetValue(AppConstData::ContentRelease::KEY_TUTORIAL, _tutorialContentID);
  else
    UnitListController::CopyFilter(*_parameters, bag);
  const auto page = std::make_shared<ChangeScreenInstanceOperation>();
  co_await _changer->AddSceneFlow(UnitSceneContentVarietyExtensions::ToScreenName(next), std::move(bag), page,
                                  true, false, token());
  const auto shown = _nowContent == Content::Invalid
                         ? ScreenName::Invalid
                         : UnitSceneContentVarietyExtensions::ToScreenName(_nowContent);
  co_await FramedScreens::Replace(shown, page->SceneInstance(), token());
  _nowContent = next;
}
