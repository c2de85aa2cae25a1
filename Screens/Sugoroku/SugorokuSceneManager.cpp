/*
 * Runs the board game's screen: it loads the opening data, builds the board, connects the buttons
 * and shows what the player's state allows. Construct wires the parts together while the data is
 * still empty; Init then fetches the data, sets up the map and lets the player act, and ShowNews
 * settles what is pending. _isEnableControl is the shared switch that most buttons and the
 * scroller ask before they react. The helpers at the end tie requests and windows to the screen's
 * token, so that a flow ends with the screen.
 */
#include "Screens/Sugoroku/SugorokuSceneManager.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Bag/ItemDescriptionWindow.h"
#include "Screens/GiftPack/ShopNavigation.h"
#include "Screens/Global/GlobalFooter.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Help/InfoWindow.h"
#include "Screens/Sugoroku/Board/SugorokuBoard.h"
#include "Screens/Sugoroku/Board/SugorokuMapScroller.h"
#include "Screens/Sugoroku/SugorokuAPI.h"
#include "Screens/Sugoroku/SugorokuStatusView.h"
#include "Screens/Sugoroku/SugorokuTurn.h"
#include "Screens/Sugoroku/Window/SugorokuAchievementWindow.h"
#include "Screens/Sugoroku/Window/SugorokuVisitLogWindow.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/Window/ShowRewards.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;

FIELDS_IN(SugorokuSceneManager, BaseLoadWaitScreen, _board, _scroller, _statusView, _turn, _buttonBack,
          _buttonPass, _buttonGem, _buttonShop, _buttonMarket, _buttonLog, _buttonAchievement,
          _buttonRewardScore, _buttonKeepReward, _buttonVisitOtherMap, _buttonVisitOtherMapRevenge,
          _buttonReleaseItem, _buttonFreeVisitItem, _buttonBuyDice, _buttonPlay, _buttonAuto, _buttonAutoLock,
          _rootAchievementBadge, _imageAutoEnable, _rootOtherMap)
REGISTER ScreenTemplate<SugorokuSceneManager>(ScreenName::Sugoroku);

// ---------------------------------------------------------------- opening
void SugorokuSceneManager::Construct(Ptr<ScreenInstance> hostScene, SceneParametersPtr parameters) {
  // Kept for CheckChangedDate, which compares the server's day with that of the opening.
  _startTime = ServerTimeKeeper::Inst().Now();
  // The scroller asks each time instead of getting a value, since control is given and withdrawn
  // while the screen is open.
  _scroller->Init([this] { return _isEnableControl; });
  _board->Init(_data, _scroller);
  _turn->Init(this, _board);
  BindButtons();
  BindAutoButton();
  BaseLoadWaitScreen::Construct(hostScene, parameters);
}
Task<> SugorokuSceneManager::Init(SceneParametersPtr) {
  Common::Inst()->GlobalMenu()->SlideOutWithFooter();
  Common::Inst()->GlobalMenu()->SetHelpButton([] { ShowWindow<InfoWindow>("Sugoroku"); });

  const APIResult reply = co_await Await(SugorokuAPI::Index());
  // Has to come before SetupMap and UpdateUI, which work from these records.
  _data->ReadInitialData(reply);
  ReadResultAndSetAchievementBadgeActive(reply["UserData"]);
  co_await _board->SetupMap();
  co_await _board->LoadUserSkeletonModel(UserData::Inst().USER_STATUS->favorite_unit_id);
  // Set only once the map and the model are there. If the request or a load throws, this line is
  // not reached.
  _isEnableControl = true;

  SoundManager::Inst()->PlayHomeBGM();
  UpdateUI();
  SetPanelTitleView("ファンミーティング", HeaderColorMode::FIELD);
  // Not awaited, so the screen can finish opening while the windows wait for the player. ShowNews
  // takes the reply by value because Init's own copy does not live that long.
  ShowNews(reply).Forget();
}
// What has happened meanwhile, and what was left unsettled last time.
Task<> SugorokuSceneManager::ShowNews(APIResult opening) {
  // A local of the coroutine, so it lasts through all the waits below and ends with them, also
  // when one of them throws.
  auto hold = HoldControls();
  if (auto gifts = SugorokuData::ReadGifts(opening["UserData"]["UserSugorokuVisitorReward"]); !gifts.empty())
    co_await OpenReceiveWindow(gifts, "訪問者報酬", "訪問してきた方からの報酬です");
  // A reply without a quiz reads as quiz_type 0 and is skipped.
  if (auto quiz = opening["UserData"]["UserSugorokuQuiz"].As<SugorokuQuiz>(); quiz.quiz_type >= 1)
    co_await AnswerQuiz(quiz);
  // Asked last, so that it judges the player's record as the earlier steps have left it.
  if (_data->IsCaptured()) co_await SelectOnCaptured();
}

