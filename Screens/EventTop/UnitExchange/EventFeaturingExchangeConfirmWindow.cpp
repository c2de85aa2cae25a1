/*
 * Asks for confirmation and then sends the exchange. Create turns the selection into the fields of
 * the request and opens the window, and Init binds the execute button to Exchange.
 */
#include "Screens/EventTop/UnitExchange/EventFeaturingExchangeConfirmWindow.h"

#include "Screens/EventTop/EventLinks.h"
#include "Screens/EventTop/EventRequest.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;
using Selection = EventUnitExchangeSelection;

COMPONENT(EventFeaturingExchangeConfirmWindow)
FIELDS_IN(EventFeaturingExchangeConfirmWindow, VantorWindow, _giftIcon, _btnClose, _btnExecute)

void EventFeaturingExchangeConfirmWindow::Create(int eventId, int unitId, const Selection& selection,
                                                 Action<APIResult> onResult) {
  // The amounts are in jewels, not in coins: 3 jewels selected at a price of 10 are posted as 3,
  // not 30.
  const Value::Map post{{"event_id", eventId},
                        {"unit_coin", selection.Coins[Selection::INDEX_UNIT_COIN].selected},
                        {"guild_coin", selection.Coins[Selection::INDEX_GUILD_COIN].selected},
                        {"labyrinth_coin", selection.Coins[Selection::INDEX_LABYRINTH_COIN].selected},
                        {"arena_coin", selection.Coins[Selection::INDEX_ARENA_COIN].selected},
                        {"unit_id", unitId}};
  ShowWindow<EventFeaturingExchangeConfirmWindow>(unitId, post, onResult);
}
void EventFeaturingExchangeConfirmWindow::Init(int unitId, Engine::Value::Map post,
                                               Action<APIResult> onResult) {
  _giftIcon->Init(GiftData(GiftData::GiftType::UNIT, unitId, 1), IconSize::GIFT);
  // Captures copies of post and onResult, because Init's parameters are gone by the time of the
  // tap.
  _btnExecute->OnlyOnClick(this, [=, this] { return Exchange(post, onResult); });
  _btnClose->OnlyOnClick(this, [this] { Close(); });
}
Task<> EventFeaturingExchangeConfirmWindow::Exchange(Value::Map post, Action<APIResult> onResult) {
  const EventGrant grant = co_await EventRequest::Claim("EventUnitExchange", "exchangeUnitItem", post);
  // The page takes in the reply before the grant is presented, so it already shows the new state
  // when this window closes.
  onResult(grant.reply);
  co_await grant.Present();
  Close();
  EventLinks::OfferLessonRoom();
}
