/*
 * Offers helper units on a click and lends the chosen one. The list is requested first and stored
 * in the model, then a window opens, and its yes walks the player to the front and starts Borrow.
 * Borrow sends the choice and then spends the object. Once used, a click falls through to the base
 * class.
 */
#include "Screens/Dungeon/Object/DungeonUnitFreeAcquisitionObj.h"

#include "Screens/Dungeon/DungeonMapManager.h"
#include "Screens/Dungeon/Map/BaseCell.h"
#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Screens/Dungeon/Object/DungeonObjectBase.h"
#include "Screens/Dungeon/Window/DungeonUnitFreeAcquisitionWindow.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Const/DungeonConst.h"

using namespace Engine;

void DungeonUnitFreeAcquisitionObj::OnInit() {
  // The cell blocks until the object is used, and a used one gets no look.
  SetPass(IsUsed());
  if (!IsUsed()) CreateLook();
}
void DungeonUnitFreeAcquisitionObj::OnClick() {
  if (IsUsed()) return DungeonObjectBase::OnClick();
  ApplyHelperUnit().Forget();
}
Task<> DungeonUnitFreeAcquisitionObj::ApplyHelperUnit() {
  const APIResult reply = co_await Manager().Request("ApplyUnitFreeAcquisitionEvent", CellParameters());
  Manager().Model.SetHelperUnits(reply);
  auto walkAndBorrow = [this](int index) {
    // The window counts from 0 and the request from 1, so index 0 is sent as position 1.
    WalkToFront({this, [this, index] { return Borrow(index + 1); }});
  };
  ShowWindow<DungeonUnitFreeAcquisitionWindow>({.Header = MstDungeonObj.name,
                                                .Message = MstDungeonObj.GetDescription(),
                                                .DungeonId = Manager().Model.DungeonID,
                                                .Cell = _cell->Point(),
                                                .IsAvailable = !GetPathToFront().empty(),
                                                .OnResultYes = {this, walkAndBorrow}});
  ShowGroundFrame();
}
Task<> DungeonUnitFreeAcquisitionObj::Borrow(int unitPositionId) {
  const auto hold = Manager().HoldInput();
  auto post = CellParameters();
  post["position"] = unitPositionId;
  co_await Manager().Request("ObtainHelperUnit", std::move(post));
  // Set only after the request has returned, so the object stays unused while the reply is
  // awaited.
  State() = BaseCell::STATE_USED;
  co_await Tell(DungeonConst::Message::BORROW_UNIT);
  _cell->Free();
  // One story as she begins to go, and another when she is gone.
  co_await WhenAll(LoadAdvSub(), ScaleDown());
  co_await LoadAdvSub();
}
