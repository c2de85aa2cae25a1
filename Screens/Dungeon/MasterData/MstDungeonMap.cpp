/*
 * Parses a dungeon's map text into cells; the trigger texts of a cell become event objects only
 * when Init is called.
 */
#include "Screens/Dungeon/MasterData/MstDungeonMap.h"

#include "Screens/Dungeon/Event/DungeonEvent.h"

using namespace Engine;

void DungeonCell::Init() {
  events.clear();
  // Types and texts pair up by index, so 3 types with 2 texts give at most 2 events.
  for (size_t i = 0; i < std::min(event_type_jsons.size(), event_jsons.size()); ++i)
    if (auto event =
            DungeonEvent::FactoryFromJson(DungeonEvent::EventType(event_type_jsons[i]), event_jsons[i]))
      events.push_back(std::move(event));
}
DungeonCell DungeonCell::DeepCopy() const {
  DungeonCell copy = *this;
  // The plain copy still shares its events with the original.
  for (auto& event : copy.events) event = event->DeepCopy();
  return copy;
}

MstDungeonMap::MstDungeonMap(const APIResult& map) : dungeon_id(map["dungeon_id"].Or(0)) {
  if (const std::string text = map["map_json"].Or(""); !text.empty()) Fill(detail, Json::Read(text));
}
