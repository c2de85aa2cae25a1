#include "Screens/Pvp/Extra/PvpExtraQualifyView.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/GiftPack/ShopNavigation.h"
#include "Screens/Global/GlobalResourcesView.h"
#include "Screens/Pvp/Extra/PvpExtraRankIconView.h"
#include "Screens/Pvp/Extra/PvpExtraRecords.h"
#include "Screens/Pvp/Extra/PvpExtraResultContent.h"
#include "Screens/Pvp/Extra/PvpExtraSceneManager.h"
#include "Screens/Pvp/Extra/Window/PvpExtraQualifyHistoryWindow.h"
#include "Screens/Pvp/Extra/Window/PvpExtraQualifyRankingWindow.h"
#include "Screens/Pvp/Extra/Window/PvpExtraQualifyRewardWindow.h"
#include "Screens/Pvp/Normal/RankingInfoTop.h"
#include "Screens/Pvp/Shared/PvpMatch.h"
#include "Screens/Pvp/Shared/PvpRows.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/Countdown.h"
#include "Scripts/Common/UI/PanelValueView.h"
#include "Scripts/Common/UI/RichTextWithUpDownButton.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/VantorTextFormat.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/BattleConst.h"

using namespace Engine;

FIELDS_IN(PvpExtraQualifyView, Component, _rankingInfoTop, _noRanking, _noReward, _rootNextReward,
          _rootGemIcon, _rootCoinIcon, _rootPlace, _notJoined, _streakBonus, _badgeReward, _badgeHistory,
          _badgeBattle, _textRestTime, _textNextReward, _textPlace, _textPoint, _textRankName,
          _textNextRankName, _textGaugeStart, _textGaugePoint, _textGaugeEnd, _textBattlesLeft,
          _textBattlesMax, _textPrice, _attackPower, _defensePower, _buttonBattle, _buttonEditAttack,
          _buttonEditDefense, _buttonReward, _buttonRanking, _buttonHistory, _rankIcon, _gauge, _usePoint)

using AppConstData::Item::ItemId;
using BattleConst::StageMode;
static constexpr int USE_POINT_MAX = 10;
static constexpr float MUSIC_FADE = 1;

static std::string PowerOf(const PvpMatch::Parties& parties) {
  return VantorTextFormat::ToRoundedStatusText(parties.empty() ? 0 : parties[0]->Settings().total_power);
}

void PvpExtraQualifyView::Init(Ptr<PvpExtraSceneManager> screen) {
  _screen = screen;
  _buttonBattle->OnlyOnClick(this, &PvpExtraQualifyView::OnClickButtonBattle);
  _buttonEditAttack->OnlyOnClick(this, [this] { OnEditQualifyParty(true); });
  _buttonEditDefense->OnlyOnClick(this, [this] { OnEditQualifyParty(false); });
  _buttonReward->OnlyOnClick(this, [this] { ShowWindow<PvpExtraQualifyRewardWindow>(_screen); });
  _buttonRanking->OnlyOnClick(this, &PvpExtraQualifyView::LoadAndOpenQualifyRanking);
  _buttonHistory->OnlyOnClick(this, &PvpExtraQualifyView::LoadAndOpenQualifyHistory);
}
void PvpExtraQualifyView::UpdateUIQualify(int beforeRankID, int afterRankID) {
  auto& records = _screen->Records;
  const int rankId = std::max(records.UserRanking.rank_id, 1);
  _buttonBattle->interactable = _buttonEditAttack->interactable = _buttonEditDefense->interactable =
      IsInTime();
  CountDown(_textRestTime, _screen->Records.Season.close_qualify, [](TimeSpan left) {
    return left > TimeSpan() ? TimeSpanExtensions::ToDaysAndClock(left, "{0}日") : "グランプリ終了";
  });
  ShowTopThree();
  ShowNextReward();
  ShowStanding(rankId);
  ShowPowers();
  ShowBattles();
  _rankIcon->Show(rankId, afterRankID == rankId ? beforeRankID : 0).Forget();
  _badgeHistory->SetActive(records.IsQualifyHistoryBadgeOn);
  UpdateQualifyRewardBadge();
  if (!_badgeReward->active() && records.User.FreeBattlesLeft() == 0)
    UserData::Inst().IsPvpExtraBadgeActive = false;
}
void PvpExtraQualifyView::UpdateQualifyRewardBadge() {
  _badgeReward->SetActive(_screen->Records.HasDailyReward() || _screen->Records.HasSeasonReward());
}
bool PvpExtraQualifyView::IsInTime() const {
  return ServerTimeKeeper::Inst().Now() < _screen->Records.Season.close_qualify;
}
bool PvpExtraQualifyView::AdmitInTime() const {
  if (IsInTime()) return true;
  Tell("グランプリの期間が終了しました");
  return false;
}

