#include "Screens/Pvp/Extra/Final/PvpExtraFinalView.h"

#include "Screens/Pvp/Extra/Bet/PvpExtraBetWindow.h"
#include "Screens/Pvp/Extra/Final/PvpExtraBracket.h"
#include "Screens/Pvp/Extra/Final/PvpExtraPlayerSlot.h"
#include "Screens/Pvp/Extra/Final/PvpExtraPointRankingItem.h"
#include "Screens/Pvp/Extra/PvpExtraSceneManager.h"
#include "Screens/Pvp/Extra/Window/PvpExtraRewardWindow.h"
#include "Screens/Pvp/Shared/PvpRows.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/BattleConst.h"

using namespace Engine;

FIELDS_IN(PvpExtraFinalView, Component, _toggleTab, _rootBracket, _rootChampions, _rootPointRanking,
          _rootJoined, _badgeEditParty, _badgeBet, _pointRankingContent, _bracket, _blockDropdown,
          _seasonDropdown, _textJoined, _textEditDeadline, _textBetDeadline, _buttonEditParty, _buttonBet,
          _buttonReward, _rankers, _pointRankingItem)

namespace ExtraPhase = AppConstData::Pvp::ExtraPhase;
using BattleConst::StageMode;
static constexpr int BLOCK_OF_PLAYER = 0, BEST_8_BLOCK = 1, BLOCKS = 8;

