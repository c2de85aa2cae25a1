// Requests of the event pages. The reply is merged into the player's data even when the page has gone:
//   auto grant = co_await EventRequest::Claim("EventTop", "receiveLoginBonus", {...}).With(token());
#pragma once
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Window/Showing.h"

// A reply and what it has brought.
struct EventGrant {
  static constexpr const char* TITLE = "報酬受取";
  APIResult reply;
  GiftData::AddAndSend gifts;

  Showing<> Present() const;                               // new idols in person, then the lists
  Showing<> OpenWindows(std::string title = TITLE) const;  // the lists only
};

namespace EventRequest {
// For replies that list their rewards under "AddGift" and "SendGift".
Engine::Task<EventGrant> Claim(std::string controller, std::string operation, Engine::Value::Map post);
}  // namespace EventRequest
