/*
 * Runs the main screen of the high league. Init connects the buttons and views, then LoadData
 * fetches the player's state, stores it in the fields and passes it to the views. The button
 * handlers read those fields when tapped, so they work with the latest load. Collecting coin and
 * editing the defence parties update just their own part of the screen, while a match is given
 * LoadData as its callback.
 */
#include "Screens/Pvp/High/PvpHighSceneManager.h"

#include "Screens/GiftPack/ShopNavigation.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Global/GlobalResourcesView.h"
#include "Screens/Pvp/High/PvpHighBattleController.h"
#include "Screens/Pvp/High/PvpHighHistoryListWindow.h"
#include "Screens/Pvp/High/PvpHighMyRankingView.h"
#include "Screens/Pvp/High/PvpHighRankingWindow.h"
#include "Screens/Pvp/High/PvpHighRewardView.h"
#include "Screens/Pvp/High/PvpHighRivalList.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/CheckBoxButton.h"
#include "Scripts/Common/UI/CurrencyViewExtensions.h"
#include "Scripts/Common/UI/PanelValueView.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/Window/ShowRewards.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Const/BattleConst.h"
#include "Scripts/Const/EventConst.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;

FIELDS_IN(PvpHighSceneManager, PvpScreen, _buttonReturn, _buttonRanking, _buttonMarket,
          _buttonEditDefenseParty, _buttonHistory, _textSeason, _textClose, _textMyRanking, _textNoneRank,
          _rootNoneEntry, _rootRankingIn, _rootBadgeHistory, _textTotalDefense, _textTotalPower,
          _btnBattleSkip, _pvpHighPyramidView, _pvpHighRivalList, _pvpHighRewardView)
REGISTER ScreenTemplate<PvpHighSceneManager>(ScreenName::PvpHigh);

// From this amount of uncollected coin on, the reward view shows its badge.
static constexpr int COIN_NUM_BADGE_ON = 5000;

// The handlers and views are set up before the wait, because LoadData fills these views as soon as
// the reply arrives.
Task<> PvpHighSceneManager::Init(SceneParametersPtr) {
  Enter("ジャンプアップステージ", "PvpHigh");
  SoundManager::Inst()->PlayHomeBGM();
  BindButtons();
  _pvpHighRewardView->Init({this, &PvpHighSceneManager::ReceiveCoins});
  InitSkipCheck(_btnBattleSkip);
  _pvpHighPyramidView->Init();
  co_await LoadData();
}
// The ticket counter shows _battleCount, so LoadData calls this after storing the new count.
void PvpHighSceneManager::SetupGlobalButtons() {
  PvpScreen::SetupGlobalButtons();
  const int ticket = ItemId::ARENA_TICKET_HIGH;
  ShowCounters({{.ItemId = ticket, .Amount = _battleCount}, {.ItemId = ItemId::ARENA_COIN}});
  // The ticket's counter also gets a view event of its own, which is given the same count.
  CurrencyViewExtensions::SetViewEventByItem(
      Common::Inst()->GlobalMenu()->ResourcesView->GetCurrencyView(ticket), ticket, _battleCount);
}
void PvpHighSceneManager::BindButtons() {
  _buttonReturn->OnlyOnClick(this, [this] { return GoBack(ScreenName::PvpTop); });
  _buttonEditDefenseParty->OnlyOnClick(this, &PvpHighSceneManager::OnEditDefenseParty);
  // The league is read at the tap. This binding happens before the first load, when _leagueRank is
  // still its default of 1, so a copy taken here would open the wrong tab.
  _buttonRanking->OnlyOnClick(this, [this] { ShowWindow<PvpHighRankingWindow>(_leagueRank); });
  _buttonHistory->OnlyOnClick(this, [this] {
    ShowWindow<PvpHighHistoryListWindow>();
    // The badge goes out at once, without a new request. The next load sets it again from
    // history_badge.
    _rootBadgeHistory->SetActive(false);
  });
  _buttonMarket->OnlyOnClick(this, [] {
    // The market opens only if ContentLock admits the shop.
    if (ContentLock::Admit(AppConstData::ContentRelease::ContentID::CONTENT_ID_SHOP))
      ShopNavigation::OpenMarket(AppConstData::Market::Category::ARENA).Forget();
  });
}

