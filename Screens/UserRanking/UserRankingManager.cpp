#include "Screens/UserRanking/UserRankingManager.h"

#include "Screens/Global/GlobalMenu.h"
#include "Screens/Help/InfoWindow.h"
#include "Screens/UserRanking/UserRankingAPI.h"
#include "Screens/UserRanking/UserRankingInRankingContent.h"
#include "Screens/UserRanking/UserRankingInRankingLog.h"
#include "Screens/UserRanking/UserRankingTopMenuItem.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/UI/AppearWhole.h"

using namespace Engine;
using namespace UserRankingConst;
using enum MenuEnum;

FIELDS_IN(UserRankingManager, BaseLoadWaitScreen, _menuItems, _menuPanel, _rankingPanel, _likeBadge,
          _listView, _logView, _background, _returnButton)
REGISTER ScreenTemplate<UserRankingManager>(ScreenName::UserRanking);

// By ranking. The menu shares the first.
static constexpr int BACKGROUNDS[] = {900001, 900002, 900003, 900004, 900005, 900022, 900021};

Task<> UserRankingManager::Init(SceneParametersPtr parameters) {
  _startMode = parameters->Take(SCENE_PARAM_UI_MODE, UIType::MENU_AND_RANKING);
  const MenuEnum requested = parameters->Take(SCENE_PARAM_SELECT_MENU, TOTAL_POWER);
  SetUpFrame();
  _returnButton->OnlyOnClick(this, [this] { return OnBack(); });
  _listView->Init();
  _listView->OnSwitchServer.Add(this, [this](int serverId) { _logView->UpdateView(_selectMenu, serverId); });

  co_await UserRankingAPI::IndexRoutine().With(token());
  if (_startMode == UIType::ONLY_RANKING) {
    co_await ShowRanking(std::clamp(requested, TOTAL_POWER, CONTENTS_STAGE));
  } else {
    InitMenu();
    co_await ShowMenu();
  }
  UserRankingAPI::Inst().Transited();
}
void UserRankingManager::SetUpFrame() {
  Common::Inst()->GlobalMenu()->SlideOutWithFooter();
  Common::Inst()->GlobalMenu()->SetHelpButton([] { ShowWindow<InfoWindow>("UserRanking"); });
  SetPanelTitleView("ランキング", HeaderColorMode::HOME);
}
void UserRankingManager::InitMenu() {
  for (int index = 0; auto& item : _menuItems)
    item->Init(MenuEnum(index++), {this, &UserRankingManager::ShowRanking});
}

Task<> UserRankingManager::ShowMenu() {
  _menuPanel->SetActive(true);
  _rankingPanel->SetActive(false);
  _likeBadge->SetActive(UserRankingAPI::Inst().CanLikeTopUser);
  for (auto& item : _menuItems) item->UpdateBadge();
  return SwitchBg(TOTAL_POWER);
}
Task<> UserRankingManager::ShowRanking(MenuEnum menu) {
  if (std::exchange(_isDuringFunctionLimit, true)) co_return;
  Finally loaded([this] { _isDuringFunctionLimit = false; });
  _selectMenu = menu;
  co_await _listView->Show(menu);
  UserRankingAPI::Inst().MoveToRanking(menu);
  co_await SwitchBg(menu);
  _rankingPanel->SetActive(true);
  co_await AppearWhole(_rankingPanel).With(token());
  _menuPanel->SetActive(false);
}
Task<> UserRankingManager::SwitchBg(MenuEnum menu) {
  co_await ImageAttach::LoadAsync(_background, ImageAttach::Hide::NONE,
                                  Format("Bg/common/bg_{0}.png", BACKGROUNDS[int(menu)]))
      .With(token());
}
Task<> UserRankingManager::OnBack() {
  const bool hasMenu = _startMode == UIType::MENU_AND_RANKING;
  if (hasMenu && _rankingPanel->active()) co_return co_await ShowMenu();
  const ScreenName fallback = hasMenu ? ScreenName::Territory : ScreenName::Home;
  co_await ScreenFlows::GoBack(fallback);
}
