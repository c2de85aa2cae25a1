/*
 * Advertises the premium packs of an event and leads on to the pass window. Prepare asks the
 * server and SetUI fills the two packs, the bonus block and the countdown from that one reply. The
 * close callback is the state to watch: it runs when this window closes, unless OpenPass has
 * handed it to the pass window.
 */
#include "Screens/EventScenario/Pass/EventScenarioGiftPackRewardAppealWindow.h"

#include "Screens/EventScenario/Pass/EventScenarioGiftPackRewardWindow.h"
#include "Screens/EventTop/EventTopSceneManager.h"
#include "Screens/GiftPack/GiftPackGifts.h"
#include "Scripts/Common/MasterData/MstEventScenario.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Reward/GiftRows.h"
#include "Scripts/Common/UI/SaleCountdown.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(EventScenarioGiftPackRewardAppealWindow)
FIELDS_IN(EventScenarioGiftPackRewardAppealWindow, VantorWindow, _packA, _packB, _textAppeal, _blockBonus,
          _rootBonus, _countdown, _buttonOpen)

void EventScenarioGiftPackRewardAppealWindow::Init(Action<> onClose, int eventID,
                                                   Ptr<EventTopSceneManager> parentManager) {
  _onClose = onClose;
  _eventID = eventID;
  _parentManager = parentManager;
}
Task<> EventScenarioGiftPackRewardAppealWindow::Prepare(Token token) {
  // Attached before the request, so the button works even if the reply brings no pass.
  _buttonOpen->OnlyOnClick(this, &EventScenarioGiftPackRewardAppealWindow::OpenPass);
  SetUI(co_await Server::Ask("EventChronicle", "getPremiumPassInfo", {{"event_id", _eventID}}, token));
}
Task<> EventScenarioGiftPackRewardAppealWindow::OnWindowClosed(Token) {
  _onClose();
  co_return;
}
void EventScenarioGiftPackRewardAppealWindow::OpenPass() {
  // The exchange empties _onClose before Close, so OnWindowClosed cannot run the caller's callback
  // as well; it now waits for the pass window.
  ShowWindow<EventScenarioGiftPackRewardWindow>(_eventID, _parentManager).Then(std::exchange(_onClose, {}));
  Close();
}

void EventScenarioGiftPackRewardAppealWindow::SetUI(const APIResult& reply) {
  using namespace ChroniclePass;
  const auto pass = Of(reply);
  // Without a pass the texts, packs and countdown are left as they are.
  if (!pass) return;
  const Value& raw = pass->Raw;
  // The label's present text stays when the reply has no text of its own.
  _textAppeal->text = reply["AppealString"].Or(std::string(_textAppeal->text));
  // The first pack is priced by the pass itself, the second by raw data, where a missing price
  // counts as 0. Both list reached levels only, which is what a purchase would give at once.
  _packA.Show(pass->price, raw["gift_set_data"], GiftsOf(*pass, &Level::premiumGift, true));
  _packB.Show(raw["gift_pack_data2"]["price"].Or(int64_t(0)), raw["gift_set_data2"],
              GiftsOf(*pass, &Level::premium2Gift, true));

  const auto bonus =
      GiftsOfRows(Table<MstEventScenarioMultipleBuyRewardSet>(raw["MstMultipleBuyRewardList"]));
  // The whole block goes when there is no bonus, so no empty frame remains.
  _blockBonus->SetActive(!bonus.empty());
  GiftPackGifts::ShowIn(_rootBonus, bonus, IconSize::GOODS);

  _countdown->TextFunction = AppealTimeLeftText;
  // A pass without a close time counts to now. At the end the button is disabled, so an open
  // window no longer leads to the pass.
  _countdown->CountTo(CloseTimeOf(*pass), {this, [this] {
                                             _buttonOpen->interactable = false;
                                             TellOver();
                                           }});
}
void EventScenarioGiftPackRewardAppealWindow::PackView::Show(int64_t price, const Value& contents,
                                                             const ChroniclePass::Gifts& reached) const {
  const int64_t vipPoints = GiftPackGifts::VipPointsOf(GiftPackGifts::SetsOf(contents));
  // A pack is hidden only when it has neither a price nor reached gifts. With price 0 and one
  // reached gift it shows, but without the VIP icon.
  Root->SetActive(price != 0 || !reached.empty());
  VipIcon->SetActive(price != 0);
  VipAmount->object()->SetActive(vipPoints > 0);
  VipAmount->text = std::to_string(vipPoints);
  // Merging makes the same item from several levels one entry with the summed amount.
  GiftPackGifts::ShowIn(Gifts, ChroniclePass::Merged(reached), IconSize::GOODS);
}
