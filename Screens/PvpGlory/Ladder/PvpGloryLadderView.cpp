/*
 * Shows the season, the player's standing and the rivals, and starts a match against the rival she
 * picks. Init stores the screen and wires the fixed buttons, so it must run before Show, which
 * redraws everything from one reply. Later replies renew only a part: the rivals after a refresh,
 * the defence after an edit. A picked rival passes RefusalOf, then her parties are fetched, and a
 * PvpGloryBattleController takes over.
 */
#include "Screens/PvpGlory/Ladder/PvpGloryLadderView.h"

#include "Screens/Pvp/Shared/PvpRows.h"
#include "Screens/PvpGlory/Ladder/PvpGloryAutoRewardView.h"
#include "Screens/PvpGlory/Ladder/PvpGloryBattleController.h"
#include "Screens/PvpGlory/Ladder/PvpGloryHistoryListWindow.h"
#include "Screens/PvpGlory/Ladder/PvpGloryRivalContent.h"
#include "Screens/PvpGlory/Ladder/PvpGlorySelectRivalParts.h"
#include "Screens/PvpGlory/PvpGlorySceneManager.h"
#include "Screens/PvpGlory/UtilPvpGlory.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UI/PanelValueView.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/BattleConst.h"

using namespace Engine;

FIELDS_IN(PvpGloryLadderView, Component, _textSeason, _textSchedule, _textDescription, _textUserRank,
          _btnUpdateRivals, _btnPartyEdit, _btnHistory, _rootRanking, _rootUserRank, _rootTextOutOfRank,
          _maskPartyEditBtn, _maskBtnHistory, _rootHistoryBadge, _podium, _templateSelectRivalParts,
          _panelUserPower, _defenseTotalPower, _autoReward)

static constexpr int TEAMS = 3;
// Seconds for which the refresh button stays off after a press.
static constexpr double REFRESH_PAUSE = 5;

void PvpGloryLadderView::Init(Ptr<PvpGlorySceneManager> screen) {
  _screen = screen;
  _btnUpdateRivals->OnlyOnClick(this, &PvpGloryLadderView::Refresh);
  _btnPartyEdit->OnlyOnClick(this, &PvpGloryLadderView::ToEditDefenseParty);
  _btnHistory->OnlyOnClick(this, &PvpGloryLadderView::OpenBattleHistoryWindow);
}
void PvpGloryLadderView::Show(const APIResult& reply) {
  const auto season = reply["PvpGlorySeason"], user = reply["UserData"];
  const bool isAggregating = _screen->IsAggregating(), isPlayer = _screen->State().IsPlayer();
  _seasonId = season["season_id"].Or(0);
  _textSeason->text = Format("シーズン{0}", _seasonId);
  _textSchedule->text = Format("{0:yyyy/MM/dd HH:mm}", season["close"].Or(DateTime()));
  _textDescription->text = isAggregating ? "集計期間中です" : "挑戦したい相手を選択してください";
  // Must stay before UpdateRivalsView, which may replace this rank with the one in the player's
  // own entry of the list.
  ShowRank(user["PvpGloryUserRank"].Or(0));
  // Who takes no part gets an empty record, while the maximum is still shown.
  _autoReward->Show(isPlayer ? user["UserPvpGloryAutoReward"] : APIResult(), reply["AutoRewardMax"].Or(0));
  _rootHistoryBadge->SetActive(reply["IsHistoryBadgeOn"].Or(0) > 0);
  UpdateDefense(user);
  UpdateAttack(user);
  _maskBtnHistory->SetActive(isAggregating);
  // Closed also to those who take no part, whereas the history is masked only while the season is
  // being counted.
  _maskPartyEditBtn->SetActive(isAggregating || !isPlayer);
  _btnUpdateRivals->interactable = !isAggregating;
  UpdateRivalsView(reply);
}
// The reply is awaited before anything is redrawn, so the old rivals stay visible meanwhile.
Task<> PvpGloryLadderView::UpdateRival() {
  UpdateRivalsView(co_await Server::Change("PvpGlory", "getRivalList").With(token()));
}
// Keeps the rank for RefusalOf as well as showing it. Below 1 the out-of-rank text takes the place
// of the number.
void PvpGloryLadderView::ShowRank(int rank) {
  _userRank = rank;
  _textUserRank->text = std::to_string(rank);
  _rootUserRank->SetActive(rank >= 1);
  _rootTextOutOfRank->SetActive(rank < 1);
}
void PvpGloryLadderView::UpdateDefense(const APIResult& userData) {
  _userPartyDefense = userData["UserPartyDefense"].As<PvpMatch::Parties>();
  _defenseTotalPower->SetStatus(userData["UserDefensePartyTotalPower"].Or(int64_t(0)));
}
void PvpGloryLadderView::UpdateAttack(const APIResult& userData) {
  _userPartyAttack = userData["UserPartyAttack"].As<PvpMatch::Parties>();
  // The attack power is added up here from the parties, while the defence total comes ready from
  // the server.
  int64_t power = 0;
  for (auto& party : _userPartyAttack) power += party->GetPartyTotalPower();
  _panelUserPower->SetStatus(power);
}
void PvpGloryLadderView::UpdateRivalsView(const APIResult& reply) {
  const auto rivals = reply["RivalList"].As<Table<PvpGloryRival>>();
  // `rank` moves on with the cards, so the first card looks for rank 1 and the second for rank 2.
  // A place missing from the list hides its card.
  for (int rank = 1; auto& card : _podium) {
    auto* rival = rivals.Find(&PvpGloryRival::rank, rank++);
    card->object()->SetActive(rival);
    if (rival) card->Set(*rival);
  }
  const bool canBattle = _screen->State().can_battle && !_screen->IsAggregating();
  // The old rows go first; otherwise each refresh would add its rows below them.
  _rootRanking->DestroyChildren();
  for (auto& rival : rivals) {
    // After a mere refresh this is the only source of the player's rank, as that path reads no
    // `PvpGloryUserRank`.
    if (UtilPvpGlory::IsSelf(rival.user_id)) ShowRank(rival.rank);
    // The handler copies the rival, because the table ends with this method and the tap comes
    // later.
    PvpRows::Add(_templateSelectRivalParts, _rootRanking, "Rival")
        ->Init(rival, canBattle, {this, [this, rival] { return StartBattle(rival); }});
  }
}
Task<> PvpGloryLadderView::Refresh() {
  // Not awaited, so the pause runs from the press and not from the reply.
  UpdateRival().Forget();
  _btnUpdateRivals->interactable = false;
  co_await Seconds(REFRESH_PAUSE, token());
  // Asks again, since the counting period may have begun during the pause.
  _btnUpdateRivals->interactable = !_screen->IsAggregating();
}

