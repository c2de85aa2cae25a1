/*
 * Raises or sinks a pillar, with is_pass as the sole record of whether it stands. ChangeFloor adds
 * particles to what AlreadyChangeFloor does.
 */
#include "Screens/Dungeon/Object/Passage/DungeonOnceMoveFloorObj.h"

#include "Screens/Dungeon/Gimmick/TP_onceMoveFloor.h"
#include "Screens/Dungeon/Map/DungeonMap.h"
#include "Screens/Dungeon/MasterData/DungeonRecords.h"

using namespace Engine;

void DungeonOnceMoveFloorObj::OnInit() {
  Map().OnceMoveFloorList.Add(this);
  SetPass(!StartsStanding());
  _tpFloor = CreateLookWith<TP_onceMoveFloor>();
  _tpFloor->SetActiveGateObj(IsStanding());
}
void DungeonOnceMoveFloorObj::AlreadyChangeFloor() {
  _hasMoved = true;
  // Turns the state over: a standing pillar becomes passable and so counts as sunk on the next
  // line. A second call would turn it back.
  SetPass(IsStanding());
  _tpFloor->SetActiveGateObj(IsStanding());
}
void DungeonOnceMoveFloorObj::ChangeFloor() {
  AlreadyChangeFloor();
  _tpFloor->PlayParticle(IsStanding());
}
void DungeonOnceMoveFloorObj::OnClick() {
  _tpFloor->ResetAnimation();
  OpenPrompt({.Header = Replace(MstDungeonObj.name, "[name]", IsStanding() ? "出現" : "潜伏"),
              .Message = _hasMoved || StartsStanding() ? "スイッチによって動作した仕掛け。"
                                                       : "スイッチによって動作する仕掛け。"});
}
