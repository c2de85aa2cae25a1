/*
 * Runs the screen of the survival stage: it draws what the model holds and turns presses into the
 * model's requests. Init subscribes and binds the buttons, waits for the first load and then
 * draws. Keeping or ending an area yields a verdict for Accept, which redraws and, on a refusal,
 * tells the player and reloads. Taking a held area goes from OfferJack through a window to Jack
 * and into the battle, whose finishing reply comes back to UpdateValidateResult. Between requests,
 * ShowFooter follows the clock of the player's own area.
 */
#include "Screens/PvpSurvival/PvpSurvivalSceneManager.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenEnums.h"
#include "Screens/Battle/Window/BattleStatsParam.h"
#include "Screens/Battle/Window/BattleStatsWindow.h"
#include "Screens/Field/FieldBadgeUtil.h"
#include "Screens/GiftPack/ShopNavigation.h"
#include "Screens/Global/GlobalResourcesView.h"
#include "Screens/Pvp/Shared/PvpMatch.h"
#include "Screens/PvpSurvival/PvpSurvivalBattleController.h"
#include "Screens/PvpSurvival/View/PvpSurvivalAreaView.h"
#include "Screens/PvpSurvival/View/PvpSurvivalCurrentPlaceInfoView.h"
#include "Screens/PvpSurvival/View/PvpSurvivalPBMCoinView.h"
#include "Screens/PvpSurvival/View/PvpSurvivalPagerView.h"
#include "Screens/PvpSurvival/Window/PvpSurvivalAreaCancelWindow.h"
#include "Screens/PvpSurvival/Window/PvpSurvivalAreaStealWindow.h"
#include "Screens/PvpSurvival/Window/PvpSurvivalBattleHistoryWindow.h"
#include "Screens/PvpSurvival/Window/PvpSurvivalEasyAreaStartWindow.h"
#include "Screens/PvpSurvival/Window/PvpSurvivalRankingWindow.h"
#include "Screens/PvpSurvival/Window/PvpSurvivalSearchWindow.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/ErrorWindow.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/VantorTextFormat.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/CostConfirmWindow.h"
#include "Scripts/Common/Window/ShowRewards.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Const/EventConst.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;

FIELDS_IN(PvpSurvivalSceneManager, PvpScreen, _areaView, _pagerView, _currentPlaceInfoView, _textSeason,
          _closeTime, _txtPoolName, _txtPoolDetail, _textVipBoost, _textTotalArea, _textJackableCount,
          _buttonReturn, _buttonEasyArea, _buttonRanking, _buttonSearch, _buttonAreaCancel,
          _buttonAreaComplete, _buttonHistory, _buttonMarket, _buttonAddTicket, _rootHistoryBadge,
          _rootMarketBadge, _maskAddTicket)
REGISTER ScreenTemplate<PvpSurvivalSceneManager>(ScreenName::PvpSurvival);

using ConstPvpSurvival::ValidateResult;
using State = PvpSurvivalModel::UserAreaState;