// ---------------------------------------------------------------- buttons
// During a turn they do nothing: its own windows could not open over theirs.
template <class F>
void SugorokuSceneManager::Bind(Ptr<Button> button, F action) {
  // Action<> lets plain lambdas, lambdas that return a task and methods of this class be bound
  // alike. The switch is read at the click, not when the button is bound.
  button->OnlyOnClick(this, [this, action = Action<>(this, std::move(action))] {
    if (_isEnableControl) action();
  });
}
void SugorokuSceneManager::BindButtons() {
  using namespace GiftPackConst;
  // Back and Play go past Bind and therefore react during a turn as well. A condition that they
  // need belongs in their own methods.
  _buttonBack->OnlyOnClick(this, &SugorokuSceneManager::GoBack);
  _buttonPlay->OnlyOnClick(this, &SugorokuSceneManager::OnClickPlay);
  Bind(_buttonPass, [] {
    return ScreenFlows::Open(ScreenName::GiftPack, {{SelectMenuKey, int(MenuEnum::INDEX_LIECENSE)}});
  });
  Bind(_buttonGem, [] {
    return ScreenFlows::Open(ScreenName::GiftPack, {{SelectMenuKey, int(MenuEnum::INDEX_NORMAL)},
                                                    {SelectSubMenuKey, int(NormalMenuEnum::INDEX_GEM)}});
  });
  Bind(_buttonMarket, [] { return ShopNavigation::OpenMarket(AppConstData::Market::Category::SUGOROKU); });
  Bind(_buttonShop, &SugorokuSceneManager::OpenMarketWindow);
  Bind(_buttonLog, [] { ShowWindow<SugorokuVisitLogWindow>(); });
  Bind(_buttonAchievement, [this] { ShowWindow<SugorokuAchievementWindow>(this); });
  Bind(_buttonRewardScore, &SugorokuSceneManager::OpenRewardScoreWindow);
  Bind(_buttonKeepReward, &SugorokuSceneManager::OpenKeepRewardWindow);
  // Both visit buttons share one handler; the flag tells which kind of ticket the visit is for.
  Bind(_buttonVisitOtherMap, [this] { return OnClickVisit(false); });
  Bind(_buttonVisitOtherMapRevenge, [this] { return OnClickVisit(true); });
  Bind(_buttonBuyDice, &SugorokuSceneManager::OnClickBuyDice);
  Bind(_buttonReleaseItem, [] { ItemDescriptionWindow::Create(Sugoroku::ReleaseItemIDOnCaptured); });
  Bind(_buttonFreeVisitItem, [] { ItemDescriptionWindow::Create(Sugoroku::CamouflageItemID); });

  // These are events of views, not buttons, so Bind does not cover them. The status view's handler
  // asks the switch itself, while OnClickSpace is called without that check.
  _board->OnClickSpace.Add(this, &SugorokuSceneManager::OnClickSpace);
  _statusView->OnClickOwner.Add(this, [this](int level, int64_t exp) {
    if (_isEnableControl) OpenMapLevelDetail(level, exp).Forget();
  });
}
void SugorokuSceneManager::BindAutoButton() {
  constexpr int CONTENT = AppConstData::ContentRelease::ContentID::CONTENT_ID_SUGOROKU_AUTO_PROGRESS;
  // Decided once, while the screen is being constructed; UpdateUI does not look at the lock again.
  _buttonAutoLock->object()->SetActive(!ContentLock::IsOpen(CONTENT));
  _buttonAutoLock->OnlyOnClick(this, [] { ContentLock::Explain(CONTENT); });
  _buttonAuto->OnlyOnClick(this, [this] {
    // The switch of Bind is not asked, so auto can be turned off in the middle of a turn. Away
    // from the own map a click changes nothing, in line with UpdateUI, which makes the button
    // inactive there.
    if (ContentLock::Admit(CONTENT) && _data->UserSugoroku.IsOnOwnMap()) SetAuto(!IsAuto());
  });
}
Task<> SugorokuSceneManager::GoBack() {
  // Auto ends before the wait for the next screen begins.
  SetAuto(false);
  co_await ScreenFlows::GoBack(ScreenName::Field);
}