void PvpExtraQualifyView::ShowTopThree() {
  bool isAnyShown = false;
  for (int place = 0; auto& card : _rankingInfoTop) {
    const PvpExtraQualifyRanking* last = nullptr;
    for (auto& row : _screen->Records.QualifyRankingList.All(&PvpExtraQualifyRanking::rank, ++place))
      last = &row;
    card->object()->SetActive(last);
    if (!last) continue;
    card->Init({.user_id = last->user_id,
                .point = last->point,
                .rank = place,
                .favorite_unit_id = last->favorite_unit_id,
                .power = last->total_power,
                .name = last->name});
    isAnyShown = true;
  }
  _noRanking->SetActive(!isAnyShown);
}
void PvpExtraQualifyView::ShowNextReward() {
  auto* next = _screen->Records.RankList.Find(_screen->Records.UserRanking.rank_id + 1);
  _noReward->SetActive(!next);
  _rootNextReward->SetActive(next);
  if (!next) return;
  _textNextReward->text = Format("<color=#ff8228>{0}</color>到達報酬", next->rank_name);
  PvpRows::ShowItem(_rootGemIcon, ItemId::FREE_GEM, next->first_reward_gem, IconSize::GOODS);
  PvpRows::ShowItem(_rootCoinIcon, ItemId::PVP_EXTRA_COIN, next->first_reward_coin, IconSize::GOODS);
}
void PvpExtraQualifyView::ShowStanding(int rankId) {
  auto& records = _screen->Records;
  auto& own = records.UserRanking;
  _rootPlace->SetActive(own.rank >= 1);
  _notJoined->SetActive(own.rank < 1);
  _textPlace->text = std::to_string(own.rank);
  _textPoint->text = _textGaugePoint->text = std::to_string(own.point);
  _textRankName->text = Format("RANK　{0}", own.rank_name);
  _streakBonus->SetActive(IsInTime() && records.User.win_streak > 0);

  auto *current = records.RankList.Find(rankId), *next = records.RankList.Find(rankId + 1);
  if (!current) return;
  const int span = current->point_max - current->point_min;
  _textNextRankName->text = (next ? next : current)->rank_name;
  _textGaugeEnd->text = std::to_string(next ? current->point_max : current->point_min);
  _textGaugeStart->text = next ? std::to_string(current->point_min) : "";
  _gauge->fillAmount = !next ? 1 : span > 0 ? float(own.point - current->point_min) / float(span) : 0;
}
void PvpExtraQualifyView::ShowPowers() {
  _attackPower->SetText(PowerOf(_screen->Records.PartyAttack));
  _defensePower->SetText(PowerOf(_screen->Records.PartyDefense));
}
void PvpExtraQualifyView::ShowBattles() {
  auto& user = _screen->Records.User;
  const int freeLeft = user.FreeBattlesLeft();
  _textBattlesLeft->text = std::to_string(user.qualify_battle_count_max - user.battle_count);
  _textBattlesMax->text = std::to_string(user.qualify_battle_count_max);
  _textPrice->text = freeLeft ? Format("あと{0}回無料", freeLeft)
                              : std::to_string(user.GetQualifyUseGem(user.battle_count + 1));
  _badgeBattle->SetActive(freeLeft > 0);
  _usePoint->Init(1, user.use_point, std::min(_screen->Records.UserRanking.point, USE_POINT_MAX));
}

void PvpExtraQualifyView::OnEditQualifyParty(bool isAttack) {
  if (!AdmitInTime()) return;
  auto& parties = isAttack ? _screen->Records.PartyAttack : _screen->Records.PartyDefense;
  _screen->EditParties(isAttack ? StageMode::PVP_EXTRA_ATTACK : StageMode::PVP_EXTRA_DEFENSE, parties,
                       {this, [this, &parties](const APIResult& reply) {
                          parties = reply["UserData"]["UserParty"].As<PvpMatch::Parties>();
                          ShowPowers();
                        }});
}
void PvpExtraQualifyView::OnClickButtonBattle() {
  auto& user = _screen->Records.User;
  if (!AdmitInTime()) return;
  if (user.battle_count >= user.qualify_battle_count_max)
    return void(Tell("本日のライブ回数を全て消費しました"));
  if (!user.FreeBattlesLeft() &&
      UserItemManager::GetTotalGemAmount() < user.GetQualifyUseGem(user.battle_count + 1))
    return void(ShopNavigation::OfferGemPacks());
  ChangeSceneToBattle();
}
// The server chooses the rival.
void PvpExtraQualifyView::ChangeSceneToBattle() {
  if (!PvpMatch::CheckParties(_screen->Records.PartyAttack)) return;
  auto start = PvpMatch::Describe(StageMode::PVP_EXTRA_QUALIFY, {}, PvpExtraResultContent::Procs());
  start->Request->BattleContentParams.Set("use_point", _usePoint->GetValue());
  start->PauseEvent.AbortAdditionalMessage = PvpMatch::ABORT_WARNING;
  PvpMatch::Launch(start, false, {nullptr, [] { SoundManager::Inst()->StopBGM(MUSIC_FADE); }}).Forget();
}
Task<> PvpExtraQualifyView::LoadAndOpenQualifyRanking() {
  co_await _screen->Request("getQualifyRanking");
  ShowWindow<PvpExtraQualifyRankingWindow>(_screen->Records.QualifyRankingList);
}
Task<> PvpExtraQualifyView::LoadAndOpenQualifyHistory() {
  co_await _screen->Request("getQualifyHistory");
  _badgeHistory->SetActive(_screen->Records.IsQualifyHistoryBadgeOn);
  ShowWindow<PvpExtraQualifyHistoryWindow>(_screen->Records.HistoryList);
}