Task<> PvpSurvivalSceneManager::Init(SceneParametersPtr parameters) {
  _parameters = parameters;
  _model = object()->Add<PvpSurvivalModel>();
  Enter("サバイバルステージ", "PvpSurvival");
  SoundManager::Inst()->PlayHomeBGM();
  SetupGlobalButtons();
  // The handlers are added before the load below, so that coin or a change of day announced while
  // it runs finds a listener.
  _model->OnReceiveCoin.Add(this, &PvpSurvivalSceneManager::OpenReceiveSurvivalCoinWindow);
  _model->OnDailyChanged.Add(this, &PvpSurvivalSceneManager::OnDailyChanged);
  _model->IsMarketBadgeOn.Watch(this, [this](bool isOn) { _rootMarketBadge->SetActive(isOn); });
  BindButtons();
  FieldBadgeUtil::UpdatePvpSurvivalBadge();
  // On a first visit there is no stored page, and -1 leaves the choice to the server. After a
  // reopening the value is the page that Redraw stored.
  co_await _model->LoadData(parameters->GetValue("ViewPageId", -1));
  ShowHeader();
  Redraw();
}
void PvpSurvivalSceneManager::SetupGlobalButtons() {
  PvpScreen::SetupGlobalButtons();
  ShowCounters({{.ItemId = ConstPvpSurvival::COIN}});
}
void PvpSurvivalSceneManager::BindButtons() {
  using Self = PvpSurvivalSceneManager;
  _buttonReturn->OnlyOnClick(this, [this] { return GoBack(ScreenName::PvpTop); });
  _buttonRanking->OnlyOnClick(this, &Self::OpenRanking);
  _buttonSearch->OnlyOnClick(this, &Self::OpenSearch);
  _buttonHistory->OnlyOnClick(this, &Self::OpenHistory);
  _buttonAreaCancel->OnlyOnClick(this, [this] { return OpenCancelWindowAsync(true); });
  // Completing needs no confirmation and sends the request at once, unlike cancelling, which first
  // shows the expected coin.
  _buttonAreaComplete->OnlyOnClick(this, &Self::EndOccupation);
  _buttonEasyArea->OnlyOnClick(this, &Self::OnEasyArea);
  _buttonMarket->OnlyOnClick(this, [] {
    if (ContentLock::Admit(AppConstData::ContentRelease::ContentID::CONTENT_ID_SHOP))
      ShopNavigation::OpenMarket(AppConstData::Market::Category::ARENA).Forget();
  });
  _buttonAddTicket->OnlyOnClick(this, &Self::OpenConfirmAdditionalTicket);
  _areaView->OnClickArea.Add(this, &Self::OnArea);
  _pagerView->OnSelectPage.Add(this, &Self::ChangePage);
}

