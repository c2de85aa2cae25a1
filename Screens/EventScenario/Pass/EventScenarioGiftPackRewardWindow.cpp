/*
 * Runs the pass window from loading through claims to the purchase of the premium track. Prepare,
 * the claims and Purchase each obtain a reply and give it to SetUI, which stores the pass in _pass
 * and redraws points and levels from it. The button handlers read _pass when they are tapped, so
 * they work on the latest reply. Whether the premium track can be bought is asked anew through
 * CanUnlock at each step, because the sale can end while the window is open.
 */
#include "Screens/EventScenario/Pass/EventScenarioGiftPackRewardWindow.h"

#include "Screens/Bag/ItemDescriptionWindow.h"
#include "Screens/Dungeon/DungeonScenarioAPI.h"
#include "Screens/EventScenario/ChronicleLinks.h"
#include "Screens/EventScenario/Pass/EventScenarioGiftPackAllRewardCheckWindow.h"
#include "Screens/EventScenario/Pass/EventScenarioGiftPackRewardItem.h"
#include "Screens/EventScenario/Pass/EventScenarioGiftPackRewardPremiumWindow.h"
#include "Screens/EventTop/EventRequest.h"
#include "Screens/EventTop/EventTopSceneManager.h"
#include "Screens/GiftPack/Card/GiftPackPurchaseButton.h"
#include "Screens/GiftPack/GiftPackGifts.h"
#include "Screens/Help/InfoWindow.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Payment/PaymentHandler.h"
#include "Scripts/Common/UI/Countdown.h"
#include "Scripts/Common/UI/CurrencyViewExtensions.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;

COMPONENT(EventScenarioGiftPackRewardWindow)
FIELDS_IN(EventScenarioGiftPackRewardWindow, VantorWindow, _content, _levels, _badgeTheater, _imagePass,
          _textTitle, _currencyView, _countdown, _buttonUnlock, _buttonInfo, _buttonReceiveAll,
          _buttonTheater, _maskTheater, _rowTemplate)

static constexpr auto PASS_CONTROLLER = "GiftPack";

void EventScenarioGiftPackRewardWindow::Init(int eventID, Ptr<EventTopSceneManager> parentManager) {
  _eventID = eventID;
  _parentManager = parentManager;
}
Task<> EventScenarioGiftPackRewardWindow::Prepare(Token token) {
  _buttonInfo->OnlyOnClick(this, [] { ShowWindow<InfoWindow>("EventGiftPackPremium"); });
  _buttonUnlock->Btn()->OnlyOnClick(this, &EventScenarioGiftPackRewardWindow::OpenUnlockWindow);
  _buttonTheater->OnlyOnClick(this, [this] { Leave(ChronicleLinks::OpenStories(_eventID)); });
  // Stays off during the request, as nothing is known to be due until SetUI has seen the pass.
  _buttonReceiveAll->interactable = false;
  // The check window lists the gifts first; the claim is the action handed to it.
  _buttonReceiveAll->OnlyOnClick(this, [this] {
    EventScenarioGiftPackAllRewardCheckWindow::Create(
        _pass, {this, &EventScenarioGiftPackRewardWindow::AddAllGiftPackReward});
  });
  SetUI(co_await Server::Ask(PASS_CONTROLLER, "index", PassParameters(), token));
  // SetUI activates the content only when the reply holds a pass, so this tells whether loading
  // brought one. Otherwise neither picture nor countdown is started.
  if (!_content->active()) co_return;

  // Captures the event ID by value and not the window, so the load does not depend on the window's
  // lifetime.
  ImageAttach::Show(_imagePass, ImageAttach::Hide::COLOR, [eventID = _eventID](Token cancel) {
    return Common::Inst()->AssetLoader->GiftPack.LoadEventRewardPackBgSpriteAsync(eventID, cancel);
  }).Forget();
  _countdown->TextFunction = ChroniclePass::TimeLeftText;
  // Started once, from the first reply. Claims and purchases redraw the rows but leave this
  // countdown running.
  _countdown->CountTo(ChroniclePass::CloseTimeOf(_pass),
                      {this, &EventScenarioGiftPackRewardWindow::OnSaleOver});
}
// Adds what each request for this pass needs. Both keys are written last, so they replace entries
// of the same name in `more`.
Value::Map EventScenarioGiftPackRewardWindow::PassParameters(Value::Map more) const {
  more["get_data_type"] = int(GiftPackConst::GetDataType::EVENT_SCENARIO_REWARD);
  more["event_id"] = _eventID;
  return more;
}
// The scene change is started without waiting for it, and the window closes right away.
void EventScenarioGiftPackRewardWindow::Leave(Task<> change) {
  std::move(change).Forget();
  Close();
}

