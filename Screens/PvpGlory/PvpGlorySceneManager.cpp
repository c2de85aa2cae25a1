#include "Screens/PvpGlory/PvpGlorySceneManager.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Field/FieldBadgeUtil.h"
#include "Screens/GiftPack/ShopNavigation.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Global/GlobalResourcesView.h"
#include "Screens/PvpGlory/HallOfFame/PvpGloryHallOfFameView.h"
#include "Screens/PvpGlory/Ladder/PvpGloryItemBuyWindow.h"
#include "Screens/PvpGlory/Ladder/PvpGloryLadderView.h"
#include "Screens/PvpGlory/UtilPvpGlory.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/AppearWhole.h"
#include "Scripts/Common/UI/CurrencyViewExtensions.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/EventConst.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;

FIELDS_IN(PvpGlorySceneManager, PvpScreen, _toggleTab, _ladder, _hallOfFame, _btnBack, _btnMaket)
REGISTER ScreenTemplate<PvpGlorySceneManager>(ScreenName::PvpGlory);

using namespace AppConstData::ContentRelease::ContentID;
static constexpr int TICKET = ItemId::ARENA_TICKET_GLORY;

Task<> PvpGlorySceneManager::RefreshTopView() {
  SetupGlobalButtons();
  co_await _ladder->UpdateRival();
}

Task<> PvpGlorySceneManager::Init(SceneParametersPtr) {
  Enter("スターステージ", "PvpGlory");
  SoundManager::Inst()->PlayHomeBGM();
  BindButtons();
  _ladder->Init(this);
  SetupGlobalButtons();
  // The header and the aggregation period come with the ladder, whichever view is first.
  co_await LoadPvpGlory();
  if (_currentView == ViewHallOfFame && !_isAggregating) co_return co_await OpenHallOfFame();
  ShowView(ViewPvpGlory);
}
void PvpGlorySceneManager::SetupGlobalButtons() {
  PvpScreen::SetupGlobalButtons();
  ShowCounters({{.ItemId = TICKET,
                 .Amount = _userPvpGlory.ChallengesLeft(),
                 .OnClickPlusButton = Action<>(this, &PvpGlorySceneManager::AddBattleCount)},
                {.ItemId = ItemId::PVP_GLORY_COIN},
                {.ItemId = ItemId::INFLUENCE_POINT}});
  auto header = Common::Inst()->GlobalMenu()->ResourcesView;
  header->EnableView(false, ItemId::FREE_GEM);
  CurrencyViewExtensions::SetViewEventByItem(header->GetCurrencyView(TICKET), TICKET,
                                             _userPvpGlory.ChallengesLeft());
}
void PvpGlorySceneManager::OnDestroy() { UtilPvpGlory::USER_FIREND_ID_LIST_FOR_PVP_GLORY.clear(); }
void PvpGlorySceneManager::BindButtons() {
  _toggleTab->Initialize();
  _toggleTab->OnChangeTab = Action<int>(this, [this](int tab) {
    _toggleTab->ChangeTabIndexWithoutEvent(_currentView - 1);  // until the other view has its data
    return tab == 0 ? OpenPvpGlory() : OpenHallOfFame();
  });
  _btnBack->OnlyOnClick(this, [this] {
    ResetView();
    return GoBack(ScreenName::PvpTop);
  });
  _btnMaket->OnlyOnClick(this,
                         [] { return ShopNavigation::OpenMarket(AppConstData::Market::Category::ARENA); });
}
void PvpGlorySceneManager::ShowView(int view) {
  _currentView = view;
  _toggleTab->ChangeTabIndexWithoutEvent(view - 1);
  _ladder->object()->SetActive(view == ViewPvpGlory);
  _hallOfFame->object()->SetActive(view == ViewHallOfFame);
}
Task<> PvpGlorySceneManager::OpenPvpGlory() {
  co_await LoadPvpGlory();
  ShowView(ViewPvpGlory);
}
Task<> PvpGlorySceneManager::OpenHallOfFame() {
  if (_isAggregating) co_return void(Tell("集計期間中は神アイドルを確認できません"));
  const APIResult reply = co_await Server::Change("PvpGlory", "getHallOfFame").With(token());
  UtilPvpGlory::USER_FIREND_ID_LIST_FOR_PVP_GLORY = reply["PvpGloryFriendUserID"].Rows<int64_t>();
  _toggleTab->ChangeTabIndexWithoutEvent(ViewHallOfFame - 1);
  _hallOfFame->object()->SetActive(true);
  _hallOfFame->UpdateView(reply);
  // The ladder stays below it until it has its backdrop.
  co_await AppearWhole(_hallOfFame->object()).With(token());
  ShowView(ViewHallOfFame);
}

Task<> PvpGlorySceneManager::LoadPvpGlory() {
  FieldBadgeUtil::UpdatePvpGloryBadge();
  const APIResult reply = co_await Server::Change("PvpGlory", "Index").With(token());
  _loadedIndexDate = ServerTimeKeeper::Inst().Today();
  _costList = reply["MasterData"]["MstPvpGloryAddBattleCountCost"].As<Table<MstPvpGloryAddBattleCountCost>>();
  _startBattleTime = reply["PvpGlorySeason"]["start_battle_time"].Or(DateTime());
  _isAggregating = _startBattleTime > ServerTimeKeeper::Inst().Now();
  UtilPvpGlory::USER_FIREND_ID_LIST_FOR_PVP_GLORY = reply["PvpGloryFriendUserID"].Rows<int64_t>();
  ReadState(reply);
  _ladder->Show(reply);
  UtilPvpGlory::ShowGifts(reply, "フォロー報酬");
  CheckPassedDay(_poll.Renew(token())).Forget();
}
void PvpGlorySceneManager::ReadState(const APIResult& reply) {
  _userPvpGlory = reply["UserData"]["UserPvpGlory"].As<UserPvpGlory>();
  SetupGlobalButtons();
}
Task<> PvpGlorySceneManager::CheckPassedDay(Token poll) {
  auto& clock = ServerTimeKeeper::Inst();
  auto hasAggregated = [&] { return _isAggregating && _startBattleTime < clock.Now(); };
  while (!hasAggregated() && _loadedIndexDate == clock.Today()) co_await Seconds(1, poll);
  Tell(hasAggregated() ? "集計が終わりました" : "日付が変わりました")
      .Then(this, &PvpGlorySceneManager::LoadPvpGlory);
}

void PvpGlorySceneManager::AddBattleCount() {
  if (!_userPvpGlory.IsPlayer()) return void(Tell("スターステージの参加者以外は\n購入することができません"));
  ShowWindow<PvpGloryItemBuyWindow>(_userPvpGlory, _costList, {this, &PvpGlorySceneManager::Buy});
}
Task<> PvpGlorySceneManager::Buy(int count) {
  ReadState(co_await Server::Change("PvpGlory", "addBattleCount", {{"count", count}}).With(token()));
  Tell("購入完了", "挑戦券を購入しました。");
}