// Runs once, after the first load. A change of page doesn't refresh these texts; only reopening
// the screen does.
void PvpSurvivalSceneManager::ShowHeader() {
  auto& pool = _model->Pool;
  _textSeason->text = Format("シーズン{0}", _model->Season.season_id);
  _closeTime->text = Format("{0:yyyy/MM/dd HH:mm}", _model->Season.close);
  _txtPoolName->text = pool.pool_name;
  _txtPoolDetail->text = "アイドル力：" + VantorTextFormat::ToRoundedStatusText(pool.min_total_power) + "～" +
                         VantorTextFormat::ToRoundedStatusText(pool.max_total_power);
  _textVipBoost->text = PvpSurvivalPBMCoinView::VipText(_model->VipBoostPbmRatio);
  _textTotalArea->text = Format("全{0}区画", _model->MaxPageCount);
  _rootHistoryBadge->SetActive(_model->IsHistoryBadgeOn);
}
void PvpSurvivalSceneManager::Redraw() {
  // Keeps the shown page in the parameters, from which ReloadScene opens the screen again at the
  // same place.
  _parameters->SetValue("ViewPageId", _model->CurrentPageId);
  _areaView->SetAreaList(_model->AreaInfoList, _model->RivalDict, _model->IsLimitedBoost());
  _pagerView->Show(_model->MaxPageCount, _model->CurrentPageId);
  ShowTickets();
  // The renewed token replaces that of the footer loop started by the last Redraw, so that loops
  // don't pile up with each page change.
  ShowFooter(_footer.Renew(token())).Forget();
}
void PvpSurvivalSceneManager::ShowTickets() {
  _textJackableCount->text = std::to_string(_model->GetJackableCount());
  // The mask covers the button once the day's purchases are used up.
  _maskAddTicket->SetActive(!_model->CanGetAdditionalTicket());
  // A ticket is paid for in gems, so their counter is refreshed along with the tickets.
  UpdateCounter(ItemId::FREE_GEM);
}
// It follows the clock for as long as the keep time runs.
Task<> PvpSurvivalSceneManager::ShowFooter(Token shown) {
  // The first pass draws at once, and the wait comes only between passes.
  for (;; co_await Seconds(1, shown)) {
    const State state = _model->GetUserAreaState();
    // Uses the held area, not GetUserArea, which gives none after the keep time: a completed area
    // must stay visible until it is collected.
    _currentPlaceInfoView->Set(_model->GetHeldArea(), _model->VipBoostPbmRatio,
                               _model->Season.area_keep_completion_sec);
    // Just one of these three buttons is on, as each belongs to one state.
    _buttonSearch->object()->SetActive(state == State::NotOccupy);
    _buttonAreaCancel->object()->SetActive(state == State::Occupying);
    _buttonAreaComplete->object()->SetActive(state == State::Complete);
    // Checked after drawing, so that the pass that finds the keep time over still switches to the
    // complete button before the loop ends.
    if (state != State::Occupying) co_return;
  }
}
// Choosing the page already shown sends no request. To fetch it afresh, call ReloadPage.
Task<> PvpSurvivalSceneManager::ChangePage(int pageId) {
  if (pageId != _model->CurrentPageId) co_await ReloadPage(pageId);
}
Task<> PvpSurvivalSceneManager::ReloadPage(int pageId) {
  co_await _model->GetPageInfo(pageId);
  Redraw();
}
Task<> PvpSurvivalSceneManager::ReloadScene() {
  return ScreenFlows::Reopen(ScreenName::PvpSurvival, *_parameters);
}
void PvpSurvivalSceneManager::OnDailyChanged() {
  const Action<> reload(this, &PvpSurvivalSceneManager::ReloadScene);
  ErrorWindow::OpenErrorWindow("日付変更", "日付が変わりました\nリロードします", ErrorWindow::OK_ONLY,
                               [reload](auto) { reload(); });
}
void PvpSurvivalSceneManager::OpenReceiveSurvivalCoinWindow(const GiftData::AddAndSend& gifts,
                                                            bool isAbortCoin) {
  UpdateCounter(ItemId::PVP_SURVIVAL_COIN);
  // One window is enough unless a jack ended the occupation and something was added. In that case
  // the added gifts come first, with the reason, and the sent ones follow when that window closes.
  if (!isAbortCoin || gifts.added.empty()) return void(ShowRewards(gifts));
  // Copies the sent gifts, since the reference may no longer be valid when the first window
  // closes.
  auto showSent = [sent = gifts.sent] { ShowRewards({.sent = sent}); };
  ShowRewards(
      {.added = gifts.added},
      {.Message = "ジャックされたため放映を終了しました\n以下の報酬を受け取りました", .Grouping = false})
      .Then(showSent);
}
// A refusal means that what is shown is out of date.
bool PvpSurvivalSceneManager::Accept(const PvpSurvivalValidateMessage& verdict) {
  // Comes before the check because the request may have changed the model even when it was
  // refused.
  Redraw();
  if (verdict.IsOk()) return true;
  const ValidateResult result = verdict.Result();
  // These results put the player's whole state in doubt, so the screen is reopened. For others,
  // such as EXISTS_OTHERS, fetching the current page again is enough.
  const bool isAllStale = result == ValidateResult::UNKNOWN || result == ValidateResult::MISMATCH_USER_ID ||
                          result == ValidateResult::NOT_EXISTS_AREA;
  Tell(verdict.message).Then(this, [this, isAllStale] {
    return isAllStale ? ReloadScene() : ReloadPage(_model->CurrentPageId);
  });
  return false;
}