// ---------------------------------------------------------------- what it shows
void EventScenarioGiftPackRewardWindow::SetUI(const APIResult& reply) {
  auto pass = ChroniclePass::Of(reply);
  // A reply without a pass keeps the previous pass and everything drawn from it.
  if (!pass) return;
  // Must come before the lines below, since CanUnlock, ShowPoints and ShowLevels read _pass and
  // not the reply.
  _pass = std::move(*pass);
  _content->SetActive(true);
  _textTitle->text = _pass.name;
  _buttonUnlock->SetPrice(_pass);
  _buttonUnlock->Btn()->interactable = CanUnlock();
  const auto due = RewardPass::GetActiveGifts(_pass, false);
  // One gift due in any of the three tracks is enough.
  _buttonReceiveAll->interactable = !due.normal.empty() || !due.premium.empty() || !due.premium2.empty();
  const bool hasStories = ChronicleLinks::GuardStories(_buttonTheater, _maskTheater);
  // The badge needs both the guard's consent and unread stories; a missing flag counts as none
  // unread.
  _badgeTheater->SetActive(hasStories && reply["HasUnreadEpisode"].Or(false));
  ShowPoints(reply);
  ShowLevels();
}
// The shop is offered as long as the points do not reach the last level.
void EventScenarioGiftPackRewardWindow::ShowPoints(const APIResult& reply) {
  const auto item = reply["UserTargetItemData"];
  const int64_t amount = item["amount"].Or(int64_t(0));
  // Stays empty once the points cover each level. With levels at 100, 200 and 300, holding 250
  // offers the shop and holding 300 does not.
  CurrencyView::Action onPlus;
  if (std::ranges::any_of(_pass.GetRewardDetailData().LevelList,
                          [&](auto& level) { return amount < level.need_point; }))
    onPlus = [this, category = reply["JumpGiftPackEventCategory"].Or(0)] {
      Leave(ChronicleLinks::OpenShop(category));
    };
  CurrencyViewExtensions::SetupByItem(_currencyView, item["item_id"].Or(0), amount, std::move(onPlus));
}
void EventScenarioGiftPackRewardWindow::ShowLevels() {
  auto& detail = _pass.GetRewardDetailData();
  const auto episodes = detail.Raw["mst_episode_event"].As<Table<MstEpisodeEvent>>();
  // Old rows go first, and with them the callbacks made for the previous reply.
  _levels->DestroyChildren();
  for (auto& level : detail.LevelList) {
    const auto row = CopyView(_rowTemplate, _levels);
    // The number is copied because the next SetUI replaces _pass, and `level` refers into it.
    row->Set(detail.item_id, level, {this, [this, number = level.level] {
                                       return AddGiftPackReward("addGiftReward", {{"level", number}});
                                     }});
    row->SetReceive(ChroniclePass::StateOf(level, RewardPass::IsOpenPremium(_pass)));
    row->SetOpeningPremium({this, &EventScenarioGiftPackRewardWindow::AskForPremium});
    // condition_1 holds the level number that releases the story. The episode is copied, as the
    // table is a local of this method.
    if (auto* episode = episodes.Find(&MstEpisodeEvent::condition_1, level.level))
      row->SetEpisodeEvent(
          {this, [this, episode = *episode, need = level.need_point] { ShowEpisode(episode, need); }});
  }
}
void EventScenarioGiftPackRewardWindow::ShowEpisode(const MstEpisodeEvent& episode, int needPoint) const {
  constexpr int FRAME_RANK = 4;
  auto& detail = _pass.GetRewardDetailData();
  // The item may be absent from the master list; the text then simply has no name before the
  // points.
  auto* item = MasterData::Inst().MASTER_ITEM_LIST.Find(detail.item_id);
  // With 300 points and a need of 500 the text is the item's name and 500で解放; from 500 points on
  // it is 解放済み.
  ShowWindow<ItemDescriptionWindow, &ItemDescriptionWindow::InitEpisodeReward>(
      "Icon/item/item_9001001.png", FRAME_RANK, episode.title, episode.sub_title,
      detail.point < needPoint ? Format("{0}{1}で解放", item ? item->name : "", needPoint) : "解放済み");
}

