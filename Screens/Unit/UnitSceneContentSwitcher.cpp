#include "Screens/Unit/UnitSceneContentSwitcher.h"

#include "Engine/Ui/Make.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Unit/TabMenuSwitcher.h"
#include "Screens/Unit/UnitListController.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;
using Content = UnitSceneContentVariety;

FIELDS_IN(UnitSceneContentSwitcher, BaseLoadWaitScreen, _tabs, _sceneContentVarieties)
static const ScreenTemplate<UnitSceneContentSwitcher> unit(ScreenName::Unit);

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
bool UnitSceneContentVarietyExtensions::HasScreen(ScreenName screen) {
  return ScreenNameToPathConverter::Exists(screen);
}

void UnitSceneContentSwitcher::Construct(Ptr<ScreenInstance> host, SceneParametersPtr parameters) {
  _changer = host->SceneChanger;
  _parameters = parameters;
  _tutorialContentID = parameters->GetValue<int>("tutorial_content_id");
  parameters->Remove("tutorial_content_id");
  HideClosedTabs();
  _tabs->OnActiveTabChanged.Add(this, [this](int index) { return OnTab(index); });
  auto content = parameters->GetValue("sceneContent", Content::List);
  _tabs->SwitchView(std::max(int(content) - 1, 0));
  BaseLoadWaitScreen::Construct(host, parameters);
}
Task<> UnitSceneContentSwitcher::Init(SceneParametersPtr) {
  auto menu = Common::Inst()->GlobalMenu();
  menu->SlideOutUI();
  Common::Inst()->GlobalFooter()->SlideInUI(ScreenName::Unit);
  menu->UserInfoView->Show(true, false);
  menu->ResourcesView->object()->SetActive(true);
  menu->UpdateView();
  SetPanelTitleView("アイドル", int(GlobalPanelTitleView::HeaderColorMode::UNIT));
  SoundManager::Inst()->PlayCommonSE("se_sys_transition");
  SoundManager::Inst()->PlayHomeBGM();
  co_await Until([this] { return !_isChangingScene; }, token());  // covered until there is something to see
}

Task<> UnitSceneContentSwitcher::OnTab(int index) {
  if (_isChangingScene) {  // the mark stays with the tab that is being opened
    for (int i = 0; i < _tabs->TabCount(); ++i)
      _tabs->Tab(i)->SetOn(_sceneContentVarieties[size_t(i)] ==
                           _parameters->GetValue("sceneContent", Content::List));
    co_return;
  }
  _isChangingScene = true;
  Finally done([this] { _isChangingScene = false; });
  co_await SwitchContentFlow(_sceneContentVarieties.at(size_t(index)));
}
Task<> UnitSceneContentSwitcher::SwitchContentFlow(Content next) {
  if (next == _nowContent) co_return;
  _parameters->SetValue("sceneContent", next);  // the way back leads here again
  if (_nowContent != Content::Invalid)
    _changer->Remove(int(UnitSceneContentVarietyExtensions::ToScreenName(_nowContent)));
  SceneParameters bag;
  if (_tutorialContentID >= 1)
    bag.SetValue("tutorial_content_id", _tutorialContentID);
  else
    UnitListController::CopyFilter(*_parameters, bag);
  co_await _changer->AddSceneFlow(int(UnitSceneContentVarietyExtensions::ToScreenName(next)), std::move(bag),
                                  {}, true, false, token());
  _nowContent = next;
}

// A single tab would say nothing.
void UnitSceneContentSwitcher::HideClosedTabs() {
  int open = 0;
  for (int i = 0; i < _tabs->TabCount(); ++i) {
    auto screen = UnitSceneContentVarietyExtensions::ToScreenName(_sceneContentVarieties[size_t(i)]);
    const bool isOpen = UnitSceneContentVarietyExtensions::HasScreen(screen);
    _tabs->Tab(i)->object()->SetActive(isOpen);
    open += isOpen;
  }
  _tabs->object()->SetActive(open > 1);
}

void UnitSceneContentSwitcher::Build(Ptr<UnitSceneContentSwitcher> screen) {
  auto root = screen->object();
  auto background = Make::Node("Background", root);
  background->Fill();
  background->object()->Add<Image>()->address = "Bg/common/bg_000002.png";
  auto bar = Make::Line("Tabs", root, Direction::ROW, 12);
  auto place = bar->Get<Element>();
  place->SetAnchors(0, 1, 0, 1);
  place->pivot = {0, 1};
  place->position = {480, -118};
  place->fitWidth = place->fitHeight = true;
  screen->_tabs = bar->object()->Add<TabMenuSwitcher>();
  using enum UnitSceneContentVariety;
  for (auto [content, text] : {std::pair(List, "一覧"), std::pair(UnitTrust, "信頼度"),
                               std::pair(Memory, "メモリー"), std::pair(PartyRegister, "編成")}) {
    screen->_sceneContentVarieties.push_back(content);
    screen->_tabs->AddTab(TabMenuButton::Build(bar->object(), "Tab" + std::string(text), text), {});
  }
}
