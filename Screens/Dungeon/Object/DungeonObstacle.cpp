/*
 * Shows the sprite that belongs to the record's object_id as the look; taps and the pass flag are
 * left to the base class and the cell data.
 */
#include "Screens/Dungeon/Object/DungeonObstacle.h"

#include "Screens/Dungeon/DungeonMapManager.h"
#include "Screens/Dungeon/DungeonResourceLoader.h"
#include "Screens/Dungeon/Gimmick/TP_Obstacle.h"
#include "Screens/Dungeon/MasterData/DungeonRecords.h"

using namespace Engine;

void DungeonObstacle::OnInit() {
  _look = Templates::Create<TP_Obstacle>("TP_Obstacle", object())->object();
  _look->Get<TP_Obstacle>()->SetSprite(Manager().ResourceLoader->GetObstacleSprite(MstDungeonObj.object_id));
}
