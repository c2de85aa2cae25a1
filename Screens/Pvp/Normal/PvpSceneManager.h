// The normal league: wins bring points, points a rank, and the rank the rewards of the day and of the season.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Screens/Market/MarketCategories.h"
#include "Screens/Pvp/Rival.h"
#include "Screens/Pvp/Shared/PvpMatch.h"
#include "Screens/Pvp/Shared/PvpScreen.h"
#include "Scripts/Common/MasterData/MstPvp.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UserData/UserPvp.h"

class CheckBoxButton;
class PanelValueView;
class PvpBattleReward;
class PvpRivalList;
class RankingInfoTop;

class PvpSceneManager : public PvpScreen {
 public:
  HAS_FIELDS
  static constexpr int BASE_POINT = 14, WIN_POINT_LIMIT = 50, TYPE_DAILY = 1, TYPE_SEASON = 2;
  static int GetWinGetPoint(int userPoint, int rivalPoint);
  // What a win would bring, as the cards show it.
  static std::string GetWinPointText(int userPoint, int rivalPoint);
  // With a free challenge or a ticket. Without either, tickets are offered.
  static bool AdmitChallenge(int challengeCount);
  static void OpenItemBuy();
  static void OpenPointInfo();
  int ChallengeCount() const { return std::max(0, _userFreeBattleCount - _userBattleCount); }
  void OnMoveBattle(const Rival& rival, bool isRematch);

 protected:
  Engine::Task<> Init(SceneParametersPtr) override;
  void SetupGlobalButtons() override;

 private:
  void BindButtons();
  Engine::Task<> Refresh();
  Engine::Task<> LoadData();
  void SetPvpInfo(const APIResult& reply);
  void ShowRankReward(int type, const Engine::Ptr<Engine::SceneObject>& root);
  void SetPvpRanking(const Table<UserPvpRanking>& top);
  void EditDefenseParty();
  void OpenHistory();
  void OpenRewardList();

  Engine::Ptr<Engine::Button> _btnReturn, _btnParty, _btnHistory, _btnReward, _btnRanking, _btnPvpPointInfo;
  Engine::Ptr<Engine::SceneObject> _objPvpSchedule, _txtRankingUnit, _rootBadgeHistory, _rootDailyRewardIcon,
      _rootSeasonRewardIcon;
  Engine::Ptr<Engine::Label> _txtSeason, _txtSchedule, _txtRanking, _txtPoint;
  Engine::Ptr<PanelValueView> _txtAttackPower, _txtDefensePower;
  std::vector<Engine::Ptr<RankingInfoTop>> _rankingInfoTop;
  Engine::Ptr<CheckBoxButton> _btnPvpSkip;
  Engine::Ptr<PvpBattleReward> _battleReward;
  Engine::Ptr<PvpRivalList> _rivalList;

  int _currentPvpSeasonID = 0, _userPoint = 0, _userRank = 0, _userBattleCount = 0, _userFreeBattleCount = 0;
  int64_t _userAttackPartyPower = 0;
  Table<MstPvpRanking> _pvpRanking;
  Table<MstPvpReward> _pvpReward;
  Table<MstPvpWinRewardLot> _pvpWinRewardLot;
  PvpMatch::Parties _userPartyAttack, _userPartyDefense;
};
