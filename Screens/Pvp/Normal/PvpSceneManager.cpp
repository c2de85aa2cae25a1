#include "Screens/Pvp/Normal/PvpSceneManager.h"

#include "Screens/PartyEdit/PartyEditOrder.h"
#include "Screens/Pvp/Normal/PvpBattleReward.h"
#include "Screens/Pvp/Normal/PvpHistoryListWindow.h"
#include "Screens/Pvp/Normal/PvpItemBuyWindow.h"
#include "Screens/Pvp/Normal/PvpRankingWindow.h"
#include "Screens/Pvp/Normal/PvpResultContentBase.h"
#include "Screens/Pvp/Normal/PvpRewardListWindow.h"
#include "Screens/Pvp/Normal/PvpRivalList.h"
#include "Screens/Pvp/Normal/RankingInfoTop.h"
#include "Screens/Pvp/Shared/PvpRows.h"
#include "Screens/Pvp/Shared/PvpStanding.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/CheckBoxButton.h"
#include "Scripts/Common/UI/PanelValueView.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/BattleConst.h"

using namespace Engine;

FIELDS_IN(PvpSceneManager, PvpScreen, _btnReturn, _btnParty, _btnHistory, _btnReward, _btnRanking,
          _btnPvpPointInfo, _objPvpSchedule, _rootBadgeHistory, _rootDailyRewardIcon, _rootSeasonRewardIcon,
          _txtSeason, _txtSchedule, _txtRanking, _txtRankingUnit, _txtPoint, _txtAttackPower,
          _txtDefensePower, _rankingInfoTop, _btnPvpSkip, _battleReward, _rivalList)
REGISTER ScreenTemplate<PvpSceneManager>(ScreenName::Pvp);

using BattleConst::StageMode;
static constexpr float POINTS_PER_STEP = 30;

int PvpSceneManager::GetWinGetPoint(int userPoint, int rivalPoint) {
  return BASE_POINT - int(std::ceil(float(userPoint - rivalPoint) / POINTS_PER_STEP));
}
std::string PvpSceneManager::GetWinPointText(int userPoint, int rivalPoint) {
  return Format("+{0}", std::clamp(GetWinGetPoint(userPoint, rivalPoint), 1, WIN_POINT_LIMIT));
}
bool PvpSceneManager::AdmitChallenge(int challengeCount) {
  if (challengeCount > 0 || UserItemManager::GetAmount(ItemId::ARENA_TICKET_NORMAL, true) > 0) return true;
  OpenItemBuy();
  return false;
}
void PvpSceneManager::OpenItemBuy() {
  const Action<> onBuy(nullptr, [] {
    UpdateCounter(ItemId::FREE_GEM);
    UpdateCounter(ItemId::ARENA_TICKET_NORMAL);
  });
  ShowWindow<PvpItemBuyWindow>(ItemId::ARENA_TICKET_NORMAL, onBuy);
}
void PvpSceneManager::OpenPointInfo() {
  Tell(AppConstData::Pvp::Normal::TEXT_TITLE_POINT, AppConstData::Pvp::Normal::TEXT_INFO_POINT);
}
void PvpSceneManager::OnMoveBattle(const Rival& rival, bool isRematch) {
  const bool isSkip = _btnPvpSkip->IsOn();
  const auto procs = PvpResultContentBase::Procs(isSkip, {this, &PvpSceneManager::Refresh});
  if (!isSkip) {
    auto order = PvpMatch::DescribeForPartyEdit(StageMode::PVP_ATTACK, rival, procs, _userPartyAttack);
    order.battle.opponent.isRematch = isRematch;
    return OpenPartyEdit(std::move(order)).Forget();
  }
  if (!PvpMatch::CheckParties(_userPartyAttack) || rival.user_id < 1) return;
  auto start = PvpMatch::Describe(StageMode::PVP_ATTACK, rival, procs, _userPartyAttack);
  start->Request->IsRematch = isRematch;
  PvpMatch::Launch(start, true).Forget();
}

Task<> PvpSceneManager::Init(SceneParametersPtr) {
  Enter("チャレンジステージ", "PvpNormal");
  SoundManager::Inst()->PlayHomeBGM();
  BindButtons();
  InitSkipCheck(_btnPvpSkip);
  co_await LoadData();
  SetupGlobalButtons();
}
void PvpSceneManager::SetupGlobalButtons() {
  PvpScreen::SetupGlobalButtons();
  ShowCounters({{.ItemId = ItemId::ARENA_TICKET_NORMAL, .OnClickPlusButton = OpenItemBuy}});
}
void PvpSceneManager::BindButtons() {
  _btnReturn->OnlyOnClick(this, [this] { return GoBack(ScreenName::PvpTop); });
  _btnParty->OnlyOnClick(this, &PvpSceneManager::EditDefenseParty);
  _btnHistory->OnlyOnClick(this, &PvpSceneManager::OpenHistory);
  _btnReward->OnlyOnClick(this, &PvpSceneManager::OpenRewardList);
  _btnRanking->OnlyOnClick(this, [] { ShowWindow<PvpRankingWindow>(); });
  _btnPvpPointInfo->OnlyOnClick(this, [] { OpenPointInfo(); });
}
Task<> PvpSceneManager::Refresh() {
  co_await LoadData();
  UpdateCounter(ItemId::ARENA_TICKET_NORMAL);
}