// The area is taken by value because the list it came from may be replaced while a request is
// awaited. The order of the checks matters: a guarded area gives only a message, and a running
// occupation is dealt with before another area can be jacked or kept.
Task<> PvpSurvivalSceneManager::OnArea(AreaInfo area) {
  if (_model->IsUserArea(area)) co_return;
  // The text comes from the master table, as no request is sent. Without a row for GUARD the press
  // does nothing.
  if (area.IsGuard()) {
    if (auto* guard = _model->MstValidateMessage.Find(&PvpSurvivalValidateMessage::validate_result,
                                                      int(ValidateResult::GUARD)))
      Tell(guard->message);
  } else if (_model->GetUserArea()) {
    // Here the player pressed some other area, so the special display for the easy area is off;
    // the cancel and easy area buttons ask for it.
    co_await OpenCancelWindowAsync(false);
  } else if (area.IsOccupied()) {
    co_await OfferJack(area);
  } else {
    co_await KeepArea(area.page_id, area.page_index);
  }
}
Task<> PvpSurvivalSceneManager::KeepArea(int pageId, int pageIndex) {
  Accept(co_await _model->TryKeepArea(pageId, pageIndex));
}
Task<> PvpSurvivalSceneManager::EndOccupation() { Accept(co_await _model->TryCompleteOrCancelAsync()); }
Task<> PvpSurvivalSceneManager::OpenCancelWindowAsync(bool shouldShowSpecialDisplayForEasyArea) {
  // The amount comes from the server. The area is read only after this wait, since it may be gone
  // by then, and in that case no window opens.
  const int coins = co_await _model->GetExpectedCancelCoinAmountAsync();
  auto* area = _model->GetHeldArea();
  if (!area) co_return;
  ShowWindow<PvpSurvivalAreaCancelWindow>(*area, coins, Awaitable([this] { return EndOccupation(); }),
                                          shouldShowSpecialDisplayForEasyArea);
}
// One button with three meanings: it offers the easy area when nothing is held, the cancel window
// while the keep time runs, and collects at once when it is over.
Task<> PvpSurvivalSceneManager::OnEasyArea() {
  const State state = _model->GetUserAreaState();
  if (state != State::NotOccupy)
    co_return co_await (state == State::Occupying ? OpenCancelWindowAsync(true) : EndOccupation());
  ShowWindow<PvpSurvivalEasyAreaStartWindow>(Awaitable([this] { return KeepArea(0, 0); }),
                                             _model->MstEasyAreaInfo, _model->VipBoostPbmRatio);
}
// For a window that waits for the step; it does nothing once the screen is gone.
static Task<> RunOn(Ptr<PvpSurvivalSceneManager> screen, std::function<Task<>()> step) {
  if (screen) co_await step();
}
// The returned lambda is no coroutine itself. It passes the screen and the step by value to RunOn,
// whose frame keeps them alive even if the window drops the function while the step is suspended.
std::function<Task<>()> PvpSurvivalSceneManager::Awaitable(std::function<Task<>()> step) {
  return [screen = Ptr(this), step] { return RunOn(screen, step); };
}