// ---------------------------------------------------------------- claims
Task<> EventScenarioGiftPackRewardWindow::AddGiftPackReward(std::string operation, Value::Map parameters) {
  // Callers pass only what sets their claim apart: a level number for a single level, nothing for
  // all.
  parameters["gift_pack_id"] = _pass.gift_pack_id;
  const auto grant = co_await EventRequest::Claim(PASS_CONTROLLER, operation, PassParameters(parameters));
  DungeonScenarioAPI::Inst().GetResult(grant.reply);
  // The gift windows open ahead of the token check, so the player sees them whatever it finds. The
  // lines after the check touch this window and its parent.
  grant.OpenWindows();
  token().Check();
  if (_parentManager) _parentManager->ReloadEventTopButton();
  // The reply carries the pass after the claim, so the rows and the receive-all button follow from
  // it.
  SetUI(grant.reply);
}
Task<> EventScenarioGiftPackRewardWindow::AddAllGiftPackReward(Action<> closeCheck) {
  // The check window closes only after the claim is through; if the claim throws, closeCheck is
  // not reached.
  co_await AddGiftPackReward("getAllGift", {});
  closeCheck();
}

// ---------------------------------------------------------------- the premium track
bool EventScenarioGiftPackRewardWindow::CanUnlock() const {
  // False once the premium track is open or the close time has passed. It uses server time, so the
  // device's clock has no say.
  return !RewardPass::IsOpenPremium(_pass) && !ServerTimeKeeper::Inst().IsCheckOver(_pass.close_time);
}
// Runs when the countdown ends, as nothing else redraws the button at that moment.
void EventScenarioGiftPackRewardWindow::OnSaleOver() {
  _buttonUnlock->Btn()->interactable = false;
  ChroniclePass::TellOver();
}
void EventScenarioGiftPackRewardWindow::AskForPremium() {
  if (!CanUnlock()) return ChroniclePass::TellOver();
  // Explains first that the pass must be unlocked and opens the purchase window after that
  // message.
  Tell("プレミアムパスを解放してください").Then(this, &EventScenarioGiftPackRewardWindow::OpenUnlockWindow);
}
void EventScenarioGiftPackRewardWindow::OpenUnlockWindow() {
  // Checked again here because this may run well after the tap, once a message has been read.
  // Whether the player can pay goes along and decides if a purchase button is shown.
  if (CanUnlock())
    ShowWindow<EventScenarioGiftPackRewardPremiumWindow>(
        _pass, _pass.IsEnoughPrice(), {this, &EventScenarioGiftPackRewardWindow::Purchase});
}
Task<> EventScenarioGiftPackRewardWindow::Purchase() {
  // The purchase window may have stayed open past the end of the sale, so this is the last check
  // before payment starts.
  if (!CanUnlock()) co_return;
  const auto payment = co_await PaymentHandler::RequestPurchase(_pass, token(), PassParameters());
  // A payment that did not go through changes nothing on screen.
  if (!payment.IsBought()) co_return;
  DungeonScenarioAPI::Inst().GetResult(payment.Result);
  GiftPackGifts::Present(payment.Gifts);
  // Redraws from the payment's reply, which also updates the unlock button and the state of each
  // row.
  SetUI(payment.Result);
}