bool SugorokuSceneManager::CheckChangedDate() {
  // The comparison is with the time of opening, not with the last check, so the answer stays true
  // until the screen has been replaced.
  if (ServerTimeKeeper::Inst().Now().Day() == _startTime.Day()) return false;
  // The new screen replaces this one and so loads everything again through Init, with a new
  // _startTime.
  Tell("日付が変わりました").Then(this, [] {
    return ScreenFlows::Open(ScreenName::Sugoroku, {}, ScreenFlows::How::Replacing);
  });
  // Returned at once, while the message is still open; a caller must take true as the order to
  // stop its own action.
  return true;
}

// ---------------------------------------------------------------- what it shows
void SugorokuSceneManager::UpdateUI() {
  // Everything below is worked out afresh from the player's record, so this has to be called after
  // a reply has changed the map, the tickets or the owner.
  const UserSugoroku& player = _data->UserSugoroku;
  const bool isAtHome = player.IsOnOwnMap();
  _statusView->Show(*_data);
  _rootOtherMap->SetActive(!isAtHome);
  _buttonAuto->interactable = isAtHome;
  _buttonBuyDice->object()->SetActive(isAtHome);  // elsewhere a roll takes none
  // A ticket of one kind does not show the other button: with one revenge ticket and no ordinary
  // one, only the revenge button appears.
  _buttonVisitOtherMap->object()->SetActive(isAtHome && player.visit_other_count > 0);
  _buttonVisitOtherMapRevenge->object()->SetActive(isAtHome && player.visit_other_revenge_count > 0);
  _buttonRewardScore->object()->SetActive(isAtHome);
  _buttonKeepReward->object()->SetActive(!isAtHome);
}
// Refreshes the dice alone, without touching the buttons that UpdateUI sets.
void SugorokuSceneManager::UpdateDiceText() { _statusView->ShowDice(_data->UserSugoroku); }
void SugorokuSceneManager::ReadResultAndSetAchievementBadgeActive(const APIResult& userData) {
  constexpr auto KEY = "IsEnableReceiveAchievementReward";
  // Expects the UserData part of a reply. If the key is absent the badge stays as it is; only a
  // reply that has it with 0 turns the badge off.
  if (userData.ContainsKey(KEY)) SetAchievementBadgeActive(userData[KEY].Or(0) != 0);
}

// ---------------------------------------------------------------- what all flows use
Task<APIResult> SugorokuSceneManager::Await(Task<APIResult> request) {
  try {
    // The token ends the wait when the screen's work is cancelled. Failures other than Cancelled
    // pass through without touching auto.
    co_return co_await request.With(token());
  } catch (const Cancelled&) {
    // The cancellation may come from the end of the screen itself, and then its state must not be
    // touched any more.
    if (!destroyed()) SetAuto(false);
    // Thrown on, so that the flow that awaits the reply stops here too instead of going on without
    // one.
    throw;
  }
}
Task<> SugorokuSceneManager::CreateMessageWindow(std::string title, std::string detail) {
  // Returns only when the message has been closed, so flows can put their steps one after another.
  co_await Tell(title, detail).With(token());
}
Task<> SugorokuSceneManager::OpenReceiveWindow(std::vector<GiftData> giftList, std::string title,
                                               std::string message, bool isGrouping) {
  // The list and the texts are parameters by value and belong to the coroutine, so they stay valid
  // while the window is open, whatever the caller does with its own.
  co_await ShowRewards({.added = giftList}, {.Title = title, .Message = message, .Grouping = isGrouping})
      .With(token());
}
