/*
 * Creates dungeon events by type and carries their common fields to JSON and back. Only ADV has a
 * class here; any other type gives null, which callers must check.
 */
#include "Screens/Dungeon/Event/DungeonEvent.h"

#include "Engine/Data/Json.h"
#include "Screens/Dungeon/Event/DungeonEvent_ADV.h"

using namespace Engine;

std::shared_ptr<DungeonEvent> DungeonEvent::Factory(EventType type) {
  return type == EventType::ADV ? std::make_shared<DungeonEvent_ADV>() : nullptr;
}
std::shared_ptr<DungeonEvent> DungeonEvent::FactoryFromJson(EventType type, const std::string& json) {
  auto event = Factory(type);
  if (!event) return nullptr;
  const APIResult map = APIResult::OfJson(json);
  // Missing keys leave If and Type as the new event had them, but set OrderID to 0.
  event->If = map["If"].Or(event->If);
  event->Type = map["Type"].Or(event->Type);
  event->OrderID = map["OrderID"].Or(0);
  return event;
}
std::string DungeonEvent::ToJson() const {
  return Json::Write(Value::Map{{"If", int(If)}, {"Type", int(Type)}, {"OrderID", OrderID}});
}
