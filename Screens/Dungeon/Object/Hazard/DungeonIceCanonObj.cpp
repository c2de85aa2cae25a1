/*
 * Fires at the lava one cell ahead, in the direction of its detail. The shot is saved as used
 * before its animation plays, and the lava cracks after it. For a cannon already used,
 * usedIceCanon gives the end result without waiting, and OnInit lists just those cannons on the
 * map.
 */
#include "Screens/Dungeon/Object/Hazard/DungeonIceCanonObj.h"

#include "Screens/Dungeon/DungeonMapManager.h"
#include "Screens/Dungeon/Gimmick/TP_IceCanon.h"
#include "Screens/Dungeon/Map/DungeonMap.h"
#include "Screens/Dungeon/Object/Hazard/DungeonLavaObj.h"

using namespace Engine;

void DungeonIceCanonObj::OnInit() {
  _tpIceCanon = CreateLookWith<TP_IceCanon>();
  _tpIceCanon->Init(DetailID());
  SetPass(false);
  if (IsUsed()) Map().ObjIceCanonList.Add(this);
}
// Null when there is no cell ahead or when it holds something other than lava.
Ptr<DungeonLavaObj> DungeonIceCanonObj::Target() const {
  const auto front = Map().ReleaseAndGetNextCell(*_cell, DetailID());
  return front ? front->DungeonObj.As<DungeonLavaObj>() : nullptr;
}
void DungeonIceCanonObj::OnClick() {
  Prompt prompt{.OnArrived = {this, &DungeonIceCanonObj::useIceCanon},
                .IsUsable = !IsUsed() && Target() && !GetPathToFront().empty()};
  if (!prompt.IsUsable) prompt.YesText = TEXT_UNUSABLE;
  OpenPrompt(std::move(prompt));
}
Task<> DungeonIceCanonObj::useIceCanon() {
  const auto hold = Manager().HoldInput();
  co_await SaveAsUsed();
  co_await _tpIceCanon->PlayIceCanonAnimation();
  // Target is looked up again and used without a test, which relies on the check in OnClick.
  co_await Target()->CreateIceCrack();
  co_await LoadAdvSub();
}
void DungeonIceCanonObj::usedIceCanon() {
  _tpIceCanon->StopIceCanonAnimation();
  if (auto lava = Target()) lava->CreatedIceCrack();
}