void PvpExtraFinalView::Init(Ptr<PvpExtraSceneManager> screen) {
  _screen = screen;
  _toggleTab->Initialize();
  _toggleTab->OnChangeTab = Action<int>(this, &PvpExtraFinalView::OnChangeTab);
  _blockDropdown->ClearOptions();
  for (int block = 1; block <= BLOCKS; ++block) _blockDropdown->AddOptions({Format("第{0}会場", block)});
  _blockDropdown->changed.Add(this, [this](int index) { return LoadBlock(index + 1); });
  _seasonDropdown->changed.Add(this, [this](int index) { return LoadPastRanking(index + 1); });
  _buttonEditParty->OnlyOnClick(this, &PvpExtraFinalView::OnEditParty);
  _buttonBet->OnlyOnClick(this, [this] {
    ShowWindow<PvpExtraBetWindow>(_blockID, {this, [this] {
                                               _screen->Records.Season.badge_bet_reward = 0;
                                               _badgeBet->SetActive(false);
                                             }});
  });
  _buttonReward->OnlyOnClick(this, [] { ShowWindow<PvpExtraRewardWindow>(); });
}
Task<> PvpExtraFinalView::OnBest64() { return LoadBlock(BLOCK_OF_PLAYER); }
Task<> PvpExtraFinalView::OnBest8() {
  const APIResult reply =
      co_await Server::Change("PvpExtra", "indexFinal", {{"block_id", BEST_8_BLOCK}}).With(token());
  _blockID = BEST_8_BLOCK;
  ShowBracket(BEST_8, reply, reply["user_joined_best_8"].Or(0) != 0);
  _textJoined->text = "現在ベスト8トーナメントに参加中！";
  if (_phase >= ExtraPhase::EXTRA_PHASE_ROUND_OVER) _rootJoined->SetActive(false);
}
Task<> PvpExtraFinalView::OnChampion() {
  if (_pastSeasonID < 1 && _seasonID > 0)
    _pastSeasonID = _phase >= ExtraPhase::EXTRA_PHASE_ROUND_OVER ? _seasonID : _seasonID - 1;
  return LoadPastRanking(_pastSeasonID);
}
Task<> PvpExtraFinalView::OnExtraPointRanking() {
  const APIResult reply = co_await Server::Change("Pvp", "getExtraPointRanking").With(token());
  ShowTab(POINT_RANKING);
  _pointRankingContent->DestroyChildren();
  const auto rows = reply["ranking"].Rows();
  for (auto& row : rows) {
    const auto rank = std::ranges::count_if(
        rows, [&](const APIResult& other) { return other["point"].Or(0) >= row["point"].Or(0); });
    PvpRows::Add(_pointRankingItem, _pointRankingContent, "Ranker")->Init(row, int(rank));
  }
}
Task<bool> PvpExtraFinalView::Replay(int seasonID, int roundID, int blockID, int positionID) {
  const APIResult reply = co_await Server::Change(
      "Pvp", "replayStartExtra",
      {{"season_id", seasonID}, {"round_id", roundID}, {"block_id", blockID}, {"position_id", positionID}});
  const bool isEmpty = reply["BattleIsEmpty"].Or(0) != 0;
  if (isEmpty || reply["BattleVersion"].Or(0) != Common::Inst()->BattleVersion) {
    Tell("確認", isEmpty ? "データがないため、\nリプレイを再生できません"
                         : "バージョンが違うため\nリプレイを再生できません");
    co_return false;
  }
  auto back = [](Value, Ptr<SceneObject>) -> Task<> {
    co_return PvpExtraSceneManager::ReturnTo({{"PvpExtraMode", PvpExtraSceneManager::PVP_EXTRA_MODE_FINAL}})
        .Forget();
  };
  auto start = PvpMatch::Describe(StageMode::PVP_EXTRA_QUALIFY, {}, {back, back});
  start->Request->IsOffline = true;
  start->ResultEvent.ForceInvokeResultEvent = true;
  start->ApplyResponse(reply);
  co_return co_await PvpMatch::Launch(start, false);
}
// The tab moves only once there is something to show under it.
Task<> PvpExtraFinalView::OnChangeTab(int tab) {
  _toggleTab->ChangeTabIndexWithoutEvent(_shownTab);
  if (tab == BEST_64) return OnBest64();
  if (tab == BEST_8) return OnBest8();
  return tab == CHAMPION ? OnChampion() : OnExtraPointRanking();
}
void PvpExtraFinalView::ShowTab(Tab tab) {
  _shownTab = tab;
  _toggleTab->ChangeTabIndexWithoutEvent(tab);
  _rootBracket->SetActive(tab == BEST_64 || tab == BEST_8);
  _blockDropdown->object()->SetActive(tab == BEST_64);
  _rootChampions->SetActive(tab == CHAMPION);
  _rootPointRanking->SetActive(tab == POINT_RANKING);
}
Task<> PvpExtraFinalView::LoadBlock(int blockId) {
  _blockDropdown->SetSilently(_blockID - 1);
  const APIResult reply =
      co_await Server::Change("PvpExtra", "indexFinal", {{"block_id", blockId}}).With(token());
  const int joinedBlock = reply["user_joined_block_id"].Or(0);
  _blockID = reply["block_id"].Or(1);
  _blockDropdown->SetSilently(_blockID - 1);
  ShowBracket(BEST_64, reply, joinedBlock >= 1);
  _textJoined->text = Format("現在第{0}会場に参加中！", joinedBlock);
  if (_phase >= ExtraPhase::EXTRA_PHASE_WAIT_OPEN_ROUND_4) _rootJoined->SetActive(false);
}
void PvpExtraFinalView::ShowBracket(Tab tab, const APIResult& reply, bool isJoined) {
  const auto season = reply["SeasonExtra"];
  const std::string deadline = season["close"].Or("") + "まで";
  _seasonID = season["season_id"].Or(0);
  _phase = season["phase"].Or(0);
  if (const auto party = reply["UserData"]["UserParty"]; !party.IsNil())
    _party = party.As<PvpMatch::Parties>();
  if (_party.empty()) _party = _screen->Records.PartyDefense;
  ShowTab(tab);
  _rootJoined->SetActive(isJoined);
  _buttonEditParty->object()->SetActive(isJoined && season["enable_edit_party"].Or(0));
  _badgeEditParty->SetActive(!reply["edit_party"].Or(0));
  _textEditDeadline->text = isJoined ? deadline : "";
  _textBetDeadline->text = season["enable_bet"].Or(0) ? deadline : "";
  _badgeBet->SetActive(_screen->Records.Season.badge_bet_reward);
  _bracket->Show(
      reply["tournament"],
      tab == BEST_64 ? PvpExtraBracket::FIRST_BLOCK_ROUND : PvpExtraBracket::FIRST_BEST_8_ROUND, _phase,
      {this, [this](int round, int position) { Replay(_seasonID, round, _blockID, position).Forget(); }});
}
Task<> PvpExtraFinalView::LoadPastRanking(int seasonId) {
  _seasonDropdown->SetSilently(_pastSeasonID - 1);
  const APIResult reply =
      co_await Server::Change("Pvp", "getPastExtraRanking", {{"season_id", seasonId}}).With(token());
  _seasonID = reply["season_id"].Or(0);
  _pastSeasonID = reply["past_season_id"].Or(0);
  ShowTab(CHAMPION);
  _seasonDropdown->ClearOptions();
  for (int season = 1; season <= _seasonID; ++season)
    _seasonDropdown->AddOptions({Format("シーズン{0}", season)});
  _seasonDropdown->SetSilently(_pastSeasonID - 1);
  const auto rows = reply["ranking"].Rows();
  for (unsigned place = 1; auto& slot : _rankers) {
    auto row =
        std::ranges::find(rows, int(place), [](const APIResult& ranker) { return ranker["rank"].Or(0); });
    // The losers of a round share its lowest place.
    slot->LoadUserData(row == rows.end() ? APIResult() : *row, int(std::bit_ceil(place++)));
  }
}
void PvpExtraFinalView::OnEditParty() {
  _screen->EditParties(StageMode::PVP_EXTRA_FINAL, _party,
                       {this, [this](const APIResult& reply) {
                          _party = reply["UserData"]["UserParty"].As<PvpMatch::Parties>();
                          _badgeEditParty->SetActive(false);
                        }});
}