Task<> PvpHighSceneManager::LoadData() {
  const APIResult reply = co_await Server::Change("PvpHigh", "getPvpHighData").With(token());
  const auto pvpHigh = reply["pvp_high"];
  _userPartyAttack = reply["UserData"]["UserPartyAttack"].As<PvpMatch::Parties>();
  _userPartyDefense = reply["UserData"]["UserPartyDefense"].As<PvpMatch::Parties>();
  // A reply without a league rank counts as league 1, and one without a battle count as no matches
  // left.
  _leagueRank = pvpHigh["league_rank"].Or(1);
  _battleCount = pvpHigh["battle_count"].Or(0);
  // Has to be set before UpdateView below, which prints the coin against this limit.
  _pvpHighRewardView->CoinMax = pvpHigh["coin_max"].Or(0);
  // The rivals can be challenged only if can_battle is exactly 1; a missing field disables their
  // buttons.
  _pvpHighRivalList->Init(reply["RivalList"], pvpHigh["can_battle"].Or(0) == 1,
                          {this, &PvpHighSceneManager::OnMoveBattle});
  UpdateView(reply, pvpHigh);
  SetupGlobalButtons();
}
void PvpHighSceneManager::UpdateView(const APIResult& reply, const APIResult& pvpHigh) {
  _textSeason->text = Format("シーズン{0}", reply["season_id"].Or(0));
  _textClose->text = reply["close"].Or("") + "<color=#FAFAFAFF>まで";
  // A ranking below 1 means that the player has no place yet: the panel for no entry is shown and
  // the one with the rank is hidden. From 1 on it is the other way round.
  const int ranking = pvpHigh["ranking"].Or(0);
  _rootNoneEntry->SetActive(ranking < 1);
  _textNoneRank->text = reply["ranking"].Or("");
  _rootRankingIn->SetActive(ranking >= 1);
  _textMyRanking->text = std::to_string(ranking);
  const int64_t coin = pvpHigh["coin"].Or(int64_t(0));
  // Badge and button have different thresholds: 0 coin gives neither, 4999 only the button, 5000
  // both.
  _pvpHighRewardView->UpdateView(pvpHigh["coin_add"].Or(int64_t(0)), coin, coin >= COIN_NUM_BADGE_ON,
                                 coin != 0);
  _textTotalPower->SetStatus(reply["attack_party_power"].Or(int64_t(0)));
  _textTotalDefense->SetStatus(reply["deffense_party_power"].Or(int64_t(0)));
  _rootBadgeHistory->SetActive(reply["history_badge"].Or(0) != 0);
  // The last argument is false only for a player without a place who has points: ranking 0 with 30
  // points gives false, ranking 0 with 0 points gives true.
  _pvpHighPyramidView->UpdateView(ranking, _leagueRank, ranking >= 1 || pvpHigh["point"].Or(0) == 0);
}

// Collects the coin and updates the reward view and the header's counter from the result, without
// loading the whole screen again.
Task<> PvpHighSceneManager::ReceiveCoins() {
  const APIResult reply = co_await Server::Change("PvpHigh", "aquireArenaCoin").With(token());
  auto gifts = GrantedBy(reply["Gift"]);
  // Whether anything was added is worked out now, because gifts is local to this coroutine and may
  // be gone when the action runs. With nothing added, no coin flies to the header.
  const Action<> flyToHeader(this, [this, hasAdded = !gifts.added.empty()] {
    if (hasAdded) _pvpHighRewardView->FlyToHeader();
  });
  ShowRewards(gifts).Then(flyToHeader);
  // The coin was just collected, so the view gets 0 with badge and button off, as after a load
  // with no coin. Only the hourly rate comes from the reply.
  _pvpHighRewardView->UpdateView(reply["pvp_high"]["coin_add"].Or(int64_t(0)), 0, false, false);
  UpdateCounter(ItemId::ARENA_COIN);
}
void PvpHighSceneManager::OnEditDefenseParty() {
  EditParties(BattleConst::StageMode::PVP_HIGH_DEFFENSE, _userPartyDefense,
              {this, [this](const APIResult& reply) {
                 // The saved parties replace the stored ones; otherwise the next edit would start
                 // from the old line-up. The total power is refreshed along with them.
                 _userPartyDefense = reply["UserData"]["UserPartyDefense"].As<PvpMatch::Parties>();
                 _textTotalDefense->SetStatus(reply["UserPartyDefenseTotalPower"].Or(int64_t(0)));
               }});
}
void PvpHighSceneManager::OnMoveBattle(const Rival& rival) {
  // The skip box is read when the match begins, so a change made after loading counts.
  const PvpHighBattleController match(rival, _btnBattleSkip->IsOn(), _battleCount,
                                      {this, &PvpHighSceneManager::LoadData});
  match.EntryBattle(_userPartyAttack);
}