Task<> PvpSurvivalSceneManager::OfferJack(AreaInfo area) {
  const auto battle = co_await _model->GetBattleData(area);
  // A good verdict skips Accept and its redraw. A refused one is reported by Accept, which returns
  // false, so no window opens.
  if (!battle.verdict.IsOk() && !Accept(battle.verdict)) co_return;
  // Holds its own copy of the battle, because the answer comes after this coroutine has ended.
  const Action<> onYes(this, [this, battle] { Jack(battle); });
  ShowWindow<PvpSurvivalAreaStealWindow>(battle.area, battle.rival, _model, onYes);
}
void PvpSurvivalSceneManager::Jack(const PvpSurvivalModel::BattleData& battle) {
  // Tickets are counted when the player agrees, not when the window opened. With none left the
  // purchase is offered, and when that is used up too, only a message remains.
  if (_model->CanConsumeTicket())
    PvpSurvivalBattleController::ToBattle(battle, [screen = Ptr(this)](const APIResult& reply) {
      // Once the screen is gone there is no model to update, and the reply counts as accepted.
      return !screen || screen->UpdateValidateResult(reply);
    });
  else if (_model->CanGetAdditionalTicket())
    OpenConfirmAdditionalTicket();
  else
    Tell("本日のジャック回数の上限となりました");
}
// Takes the finishing reply into the model and returns whether the server accepted it. It doesn't
// go through Accept: a refusal redraws the areas and, after the message, removes the party screen
// instead of reloading.
bool PvpSurvivalSceneManager::UpdateValidateResult(const APIResult& finishReply) {
  const auto verdict = _model->UpdateData(finishReply);
  if (verdict.IsOk()) return true;
  Redraw();
  Tell(verdict.message).Then(this, [] { ScreenChanger::Current()->Remove(ScreenName::PartyEdit); });
  return false;
}
void PvpSurvivalSceneManager::OpenConfirmAdditionalTicket() {
  // Comes first, because the counts below belong to the day on which they were loaded.
  if (_model->IsDailyChanged()) return OnDailyChanged();
  // Must stand before the price is looked up, since GetCurrentAdditionalTicketCost raises when the
  // table has no such purchase.
  if (!_model->CanGetAdditionalTicket()) return void(Tell("本日のジャック回数の購入上限になりました"));
  const int cost = _model->GetCurrentAdditionalTicketCost();
  // Having exactly the price is enough: 100 gems pay a cost of 100.
  if (UserItemManager::GetTotalGemAmount() < cost) {
    const Action<> toShop(this, [this] {
      // The day is checked again, as it may have changed while the question was open.
      _model->IsDailyChanged() ? OnDailyChanged() : GlobalResourcesView::OpenGemShop().Forget();
    });
    return AskYesNo({.Title = "ジェム不足",
                     .Message =
                         Format("ジェムが不足しています\nショップに移動しますか？\n\n（必要数：{0}）", cost)})
        .IfYes(toShop);
  }
  ShowWindow<CostConfirmWindow>(
      Format("ジェムを{0}消費して\nジャック可能回数を1回追加します\n\nよろしいですか？", cost),
      ItemId::FREE_GEM, cost, Action<>(this, &PvpSurvivalSceneManager::BuyTicket));
}
Task<> PvpSurvivalSceneManager::BuyTicket() {
  co_await _model->LoadAdditionalStealTicket();
  // Buying changes only the tickets and gems, so the page of areas isn't redrawn.
  ShowTickets();
}

Task<> PvpSurvivalSceneManager::OpenSearch() {
  const APIResult areas = co_await _model->LoadSearchAreaInfo();
  // The search window jumps through ChangePage, so picking an area on the current page costs no
  // request.
  const Action<int> goToPage(this, &PvpSurvivalSceneManager::ChangePage);
  ShowWindow<PvpSurvivalSearchWindow>(areas, _model->IsLimitedBoost(), _model->VipBoostPbmRatio, goToPage);
}
Task<> PvpSurvivalSceneManager::OpenRanking() {
  const APIResult ranking = co_await _model->LoadTopRankingData();
  ShowWindow<PvpSurvivalRankingWindow>(ranking);
}
Task<> PvpSurvivalSceneManager::OpenHistory() {
  const APIResult lists = co_await _model->GetBattleHistory();
  // Cleared only after the lists have arrived. A failed request ends this coroutine above and
  // leaves the badge on.
  _rootHistoryBadge->SetActive(false);
  const Action<PvpSurvivalBattleHistory> onShowStats(this, &PvpSurvivalSceneManager::ShowStats);
  ShowWindow<PvpSurvivalBattleHistoryWindow>(lists, onShowStats);
}
// The attacker stands on the left.
Task<> PvpSurvivalSceneManager::ShowStats(PvpSurvivalBattleHistory history) {
  const std::string json = co_await _model->GetBattleStats(history.id);
  // An empty string means that there are no stats for this battle; it must not reach the parser
  // below.
  if (json.empty()) co_return void(Tell("確認", "データがありません"));
  // Passes the attacker's result, not the player's own, to match the sides: a defense the player
  // lost is shown as a win for the left.
  BattleStatsWindow::Create({BattleStatsParam::GetBattleStatsParamFromJson(json)}, history.IsAttackerWin(),
                            PvpSurvivalBattleController::ResultProcs());
}
