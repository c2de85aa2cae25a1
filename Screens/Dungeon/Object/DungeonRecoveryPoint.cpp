/*
 * Blocks its cell and offers a prompt until the stored state says used; afterwards it has no look
 * and acts as ground.
 */
#include "Screens/Dungeon/Object/DungeonRecoveryPoint.h"

#include "Screens/Dungeon/Object/DungeonObjectBase.h"

using namespace Engine;

void DungeonRecoveryPoint::OnInit() {
  SetPass(IsUsed());
  if (!IsUsed()) CreateLook();
}
void DungeonRecoveryPoint::OnClick() {
  if (IsUsed()) return DungeonObjectBase::OnClick();
  OpenPrompt({.YesText = ActionText(), .OnArrived = {this, &DungeonRecoveryPoint::Use}});
}
Task<> DungeonRecoveryPoint::Inactivate() {
  _cell->Free();
  // Story and shrinking run side by side; the task ends when both have.
  return WhenAll(LoadAdvSub(), ScaleDown());
}
