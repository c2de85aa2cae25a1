/*
 * Builds template paths for the enemies and objects of the labyrinth by picking a pattern by type
 * and filling in the map number.
 */
#include "Scripts/Const/LabyrinthConst.h"

#include "Engine/Data/Format.h"

namespace LabyrinthConst {
std::string GetEnemyResourcePath(EventType eventType, int mapId) {
  static constexpr auto paths = MakeMap<EventType, const char*>(
      {{EventType::ENEMY_NORMAL, ResourceName::TEMPLATE_LABYRINTH_ENEMY_UNIT_NORMAL},
       {EventType::ENEMY_ELITE, ResourceName::TEMPLATE_LABYRINTH_ENEMY_UNIT_ELITE},
       {EventType::ENEMY_BOSS, ResourceName::TEMPLATE_LABYRINTH_ENEMY_UNIT_BOSS}});
  return Engine::Format(paths.GetOrDefault(eventType, ""), mapId);
}
std::string GetTemplateObjectPath(ObjectType objectType, int mapId) {
  // Unlike the enemy lookup, this one has no fallback for a type outside the table, such as ARROW.
  return Engine::Format(OBJECT_TEMPLATE_NAME_DICT.at(objectType), mapId);
}
}  // namespace LabyrinthConst
