// The fund's screen: how far the group's project has come, who has helped, and three ways to help it on.
#pragma once
#include "Screens/Guild/GuildFund/Data/GuildFundData.h"
#include "Screens/Guild/Shared/GuildFacilityScreen.h"
#include "Scripts/Common/Network/APIResult.h"

class CachedVerticalList;
class GuildFundInvestParts;
class GuildFundProjectRank;
class RichTextCountUpAnim;

class GuildFundSceneManager : public GuildFacilityScreen {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;

 private:
  void InitButtons();
  static void SetResourcesView();
  void ShowReply(const APIResult& reply, bool isAnimated);
  void ShowProgress(int64_t points, bool isAnimated);
  void SetupInvestParts();
  // A coroutine that takes its reply by value, so its frame holds a copy of its own and stays
  // valid after a suspension, whatever the caller does with the original. OnInvested does the
  // same, while the plain functions can do with a reference.
  static Engine::Task<> TellOfEarlierAchievement(APIResult reply);
  Engine::Task<> OnInvested(size_t index, APIResult reply);
  void MakeBrightEffect(Engine::Vector2 start, int effectCount);
  void OpenUpdateWindow();
  Engine::Task<> UpdateFund();

  Engine::Ptr<Engine::Label> _textTitle, _textTargetAmount, _textInvestedMemberCount, _textBonus;
  Engine::Ptr<GuildFundProjectRank> _projectRank;
  Engine::Ptr<Engine::Image> _imageFund, _imageGauge;
  Engine::Ptr<RichTextCountUpAnim> _fundPoints;
  std::vector<Engine::Ptr<GuildFundInvestParts>> _investPartsList;
  Engine::Ptr<CachedVerticalList> _logList;
  Engine::Ptr<Engine::Element> _objGuildCoin, _objGuildFundIIcon;
  Engine::Picture _spGuildActivityIcon;
  Engine::Ptr<Engine::Button> _buttonInvestedMember, _buttonLog, _buttonReward, _buttonBonus, _buttonUpdate,
      _buttonProjectList, _buttonShop;

  // Lives as long as the screen because a reply replaces only the parts it brings: the fund and
  // the count of supporters stay as they were when a later reply leaves them out. A fresh object
  // for each reply would lose them.
  GuildFundData _data;
  int _shownImageId = -1;
  Engine::Tween _gaugeTween;
};