// The first reason that applies is returned, and null means go. At rank 50 a rival at 49 passes,
// while 50 and 51 are refused; a player with rank 0 skips this comparison.
const char* PvpGloryLadderView::RefusalOf(const PvpGloryRival& rival) const {
  if (_screen->IsAggregating()) return "集計期間中はライブできません";
  if (_screen->State().ChallengesLeft() < 1) return "スターステージの挑戦券を所持していません";
  if (_userRank != 0 && rival.rank >= _userRank) return "自分より順位が低い相手とはライブできません";
  return nullptr;
}
// The rival is taken by value, as she is still needed after the wait for the server.
Task<> PvpGloryLadderView::StartBattle(PvpGloryRival rival) {
  if (auto* refusal = RefusalOf(rival)) co_return void(Tell(refusal));
  const APIResult reply =
      co_await Server::Change("PvpGlory", "getEnemyDefenseParty", {{"enemy_user_id", rival.user_id}})
          .With(token());
  PvpGloryBattleController match(rival, _screen->State().ChallengesLeft(),
                                 {_screen, &PvpGlorySceneManager::RefreshTopView});
  // Reads the keys `PartyUnitInfo0` to `PartyUnitInfo2`, one for each team, before EntryBattle
  // hands the rival on.
  for (int team = 0; team < TEAMS; ++team)
    match.AddEnemyTeam(reply["EnemyParty"][Format("PartyUnitInfo{0}", team)]);
  match.EntryBattle(_userPartyAttack);
}
void PvpGloryLadderView::ToEditDefenseParty() {
  // Who takes no part gets no notice, unlike a player during the counting period.
  if (!_screen->State().IsPlayer()) return;
  if (_screen->IsAggregating()) return void(Tell("集計期間中は防衛編成を変更できません"));
  // The callback stores the parties from the reply, so the next edit starts from them and the
  // shown power follows.
  _screen->EditParties(BattleConst::StageMode::PVP_GLORY_DEFENSE, _userPartyDefense,
                       {this, [this](const APIResult& reply) { UpdateDefense(reply["UserData"]); }});
}
void PvpGloryLadderView::OpenBattleHistoryWindow() {
  if (_screen->IsAggregating()) return void(Tell("集計期間中は履歴を閲覧できません"));
  ShowWindow<PvpGloryHistoryListWindow>();
  // Switched off locally; the next Show sets it again from the server's reply.
  _rootHistoryBadge->SetActive(false);
}
