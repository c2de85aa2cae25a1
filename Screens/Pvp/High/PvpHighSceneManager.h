// The high league: matches of three parties move the player up seven leagues, and the place there earns coin
// by the hour.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Screens/Pvp/Rival.h"
#include "Screens/Pvp/Shared/PvpMatch.h"
#include "Screens/Pvp/Shared/PvpScreen.h"
#include "Scripts/Common/Network/APIResult.h"

class CheckBoxButton;
class PanelValueView;
class PvpHighMyRankingView;
class PvpHighRewardView;
class PvpHighRivalList;

class PvpHighSceneManager : public PvpScreen {
 protected:
  HAS_FIELDS
  Engine::Task<> Init(SceneParametersPtr) override;
  // Shows the counters for tickets and arena coin.
  void SetupGlobalButtons() override;

 private:
  void BindButtons();
  // Replaces all the state below with the server's, then refreshes the views.
  Engine::Task<> LoadData();
  // `pvpHigh` is the "pvp_high" part of `reply`. Both are passed because the season, the party
  // powers and the history badge lie outside that part.
  void UpdateView(const APIResult& reply, const APIResult& pvpHigh);
  Engine::Task<> ReceiveCoins();
  void OnEditDefenseParty();
  void OnMoveBattle(const Rival& rival);

  Engine::Ptr<Engine::Button> _buttonReturn, _buttonRanking, _buttonMarket, _buttonEditDefenseParty,
      _buttonHistory;
  Engine::Ptr<Engine::Label> _textSeason, _textClose, _textMyRanking, _textNoneRank;
  // The first two exclude each other: one is for a player without a place, the other for a ranked
  // one.
  Engine::Ptr<Engine::SceneObject> _rootNoneEntry, _rootRankingIn, _rootBadgeHistory;
  Engine::Ptr<PanelValueView> _textTotalDefense, _textTotalPower;
  Engine::Ptr<CheckBoxButton> _btnBattleSkip;
  Engine::Ptr<PvpHighMyRankingView> _pvpHighPyramidView;
  Engine::Ptr<PvpHighRivalList> _pvpHighRivalList;
  Engine::Ptr<PvpHighRewardView> _pvpHighRewardView;

  // The attack parties change only with a full load, the defence parties also after an edit.
  PvpMatch::Parties _userPartyAttack, _userPartyDefense;
  int _leagueRank = 1, _battleCount = 0;  // the matches that are left
};
