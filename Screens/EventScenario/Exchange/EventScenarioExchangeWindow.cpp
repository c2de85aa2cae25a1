/*
 * Loads the shop's lines and the player's counts, draws a row for each line and carries out the
 * trades. A row's button opens the confirm window, whose chosen count comes back to ExchangeItem.
 * That sends the request, merges the reply and draws the rows again from it, so limits and owned
 * amounts follow each trade.
 */
#include "Screens/EventScenario/Exchange/EventScenarioExchangeWindow.h"

#include "Screens/Dungeon/DungeonScenarioAPI.h"
#include "Screens/EventScenario/Exchange/EventScenarioExchangeConfirmWindow.h"
#include "Screens/EventTop/EventRequest.h"
#include "Screens/EventTop/EventTopSceneManager.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Reward/GiftRows.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

FIELDS_IN(EventScenarioExchangeItem, Component, _iconPrice, _iconReward, _textName, _textLimit,
          _buttonExchange, goGrayout)
COMPONENT(EventScenarioExchangeWindow)
FIELDS_IN(EventScenarioExchangeWindow, VantorWindow, _imageItem, _textOwned, _rowTemplate)

static constexpr auto CONTROLLER = "EventScenario";

// The number turns red when nothing remains.
std::string EventScenarioExchangeItem::LimitText(int remaining) {
  return Format("あと<color={0}>{1}</color>回\n交換可能", remaining == 0 ? "#FF0000" : "#000000", remaining);
}
void EventScenarioExchangeItem::Init(const MstEventScenarioExchange& line, int remaining,
                                     Action<int> onExchange) {
  using Confirm = EventScenarioExchangeConfirmWindow;
  const GiftData reward = GiftOfRow(line);
  // Bounded by both the player's items and the line's limit. At 0 the row is grayed out and its
  // button is dead, so the confirm window opens with at least 1.
  const int most = Confirm::MostExchanges(UserItemManager::GetAmount(line.use_item_id, true),
                                          line.use_item_amount, remaining);
  object()->name = Format("Offer{0}", line.exchange_id);
  Confirm::ShowTrade(line, _iconPrice, _iconReward);
  _textName->text = GiftData::GetGiftName(reward.Type, reward.ID);
  _textLimit->text = LimitText(remaining);
  goGrayout->SetActive(most < 1);
  _buttonExchange->interactable = most > 0;
  // Captures copies: the line belongs to a table that SetData fills again while this handler may
  // still be in use.
  _buttonExchange->OnlyOnClick(this, [=] { ShowWindow<Confirm>(line, most, onExchange); });
}

void EventScenarioExchangeWindow::Init(int eventID, Ptr<EventTopSceneManager> parentManager) {
  _eventID = eventID;
  _parentManager = parentManager;
}
Task<> EventScenarioExchangeWindow::Prepare(Token token) {
  SetData(co_await Server::Ask(CONTROLLER, "getExchangeData", {{"event_id", _eventID}}, token));
  // The first line's item stands for the whole shop, here and in the owned amount below; an empty
  // shop has no picture and shows 0.
  if (!_lines.empty())
    Common::Inst()->AssetLoader->Item.AttachNoframeIcon(_imageItem, _lines.begin()->use_item_id);
  SetUI();
}
void EventScenarioExchangeWindow::SetData(const Value& reply) {
  ReadReply(reply["MasterData"], {"MstEventScenarioExchange", _lines});
  ReadReply(reply["UserData"], {"UserEventScenarioExchange", _counts});
}
void EventScenarioExchangeWindow::SetUI() {
  _rows.HideAll();
  for (auto& line : _lines) {
    // No record means that nothing was taken yet. With a maximum of 5 and a count of 3, 2 remain.
    auto* taken = _counts.Find(&UserEventScenarioExchange::exchange_id, line.exchange_id);
    _rows.Next(_rowTemplate)
        ->Init(line, line.exchange_max - (taken ? taken->exchange_count : 0),
               {this, [this, line](int count) { return ExchangeItem(line, count); }});
  }
  _imageItem->object()->SetActive(!_lines.empty());
  _textOwned->text = Format(
      "所持数:{0}", _lines.empty() ? 0 : UserItemManager::GetAmount(_lines.begin()->use_item_id, true));
}
// Takes the line by value because the coroutine outlives the call that started it, and SetData
// reads into _lines before it ends.
Task<> EventScenarioExchangeWindow::ExchangeItem(MstEventScenarioExchange line, int count) {
  // Unlike the loading request, this one is not given the window's token.
  const auto grant = co_await EventRequest::Claim(
      CONTROLLER, "exchangeItem",
      {{"event_id", line.event_id}, {"exchange_id", line.exchange_id}, {"amount", count}});
  // The merge and the reward display come before the token check, so a trade that the server has
  // granted still reaches the player's data when the window is gone. What follows the check
  // concerns the screen alone.
  DungeonScenarioAPI::Inst().GetResult(grant.reply);
  grant.Present();
  token().Check();
  if (_parentManager) _parentManager->ReloadEventTopButton();
  SetData(grant.reply);
  SetUI();
}
