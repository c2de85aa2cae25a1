/*
 * Lays lava looks from the vent in the direction of its detail, up to the first cell that is not
 * plain ground or lies on the upper floor. The cell data is changed along with the look.
 */
#include "Screens/Dungeon/Object/Hazard/DungeonMagumaObj.h"

#include "Screens/Dungeon/DungeonMapManager.h"
#include "Screens/Dungeon/DungeonResourceLoader.h"
#include "Screens/Dungeon/Map/DungeonMap.h"
#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Screens/Dungeon/MasterData/MstDungeonMap.h"
#include "Screens/Dungeon/Object/Hazard/DungeonLavaObj.h"

using namespace Engine;

void DungeonMagumaObj::OnInit() {
  Map().ObjMagumaList.Add(this);
  CreateLook();
  SetPass(false);
}
void DungeonMagumaObj::CreateLava() {
  const auto lava = Manager().ResourceLoader->GetGimmickTemplate(DungeonLavaObj::OBJECT_ID);
  // Steps before it tests, so the vent's own cell is left alone.
  for (auto cell = _cell; (cell = Map().ReleaseAndGetNextCell(*cell, DetailID()));) {
    auto& data = cell->CellData;
    if (data.object_id != ::MstDungeonObj::PLAIN_GROUND || data.floor == DungeonCell::UPPER_FLOOR) break;
    lava->Clone(cell->object())->SetActive(true);
    // The cell stops being plain ground, so a later line that meets it ends there.
    data.object_id = DungeonLavaObj::OBJECT_ID;
    data.detail_id = DetailID();
  }
}