Task<> PvpSceneManager::LoadData() {
  const APIResult reply = co_await Server::Change("PvpNormal", "getPvpData").With(token());
  _currentPvpSeasonID = reply["season_id"].Or(0);
  _userPoint = reply["user_point"].Or(0);
  _userRank = reply["user_rank"].Or(0);
  _userBattleCount = reply["battle_count"].Or(0);
  _userFreeBattleCount = reply["free_battle_count"].Or(0);
  _userAttackPartyPower = reply["attack_party_power"].Or(int64_t(0));
  const auto master = reply["MasterData"];
  _pvpRanking = master["PvpRanking"].As<Table<MstPvpRanking>>();
  _pvpReward = master["PvpReward"].As<Table<MstPvpReward>>();
  _pvpWinRewardLot = master["PvpWinRewardLot"].As<Table<MstPvpWinRewardLot>>();
  _userPartyAttack = reply["UserData"]["UserPartyAttack"].As<PvpMatch::Parties>();
  _userPartyDefense = reply["UserData"]["UserPartyDefense"].As<PvpMatch::Parties>();

  SetPvpInfo(reply);
  SetPvpRanking(reply["ranking_top3"].As<Table<UserPvpRanking>>());
  _battleReward->Init(reply["season_battle_count"].Or(0), reply["receive_count"].Or(0),
                      master["PvpBattleReward"].As<Table<MstPvpBattleReward>>());
  _rivalList->Init(reply["RivalList"], _userPoint, ChallengeCount(), {this, &PvpSceneManager::OnMoveBattle});
}
void PvpSceneManager::SetPvpInfo(const APIResult& reply) {
  _objPvpSchedule->SetActive(_currentPvpSeasonID >= 1);
  _txtSeason->text = Format("シーズン{0}", _currentPvpSeasonID);
  _txtSchedule->text = reply["season_close"].Or("");
  PvpStanding::ShowRank(_txtRanking, _txtRankingUnit, _userRank);
  _txtPoint->text = std::to_string(_userPoint);
  ShowRankReward(TYPE_DAILY, _rootDailyRewardIcon);
  ShowRankReward(TYPE_SEASON, _rootSeasonRewardIcon);
  _txtAttackPower->SetStatus(_userAttackPartyPower);
  _txtDefensePower->SetStatus(reply["deffense_party_power"].Or(int64_t(0)));
  _rootBadgeHistory->SetActive(reply["history_badge"].Or(0) != 0);
}
void PvpSceneManager::ShowRankReward(int type, const Ptr<SceneObject>& root) {
  root->DestroyChildren();
  root->parent()->SetActive(false);  // with its caption
  for (auto& band : _pvpRanking.All(&MstPvpRanking::type, type)) {
    if (_userRank < band.ranking_upper || _userRank > band.ranking_lower) continue;
    if (auto* reward = _pvpReward.Find(&MstPvpReward::reward_id, band.reward_id)) {
      PvpRows::ShowItem(root, reward->item_id, reward->amount, IconSize::GOODS);
      root->parent()->SetActive(true);
    }
    return;
  }
}
void PvpSceneManager::SetPvpRanking(const Table<UserPvpRanking>& top) {
  for (size_t i = 0; i < _rankingInfoTop.size(); ++i) {
    _rankingInfoTop[i]->object()->SetActive(i < top.size());
    if (i < top.size()) _rankingInfoTop[i]->Init(top[i]);
  }
}

void PvpSceneManager::EditDefenseParty() {
  EditParties(StageMode::PVP_DEFENCE, _userPartyDefense,
              {this, [this](const APIResult& reply) {
                 _userPartyDefense = reply["UserData"]["UserPartyDefense"].As<PvpMatch::Parties>();
                 _txtDefensePower->SetStatus(reply["UserPartyDefenseTotalPower"].Or(int64_t(0)));
               }});
}
void PvpSceneManager::OpenHistory() {
  _rootBadgeHistory->SetActive(false);
  const Action<Rival, bool> onSelect(this, &PvpSceneManager::OnMoveBattle);
  ShowWindow<PvpHistoryListWindow>(_userPoint, ChallengeCount(), onSelect);
}
void PvpSceneManager::OpenRewardList() {
  ShowWindow<PvpRewardListWindow>(_pvpRanking, _pvpReward, _pvpWinRewardLot, _userRank, _userPoint,
                                  _userAttackPartyPower);
}
