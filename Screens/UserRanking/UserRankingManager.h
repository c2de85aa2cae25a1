// The screen of the players' rankings: a menu of all seven, and a panel that shows one with its prizes.
#pragma once
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"
#include "Scripts/Const/UserConst.h"

class UserRankingInRankingContent;
class UserRankingInRankingLog;
class UserRankingTopMenuItem;

class UserRankingManager : public BaseLoadWaitScreen {
 public:
  HAS_FIELDS
  enum class UIType { MENU_AND_RANKING, ONLY_RANKING };

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;

 private:
  using MenuEnum = UserRankingConst::MenuEnum;
  void SetUpFrame();
  void InitMenu();
  Engine::Task<> ShowMenu();
  Engine::Task<> ShowRanking(MenuEnum menu);
  Engine::Task<> SwitchBg(MenuEnum menu);
  Engine::Task<> OnBack();

  std::vector<Engine::Ptr<UserRankingTopMenuItem>> _menuItems;  // by ranking
  Engine::Ptr<Engine::SceneObject> _menuPanel, _rankingPanel, _likeBadge;
  Engine::Ptr<UserRankingInRankingContent> _listView;
  Engine::Ptr<UserRankingInRankingLog> _logView;
  Engine::Ptr<Engine::Image> _background;
  Engine::Ptr<Engine::Button> _returnButton;

  UIType _startMode = UIType::MENU_AND_RANKING;
  MenuEnum _selectMenu{};
  bool _isDuringFunctionLimit = false;  // a ranking is being loaded
};
