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
Engine::Task<APIResult> Send(std::string controller, std::string operation, Engine::Value::Map post);
// For replies that list their rewards under "AddGift" and "SendGift".
Engine::Task<EventGrant> Claim(std::string controller, std::string operation, Engine::Value::Map post);

// Each leaves the field as it is when the reply does not bring the key.
template <class Record>
void Read(const Engine::Value& from, Table<Record>& list) {
  if (!from.IsNil()) list = Table<Record>(from);
}
template <class Record>
void Read(const Engine::Value& from, std::vector<Record>& list) {
  if (from.IsNil()) return;
  const Table<Record> rows(from);
  list.assign(rows.begin(), rows.end());
}
template <class Record>
void Read(const Engine::Value& from, std::optional<Record>& record) {
  if (from.kind() == Engine::Value::MAP) Engine::Fill(record.emplace(), from);
}
template <class T>
void Read(const Engine::Value& from, T& field) {
  if (from.IsNil()) return;
  if constexpr (Engine::HasFields<T>)
    Engine::Fill(field = {}, from);
  else
    field = APIResult::CastValue(from, T{});
}
}  // namespace EventRequest
